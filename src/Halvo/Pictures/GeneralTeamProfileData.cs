using Engine;

namespace Halvo.Models.Data.Scene;

public class GeneralTeamProfileData
{
    public static Sprite? GetFactionBackgroundSprite(TeamMinimumData team) =>
        BuiltInSprites.Load($"GeneralTeamProfileFactionHeader/faction_bg_{team.factionId}", "NotFoundFriendFactionBackground : {0}");
}
