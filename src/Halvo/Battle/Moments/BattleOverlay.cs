using Engine;

namespace Halvo;

/// <summary>
/// What a battle shows over board and controls. Each banner is made when it is first needed, and kept; the openings are taken away
/// again when they have been seen.
/// </summary>
public sealed partial class BattleOverlay : Component, IUiComponent, IPerFrameUpdatableComponent
{
    [Layout] Canvas fullScreenCanvasUnderEmoticon = null!;
    [Layout] Canvas? fullScreenCanvas = null;
    [Layout] Canvas safeAreaCanvas = null!;
    [Layout] BattleLargeTimer? largeTimer = null;
    [Layout] BattleNetAlert netAlert = null!;
    [Layout] BattleScreenTapDetector screenTapDetector = null!;
    [Layout] SceneObject noControlWarning = null!;
    [Layout] BattleInterTurnMessage interTurnMessageTemplate = null!;
    [Layout] BattleBurstCutIn burstCutInTemplate = null!;

    /// <summary>Closes over the board when the opening of an online battle goes.</summary>
    [Layout] UiRect disappearEffect = null!;

    BattlePveAssetWindow? _pveAssetWindow;
    BattleGvgAssetWindow? _gvgAssetWindow;
    IBattlePauseState? _pauseState;

    [Layout]
    public BattleSelectReservedWindow selectReservedWindow { get; private set; } = null!;

    [Layout]
    public BattleEmblemHolder emblemHolder { get; private set; } = null!;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => fullScreenCanvas == null;

    public UiRect safeAreaCanvasTransform => safeAreaCanvas.Rect;

    public float safeAreaCanvasScale => safeAreaCanvas.Rect.LocalScale.X;

    /// <summary>The menu of feelings lies one above it.</summary>
    public int fullScreenCanvasUnderEmoticonSortingOrder => fullScreenCanvasUnderEmoticon.Order;

    SceneObject FullScreen => fullScreenCanvas!.Object;

    /// <summary>The banners that only one kind of battle needs; the other window is null.</summary>
    public void SetAssetWindow(BattlePveAssetWindow? pveAsset, BattleGvgAssetWindow? gvgAsset) => (_pveAssetWindow, _gvgAssetWindow) = (pveAsset, gvgAsset);

    public void SetupAfterBattleGameMasterInitialized(BattleGameMaster gameMaster)
    {
        _pauseState = gameMaster;
        screenTapDetector.Setup();
        largeTimer?.Setup(gameMaster.logic, gameMaster.stageScene);
        selectReservedWindow.Setup(gameMaster);
        noControlWarning.Active = false;
        SetCanvases(true);
        _onProceedWaveAndHideScreen = gameMaster.OnProceedWaveAndHideScreen;
    }

    public void SetNoControlWarningVisible(bool visible) => noControlWarning.Active = visible;

    public void EnableScreenTapDetector(System.Action onTap) => screenTapDetector.Enable(onTap);

    public void DisableScreenTapDetector() => screenTapDetector.Disable();

    public void DisposeTimer()
    {
        largeTimer?.Dispose();
        largeTimer = null;
    }

    /// <summary>What tells of the battle stands still while the player has stopped it; clocks and alerts go on.</summary>
    public void UpdatePerFrame(float deltaTime)
    {
        PerFrameUpdatable.UpdatePerFrame(_handicapDisplay, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(largeTimer, deltaTime);
        if (_interTurnMessage is { playing: false }) _interTurnMessage.Object.Active = false;
        PerFrameUpdatable.UpdatePerFrame(_initialPositionMessage, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(selectReservedWindow, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(netAlert, deltaTime);
        if (_initialPositionMessage != null && _initialPositionMessage.IsHided()) Remove(ref _initialPositionMessage);

        if (_pauseState is { } state && state.IsUserPaused()) deltaTime = 0;
        PerFrameUpdatable.UpdatePerFrame(_bossAppearMessage, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(_interTurnMessage, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(_burstCutIn, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(_pveStart, deltaTime);
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        selectReservedWindow.Dispose();
        DisposeTimer();
        fullScreenCanvas = null;
        Remove(ref _pveStart);
        Remove(ref _gvgStart);
        Remove(ref _bossBuchikireCutIn);
        Remove(ref _initialPositionMessage);
        Remove(ref _bossAppearMessage);
        Remove(ref _interTurnMessage);
        Remove(ref _questClear);
        Remove(ref _questGameOver);
        Remove(ref _burstCutIn);
        Remove(ref _handicapDisplay);
        (_tutorialWindow, _buchikireText, _buchikireTextName) = (null, null, null);
    }

    protected override void OnCreate()
    {
        SetCanvases(false);
        noControlWarning.Active = false;
    }

    void SetCanvases(bool enabled) => fullScreenCanvasUnderEmoticon.Enabled = fullScreenCanvas!.Enabled = safeAreaCanvas.Enabled = enabled;

    /// <summary>The same banner each time it is needed.</summary>
    static T Obtain<T>(ref T? banner, T? template, SceneObject parent) where T : Component
    {
        banner ??= SceneObject.Instantiate(template!, parent);
        banner.Object.Active = true;
        return banner;
    }

    static void Remove<T>(ref T? banner) where T : Component, IPerFrameUpdatableComponent
    {
        if (banner == null) return;
        banner.Dispose();
        if (!banner.IsGone()) banner.Object.Destroy();
        banner = null;
    }
}
