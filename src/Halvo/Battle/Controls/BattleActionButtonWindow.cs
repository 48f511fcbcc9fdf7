using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// All that the player can do in a battle: his cards and points, moving, the chain, his friends and pins. Every tap is answered at once;
/// what the server refuses is taken back.
/// </summary>
public sealed partial class BattleActionButtonWindow : SceneRoot, IPerFrameUpdatableComponent, IHighlightable, IBattleControls
{
    static readonly IntVector2 anywhere = new(int.MaxValue, int.MaxValue);

    [Layout] Canvas? leftCanvas = null;
    [Layout] BattleSlidingHalf leftHalf = null!;
    [Layout] BattleSlidingHalf rightHalf = null!;
    [Layout] BattleSkillCardContainer cardContainer = null!;
    [Layout] BattleAp ap = null!;
    [Layout] BattleSkillEffectLog skillEffectLog = null!;
    [Layout] BattleMoveButton moveButton = null!;
    [Layout] BattleChainButton chainButton = null!;
    [Layout] Image chainButtonGlow = null!;
    [Layout] SceneObject chainButtonFireRoot = null!;
    [Layout] BattleFriendRow friends = null!;
    [Layout] BattleNaviManager naviManager = null!;

    IBattleControlsMaster _gameMaster = null!;
    BattleRangeViewController _rangeViewController = null!;
    BattleMyCharacter _myCharacterView = null!;
    bool _legacyMoveInput;

    /// <summary>Where the menu of short words belongs.</summary>
    [Layout] public SceneObject emoticonMenuRoot { get; private set; } = null!;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => leftCanvas == null;

    public override bool isIgnoredBackButtonTarget => true;

    BattleLogic Logic => _gameMaster.logic;

    BattleCameraController Eye => _gameMaster.stageScene.cameraController;

    BattleGamePlayer? MyPlayer => _gameMaster.playerController.Find(Logic.myCharacter!.id);

    bool IsReadyToMove => moveButton.IsGo() && !moveButton.uiLocked;

    protected override void Init()
    {
        base.Init();
        leftHalf.HideAtOnce();
        rightHalf.HideAtOnce();
        _legacyMoveInput = Preferences.GetInt(PlayerPrefsKey.BATTLE_LEGACY_MOVE_INPUT) != 0;
    }

    public void SetupAfterBattleGameMasterInitialized(IBattleControlsMaster gameMaster)
    {
        _gameMaster = gameMaster;
        _skillRequests.Clear();
        var (stage, me) = (gameMaster.stageScene, Logic.myCharacter!);
        var (eye2d, eye3d) = (BaseScene.instance!.camera2d, stage.camera3d);
        _myCharacterView = new BattleMyCharacter(me);
        cardContainer.Setup(this, Logic, _myCharacterView);
        // The range view hears of every tap on the board before this window.
        _rangeViewController = stage.CreateRangeViewController(gameMaster);
        skillEffectLog.Setup(Logic);
        chainButton.Setup(chainButtonGlow, chainButtonFireRoot, eye2d, eye3d, Logic.friendTeam!, MasterData.Constant.BATTLE_CHAIN_GAUGE_MAX,
            me.hasRequestedBurstInCurrentOrder, Logic.IsInOurBurst(), this);
        friends.Setup(gameMaster);
        naviManager.Setup(stage.naviIcons, stage.tutorialNaviIcon, friends.icons, Logic, this, eye2d, eye3d, leftCanvas!);
        moveButton.Setup(this, _legacyMoveInput);
        ap.Setup(me.ap);
        stage.collider.onTileClick += OnTileClick;
        leftHalf.HideAtOnce();
        rightHalf.HideAtOnce();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (IsDisposed) return;
        UpdateUiPosition(deltaTime, toFinalPosition: false);
        moveButton.UpdateState(Logic);
        PerFrameUpdatable.UpdatePerFrame(chainButton, deltaTime);
        friends.UpdatePerFrame(deltaTime, Logic);
        PerFrameUpdatable.UpdatePerFrame(_rangeViewController, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(skillEffectLog, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(cardContainer, deltaTime);
        if (HasExpiredEffect()) cardContainer.UpdatePerFrameSkillState(Logic, _myCharacterView);
        if (Logic.battleType == Battle.Type.Pve) _gameMaster.SetPause(BattleGameMaster.PauseSlot.Ui, isAiming);
        if (!Logic.IsInMyOrderTime()) _gameMaster.playerController.HideInvokeButtons();
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        leftCanvas = null;
        cardContainer.Dispose();
        ap.Dispose();
        skillEffectLog.Dispose();
        moveButton.Dispose();
        chainButton.Dispose();
        naviManager.Dispose();
        friends.Dispose();
        _rangeViewController?.Dispose();
        _placement = null;
        _redReaction.Forget();
        _blueReaction.Forget();
    }

    protected override IEnumerable<string> GetSoundNames() =>
    [
        "se_battle_skill_select", "se_battle_skill_exec", "se_battle_cb", "se_skillcard_add", "se_ap_recovery", "se_move_gage", "se_move_button", "se_chain_gage_full",
    ];

    protected override void Format()
    {
        Dispose();
        base.Format();
    }

    bool HasExpiredEffect()
    {
        foreach (var effect in Logic.myCharacter!.skillEffects)
            if (effect.isExpirated == true) return true;
        return false;
    }

    /// <summary>A quest gives time to think.</summary>
    public bool isAiming => _rangeViewController.mode == BattleRangeViewController.Mode.SkillAction
        || _legacyMoveInput && _rangeViewController.mode == BattleRangeViewController.Mode.Move
        || cardContainer.needsStopOrderTimer || naviManager.needsStopOrderTimer;
}
