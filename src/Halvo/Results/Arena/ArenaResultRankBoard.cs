using System;
using System.Globalization;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player and his rank before the fight, and what becomes of it: stars fly in or fall out, a new number or letter pops up.</summary>
public sealed partial class ArenaResultRankBoard : BattleResultBoard
{
    const double Spf = Const.spf;

    [Layout] ShowHideTween rootShowHide = null!;
    [Layout] AvatarPlace avatar = null!;
    [Layout] SceneObject userSymbol = null!;
    [Layout] Text userName = null!;
    [Layout] Text userWinCount = null!;
    [Layout] ArenaRank arenaRank = null!;
    [Layout] CanvasGroup arenaRankGroup = null!;
    [Layout] ArenaRankStars rankStars = null!;
    [Layout] SceneObject rankStarsRoot = null!;
    [Layout] SceneObject rankRankingRoot = null!;
    [Layout] Text rankRanking = null!;
    [Layout] Text rankScore = null!;
    [Layout] Text rankScoreGained = null!;
    [Layout] UiRect winningStreakBonusRoot = null!;
    [Layout] SceneObject challengeBonusRoot = null!;
    [Layout] CanvasGroup challengeBonusGroup = null!;
    [Layout] Text challengeBonus = null!;
    [Layout] SceneObject skipButton = null!;

    /// <summary>One for each star that can be won at once.</summary>
    [Layout] StarGetAnimation[] flyingStars = [];

    [Layout] Image starResultLabel = null!;

    /// <summary>Won, kept, lost.</summary>
    [Layout] Sprite[] starResultSprites = [];

    [Layout] Image rankingResultLabel = null!;

    /// <summary>Up, the same, down.</summary>
    [Layout] Sprite[] rankingResultSprites = [];

    [Layout] ArenaResultRankUpAnimation rankUpAnimation = null!;
    [Layout] Image badgeFlash = null!;

    ArenaBattlePostInfoResponse _postInfo = null!;
    Action? _onCountupComplete;
    Symbol? _symbol;

    public bool isSkipable { get; private set; }

    UserArenaRankData Before => _postInfo.beforeUserArenaRank;

    UserArenaRankData After => _postInfo.afterUserArenaRank;

    bool IsSameRank => Before.rankCode == After.rankCode && Before.rankNo == After.rankNo;

    public void Setup(ArenaBattlePostInfoResponse postInfo, Action onCountupComplete, Sprite? backgroundSprite)
    {
        SetBackground(backgroundSprite);
        (_postInfo, _onCountupComplete) = (postInfo, onCountupComplete);
        var me = MyUserData.Instance!.user;
        avatar.Show(postInfo.arenaRoomUsers.Find(user => user.user.id == me.id)?.mainCharacter);
        (_symbol ??= Symbol.Create(userSymbol)).Setup(me.userSymbolSettingData);
        userName.Value = me.name;
        userWinCount.Value = string.Format(CultureInfo.InvariantCulture, "今シーズン {0:#,0}勝", postInfo.seasonBattleWinCount ?? 0);
        DisplayRank(Before);
        winningStreakBonusRoot.Object.Active = postInfo.winningStreakBonus >= 1;
        challengeBonusRoot.Active = postInfo.challengeBonus >= 1;
        challengeBonusGroup.Alpha = 1;
        challengeBonus.Value = $"+{postInfo.challengeBonus}";
    }

    public override Sequence SlideIn()
    {
        rootShowHide.HideImmediately();
        isSkipable = skipButton.Active = true;
        winningStreakBonusRoot.LocalScale = Vector3.Zero;
        var show = new Sequence().Append(base.SlideIn()).Wait(0.8).Append(rootShowHide.Show()).Wait(0.5);
        // Where the stars will be is only known while everything stands in its place.
        var (place, scale) = (Rect.X, rootShowHide.Rect.LocalScale);
        (Rect.X, rootShowHide.Rect.LocalScale) = (0, Vector3.One);
        if (Before.rankCode == User.ArenaRankCode.RankS) AppendRankSAnimation(show);
        else if (_postInfo.resultType == Battle.ResultType.Win) AppendWinAnimation(show);
        else if (_postInfo.resultType == Battle.ResultType.Lose) AppendLoseAnimation(show);
        else AppendLabel(show, starResultLabel, starResultSprites[1]);
        (Rect.X, rootShowHide.Rect.LocalScale) = (place, scale);
        return currentSequence = show.Wait(0.5).OnComplete(OnComplete);
    }

    /// <summary>The final rank, whatever has been seen of the way there.</summary>
    public void OnComplete()
    {
        if (!isSkipable) return;
        skipButton.Active = isSkipable = false;
        rootShowHide.ShowImmediately();
        foreach (var label in new[] { starResultLabel, rankingResultLabel }) label.Enabled = false;
        rankScoreGained.Object.Active = false;
        if (After.rankCode == User.ArenaRankCode.RankS) challengeBonusRoot.Active = false;
        rankUpAnimation.Object.Active = badgeFlash.Object.Active = false;
        foreach (var star in flyingStars) star.Object.Active = false;
        Tweens.Kill(arenaRank.Rect);
        Tweens.Kill(arenaRankGroup);
        arenaRankGroup.Alpha = 1;
        arenaRank.Rect.Y = _badgeY;
        DisplayRank(After);
        // What has not been shown yet would pop up on a board that leaves.
        Tweens.Finish(winningStreakBonusRoot);
        BaseScene.StopSe("se_battle_level_up");
        if (!TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank) || TutorialUtil.GetIsCleared(TutorialUtil.UnionNotificationDisplayed)) Tell();
        else
        {
            Managers.Get<HalvoNotificationManager>().ShowNotification(TutorialUtil.TextUnlockUnion + "！ 連合の抗争に出られます");
            TutorialUtil.Clear(TutorialUtil.UnionNotificationDisplayed).OnCompleted(_ => Tell());
        }
    }

    [Layout]
    public void OnClickSkip()
    {
        if (isSkipable) FinishSequence();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _badgeY = arenaRank.Rect.Y;
        rankUpAnimation.Object.Active = badgeFlash.Object.Active = false;
        starResultLabel.Enabled = rankingResultLabel.Enabled = false;
        foreach (var star in flyingStars) star.Object.Active = false;
    }

    protected override void Init()
    {
        base.Init();
        skipButton.Active = false;
    }

    void Tell()
    {
        var complete = _onCountupComplete;
        _onCountupComplete = null;
        complete?.Invoke();
    }

    void DisplayRank(UserArenaRankData rank)
    {
        arenaRank.Setup(rank);
        var isTop = rank.rankCode == User.ArenaRankCode.RankS;
        rankRankingRoot.Active = isTop;
        rankStarsRoot.Active = !isTop;
        if (isTop)
        {
            ShowPlace(rank.rankOfRanking ?? 0);
            (rankRanking.Color, rankScore.Color) = (rankRanking.Color.WithAlpha(1), rankScore.Color.WithAlpha(0));
        }
        else rankStars.Setup(rank.requiredStarCount ?? 0, rank.starCount ?? 0);
    }

    void ShowScore(int score) => rankScore.Value = string.Format(CultureInfo.InvariantCulture, "{0:#,0}pt", score);

    void ShowPlace(int place) => rankRanking.Value = string.Format(CultureInfo.InvariantCulture, "{0:#,0}位", place);
}
