using Ardun.Data;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Whose colours the shared parts of the screen wear.</summary>
static class PlayerFaction
{
    /// <summary>Null until the player has joined one in the story, and while nothing of the world has been loaded.</summary>
    public static FactionData? Decided =>
        GameDb.TableExists<FactionData>() && TutorialUtil.GetIsFactionDecided() ? MyUserData.Instance?.GetFactionData() : null;
}
