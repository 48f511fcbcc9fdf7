using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamRecommended() : GetCall("team/recommended")
{
    const int Most = 20;

    public override object Answer(Request request)
    {
        var input = request.Input;
        var privacy = (TeamRequirement.TeamSearchPrivacyType)input.Int("privacy_type");
        var (style, time) = ((TeamRequirement.PlayStyle)input.Int("play_style"), (TeamRequirement.ActivityTime)input.Int("activity_time"));
        return new TeamRecommendedResponse
        {
            teamInfoList = request.World.Society.Recommended(request.AccountId, request.Player.FactionId).Where(team =>
                    (privacy == TeamRequirement.TeamSearchPrivacyType.Any || team.IsPrivate == (privacy == TeamRequirement.TeamSearchPrivacyType.Private))
                    && (style == TeamRequirement.PlayStyle.Any || team.Requirement.playStyle == style)
                    && (time == TeamRequirement.ActivityTime.Any || team.Requirement.activityTime == time))
                .Take(Most).Select(TeamView.WithRequirement).ToList(),
        };
    }
}
