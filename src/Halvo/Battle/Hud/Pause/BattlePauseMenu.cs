using System;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Stops a quest battle and shows what it is about. The battle stands as long as the player has not decided.</summary>
public sealed class BattlePauseMenu : Component, IUiComponent, IDisposable
{
    [Layout] SceneObject root = null!;
    [Layout] Text titleText = null!;
    [Layout] Text victoryConditionText = null!;
    [Layout] Text turnNumberText = null!;
    [Layout] Text coinCountText = null!;
    [Layout] Text commonSoulCountText = null!;
    [Layout] Text normalBoxCountText = null!;
    [Layout] Text rareBoxCountText = null!;
    [Layout] BattlePauseChallenge[] challenges = [];
    [Layout] ButtonBase retireButton = null!;

    /// <summary>Lies over the button while it is closed.</summary>
    [Layout] SceneObject retireLock = null!;

    Action? onClose;
    BattleProceedManager proceedManager = null!;
    int? finalTurnNumber;

    /// <summary>Also while the menu is hidden behind a question.</summary>
    bool holdsPause;

    public bool isOpen => !IsDisposed && root.Active;

    public bool IsDisposed { get; private set; }

    public void Setup(Action onClose, BattleProceedManager proceedManager, ChallengeInfoResponse? challengeInfo)
    {
        (this.onClose, this.proceedManager) = (onClose, proceedManager);
        var logic = proceedManager.logic;
        finalTurnNumber = logic.finalTurnNumber;
        victoryConditionText.Value = MathUtil.RemoveNewLineCharacters(BattleScene.ConvertWinningRequirementToString(logic.winningRequirementType, logic) ?? "");
        UpdateTurn(logic.currentTurnNumber);
        if (StorySceneUtil.FindStoryByQuestId(logic.questId) is { } story) titleText.Value = story.title;
        ShowChallenges(challengeInfo);
    }

    /// <param name="reached">Null as long as nobody knows which ones the player has reached: until then none is shown, because each would look open.</param>
    public void ShowChallenges(ChallengeInfoResponse? reached)
    {
        var info = reached?.challengeInfo?.Find(one => one.storyMaster?.questId == proceedManager.logic.questId);
        var story = info?.storyMaster;
        challenges[0].Setup(story?.firstChallengeData?.description, info?.isFirstChallengeCleared ?? false);
        challenges[1].Setup(story?.secondChallengeData?.description, info?.isSecondChallengeCleared ?? false);
        challenges[2].Setup(story?.thirdChallengeData?.description, info?.isThirdChallengeCleared ?? false);
    }

    public void Open(int coinCount, int commonSoulCount, int normalBoxCount, int rareBoxCount, int currentTurnNumber)
    {
        coinCountText.Value = coinCount.ToString(Const.ThreeDigitComma);
        commonSoulCountText.Value = commonSoulCount.ToString(Const.ThreeDigitComma);
        normalBoxCountText.Value = normalBoxCount.ToString(Const.ThreeDigitComma);
        rareBoxCountText.Value = rareBoxCount.ToString(Const.ThreeDigitComma);
        UpdateTurn(currentTurnNumber);
        SetPause(true);
        root.Active = true;
        proceedManager.gameMaster?.actionButtonWindow.HomeDraggingNavi();
        var canRetire = !BattleTutorialManager.IsTutorial(proceedManager.logic.questId) || TutorialUtil.GetIsAllBattleCleared();
        retireButton.SetInteractable(canRetire);
        retireLock.Active = !canRetire;
    }

    public void Close()
    {
        if (IsDisposed) return;
        SetPause(false);
        root.Active = false;
        onClose?.Invoke();
    }

    public void OnBackKeyClick()
    {
        if (isOpen) Close();
    }

    public void UpdateTurn(int current) => turnNumberText.Value = finalTurnNumber is { } last ? $"{current}/{last}" : $"{current}";

    /// <summary>The game must not stand still when the menu goes with its battle.</summary>
    public void Dispose()
    {
        if (IsDisposed) return;
        if (isOpen) Close();
        SetPause(false);
        IsDisposed = true;
        onClose = null;
    }

    [Layout] public void OnClickCancelButton() => Close();

    [Layout]
    public void OnClickRetryButton() => Ask("確認", "リトライしますか？").OnClickOkButton(() =>
    {
        // What follows moves in the game's time.
        SetPause(false);
        BattleScene.instance?.Retry();
    }).Open();

    [Layout]
    public void OnClickClosedRetireButton() => Ask("撤退", "最初の戦いでは撤退できません。\nリトライはいつでもできます。").SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).Open();

    /// <summary>The menu makes room for the question and comes back unless the player leaves.</summary>
    [Layout]
    public void OnClickRetireButton()
    {
        if (IsDisposed) return;
        root.Active = false;
        var retires = false;
        Ask("撤退確認", "撤退すると報酬を獲得できません。\n本当に撤退しますか？")
            .OnClickOkButton(() => retires = true)
            .OnClose(() =>
            {
                if (IsDisposed) return;
                if (!retires)
                {
                    root.Active = true;
                    return;
                }
                proceedManager.logic.Retire();
                Close();
            }).Open();
    }

    protected override void OnDestroy() => Dispose();

    void SetPause(bool paused)
    {
        if (holdsPause == paused) return;
        holdsPause = paused;
        proceedManager.gameMaster?.SetPause(BattleGameMaster.PauseSlot.UserPause, paused);
        ApplicationManager.Instance.SetPaused(paused);
    }

    static GeneralPopup Ask(string title, string message) => Managers.Get<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle).SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel);
}
