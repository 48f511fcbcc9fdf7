using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class BattlePostService : HalvoServiceBase<BattlePostService.Api>
{
    public enum Api { Info, RematchAccept, RematchCancel }

    public Operation<BattlePostInfoResponse> Info(long battleId, CancellationToken? cancellationToken = null) =>
        Post<BattlePostInfoResponse>(Api.Info, "api/battle/post/info", new InfoRequest(battleId), cancellationToken, isRefusalQuiet: true);

    public Operation<BattlePostRematchAcceptResponse> RematchAccept(long battleId, CancellationToken? cancellationToken = null) =>
        Post<BattlePostRematchAcceptResponse>(
            Api.RematchAccept, "api/battle/post/rematch_accept", new RematchAcceptRequest(battleId), cancellationToken);

    public Operation<BattlePostRematchCancelResponse> RematchCancel(long battleId, CancellationToken? cancellationToken = null) =>
        Post<BattlePostRematchCancelResponse>(
            Api.RematchCancel, "api/battle/post/rematch_cancel", new RematchCancelRequest(battleId), cancellationToken);

    public sealed record InfoRequest(long battleId) : SessionRequest;

    public sealed record RematchAcceptRequest(long battleId) : SessionRequest;

    public sealed record RematchCancelRequest(long battleId) : SessionRequest;
}
