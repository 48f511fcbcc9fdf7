using Engine;

namespace Halvo.Models.Data.Scene;

public class FriendData
{
    public static Sprite? GetFactionBackgroundSprite(TeamMinimumData team) =>
        BuiltInSprites.Load($"FactionBackgrounds/FriendFactionBackground/faction_bg_{team.factionId}", "NotFoundFriendFactionBackground : {0}");
}
