using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class BattlePreService : HalvoServiceBase<BattlePreService.Api>
{
    public enum Api { Info, ChangeInitialPosition, LoadingCompleted }

    public Operation<BattlePreInfoResponse> Info(long battleId, CancellationToken? cancellationToken = null) =>
        Get<BattlePreInfoResponse>(Api.Info, "api/battle/pre/info", cancellationToken, ("battle_id", battleId));

    public Operation<BattlePreChangeInitialPositionResponse> ChangeInitialPosition(
        long battleId, int x, int y, CancellationToken? cancellationToken = null) =>
        Post<BattlePreChangeInitialPositionResponse>(
            Api.ChangeInitialPosition, "api/battle/pre/change_initial_position", new ChangeInitialPositionRequest(battleId, x, y), cancellationToken);

    public Operation<BattleLoadingCompletedResponse> LoadingCompleted(long battleId, CancellationToken? cancellationToken = null) =>
        Post<BattleLoadingCompletedResponse>(
            Api.LoadingCompleted, "api/battle/pre/loading_completed", new LoadingCompletedRequest(battleId), cancellationToken);

    public sealed record ChangeInitialPositionRequest(long battleId, int x, int y) : SessionRequest;

    public sealed record LoadingCompletedRequest(long battleId) : SessionRequest;
}
