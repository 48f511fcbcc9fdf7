/*
 * Builds the HTTP calls of a quest battle, from Start through moves, skills and turn changes to
 * Retire and InfoResult. The actions go out through Post with a record that carries the session,
 * and Info goes through Get. InfoResult puts its context together by hand, with the same session
 * and battle_id parameters, because Get offers no way to mark a refusal as quiet. Every call but
 * Start names its battle by battleId, and the class stores nothing between calls, so the caller
 * keeps that id.
 */
using System.Collections.Generic;
using Ardun;
using Ardun.Net.Http;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>Quest battles. The answers carry what has happened.</summary>
public sealed class PveService : HalvoServiceBase<PveService.Api>
{
    /// <summary>
    /// Start and Info both answer with PveInfoResponse but have separate values, so a callback
    /// registered with OnReceived for one does not hear the other.
    /// </summary>
    public enum Api { Start, Info, ActionMove, ActionSkill, ProceedOrder, Retire, InfoResult, RequestAllyAction, RequestChainBurst, AutoActions }

    /// <summary>Names the quest by its story row, one of the three.</summary>
    public Operation<PveInfoResponse> Start(
        int? gameStoryMasterId, int? characterStoryMasterId, int? eventStoryMasterId, IReadOnlyList<long>? characterIds,
        CancellationToken? cancellationToken = null) =>
        Post<PveInfoResponse>(
            Api.Start, "api/pve/start",
            new StartRequest(gameStoryMasterId, characterStoryMasterId, eventStoryMasterId, characterIds),
            cancellationToken);

    public Operation<PveInfoResponse> Info(long battleId, CancellationToken? cancellationToken = null) =>
        Get<PveInfoResponse>(Api.Info, "api/pve/info", cancellationToken, ("battle_id", battleId));

    /// <summary>
    /// Takes elapsedTime, which BattleService.ActionMove does not, and takes it before the square.
    /// The three ints in a row can be swapped without a compile error.
    /// </summary>
    public Operation<PveActionMoveResponse> ActionMove(
        long battleId, long battleCharacterId, int elapsedTime, int moveToX, int moveToY, CancellationToken? cancellationToken = null) =>
        Post<PveActionMoveResponse>(
            Api.ActionMove, "api/pve/action/move",
            new ActionMoveRequest(battleId, battleCharacterId, elapsedTime, moveToX, moveToY),
            cancellationToken);

    /// <summary>
    /// elapsedTime comes third here but sixth in BattleService.ActionSkill, so an argument list
    /// cannot be carried over from one to the other.
    /// </summary>
    public Operation<PveActionSkillResponse> ActionSkill(
        long battleId, long battleCharacterId, int elapsedTime, long battleCharacterSkillId, int targetSquareX, int targetSquareY,
        bool successToCombo, CancellationToken? cancellationToken = null) =>
        Post<PveActionSkillResponse>(
            Api.ActionSkill, "api/pve/action/skill",
            new ActionSkillRequest(battleId, battleCharacterId, elapsedTime, battleCharacterSkillId, targetSquareX, targetSquareY, successToCombo),
            cancellationToken);

    /// <summary>
    /// Needs only the battle and the turn, where BattleService.RequestProceedOrder also names a
    /// character.
    /// </summary>
    public Operation<PveProceedOrderResponse> ProceedOrder(long battleId, int turnNumber, CancellationToken? cancellationToken = null) =>
        Post<PveProceedOrderResponse>(Api.ProceedOrder, "api/pve/proceed_order", new ProceedOrderRequest(battleId, turnNumber), cancellationToken);

    public Operation<PveRetireResponse> Retire(long battleId, CancellationToken? cancellationToken = null) =>
        Post<PveRetireResponse>(Api.Retire, "api/pve/retire", new RetireRequest(battleId), cancellationToken);

    /// <summary>A refusal is not told: whoever asks, asks again.</summary>
    public Operation<PveInfoResultResponse> InfoResult(long battleId, CancellationToken? cancellationToken = null) => Send<PveInfoResultResponse>(
        GetContext(HttpMethod.Get, "api/pve/info/result", Api.InfoResult).AddSessionParameter("session").AddParameter("battle_id", battleId).RefuseQuietly(), cancellationToken);

