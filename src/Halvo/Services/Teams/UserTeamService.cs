using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>The player's own team.</summary>
public sealed class UserTeamService : HalvoServiceBase<UserTeamService.Api>
{
    public enum Api { LeaderInfo, TopInfo, RunForLeader, EditComment, ChangePrivacyType, DelegateLeadership, HireSubleader, FireSubleader, Kickout }

    public Operation<UserTeamLeaderInfoResponse> LeaderInfo(CancellationToken? cancellationToken = null) =>
        Get<UserTeamLeaderInfoResponse>(Api.LeaderInfo, "api/user/team/leader_info", cancellationToken);

    public Operation<UserTeamTopInfoResponse> TopInfo(CancellationToken? cancellationToken = null) =>
        Get<UserTeamTopInfoResponse>(Api.TopInfo, "api/user/team/top_info", cancellationToken);

    public Operation<UserTeamRunForLeaderResponse> RunForLeader(CancellationToken? cancellationToken = null) =>
        Post<UserTeamRunForLeaderResponse>(Api.RunForLeader, "api/user/team/run_for_leader", new RunForLeaderRequest(), cancellationToken);

    public Operation<UserTeamEditCommentResponse> EditComment(string comment, CancellationToken? cancellationToken = null) =>
        Post<UserTeamEditCommentResponse>(Api.EditComment, "api/user/team/edit_comment", new EditCommentRequest(comment), cancellationToken);

    public Operation<UserTeamChangePrivacyTypeResponse> ChangePrivacyType(bool isPrivate, CancellationToken? cancellationToken = null) =>
        Post<UserTeamChangePrivacyTypeResponse>(
            Api.ChangePrivacyType, "api/user/team/change_privacy_type", new ChangePrivacyTypeRequest(isPrivate), cancellationToken);

    public Operation<UserTeamDelegateLeadershipResponse> DelegateLeadership(long userId, CancellationToken? cancellationToken = null) =>
        Post<UserTeamDelegateLeadershipResponse>(
            Api.DelegateLeadership, "api/user/team/delegate_leadership", new DelegateLeadershipRequest(userId), cancellationToken);

    public Operation<UserTeamHireSubleaderResponse> HireSubleader(long userId, CancellationToken? cancellationToken = null) =>
        Post<UserTeamHireSubleaderResponse>(Api.HireSubleader, "api/user/team/hire_subleader", new HireSubleaderRequest(userId), cancellationToken);

    public Operation<UserTeamFireSubleaderResponse> FireSubleader(long userId, CancellationToken? cancellationToken = null) =>
        Post<UserTeamFireSubleaderResponse>(Api.FireSubleader, "api/user/team/fire_subleader", new FireSubleaderRequest(userId), cancellationToken);

    public Operation<UserTeamKickoutResponse> Kickout(long userId, CancellationToken? cancellationToken = null) =>
        Post<UserTeamKickoutResponse>(Api.Kickout, "api/user/team/kickout", new KickoutRequest(userId), cancellationToken);

    public sealed record RunForLeaderRequest : SessionRequest;

    public sealed record EditCommentRequest(string comment) : SessionRequest;

    public sealed record ChangePrivacyTypeRequest(bool isPrivate) : SessionRequest;

    public sealed record DelegateLeadershipRequest(long userId) : SessionRequest;

    public sealed record HireSubleaderRequest(long userId) : SessionRequest;

    public sealed record FireSubleaderRequest(long userId) : SessionRequest;

    public sealed record KickoutRequest(long userId) : SessionRequest;
}
