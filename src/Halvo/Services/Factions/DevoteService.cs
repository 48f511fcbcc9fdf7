/*
 * Reads the state of devotion and devotes rubies to an NPC. Both calls are posts, so even Info,
 * which has no arguments, sends a record.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class DevoteService : HalvoServiceBase<DevoteService.Api>
{
    public enum Api { Info, Devote }

    public Operation<DevoteInfoResponse> Info(CancellationToken? cancellationToken = null) =>
        Post<DevoteInfoResponse>(Api.Info, "api/devote/info", new InfoRequest(), cancellationToken);

    /// <summary>
    /// Both arguments are int and go by position: the NPC first, then the rubies.
    /// </summary>
    public Operation<DevoteResponse> Devote(int npcId, int ruby, CancellationToken? cancellationToken = null) =>
        Post<DevoteResponse>(Api.Devote, "api/devote", new DevoteRequest(npcId, ruby), cancellationToken);

    public sealed record InfoRequest : SessionRequest;

    public sealed record DevoteRequest(int npcId, int ruby) : SessionRequest;
}