    /// <summary>
    /// Carries up to two target squares. Any coordinate may be null and is passed on to the record
    /// as it is.
    /// </summary>
    public Operation<PveRequestAllyActionResponse> RequestAllyAction(
        long battleId, long battleCharacterId, int elapsedTime, int? targetSquareX, int? targetSquareY, int? anotherTargetSquareX,
        int? anotherTargetSquareY, CancellationToken? cancellationToken = null) =>
        Post<PveRequestAllyActionResponse>(
            Api.RequestAllyAction, "api/pve/request_ally_action",
            new RequestAllyActionRequest(
                battleId, battleCharacterId, elapsedTime, targetSquareX, targetSquareY, anotherTargetSquareX, anotherTargetSquareY),
            cancellationToken);

    public Operation<PveRequestChainBurstResponse> RequestChainBurst(
        long battleId, long battleCharacterId, int elapsedTime, CancellationToken? cancellationToken = null) =>
        Post<PveRequestChainBurstResponse>(
            Api.RequestChainBurst, "api/pve/request_chain_burst",
            new RequestChainBurstRequest(battleId, battleCharacterId, elapsedTime),
            cancellationToken);

    /// <summary>
    /// One call carries up to two characters, each with a target square of its own, under a single
    /// elapsedTime. The digit ties the arguments together: targetSquareX2 goes with
    /// battleCharacterId2. For one character, the last three can be null.
    /// </summary>
    public Operation<PveFullAutoActionsResponse> AutoActions(
        long battleId, int elapsedTime, long? battleCharacterId1, int? targetSquareX1, int? targetSquareY1, long? battleCharacterId2,
        int? targetSquareX2, int? targetSquareY2, CancellationToken? cancellationToken = null) =>
        Post<PveFullAutoActionsResponse>(
            Api.AutoActions, "api/pve/auto_actions",
            new AutoActionsRequest(
                battleId, elapsedTime, battleCharacterId1, targetSquareX1, targetSquareY1, battleCharacterId2, targetSquareX2, targetSquareY2),
            cancellationToken);

    /// <summary>
    /// The record keeps the caller's list, not a copy, so a change to characterIds before the body
    /// is written would reach the server. The caller fills one of the three story ids and leaves
    /// the others null, for example 12, null, null for a game story.
    /// </summary>
    public sealed record StartRequest(
        int? gameStoryMasterId, int? characterStoryMasterId, int? eventStoryMasterId, IReadOnlyList<long>? characterIds) : SessionRequest;

    public sealed record ActionMoveRequest(long battleId, long battleCharacterId, int elapsedTime, int moveToX, int moveToY) : SessionRequest;

    public sealed record ActionSkillRequest(
        long battleId, long battleCharacterId, int elapsedTime, long battleCharacterSkillId, int targetSquareX, int targetSquareY,
        bool successToCombo) : SessionRequest;

    public sealed record ProceedOrderRequest(long battleId, int turnNumber) : SessionRequest;

    public sealed record RetireRequest(long battleId) : SessionRequest;

    public sealed record RequestAllyActionRequest(
        long battleId, long battleCharacterId, int elapsedTime, int? targetSquareX, int? targetSquareY, int? anotherTargetSquareX,
        int? anotherTargetSquareY) : SessionRequest;

    public sealed record RequestChainBurstRequest(long battleId, long battleCharacterId, int elapsedTime) : SessionRequest;

    /// <summary>
    /// The order must match the positional construction in AutoActions. Coordinates swapped between
    /// the two characters would still compile, and they would then go out under the wrong property
    /// names.
    /// </summary>
    public sealed record AutoActionsRequest(
        long battleId, int elapsedTime, long? battleCharacterId1, int? targetSquareX1, int? targetSquareY1, long? battleCharacterId2,
        int? targetSquareX2, int? targetSquareY2) : SessionRequest;
}
