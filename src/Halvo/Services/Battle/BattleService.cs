/*
 * Builds the HTTP calls of an online battle on top of Get and Post in HalvoServiceBase. Each
 * method pairs an Api value, a path and a response type, and every call except Info also wraps its
 * arguments in a request record from the end of the class. Those records derive from
 * SessionRequest, which adds the session, and from RequestBase, which adds an id and the data
 * versions, so the methods pass none of that. The class keeps no state: battle, character and turn
 * come from the caller each time.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>What the player does in an online battle. Its outcome reaches all members as pushed events.</summary>
public sealed class BattleService : HalvoServiceBase<BattleService.Api>
{
    /// <summary>
    /// The value is the key under which OnReceived registers a callback, so each call needs one of
    /// its own. If two calls with different response records shared a value, the callback would get
    /// null for one of them, because the cast to its JsonResponse fails.
    /// </summary>
    public enum Api
    {
        Info, ActionMove, ActionSkill, ToActive, ToActiveSyncSelection, RequestChainBurst, RequestAiAction, FinishAnimation,
        RequestProceedOrder, SwitchAiMode,
    }

    /// <summary>
    /// Goes through Get, so there is no body and no connectionId: the session and battle_id travel
    /// as parameters. A null token becomes CancellationToken.None in Send, as it does for the other
    /// calls.
    /// </summary>
    public Operation<BattleInfoResponse> Info(long battleId, CancellationToken? cancellationToken = null) =>
        Get<BattleInfoResponse>(Api.Info, "api/battle/info", cancellationToken, ("battle_id", battleId));

    public Operation<BattleActionMoveResponse> ActionMove(
        long battleId, long battleCharacterId, int moveToX, int moveToY, CancellationToken? cancellationToken = null) =>
        Post<BattleActionMoveResponse>(
            Api.ActionMove, "api/battle/action/move", new ActionMoveRequest(battleId, battleCharacterId, moveToX, moveToY), cancellationToken);

    /// <summary>
    /// Three longs and then three ints stand side by side, so swapped arguments still compile. The
    /// order differs from PveService.ActionSkill, which takes elapsedTime before the skill id.
    /// </summary>
    public Operation<BattleActionSkillResponse> ActionSkill(
        long battleId, long battleCharacterId, long battleCharacterSkillId, int targetSquareX, int targetSquareY, int elapsedTime,
        bool successToCombo, CancellationToken? cancellationToken = null) =>
        Post<BattleActionSkillResponse>(
            Api.ActionSkill, "api/battle/action/skill",
            new ActionSkillRequest(battleId, battleCharacterId, battleCharacterSkillId, targetSquareX, targetSquareY, elapsedTime, successToCombo),
            cancellationToken);

    public Operation<BattleBattleCharacterToActiveResponse> ToActive(
        long battleId, long selectedBattleCharacterId, int x, int y, CancellationToken? cancellationToken = null) =>
        Post<BattleBattleCharacterToActiveResponse>(
            Api.ToActive, "api/battle/battle_character/to_active", new ToActiveRequest(battleId, selectedBattleCharacterId, x, y), cancellationToken);

    /// <summary>
    /// Names the character but no square, unlike ToActive, which sends x and y as well.
    /// </summary>
    public Operation<BattleBattleCharacterToActiveSyncSelectionResponse> ToActiveSyncSelection(
        long battleId, long selectedBattleCharacterId, CancellationToken? cancellationToken = null) =>
        Post<BattleBattleCharacterToActiveSyncSelectionResponse>(
            Api.ToActiveSyncSelection, "api/battle/battle_character/to_active_sync_selection",
            new ToActiveSyncSelectionRequest(battleId, selectedBattleCharacterId),
            cancellationToken);

    public Operation<BattleRequestChainBurstResponse> RequestChainBurst(
        long battleId, long battleCharacterId, CancellationToken? cancellationToken = null) =>
        Post<BattleRequestChainBurstResponse>(
            Api.RequestChainBurst, "api/battle/request_chain_burst", new RequestChainBurstRequest(battleId, battleCharacterId), cancellationToken);

    public Operation<BattleRequestAiActionResponse> RequestAiAction(
        long battleId, long battleCharacterId, int elapsedTime, CancellationToken? cancellationToken = null) =>
        Post<BattleRequestAiActionResponse>(
            Api.RequestAiAction, "api/battle/request_ai_action",
            new RequestAiActionRequest(battleId, battleCharacterId, elapsedTime),
            cancellationToken);

    public Operation<BattleFinishAnimationResponse> FinishAnimation(
        long battleId, int turnNumber, Battle.OrderSequence orderSequence, CancellationToken? cancellationToken = null) =>
        Post<BattleFinishAnimationResponse>(
            Api.FinishAnimation, "api/battle/finish_animation", new FinishAnimationRequest(battleId, turnNumber, orderSequence), cancellationToken);

    public Operation<BattleRequestProceedOrderResponse> RequestProceedOrder(
        long battleId, long battleCharacterId, int turnNumber, CancellationToken? cancellationToken = null) =>
        Post<BattleRequestProceedOrderResponse>(
            Api.RequestProceedOrder, "api/battle/request_proceed_order",
            new RequestProceedOrderRequest(battleId, battleCharacterId, turnNumber),
            cancellationToken);

    /// <summary>
    /// Covers switching on only, as the path says. A null violationType is handed on to the record
    /// as it is.
    /// </summary>
    public Operation<BattleSwitchAiModeOnResponse> SwitchAiMode(
        long battleId, Battle.ViolationType? violationType, CancellationToken? cancellationToken = null) =>
        Post<BattleSwitchAiModeOnResponse>(
            Api.SwitchAiMode, "api/battle/switch_ai_mode_on", new SwitchAiModeRequest(battleId, violationType), cancellationToken);

    /// <summary>
    /// Property names become JSON keys through the SnakeCase setting of RequestBase: moveToX is
    /// sent as move_to_x, so renaming a parameter changes what the server receives. Each new record
    /// also draws a fresh connectionId, so calling ActionMove twice gives two requests with
    /// different ids, not one repeated.
    /// </summary>
    public sealed record ActionMoveRequest(long battleId, long battleCharacterId, int moveToX, int moveToY) : SessionRequest;

    public sealed record ActionSkillRequest(
        long battleId, long battleCharacterId, long battleCharacterSkillId, int targetSquareX, int targetSquareY, int elapsedTime,
        bool successToCombo) : SessionRequest;

    public sealed record ToActiveRequest(long battleId, long selectedBattleCharacterId, int x, int y) : SessionRequest;

    public sealed record ToActiveSyncSelectionRequest(long battleId, long selectedBattleCharacterId) : SessionRequest;

    public sealed record RequestChainBurstRequest(long battleId, long battleCharacterId) : SessionRequest;

    public sealed record RequestAiActionRequest(long battleId, long battleCharacterId, int elapsedTime) : SessionRequest;

    public sealed record FinishAnimationRequest(long battleId, int turnNumber, Battle.OrderSequence orderSequence) : SessionRequest;

    public sealed record RequestProceedOrderRequest(long battleId, long battleCharacterId, int turnNumber) : SessionRequest;

    public sealed record SwitchAiModeRequest(long battleId, Battle.ViolationType? violationType) : SessionRequest;
}
