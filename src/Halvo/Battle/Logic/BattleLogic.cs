/*
 * Holds the core state of the mirrored battle and the life cycle around it. A derived class
 * constructs it with the callbacks and a clock, then calls Setup once to create the board, the
 * teams, the player's character and the receiver of actions. From then on the other parts of the
 * class read and change this state, while UpdatePerFrame sends the player's wishes. Virtual
 * members give neutral answers or throw, and each kind of battle overrides what it supports.
 * Dispose drops the references, and absent callbacks mark the battle as disposed.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>
/// The client's mirror of a battle that the server decides: two teams, the board, whose order it is. Presentation and controls
/// read it all the time; only results of the server change it.
/// </summary>
public abstract partial class BattleLogic : IPerFrameUpdatable, IBattleBoard
{
    public delegate DateTime NowFunc();

    public enum AutoPlayState { Disabled = 0, Enabling = 1, Enabled = 2 }

    readonly NowFunc _nowFunc;
    /// <summary>
    /// Scratch list behind IBattleBoard.GetActiveCharacters; its content changes with each call
    /// there.
    /// </summary>
    readonly List<BattleCoreCharacter> _boardCharacters = [];
    protected readonly bool _hideNameAndGears;
    BattleTeam[]? _teams;
    BattleActionReceiver? _actionReceiver;
    Callbacks? _callbacks;
    /// <summary>
    /// Ap by character id. Setup replaces the empty table with one that has an entry for each
    /// member of the own team, and updates accept only those ids.
    /// </summary>
    Dictionary<long, int> _friendApTable = [];
    /// <summary>
    /// Where the server last placed the player's character, as far as known. Rejections hand it to
    /// the controls so that they can put the character back.
    /// </summary>
    IntVector2 _myPositionInServer;

    protected BattleLogic(long userId, Callbacks callbacks, NowFunc nowFunc, bool hideNameAndGears)
    {
        (myUserId, _callbacks, _nowFunc, _hideNameAndGears) = (userId, callbacks, nowFunc, hideNameAndGears);
        // Together with turn 0 this gives order index 2, which lies before turn 1, First with 11.
        // So no order of turn 1 counts as begun until the turn is updated.
        currentOrderSequence = Battle.OrderSequence.Second;
        // Created here since a field initializer cannot call an instance method. Calling the
        // iterator runs none of its body yet; the steps come from UpdatePerFrame.
        _actionRequestCoroutine = new UserCoroutine(CoRequestActions());
    }

    public long battleId { get; protected set; }

    public long myUserId { get; }

    /// <summary>The mirror can no longer be trusted: the battle has to be entered anew.</summary>
    public bool isFatalError { get; protected set; }

    public BattleCoreStage? stage { get; private set; }

    public int currentTurnNumber { get; private set; }

    public int? finalTurnNumber { get; private set; }

    public Battle.OrderSequence currentOrderSequence { get; private set; }

    public bool hasCurrentOrderBursted { get; private set; }

    /// <summary>
    /// Highest number among the applied actions that changed the board; TryApplyAction never lowers
    /// it.
    /// </summary>
    public long lastBoardChangeActionNumber { get; private set; }

    public BattleCoreCharacter? myCharacter { get; private set; }

    public MovingRangeData? myMovingRange { get; private set; }

    /// <summary>The battle has been decided.</summary>
    public bool isSettled { get; protected set; }

    /// <summary>Until this second of the order a further skill continues the combo.</summary>
    public float comboEndTime { get; private set; }

    /// <summary>
    /// The request loop makes the same test for absent callbacks and then reports no outcome.
    /// </summary>
    public bool IsDisposed => _callbacks == null;

    protected Callbacks? baseCallbacks => _callbacks;

    /// <summary>
    /// A live view of the table, so later ap updates show through it. Fetch it after Setup, which
    /// puts a new table in place.
    /// </summary>
    protected IReadOnlyDictionary<long, int> friendApTable => _friendApTable;

    public abstract Battle.Type battleType { get; }
    public abstract bool isArena { get; }
    public abstract bool isChallenge { get; }
    public virtual bool isXFlipNeeded => false;
    public virtual BattleCoreCharacter? lastTalkTarget => null;
    /// <summary>
    /// The unset marker stands for no quest; it is no id to look up.
    /// </summary>
    public virtual int questId => BattleUtil.UnsetCell;
    public virtual QuestBattleStartDisplayData? questBattleStartDisplayData => null;
    public virtual void SetAutoPlayEnabled(bool enable) { }
    public virtual AutoPlayState autoPlayState => AutoPlayState.Disabled;
    /// <summary>
    /// Throws unless overridden, as do storyInfo, scoreTotal, EndOrder and Retire. Ask only a
    /// battle whose class provides them.
    /// </summary>
    public virtual Operation<ChallengeInfoResponse> challengeInfo => throw new NotImplementedException();
    public virtual Operation<UserStoryInfoResponse> storyInfo => throw new NotImplementedException();
    public virtual bool isInitialPositionSettingTime => false;
    public virtual int scoreTotal => throw new NotImplementedException();
    public virtual void TrySetPause(bool paused) { }
    public virtual bool IsPaused() => false;
    public virtual string? FindBgm(bool isBossWave) => null;
    /// <summary>
    /// Battles that do not support this answer with an operation that is already canceled, so
    /// callers need no null check.
    /// </summary>
    public virtual Operation ToActive(BattleCoreCharacter character, int x, int y) => Operation.Canceled;
    public virtual Operation ToActiveSyncSelection(BattleCoreCharacter character) => Operation.Canceled;
    public virtual void OnEndBySkill() { }
    public virtual void SendTalk(BattleCoreCharacter? target, int? x, int? y) { }
    public virtual Operation SendEmoticonPublic(int publicEmoticonId) => Operation.Canceled;
    public virtual Operation SendEmoticonPrivate(int privateEmoticonId) => Operation.Canceled;
    public virtual IEnumerable<IntVector2> GetReturnPositions(bool forAlly) => [];
    public abstract void RequestBurst();
    /// <summary>Above every time while the order cannot end by time.</summary>
    public abstract float secondsUntilOrderEnd { get; }
    /// <summary>Below 0 before the order begins.</summary>
    public abstract float secondsSinceOrderStart { get; }
    public virtual int currentWaveNumber => BattleUtil.UnsetCell;
    public virtual int? finalWaveNumber => null;
    public virtual Battle.WinningRequirementType winningRequirementType => (Battle.WinningRequirementType)BattleUtil.UnsetCell;
    public virtual void EndOrder() => throw new NotImplementedException();
    public virtual void Retire() => throw new NotImplementedException();

    /// <summary>
    /// Enabling counts as enabled already, before the switch is complete.
    /// </summary>
    public bool autoPlayEnabled => autoPlayState is AutoPlayState.Enabling or AutoPlayState.Enabled;

    public DateTime Now() => _nowFunc();

    public void UpdateMyMovingRange(MovingRangeData? data) => myMovingRange = data;

    public void UpdateMyPositionInServer(IntVector2 pos) => _myPositionInServer = pos;

    public void UpdateMyPositionInServer(int x, int y) => _myPositionInServer = new IntVector2(x, y);

    /// <summary>The own team must hold somebody whom the player plays.</summary>
    public void SetMyCharacter()
    {
        // On a first call the own team is found by user id, later through the present character,
        // so a repeated call can pick another character of the same team.
        myCharacter = friendTeam!.FindRecentUsedByUser(myUserId) ?? throw new InvalidOperationException("The player has no character in this battle.");
        // The mirror's position is taken as the server's until an update says otherwise; without
        // this a rejection could send the new character to the old one's cell.
        _myPositionInServer = myCharacter.position;
    }

    /// <summary>
    /// myCharacter is kept, but the board, the teams and the receiver are gone. Receive,
    /// OnOrderStart and board queries use these without a check and must not be called any more.
    /// Overrides should call this base method, or IsDisposed stays false.
    /// </summary>
    public virtual void Dispose()
    {
        (_callbacks, _actionReceiver, _teams, stage, finalTurnNumber) = (null, null, null, null, null);
        GC.SuppressFinalize(this);
    }

    protected void Setup(int? finalTurnNumber, int stageId, int stageBackgroundId, BattleTeam team0, BattleTeam team1, IEnumerable<long>? actionNumbersBeforeResume)
    {
        this.finalTurnNumber = finalTurnNumber;
        stage = new BattleCoreStage(StageData.Get(stageId)!, StageBackgroundData.Get(stageBackgroundId)!);
        if (_teams != null) throw new InvalidOperationException("SetupTeams() can be called only once.");
        // team1 comes first, so searches across both teams try it before team0.
        _teams = [team1, team0];
        // Needs the teams stored just before, and throws if the player has nobody in them.
        SetMyCharacter();
        // The three delegates are read now, so they must be assigned before Setup; exchanging them
        // in the callbacks later does not reach the receiver.
        _actionReceiver = new BattleActionReceiver(actionNumbersBeforeResume, _callbacks!.onMove!, _callbacks.onSkill!, _callbacks.onBurst!);
        // Character ids must be unique within the team, since a duplicate key throws.
        _friendApTable = friendTeam!.GetCharacters().ToDictionary(character => character.id, character => character.ap);
    }
}
