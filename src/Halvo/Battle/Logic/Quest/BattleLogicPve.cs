/*
 * Holds the state of one quest battle and answers the base class's questions about it. The
 * constructor already asks for challenge and story information; CoStart then fills in waves,
 * stages, music and time limit, after which the orders alternate and share the clock and the last
 * ProceedOrder answer kept here. Two static fields outlive the battle, so that the next one can
 * take over automatic play. Dispose drops the callbacks, after which no order may be started.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo.BattleCore;

/// <summary>A quest: the player and his party against the server's people, wave after wave. The order's clock runs here.</summary>
public sealed partial class BattleLogicPve : BattleLogic
{
    /// <summary>Of a clock that does not run.</summary>
    const float NOT_RUNNING = float.MinValue;
    /// <summary>
    /// In seconds, during which the state is Enabling and the order is not yet cut short.
    /// </summary>
    const float AutoPlayDelay = 1;
    const string DefaultBgm = "bgm_battle_pve", DefaultBossBgm = "bgm_battle_pve_boss";

    public delegate void OrderStartDelegate(
        bool isResumed, bool isNewWave, OrderCleanupInfoData? cleanupInfo, IEnumerable<BattleCoreCharacter?>? reinforceCallers, IEnumerable<BattleCoreCharacter?>? reinforceCallees);

    public delegate void OnBuchikire(BattleCoreCharacter boss, bool onTurnStart);

    public new sealed class Callbacks
    {
        /// <summary>
        /// Must be set before the first order, although it is nullable: it is invoked without a
        /// check, as is onBuchikire.
        /// </summary>
        public OrderStartDelegate? onOrderStart;
        public OnBuchikire? onBuchikire;
        public BattleLogic.Callbacks baseCallbacks = new();

        public void Check() { }
    }

    static int _previousQuestId;
    static bool _previousAutoPlayEnabled;

    /// <summary>
    /// Static fields would otherwise keep the last quest and its automatic play across an engine
    /// reset.
    /// </summary>
    static BattleLogicPve() => EngineHost.Reset += () => (_previousQuestId, _previousAutoPlayEnabled) = (0, false);

    readonly PveService _pveService = Services.Get<PveService>();
    readonly int _questId;
    readonly Operation<ChallengeInfoResponse> _challengeInfo;
    readonly Operation<UserStoryInfoResponse> _storyInfo;
    /// <summary>
    /// Filled by CoEndMyOrder, read throughout the enemies' order and cleared by the next
    /// StartPlayerOrder.
    /// </summary>
    PveProceedOrderResponse? _proceedOrderResult;
    int _currentWave, _previousWave;
    int? _finalWave;
    Battle.WinningRequirementType _winningRequirementType;
    Dictionary<int, string?>? _bgmDict;
    /// <summary>
    /// One stage for each wave, with wave 1 at index 0.
    /// </summary>
    List<int> _stageIds = [];
    Callbacks? _callbacks;
    Operation<PveInfoResultResponse>? _resultOperation;
    QuestBattleStartDisplayData? _questBattleStartDisplayData;
    bool _pendingBurstRequest, _paused, _isResultAwaited;
    /// <summary>
    /// The second value is used up by the first BeginOrderTimer, which leaves 0 for the orders that
    /// follow.
    /// </summary>
    float _secondsSinceOrderStart = NOT_RUNNING, _secondsSinceOrderStartOnResume;
    /// <summary>
    /// The second value is the order time at which automatic play took over. It is negative when
    /// there is nothing to request.
    /// </summary>
    float _secondsSinceAutoPlayEnabled = NOT_RUNNING, _autoActionsElapsedTime = NOT_RUNNING;

    public BattleLogicPve(long userId, int questId, Callbacks callbacks, NowFunc nowFunc, bool hideNameAndGears)
        : base(userId, callbacks.baseCallbacks, nowFunc, hideNameAndGears)
    {
        (_questId, _callbacks) = (questId, callbacks);
        _challengeInfo = FetchChallengeInfo(questId);
        _storyInfo = Services.Get<UserService>().StoryInfo();
    }

    /// <summary>
    /// Comes from the server in SetupQuestBattle and is 0 until then, so no time may be measured
    /// against it before CoStart is through.
    /// </summary>
    public int orderLimitTimeInSeconds { get; set; }

    public bool isRetired { get; set; }

    public Battle.ResultType resultType { get; set; } = Battle.ResultType.NotDeterminedYet;

    /// <summary>To be read after <see cref="CoResult"/>.</summary>
    public PveInfoResultResponse result => _resultOperation!.Result;

    public override Battle.Type battleType => Battle.Type.Pve;
    public override bool isArena => false;
    public override bool isChallenge => false;
    public override int questId => _questId;
    public override QuestBattleStartDisplayData? questBattleStartDisplayData => _questBattleStartDisplayData;
    public override Operation<ChallengeInfoResponse> challengeInfo => _challengeInfo;
    public override Operation<UserStoryInfoResponse> storyInfo => _storyInfo;
    public override int currentWaveNumber => _currentWave;
    public override int? finalWaveNumber => _finalWave;
    public override Battle.WinningRequirementType winningRequirementType => _winningRequirementType;

    public override void Dispose()
    {
        // OnOrderStart and CheckBuchikire use the callbacks without a check, so neither may run
        // after this.
        _callbacks = null;
        base.Dispose();
    }

    /// <summary>The smallest listed wave at or above the current one; after the last one that goes on.</summary>
    public override string? FindBgm(bool isBossWave)
    {
        var fallback = isBossWave ? DefaultBossBgm : DefaultBgm;
        if (_bgmDict is not { Count: > 0 } music) return fallback;
        string? candidate = null;
        // A known final wave gives ascending numbers, without the waves that have no entry.
        // Otherwise the order is that of the dictionary, which then has to be ascending for the
        // search to hold.
        var waves = _finalWave is { } final ? Enumerable.Range(1, final).Where(music.ContainsKey) : music.Keys;
        foreach (var wave in waves)
        {
            candidate = music[wave];
            // With music for waves 1 and 3, wave 2 passes 1 and stops at 3, while wave 4 runs
            // through and keeps 3.
            if (wave >= _currentWave) break;
        }
        // An entry may hold null. Then the last listed music is tried, and the default after that.
        return candidate ?? music.Values.Last() ?? fallback;
    }

    static Operation<ChallengeInfoResponse> FetchChallengeInfo(int questId)
    {
        // A quest belongs to one story at most.
        var (game, character) = (GameStoryMasterData.FindByQuestId(questId), CharacterStoryMasterData.FindByQuestId(questId));
        var (happening, faction) = (EventStoryMasterData.FindByQuestId(questId), FactionStoryMasterData.FindByQuestId(questId));
        // At most one lookup finds something, so the call carries one id and three nulls, or four
        // nulls for a quest without a story.
        return Services.Get<StoryService>().ChallengeInfo(
            game?.gameStoryEpisodeMasterId, character?.characterStoryEpisodeMasterData?.characterMasterId, happening?.eventStoryEpisodeMasterId, faction?.factionStoryEpisodeMasterId);
    }
}
