using Engine;

namespace Halvo;

/// <summary>What the layout of the arena provides.</summary>
public sealed partial class ArenaTopScene
{
    [Layout] Image background = null!;
    [Layout] ShowHideTween characterShowHide = null!;
    [Layout] CharacterImage characterImage = null!;
    [Layout] SerifBalloon serif = null!;

    [Layout] ShowHideTween boardShowHide = null!;
    [Layout] SceneObject userSymbol = null!;
    [Layout] Text userName = null!;
    [Layout] Text userWinCount = null!;
    [Layout] Text rankTitle = null!;
    [Layout] ArenaRank arenaRank = null!;
    [Layout] ArenaRankStars rankStars = null!;
    [Layout] SceneObject rankRankingRoot = null!;
    [Layout] Text rankRanking = null!;
    [Layout] SceneObject winningStreakBonusRoot = null!;

    [Layout] ShowHideTween remainTimeShowHide = null!;
    [Layout] Text remainTime = null!;
    [Layout] Text remainTimeUnit = null!;

    [Layout] SceneObject entryRoot = null!;

    /// <summary>Only behind an open door.</summary>
    [Layout] SceneObject rays = null!;

    [Layout] SceneObject cantEntryRoot = null!;
    [Layout] Text cantEntryTitle = null!;
    [Layout] Text cantEntryBody = null!;
    [Layout] SceneObject lateNightRoot = null!;
    [Layout] Text lateNightTitle = null!;

    [Layout] SceneObject dailyRewardRoot = null!;
    [Layout] SceneObject dailyRewardThumbnailRoot = null!;
    [Layout] Text dailyRewardAmount = null!;
    [Layout] Text dailyRewardState = null!;

    /// <summary>The buttons of the ranked arena, in the order in which they come.</summary>
    [Layout] ShowHideTween[] buttonShowHides = [];

    /// <summary>Grey in the lesson: there is one way only.</summary>
    [Layout] GenericButton[] tutorialDisableButtons = [];

    [Layout] ArenaPracticeButton practice = null!;
    [Layout] ShowHideTween exhibitionShowHide = null!;
    [Layout] ShowHideTween mailButtonTween = null!;
    [Layout] ArenaRewardPopup rewardPopup = null!;
}
