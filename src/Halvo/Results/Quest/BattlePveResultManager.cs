using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Plays what a scenario has brought: stars, coins, boxes, and then the ways on. A tap shows everything at once.</summary>
public sealed class BattlePveResultManager : BaseScript, IPerFrameUpdatable
{
    const float LampStayTime = 0.33f;
    const float AloneX = 100;
    const double HasteSeconds = 0.4;

    [Layout] ShowHideTween contentRoot = null!;
    [Layout] Text title = null!;
    [Layout] BattlePveResultChallengeManager challengeManager = null!;
    [Layout] CountupScore coin = null!;
    [Layout] CountupScore commonSoul = null!;
    [Layout] BattleResultItemList rewardList = null!;
    [Layout] LampRow[] lamps = [];
    [Layout] UiRect okButtonRoot = null!;
    [Layout] ShowHideTween okButton = null!;
    [Layout] ShowHideTween nextButton = null!;
    [Layout] ShowHideTween retryButton = null!;

    /// <summary>Lies above the shield.</summary>
    [Layout] SceneObject skipSequence = null!;

    [Layout] BattlePveResultOverflowPopup overflowPopupTemplate = null!;

    float _time;
    Sequence? _playSequence;
    StoryResultBase? _panel;
    List<DroppedProductData> _dropItems = [];
    Action? _onComplete;
    bool _areButtonsShown;

    public bool IsDisposed => contentRoot.IsGone();

    public void Setup(StoryResultBase panel, StoryResultBaseParam param)
    {
        (_panel, _dropItems, _onComplete, _playSequence) = (panel, param.gotDropItems, param.onCompleteAnimationOnce, null);
        _areButtonsShown = false;
        title.Value = param.title;
        challengeManager.Setup(param);
        coin.SetScore(param.gotCoin);
        commonSoul.SetScore(param.gotCommonSoul);
        var isOnlyOk = param.isAdventureResult || param.iStoryMasterData is GameStoryMasterData game && game.IsTutorial();
        retryButton.Object.Active = !isOnlyOk;
        nextButton.Object.Active = !isOnlyOk && param.hasNextStory;
        if (!nextButton.Object.Active) okButtonRoot.X = AloneX;
        rewardList.ClearData();
        rewardList.Append(ListRewards(param));
        UpdatePerFrame(0);
    }

    public void Play()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var rows = rewardList.displayedItems.Cast<BattleResultItemListItem>().ToList();
        var sequence = new Sequence().Append(contentRoot.Show()).Call(() => skipSequence.Active = true).Wait(0.4);
        challengeManager.AppendStarAnimation(sequence, [.. rows.Where(static row => row.data!.isChallenge)]);
        sequence.Append(coin.Countup(8 * Const.spf)).Append(commonSoul.Countup(8 * Const.spf));
        var start = sequence.Mark;
        var number = 0;
        foreach (var row in rows.Where(static row => !row.data!.isChallenge)) sequence.Insert(start + 5 * number++ * Const.spf, row.Open());
        foreach (var item in rewardList.itemsData)
            if (rows.All(row => row.data != item.data)) item.data.isOpen = true;
        _playSequence = sequence.Wait(0.4).OnComplete(() =>
        {
            _playSequence = null;
            wait.Dispose();
            if (_dropItems.Any(static drop => drop.isOverflow)) ShowOverflow();
            else RevealButtons();
        }).OnEnd(wait.Dispose);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        var step = (int)(_time / LampStayTime);
        foreach (var row in lamps) row.LightThirds(step, 0.5f);
        _time += deltaTime;
    }

    public void Dispose() => (_panel, _onComplete, _playSequence) = (null, null, null);

    [Layout] void OnClickOkButton() => _panel?.OnClickOkButton();

    [Layout] void OnClickNextButton() => _panel?.OnClickNextButton();

    [Layout] void OnClickRetryButton() => _panel?.OnClickRetryButton();

    [Layout]
    void OnClickSkipSequence()
    {
        if (_areButtonsShown) return;
        _areButtonsShown = true;
        // Its completion runs, and forgets it.
        _playSequence?.Finish();
        contentRoot.ShowImmediately();
        coin.CountupComplete();
        commonSoul.CountupComplete();
        challengeManager.CompleteStarAnimation();
        rewardList.OpenAllImmediately();
        foreach (var button in Buttons) button.ShowImmediately();
        // The second tap of a hurried player does not leave what he hasn't seen yet.
        Tweens.Delay(HasteSeconds, End);
        BaseScene.PlaySe("se_box_open");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        skipSequence.Active = false;
    }

    IEnumerable<ShowHideTween> Buttons => new[] { okButton, nextButton, retryButton }.Where(static button => button.Object.Active);

    IEnumerable<BattleResultItemListData> ListRewards(StoryResultBaseParam param)
    {
        for (var number = 1; number <= 3; number++)
            if (param.GetChallenge(number) is ({ } challenge, { isFirstClear: true })) yield return new BattleResultItemListData(rewardList.itemTemplate, challenge, number);
        foreach (var drop in param.gotDropItems) yield return new BattleResultItemListData(rewardList.itemTemplate, drop, drop);
    }

    /// <summary>What did not fit into the bag is told before the ways on appear.</summary>
    void ShowOverflow()
    {
        // It lies above popups, too. After a skip it stays for the second tap of a hurried player.
        if (!_areButtonsShown) skipSequence.Active = false;
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("所持数の上限超過").SetCustomContent(overflowPopupTemplate, new BattlePveResultOverflowPopupParam(_dropItems))
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).OnClose(RevealButtons).Open();
    }

    void RevealButtons()
    {
        // After a skip they already stand there when the player has read what did not fit.
        if (isDestroiedObject || _areButtonsShown) return;
        skipSequence.Active = true;
        var reveal = new Sequence();
        foreach (var button in Buttons) reveal.Append(button.Show());
        reveal.OnComplete(End);
    }

    void End()
    {
        if (isDestroiedObject) return;
        skipSequence.Active = false;
        var complete = _onComplete;
        _onComplete = null;
        complete?.Invoke();
    }
}
