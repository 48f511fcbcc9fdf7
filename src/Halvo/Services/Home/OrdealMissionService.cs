/*
 * Reads the ordeal missions and replaces one of them. Both calls are posts, so Info sends a record
 * without fields of its own.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class OrdealMissionService : HalvoServiceBase<OrdealMissionService.Api>
{
    public enum Api { Info, Replace }

    public Operation<OrdealMissionInfoResponse> Info(CancellationToken? cancellationToken = null) =>
        Post<OrdealMissionInfoResponse>(Api.Info, "api/ordeal_mission/info", new InfoRequest(), cancellationToken);

    /// <summary>
    /// Expects the id of the user's own mission, and the request does not name a successor.
    /// </summary>
    public Operation<OrdealMissionReplaceResponse> Replace(long userMissionId, CancellationToken? cancellationToken = null) =>
        Post<OrdealMissionReplaceResponse>(Api.Replace, "api/ordeal_mission/replace", new ReplaceRequest(userMissionId), cancellationToken);

    public sealed record InfoRequest : SessionRequest;

    public sealed record ReplaceRequest(long userMissionId) : SessionRequest;
}
