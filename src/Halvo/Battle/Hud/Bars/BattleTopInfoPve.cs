using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The bar of quests: wave, time, loot, and the buttons that stop the battle or let it run by itself.</summary>
public sealed class BattleTopInfoPve : Component, IUiComponent, IPerFrameUpdatableComponent, IHighlightable
{
    const int Infinity = int.MaxValue;

    static readonly Color Ours = new(0, 1, 1), Theirs = new(1, 0, 0);

    /// <summary>Lines of the bar in the colour of the side whose turn it is.</summary>
    [Layout] Graphic frame = null!;

    [Layout] OrderClock clock = null!;
    [Layout] Text waveText = null!;
    [Layout] LootRain loot = null!;
    [Layout] BattleAutoTypeButton autoTypeButton = null!;
    [Layout] BattleEndTurnButton endTurnButtonTemplate = null!;
    [Layout] SceneObject endTurnButtonRoot = null!;
    [Layout] Image pauseButton = null!;
    [Layout] Sprite? pauseButtonSpriteNormal = null;
    [Layout] Sprite? pauseButtonSpriteGlowing = null;
    [Layout] BattlePauseMenu pauseMenuTemplate = null!;

    int finalWaveNumber;
    BattleGameMaster? gameMaster;
    BattleOverlay overlay = null!;
    BattleEndTurnButton endTurnButton = null!;
    GrayoutGroup? grayout;
    CanvasGroup pauseShade = null!, autoTypeShade = null!, endTurnShade = null!;

    BattlePauseMenu? pauseMenu;
    ChallengeInfoResponse? challengeInfo;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => gameMaster == null;

    public IFocusable focusableTurnEndButton => endTurnButton;

    public IFocusable focusableAutoTypeButton => autoTypeButton;

    public void Setup(BattleGameMaster gameMaster, SceneObject threeDObjectRoot, Camera camera2d, Camera camera3d, BattleOverlay overlay)
    {
        (this.gameMaster, this.overlay) = (gameMaster, overlay);
        var logic = gameMaster.logic;
        finalWaveNumber = logic.finalWaveNumber ?? Infinity;
        waveText.Enabled = logic.finalWaveNumber != null;
        SetWave(logic.currentWaveNumber);
        clock.Hide();
        SetPauseButton(isGlowing: false);
        loot.Setup(threeDObjectRoot, camera2d, camera3d);
        var fallen = logic.enemyTeam!.GetCharacters().Where(static enemy => enemy.status == BattleCharacter.Status.KnockedOut).ToArray();
        if (fallen.Length > 0) loot.Restore(fallen);
        autoTypeButton.Setup(this, logic.autoPlayEnabled);
        endTurnButton = SceneObject.Instantiate(endTurnButtonTemplate, endTurnButtonRoot);
        endTurnButton.Setup(OnEndTurnButtonClick, () => gameMaster?.actionButtonWindow.TellReason("まだ練習中", "ターン終了"));
        (pauseShade, autoTypeShade, endTurnShade) = (pauseButton.Object.GetOrAdd<CanvasGroup>(), autoTypeButton.Object.GetOrAdd<CanvasGroup>(), endTurnButton.Object.GetOrAdd<CanvasGroup>());
        if (!logic.autoPlayEnabled) endTurnButton.Show();
        if (BattleTutorialManager.IsAutoTypeButtonLock(logic.questId)) autoTypeButton.Object.Active = false;
    }

    public void SetChallengeInfo(ChallengeInfoResponse challengeInfo)
    {
        if (IsDisposed) return;
        this.challengeInfo = challengeInfo;
        pauseMenu?.ShowChallenges(challengeInfo);
    }

    public void ShowOrder(bool isMyOrder, int currentWave)
    {
        SetWave(currentWave);
        waveText.Color = frame.Color = isMyOrder ? Ours : Theirs;
    }

    public void OnWillOrderStart(bool isMyOrder, int currentWave)
    {
        ShowOrder(isMyOrder, currentWave);
        if (isMyOrder && !autoTypeButton.isAutoEnabled) endTurnButton.Show();
    }

    public void OnOrderEnd() => endTurnButton.Hide();

    public void OnDidKnockOut(BattleCoreCharacter knockedOut, int sortingOrder) => loot.Drop(knockedOut, sortingOrder);

