/*
 * Leads the player through the result of a fight and ends with the question about a rematch. Setup
 * takes the answer and prepares texts, counters, item boxes and bonus lines; SlideIn then builds
 * one long sequence out of them, so it needs Setup first. The sequence ends in OnComplete, which
 * sets the final state of each part by itself and shows the buttons. SetPlayAgain may come before
 * or after that point, and both it and OnComplete see to it that the rows slide in. The two
 * buttons hand the decision to the callbacks given to Setup.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player's score, his class, what he has won, and the question whether the same three fight again.</summary>
public sealed class BattleResultRewardBoard : BattleResultBoard
{
    const double Spf = Const.spf;

    [Inject] GeneralHeader generalHeader = null!;

    [Layout] AvatarPlace avatar = null!;
    [Layout] SceneObject confetti = null!;
    [Layout] UiRect scoreRoot = null!;
    [Layout] CountupScore score = null!;

    /// <summary>Friends who know each other well score more.</summary>
    [Layout] UiRect boostRoot = null!;
    [Layout] Text boostDigit = null!;

    [Layout] BattleResultClassPanel classPanel = null!;
    [Layout] CountupScore coin = null!;
    [Layout] CountupScore commonSoul = null!;
    [Layout] CountupScore meritPoint = null!;
    [Layout] BattleResultItemList itemList = null!;

    /// <summary>Why there is no score, or nothing in the box.</summary>
    [Layout] Text reason = null!;

    [Layout] UiRect bonusRoot = null!;
    [Layout] Text bonusText = null!;
    [Layout] BattleRankUpAnimation rankUpAnimation = null!;
    [Layout] SceneObject skipButton = null!;
    [Layout] ShowHideTween under = null!;
    [Layout] GenericButton yesButton = null!;
    [Layout] GenericButton noButton = null!;
    [Layout] BattleResultWishPlayAgainUser[] wishes = [];

    /// <summary>
    /// Lines shown one after the other in the same place. The last one stays, which is the total if
    /// there are several.
    /// </summary>
    readonly List<string> _bonuses = [];
    BattlePostInfoResponse _info = null!;
    Action? _onClickPlayAgain, _onClickEnd;
    /// <summary>
    /// The first makes No ask before leaving; the second keeps the header from counting twice for
    /// one Setup.
    /// </summary>
    bool _isWished, _isDisplayedMeritRanking;

    /// <summary>
    /// True from the end of the slide-in until OnComplete.
    /// </summary>
    public bool isSkipable { get; private set; }

    /// <summary>
    /// The score shown first: 1200 with a boost of 200 starts as 1000. No boost counts as 0.
    /// </summary>
    int WithoutBoost => _info.acquiredScore - (_info.acquiredBondBoostScore ?? 0);

    public void Setup(BattlePostInfoResponse info, Action playAgain, Action end)
    {
        (_info, _onClickPlayAgain, _onClickEnd) = (info, playAgain, end);
        var me = MyUserData.Instance!.user.id;
        avatar.Show(info.roomUsers.Find(user => user.user.id == me)?.mainCharacter);
        confetti.Active = info.resultType == Battle.ResultType.Win;
        score.SetScore(WithoutBoost);
        boostRoot.Object.Active = info.bondBoostScoreBonusRate != null;
        boostRoot.LocalScale = Vector3.Zero;
        boostDigit.Value = $"+{info.bondBoostScoreBonusRate}%";
        _isDisplayedMeritRanking = false;
        classPanel.Setup(info);
        meritPoint.SetScore(info.receivedMeritPoint);
        itemList.ClearData();
        // Sort is also given the two counters, as nothing else in this class sets a target for
        // coin and commonSoul before they run.
        var boxes = BattleRewards.Sort(info.battleRewards, info.battleMvpRewards, itemList.itemTemplate, coin, commonSoul);
        itemList.Append(boxes);
        // A score of zero is explained first, even if the box is empty too; with a score and boxes
        // the text is blank.
        reason.Value = info.acquiredScore == 0 ? "スコアになる行動が、ひとつもありませんでした。\n攻撃・回復・連携・補助で、スコアが入ります。"
            : boxes.Count == 0 ? "本日の初戦報酬は、受け取り済みです。" : "";
        // The text takes the place of the list that has nothing to show.
        if (boxes.Count == 0) reason.Rect.AnchoredPosition = itemList.Rect.AnchoredPosition;
        _bonuses.Clear();
        var sum = 0;
        if (info.mvpUser?.userId == me) AddBonus("総合MVP", MasterData.mvpAdditionalRewardPercentage);
        foreach (var best in info.categoryMvpUsers ?? [])
            if (best.userId == me) AddBonus($"{BattleResultMvpBoard.NameOf(best.mvpScore.scoreCategory)}の一番", MasterData.mvpCategoryAdditionalRewardPercentage);
        // One bonus needs no sum. With 30 and 10, a third line gives 40.
        if (_bonuses.Count > 1) _bonuses.Add($"MVPボーナス 合計+{sum}%");

        void AddBonus(string name, int percent)
        {
            sum += percent;
            _bonuses.Add($"{name} +{percent}%");
        }

        bonusRoot.Object.Active = false;
    }

    public override Sequence SlideIn()
    {
        // The rows are taken now, so the boxes must already be in the list.
        var rows = itemList.displayedItems.Cast<BattleResultItemListItem>().ToList();
        var show = new Sequence().Append(base.SlideIn()).Call(() =>
        {
            // Skipping opens only once the board has slid in.
            isSkipable = skipButton.Active = true;
            BaseScene.PlaySe("se_battle_level_up", loop: true);
        }).Append(score.Countup(0.4)).Call(StopSounds);
        // With a bond boost the score runs twice: first without it, then, after the percentage has
        // popped up and gone, from there to the full score.
        if (_info.bondBoostScoreBonusRate == null) show.Append(scoreRoot.ScaleTo(1.3f, 0.2));
        else
            show.Append(boostRoot.ScaleTo(1, 0.5).Ease(Ease.OutBack)).Wait(1).Append(boostRoot.ScaleTo(1.5f, 0.2)).Call(() => boostRoot.LocalScale = Vector3.Zero)
                .Append(scoreRoot.ScaleTo(1.3f, 0.2)).Call(() =>
                {
                    BaseScene.PlaySe("se_battle_level_up", loop: true);
                    // The new target must wait for its turn. Set while building, it would also be
                    // the end of the first run, which reads its target as it goes.
                    score.SetScore(WithoutBoost, _info.acquiredScore);
                }).Append(score.Countup(0.4)).Call(StopSounds);
        show.Append(scoreRoot.ScaleTo(1, 0.2)).Wait(0.2);
        classPanel.AppendChange(show);
        // A lower number is the higher class: 5 to 4 plays the big animation, 4 to 5 only an
        // emoticon, and an equal number neither.
        if (_info.afterBattleRank.classNo < _info.beforeBattleRank.classNo)
        {
            // Setup goes first because Play draws the old class as soon as it is called. The
            // object stays hidden until the callback before the animation.
            rankUpAnimation.Setup(_info.beforeBattleRank.classNo, _info.afterBattleRank.classNo, _info.afterBattleRank.label);
            show.Call(() => rankUpAnimation.Object.Active = true).Append(rankUpAnimation.Play()).Call(() =>
            {
                rankUpAnimation.Object.Active = false;
                avatar.PlayEmoticon(EmoticonType.MultiPlayerId.Nice);
            });
        }
        else if (_info.afterBattleRank.classNo > _info.beforeBattleRank.classNo) show.Call(() => avatar.PlayEmoticon(EmoticonType.MultiPlayerId.Yabai));
        show.Call(static () => BaseScene.PlaySe("se_battle_level_up", loop: true))
            .Append(coin.Countup(0.4)).Append(commonSoul.Countup(0.4)).Append(meritPoint.Countup(0.4)).Call(() =>
            {
                StopSounds();
                ShowMeritRanking();
            });
        var start = show.End;
        // The gaps between the boxes grow: they open at 0, 5, 15 and 30 Spf after the start.
        for (var i = 0; i < rows.Count; i++) show.Insert(start + 5 * i * (i + 1) / 2 * Spf, rows[i].Open());
        foreach (var bonus in _bonuses)
            show.Wait(0.3).Call(() =>
            {
                bonusText.Value = bonus;
                bonusRoot.Object.Active = true;
                bonusRoot.LocalScale = new Vector3(1.6f);
            }).Append(bonusRoot.ScaleTo(1, 0.15).Ease(Ease.InQuad)).Wait(0.5);
        // Taken anew, since the bonus lines have moved the end. The amounts in all boxes then
        // count at the same time.
        start = show.End;
        foreach (var row in rows) show.Insert(start, row.Countup(0.8)).Insert(start, row.PlayPlusValue(0.8));
        return currentSequence = show.Wait(0.3).OnComplete(OnComplete);
    }

    /// <summary>
    /// Relies on nothing the sequence has done, so the end state is the same however much of it has
    /// run. Without it the buttons for the rematch would not appear.
    /// </summary>
    public void OnComplete()
    {
        skipButton.Active = isSkipable = false;
        StopSounds();
        ShowMeritRanking();
        boostRoot.LocalScale = Vector3.Zero;
        // The target may still be the score without the boost, so it is set before the counters
        // jump to their ends.
        score.SetScore(_info.acquiredScore);
        foreach (var number in new[] { score, coin, commonSoul, meritPoint }) number.CountupComplete();
        classPanel.Complete();
        scoreRoot.LocalScale = Vector3.One;
        rankUpAnimation.Object.Active = false;
        itemList.OpenAllImmediately();
        bonusRoot.Object.Active = _bonuses.Count > 0;
        if (_bonuses.Count > 0) bonusText.Value = _bonuses[^1];
        bonusRoot.LocalScale = Vector3.One;
        under.Show();
        foreach (var wish in wishes) wish.SlideIn();
    }

    /// <summary>Another member has answered, at whatever time. One no is enough.</summary>
    public void SetPlayAgain(RoomUserInfoForPostBattleData member, bool wishes)
    {
        // The member's own row comes first, so a changed answer replaces the old one. Otherwise it
        // is the first row with user 0, and if none is left, the last row is overwritten.
        var row = Array.Find(this.wishes, row => row.userId == member.user.id) ?? Array.Find(this.wishes, static row => row.userId == 0) ?? this.wishes[^1];
        row.Setup(member, wishes);
        // Before the buttons are there, OnComplete will slide the rows in. Afterwards a late row
        // has to do it alone.
        if (!isSkipable && under.Object.Active) row.SlideIn();
        // A no closes the rematch for good here: a later yes from someone else returns at this
        // line and doesn't give the button back.
        if (wishes) return;
        yesButton.text = "仲間が帰りました";
        yesButton.SetInteractable(false);
        noButton.isOnlyAnswer = true;
    }

    [Layout]
    public void OnClickSkip()
    {
        if (isSkipable) FinishSequence();
    }

    [Layout]
    void OnClickYes()
    {
        // From now on No asks first, because the others may be counting on the wish.
        _isWished = true;
        yesButton.text = "返事を待っています";
        yesButton.SetInteractable(false);
        _onClickPlayAgain?.Invoke();
    }

    [Layout]
    void OnClickNo()
    {
        if (!_isWished)
        {
            _onClickEnd?.Invoke();
            return;
        }
        // OK only notes the choice, and the end is called once the popup has closed. Closing it
        // any other way leaves this false, and the player stays.
        var isOk = false;
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("確認").SetMessage("再戦希望をキャンセルして離脱しますか?")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).OnClickOkButton(() => isOk = true).OnClose(() =>
            {
                if (isOk) _onClickEnd?.Invoke();
            }).Open();
    }

    protected override void Init()
    {
        base.Init();
        skipButton.Active = rankUpAnimation.Object.Active = false;
        under.HideImmediately();
    }

    /// <summary>The bar above counts along, once.</summary>
    void ShowMeritRanking()
    {
        // The flag is not set while the header is away, so the call in OnComplete can still make
        // up for the one in the sequence.
        if (_isDisplayedMeritRanking || !generalHeader.isShowing()) return;
        _isDisplayedMeritRanking = true;
        generalHeader.Setup(_info.userMeritPointRanking, isUpdate: true, showBackButton: false).ShowImmediately();
    }

    /// <summary>
    /// The second sound is started by the class panel, whose own stop may not be reached when the
    /// sequence is cut short.
    /// </summary>
    static void StopSounds()
    {
        BaseScene.StopSe("se_battle_level_up");
        BaseScene.StopSe("se_battle_level_up_gage");
    }
}
