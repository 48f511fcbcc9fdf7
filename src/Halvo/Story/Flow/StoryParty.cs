using System;
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who fights in a quest.</summary>
static class StoryParty
{
    /// <summary>Whoever goes back stays with his list.</summary>
    public static void Choose(Action<List<long>> onChosen)
    {
        var scenes = Managers.Get<SceneManager>();
        var opener = scenes.GetCurrentMainScene() as SceneRoot;
        BattleMatchingMemberConfirmPopupScene.Open(scenes, isEnabled => opener.OrNull()?.SetCanvasEnabled(isEnabled), MyUserData.CharacterDeckHistoryKey.Pve, party =>
        {
            if (party != null) onChosen(party);
        });
    }
}