    public void OnEndTurnButtonClick()
    {
        gameMaster?.logic.EndOrder();
        BattleTutorialManager.DidClickButton(BattleTutorialTaskClickButton.ButtonType.TurnEnd);
    }

    public void OnAutoButtonClick()
    {
        if (gameMaster == null) return;
        var isAuto = autoTypeButton.isAutoEnabled;
        gameMaster.actionButtonWindow.NotifyAutoButtonClick(isAuto);
        if (isAuto) endTurnButton.Hide();
        else if (gameMaster.logic.IsInMyOrderTime()) endTurnButton.Show();
        BattleTutorialManager.DidClickButton(BattleTutorialTaskClickButton.ButtonType.Auto);
    }

    public void OnHeldAutoButtonClick() => gameMaster?.actionButtonWindow.TellReason("まずピンを置く", "オート");

    public void SetAutoButtonClickable(bool clickable) => autoTypeButton.SetClickable(clickable);

    public void SetEnabled(bool enabled) => (grayout ??= new GrayoutGroup(Object)).Set(!enabled);

    public void OnHighlight()
    {
        SetEnabled(true);
        autoTypeButton.OnHighlight();
        endTurnButton.OnHighlight();
        pauseButton.Touchable = true;
    }

    public void OnUnhighlight()
    {
        SetEnabled(false);
        autoTypeButton.OnUnhighlight();
        endTurnButton.OnUnhighlight();
        pauseButton.Touchable = false;
    }

    /// <summary>While somebody talks, every tap is for him. What is closed anyway is dark already.</summary>
    public void SetShade(bool isOn)
    {
        if (IsDisposed) return;
        pauseShade.Light = Light(pauseButton.Touchable);
        autoTypeShade.Light = Light(autoTypeButton.isFocusable);
        endTurnShade.Light = Light(endTurnButton.isFocusable);

        float Light(bool isOpen) => isOn && isOpen ? 1 - TutorialSpotlight.Darkness : 1;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        var logic = gameMaster!.logic;
        if (!logic.IsInMyOrderTime()) clock.Hide();
        else if (logic.IsPaused() || Time.Scale <= 0) clock.ShowPaused(logic.secondsUntilOrderEnd);
        else clock.Show(logic.secondsUntilOrderEnd);
        loot.UpdatePerFrame(deltaTime);
        PerFrameUpdatable.UpdatePerFrame(endTurnButton, deltaTime);
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        gameMaster = null;
        loot.Clear();
        pauseMenu?.Dispose();
        autoTypeButton.Dispose();
        endTurnButton.Object.Destroy();
    }

    [Layout]
    public void OnPauseButtonClick()
    {
        if (gameMaster == null || BattleScene.instance?.proceedManager is not { } proceedManager) return;
        SetPauseButton(isGlowing: true);
        if (pauseMenu == null)
        {
            pauseMenu = SceneObject.Instantiate(pauseMenuTemplate, overlay.safeAreaCanvasTransform.Object);
            pauseMenu.Setup(OnPauseMenuClose, proceedManager, challengeInfo);
        }
        pauseMenu.Open(loot.coinCount, loot.commonSoulCount, loot.normalBoxCount, loot.rareBoxCount, gameMaster.logic.currentTurnNumber);
    }

    public void OnPauseMenuClose()
    {
        if (!pauseButton.IsGone()) SetPauseButton(isGlowing: false);
    }

    /// <summary>Closes the menu, or opens it unless a lesson is talking, pointing at something, or keeps the button closed as well.</summary>
    public void OnBackKeyClick()
    {
        if (pauseMenu is { isOpen: true }) pauseMenu.OnBackKeyClick();
        else if (pauseButton.Touchable && gameMaster is not { isLessonTalking: true } && Managers.Find<TutorialManager>() is not ({ isSpotlightDisplayed: true } or { isHandDisplayed: true })) OnPauseButtonClick();
    }

    void SetWave(int wave)
    {
        if (waveText.Enabled) waveText.Value = $"WAVE {wave}/{finalWaveNumber}";
    }

    void SetPauseButton(bool isGlowing)
    {
        pauseButton.Sprite = isGlowing ? pauseButtonSpriteGlowing : pauseButtonSpriteNormal;
        pauseButton.SetNativeSize();
    }
}
