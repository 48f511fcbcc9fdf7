using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class TeamMemberRecruitmentService : HalvoServiceBase<TeamMemberRecruitmentService.Api>
{
    public enum Api { Edit }

    public Operation<TeamMemberRecruitmentEditResponse> Edit(
        TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime, string comment, bool? registered,
        CancellationToken? cancellationToken = null) =>
        Post<TeamMemberRecruitmentEditResponse>(
            Api.Edit, "api/team/member_recruitment/edit", new EditRequest(playStyle, activityTime, comment, registered), cancellationToken);

    public sealed record EditRequest(
        TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime, string comment, bool? registered) : SessionRequest;
}
