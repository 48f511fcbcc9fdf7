/*
 * Reads the player's missions and claims their rewards, one by id or several at once. All three
 * calls are POSTs with a SessionRequest body, even the one that only lists.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class UserMissionService : HalvoServiceBase<UserMissionService.Api>
{
    public enum Api { MissionList, ReceiveReward, MultiReceiveReward }

    /// <summary>
    /// Being a POST, this has a body even without arguments, which HalvoHttpSignatureFilter signs
    /// once there is a session.
    /// </summary>
    public Operation<UserMissionListResponse> MissionList(CancellationToken? cancellationToken = null) =>
        Post<UserMissionListResponse>(Api.MissionList, "api/user/mission/list", new MissionListRequest(), cancellationToken);

    public Operation<UserMissionReceiveRewardResponse> ReceiveReward(long userMissionId, CancellationToken? cancellationToken = null) =>
        Post<UserMissionReceiveRewardResponse>(
            Api.ReceiveReward, "api/user/mission/receive_reward", new ReceiveRewardRequest(userMissionId), cancellationToken);

    /// <summary>
    /// Names no missions: the request has no field of its own, so the server decides which rewards
    /// are paid out.
    /// </summary>
    public Operation<UserMissionMultiReceiveRewardResponse> MultiReceiveReward(CancellationToken? cancellationToken = null) =>
        Post<UserMissionMultiReceiveRewardResponse>(
            Api.MultiReceiveReward, "api/user/mission/multi_receive_reward", new MultiReceiveRewardRequest(), cancellationToken);

    public sealed record MissionListRequest : SessionRequest;

    public sealed record ReceiveRewardRequest(long userMissionId) : SessionRequest;

    public sealed record MultiReceiveRewardRequest : SessionRequest;
}
