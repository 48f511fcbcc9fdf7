using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who fights in a quest.</summary>
static class StoryParty
{
    /// <summary>The party of the last quest goes again.</summary>
    public static void Choose(Action<List<long>> onChosen) => onChosen(MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.Pve));
}
