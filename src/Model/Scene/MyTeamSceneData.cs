using Engine;

namespace Halvo.Models.Data.Scene;

public class MyTeamSceneData
{
    public enum MemberSortColumn { LastAccessedAt = 0, Level = 1, Ability = 2 }

    public static Sprite? GetMyTeamTopFactionBackgroundSprite(TeamMinimumData team) =>
        BuiltInSprites.Load($"FactionBackgrounds/MyTeamTopFactionBackground/faction_bg_{team.factionId}", "NotFoundFactionBackground : {0}");

    public static Sprite? GetMyTeamMemberListFactionBackgroundSprite(TeamMinimumData team) =>
        BuiltInSprites.Load($"FactionBackgrounds/MyTeamMemberFactionBackground/faction_bg_{team.factionId}", "NotFoundFactionBackground : {0}");
}
