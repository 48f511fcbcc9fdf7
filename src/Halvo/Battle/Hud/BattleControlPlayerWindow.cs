/*
 * Owns the displays over the board, sets them up, drives them each frame and disposes them. Init
 * prepares what needs no battle; SetupAfterBattleGameMasterInitialized then connects the rest to
 * the game master, picks the Gvg or the quest top info and shows the scene. From then on
 * UpdatePerFrame moves the upper block and forwards the frame time to the displays. The upper
 * block is a small state machine: the event handlers set upperUiState, and UpdateUpperUi carries
 * it out by moving upperUiNormalizedTime between 0 and 1. Dispose clears rootCanvas, which is what
 * IsDisposed tests.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// All that lies over the board besides the controls. It hands each event of the battle to the part that shows it, and decides nothing.
/// </summary>
public sealed partial class BattleControlPlayerWindow : SceneRoot, IPerFrameUpdatableComponent, IHighlightable
{
    /// <summary>
    /// Seconds for the whole way, in or out.
    /// </summary>
    const float UpperUiTranslationDuration = 0.4f;
    const float UpperUiHidedY = 300;

    [Layout] Canvas? rootCanvas = null;
    [Layout] SceneObject? object3dRoot = null;
    [Layout] UiRect? upperUiRoot = null;

    /// <summary>What belongs to a turn. It comes and goes with the upper block.</summary>
    [Layout] CanvasGroup[] turnGroups = [];

    [Layout] BattleSpeakManager? speakManager = null;
    [Layout] BattleComboDisplay? comboDisplay = null;
    [Layout] BattleOffscreenPlayerIndicator? offscreenPlayerIndicator = null;
    [Layout] BattleTopInfoGvg? topInfoGvg = null;
    [Layout] BattleTopInfoPve? topInfoPve = null;
    [Layout] BattleOrderIndicator? orderIndicator = null;
    [Layout("overlay")] BattleOverlay? banners = null;
    [Layout("overAvatarUiManager")] BattleOverAvatarUiManager? overAvatars = null;
    [Layout] BattleAdditionalAttackBalloon? additionalAttackBalloon = null;
    [Layout] BattleKnockOutDisplayManager? knockOutDisplayManager = null;
    [Layout] BattleTopInfoLine? topInfoLine = null;

    BattleGameMaster? gameMaster;
    UpperUiState upperUiState;
    /// <summary>
    /// 0 is fully away, 1 fully in place. Position, alpha and touches of the upper block all derive
    /// from this one value.
    /// </summary>
    float upperUiNormalizedTime;

    /// <summary>
    /// Showing and Hiding are the moving states; UpdateUpperUi turns them into Shown and Hided when
    /// the way is done.
    /// </summary>
    public enum UpperUiState { Hided = 0, Showing = 1, Shown = 2, Hiding = 3 }

    public SceneObject sceneObject => Object;

    /// <summary>
    /// The canvas reference doubles as the flag, so it must not be cleared anywhere but in Dispose.
    /// </summary>
    public bool IsDisposed => rootCanvas == null;

    public BattleOverlay overlay => banners!;

    public BattleOverAvatarUiManager overAvatarUiManager => overAvatars!;

    public IFocusable? focusableTurnEndButton => topInfoPve?.focusableTurnEndButton;

    public IFocusable? focusableAutoTypeButton => topInfoPve?.focusableAutoTypeButton;

    static Camera Camera2d => BaseScene.instance!.camera2d;

    bool IsMyOrder => gameMaster!.logic.IsMyOrder();

    /// <summary>Hidden until there is a battle to show.</summary>
    public override void StartScene()
    {
        base.StartScene();
        // If the battle was set up before the scene started, the scene has been shown already and
        // must stay so.
        if (gameMaster == null) HideScene();
    }

    /// <summary>
    /// The parameter hides the field of the same name and is not stored. The window still counts as
    /// having no battle until SetupAfterBattleGameMasterInitialized has run.
    /// </summary>
    public void SetupOverAvatarUiManager(IBattleGameMaster gameMaster) =>
        overAvatars!.Setup(Camera2d, gameMaster.stageScene.camera3d, gameMaster);

    public void SetupAfterBattleGameMasterInitialized(BattleGameMaster gameMaster)
    {
        var (logic, stage) = (gameMaster.logic, gameMaster.stageScene);
        banners!.SetupAfterBattleGameMasterInitialized(gameMaster);
        // Must come before the first use of IsMyOrder below, which reads the field and not the
        // parameter.
        this.gameMaster = gameMaster;
        (upperUiState, upperUiNormalizedTime) = (UpperUiState.Hided, 0);
        // Applies the reset at once, so the scene opens with the block away and the turn groups
        // transparent.
        PlaceUpperUi();
        // The last argument is asked anew whenever the speak manager calls it. It captures the
        // parameter, so it does not depend on the field that Dispose sets to null.
        speakManager!.Setup(logic, gameMaster.playerController, stage.camera3d, () => gameMaster.overlay.IsInterTurnMessagePlaying());
        var isGvg = logic.battleType == Battle.Type.Gvg;
        (topInfoGvg!.Object.Active, topInfoPve!.Object.Active) = (isGvg, !isGvg);
        orderIndicator!.Setup(isGvg);
        // Setup has to go first: it chooses the enemy's edge colour, which ChangeOrder applies.
        orderIndicator.ChangeOrder(IsMyOrder);
        if (isGvg) topInfoGvg.Setup(gameMaster);
        else topInfoPve.Setup(gameMaster, object3dRoot!, Camera2d, stage.camera3d, banners);
        offscreenPlayerIndicator!.Setup(gameMaster.playerController, logic, stage.camera3d, stage.cameraController);
        knockOutDisplayManager!.Setup(stage.camera3d, Camera2d);
        topInfoLine!.Setup(isGvg, IsMyOrder);
        ShowScene();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (IsDisposed) return;
        UpdateUpperUi(deltaTime);
        // Comes before the update of comboDisplay, which compares this time with the end of the
        // combo in the same frame.
        comboDisplay!.SetCurrentTimeEveryFrame(gameMaster!.logic.secondsSinceOrderStart);
        PerFrameUpdatable.UpdatePerFrame(speakManager, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(comboDisplay, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(topInfoGvg, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(topInfoPve, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(banners, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(orderIndicator, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(overAvatars, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(offscreenPlayerIndicator, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(additionalAttackBalloon, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(knockOutDisplayManager, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(topInfoLine, deltaTime);
    }

    public void Dispose()
    {
        // Format disposes too, so a second call must do nothing.
        if (IsDisposed) return;
        // This also disposes offscreenPlayerIndicator, which is therefore missing from the calls
        // below.
        OnDidBattleEnd();
        (rootCanvas, object3dRoot, upperUiRoot) = (null, null, null);
        speakManager?.Dispose();
        comboDisplay?.Dispose();
        topInfoGvg?.Dispose();
        topInfoPve?.Dispose();
        orderIndicator?.Dispose();
        banners?.Dispose();
        overAvatars?.Dispose();
        knockOutDisplayManager?.Dispose();
        topInfoLine?.Dispose();
        // From here on IsMyOrder would fail, which is why the handlers test IsDisposed or a flag
        // built on it before they read it.
        gameMaster = null;
    }

    public void OnHighlight()
    {
        if (IsPve) topInfoPve!.OnHighlight();
    }

    public void OnUnhighlight()
    {
        if (IsPve) topInfoPve!.OnUnhighlight();
    }

    public void SetShade(bool isOn)
    {
        if (IsPve) topInfoPve!.SetShade(isOn);
    }

    protected override void Init()
    {
        base.Init();
        additionalAttackBalloon!.Setup();
        comboDisplay!.Setup();
    }

    protected override void Format()
    {
        Dispose();
        base.Format();
    }

    /// <summary>The place follows the time one frame late.</summary>
    void UpdateUpperUi(float deltaTime)
    {
        PlaceUpperUi();
        // The share of the way for this frame: 0.1 seconds of 0.4 give 0.25, so four such frames
        // complete it.
        var step = deltaTime / UpperUiTranslationDuration;
        if (upperUiState == UpperUiState.Showing)
        {
            // The state changes one frame after the time has reached 1. By then PlaceUpperUi above
            // has run with the full value, so the end position is really applied; hiding works the
            // same way at 0.
            if (upperUiNormalizedTime >= 1) upperUiState = UpperUiState.Shown;
            else upperUiNormalizedTime = System.Math.Min(1, upperUiNormalizedTime + step);
        }
        else if (upperUiState == UpperUiState.Hiding)
        {
            if (upperUiNormalizedTime <= 0) upperUiState = UpperUiState.Hided;
            else upperUiNormalizedTime = System.Math.Max(0, upperUiNormalizedTime - step);
        }
    }

    void PlaceUpperUi()
    {
        // At time 0 the offset is 300, at 0.5 it is 150, at 1 the block is at its place.
        upperUiRoot!.Y = (1 - upperUiNormalizedTime) * UpperUiHidedY;
        // Touches are blocked as soon as the groups are visible at all, even at the start of the
        // fade, and let through only at exactly 0.
        foreach (var group in turnGroups) (group.Alpha, group.BlocksTouches) = (upperUiNormalizedTime, upperUiNormalizedTime > 0);
    }
}
