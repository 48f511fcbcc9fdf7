using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Coins and souls are counted, all else comes out of boxes.</summary>
public sealed class ArenaResultRewardBoard : BattleResultBoard
{
    [Layout] SceneObject confetti = null!;
    [Layout] CountupScore coin = null!;
    [Layout] CountupScore commonSoul = null!;
    [Layout] BattleResultItemList itemList = null!;
    [Layout] SceneObject noReward = null!;
    [Layout] SceneObject skipButton = null!;
    [Layout] ShowHideTween okButton = null!;

    Action? _onCountupComplete;

    public bool isSkipable { get; private set; }

    public void Setup(ArenaBattlePostInfoResponse info, Action? onCountupComplete)
    {
        _onCountupComplete = onCountupComplete;
        confetti.Active = info.resultType == Battle.ResultType.Win;
        // Every fight brings something, but not to those who have left theirs to the computer.
        noReward.Active = info.battleRewards.Count == 0;
        itemList.ClearData();
        itemList.Append(BattleRewards.Sort(info.battleRewards, info.battleRewards, itemList.itemTemplate, coin, commonSoul));
    }

    public override Sequence SlideIn()
    {
        var rows = itemList.displayedItems.Cast<BattleResultItemListItem>().ToList();
        var show = new Sequence().Append(base.SlideIn()).Call(() => isSkipable = skipButton.Active = true).Append(coin.Countup(0.4)).Append(commonSoul.Countup(0.4));
        var start = show.Mark;
        foreach (var row in rows) show.Insert(start, row.Open()).Insert(start, row.Countup(0.8));
        return currentSequence = show.OnComplete(OnComplete);
    }

    public void OnComplete()
    {
        skipButton.Active = isSkipable = false;
        coin.CountupComplete();
        commonSoul.CountupComplete();
        itemList.OpenAllImmediately();
        okButton.ShowImmediately();
        var complete = _onCountupComplete;
        _onCountupComplete = null;
        complete?.Invoke();
    }

    [Layout]
    public void OnClickSkip()
    {
        if (isSkipable) FinishSequence();
    }

    protected override void Init()
    {
        base.Init();
        skipButton.Active = false;
        okButton.HideImmediately();
    }
}
