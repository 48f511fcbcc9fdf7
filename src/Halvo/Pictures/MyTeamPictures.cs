using Engine;

namespace Halvo.Models.Data.Scene;

public static class MyTeamPictures
{
    extension(MyTeamSceneData)
    {
        public static Sprite? GetMyTeamTopFactionBackgroundSprite(TeamMinimumData team) =>
            BuiltInSprites.Load($"FactionBackgrounds/MyTeamTopFactionBackground/faction_bg_{team.factionId}", "NotFoundFactionBackground : {0}");

        public static Sprite? GetMyTeamMemberListFactionBackgroundSprite(TeamMinimumData team) =>
            BuiltInSprites.Load($"FactionBackgrounds/MyTeamMemberFactionBackground/faction_bg_{team.factionId}", "NotFoundFactionBackground : {0}");
    }
}
