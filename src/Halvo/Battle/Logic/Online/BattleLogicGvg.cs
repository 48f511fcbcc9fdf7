/*
 * Holds the state and the wiring of a battle between players, both in the arena and between rooms.
 * The constructor stores the callbacks and then starts listening to the multiplayer service;
 * CoStart afterwards loads the battle, and requests and pushed messages work on the fields
 * declared here. Dispose stops listening and clears the callbacks, so code that resumes after a
 * wait has to check IsDisposed before it uses them. Which side the player stands on decides
 * whether columns are counted from the left or the right.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Formatters;
using Halvo.Models.Service;

namespace Halvo.BattleCore;

/// <summary>
/// A battle between players. Everything that happens is pushed by the server; what comes too early waits until the presentation
/// is ready for it.
/// </summary>
public sealed partial class BattleLogicGvg : BattleLogic
{
    public enum State { Initializing = 0, WaitingNextOrder = 1, WaitingActionStart = 2, InAction = 3 }

    /// <summary>
    /// Hides the nested type of the base class instead of extending it. The general callbacks sit
    /// in baseCallbacks, which the constructor hands to the base class.
    /// </summary>
    public new sealed class Callbacks
    {
        public Action<bool, IEnumerable<BattleCoreCharacter>?, OrderCleanupInfoData?>? onOrderStart;
        public Action<IEnumerable<BattleCoreCharacter>, DateTime, DateTime>? onStartReserveSelect;
        public Action<BattleCoreCharacter>? onCharacterActivate;
        public Action<BattleCoreCharacter, BattleCoreCharacter?, int?, int?>? onTalk;
        public Action<BattleCoreCharacter, int>? onPublicEmoticon;
        public Action<BattleCoreCharacter, int>? onPrivateEmoticon;
        public Action<BattleCoreCharacter>? onEndOrderRequest;
        public Action? onRequestProceedOrderFailed;
        public Action? onTalkFailed;
        /// <summary>
        /// Only one argument is filled: the first for a battle between rooms, the second for the
        /// arena.
        /// </summary>
        public Action<BattlePostInfoResponse?, ArenaBattlePostInfoResponse?>? onEnd;
        /// <summary>In all, by attacks, healing, support, combination.</summary>
        public Action<int, int, int, int, int>? onAddScore;
        public Action<BattleCoreCharacter>? onInitialPositionChange;
        public Action? onInitialPositionChangeAccept;
        public Action? onInitialPositionChangeReject;
        public BattleLogic.Callbacks baseCallbacks = new();

        public void Check() { }
    }

    /// <summary>Never received: plays a wish to end the order again that was uttered before the player came back.</summary>
    public sealed class BattleProceedOrderRequestedMessageDummy(long characterId) : MsgPackProtocolObject
    {
        public long requesterBattleCharacterId => characterId;
    }

    readonly bool _isArena;
    readonly BattleService _gvgService = Services.Get<BattleService>();
    readonly BattlePreService _preService = Services.Get<BattlePreService>();
    readonly BattleCommunicationService _communicationService = Services.Get<BattleCommunicationService>();
    bool _isChallenge;
    HalvoMultiplayerService? _multiplayerService;
    BattleRoom.StageSide _myStageSide;
    /// <summary>
    /// Moving ranges of the player's own characters by character id, filled while the battle is
    /// loaded.
    /// </summary>
    Dictionary<long, MovingRangeData?> _myMovingRanges = [];
    /// <summary>
    /// Null after Dispose.
    /// </summary>
    Callbacks? _callbacks;
    int _orderEndOrderIndexInServer, _reserveOrderIndex;
    /// <summary>
    /// Once the first flag is set, start positions are final and requests to change them are
    /// refused. CoStart also sets it when it joins a running battle.
    /// </summary>
    bool _initialPositionConfirmReceived, _resumedInOrder;
    /// <summary>
    /// Compared by user in IsReplacedCharacter: if one character of a player is listed here, the
    /// player's other characters count as replaced, too. Characters without a user never do.
    /// </summary>
    IReadOnlyList<long> _knockedOutBattleCharacterIds = [];
    OrderCleanupInfoData? _orderCleanupInfo;
    State _state = State.Initializing;

    public BattleLogicGvg(
        long userId, HalvoMultiplayerService multiPlayerService, bool isArena, NowFunc nowFunc, DateTime? initPosCanBeSetUntil, Callbacks callbacks, bool hideNameAndGears)
        : base(userId, callbacks.baseCallbacks, nowFunc, hideNameAndGears)
    {
        callbacks.Check();
        (_callbacks, _isArena, this.initPosCanBeSetUntil) = (callbacks, isArena, initPosCanBeSetUntil);
        // Comes last, so that the callbacks and the arena flag are in place before a message can
        // arrive.
        AddMultiplayerServiceListener(multiPlayerService);
    }

    public DateTime currentOrderStartAt { get; private set; }

    public DateTime currentOrderEndAt { get; private set; }

    public Battle.BattleStatus battleStatus { get; private set; }

    /// <summary>Everybody else is ready, too.</summary>
    public bool othersLoadComplete { get; private set; }

    public DateTime? initPosCanBeSetUntil { get; private set; }

    public override Battle.Type battleType => Battle.Type.Gvg;
    public override bool isArena => _isArena;
    public override bool isChallenge => _isChallenge;
    /// <summary>
    /// Depends on _myStageSide, so it is only meaningful once the battle has been loaded.
    /// </summary>
    public override bool isXFlipNeeded => _myStageSide == BattleRoom.StageSide.Right;
    /// <summary>
    /// Turns count from 1; until the first one begins the number is below that.
    /// </summary>
    public override bool isInitialPositionSettingTime => currentTurnNumber < 1;

    public override string? FindBgm(bool isBossWave) => _isArena ? "bgm_battle_arena" : "bgm_battle_gvg";

    public BattleTeam? FindTeamByRoomId(long battleRoomId) => teams.FirstOrDefault(team => team.battleRoomId == battleRoomId);

    /// <summary>
    /// Ids without a character are left out silently. The sequence is evaluated when it is read, so
    /// it reflects the characters of that moment.
    /// </summary>
    public IEnumerable<BattleCoreCharacter> EnumerateCharacters(IEnumerable<long> ids) => ids.Select(FindCharacter).OfType<BattleCoreCharacter>();

    /// <summary>Its player may send somebody else now.</summary>
    public bool IsReplacedCharacter(BattleCoreCharacter character) =>
        character.userId != null && EnumerateCharacters(_knockedOutBattleCharacterIds).Any(fallen => fallen.userId == character.userId);

    public override void Dispose()
    {
        // Listening ends before the callbacks are cleared, so that no message is handled without
        // them.
        RemoveMultiplayerServiceListener();
        _callbacks = null;
        base.Dispose();
    }
}
