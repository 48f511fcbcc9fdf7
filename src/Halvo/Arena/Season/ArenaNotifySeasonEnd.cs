using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The season is over: a banner, the host announces the result, and rank and rewards stay until the player has seen them.</summary>
public sealed class ArenaNotifySeasonEnd : BaseScript, IUiComponent
{
    [Layout] ArenaNotifySeasonEndTween tween = null!;
    [Layout] ArenaNotifySeasonEndLabel label = null!;
    [Layout] ArenaNotifySeasonEndReward reward = null!;
    [Layout] ArenaNotifySeasonEndCharacter character = null!;

    bool _isWaitForTap;

    public IEnumerator CoShow(ArenaSeasonData season, UserArenaRankData rank)
    {
        Object.Active = true;
        character.HideImmediately();
        var isPlayed = false;
        tween.Setup(season);
        tween.Play(() => isPlayed = true);
        while (!isPlayed) yield return null;
        yield return new WaitSeconds(0.5f);
        tween.Object.Active = false;

        yield return character.CoEnter("arena_season_end", () => label.Show(season));
        yield return new WaitSeconds(0.5f);
        yield return label.Hide().Ended;

        reward.Setup(season, rank);
        yield return reward.Show().Ended;
        yield return character.CoSay("arena_season_end_reward");
        _isWaitForTap = true;
        while (_isWaitForTap) yield return null;
        yield return reward.Hide().Join(character.Hide()).Ended;
        Object.Active = false;
    }

    /// <summary>Lets the host talk faster, and then goes on.</summary>
    [Layout]
    void OnClickScreen()
    {
        if (!_isWaitForTap) character.Hurry();
        _isWaitForTap = false;
    }
}

public sealed class ArenaNotifySeasonEndTween : AfterEffectsAnimation
{
    [Layout] Text endMonth = null!;

    public void Setup(ArenaSeasonData season) => endMonth.Value = $"アリーナ {season.monthNumber}月の部";
}

/// <summary>Slides in from the right while the host speaks.</summary>
public sealed class ArenaNotifySeasonEndLabel : BaseScript, IUiComponent
{
    const float AwayX = 500;
    const double Seconds = 8 * Const.spf;

    [Layout] CanvasGroup group = null!;
    [Layout] Text labelMonth = null!;

    public Sequence Show(ArenaSeasonData season)
    {
        Object.Active = true;
        labelMonth.Value = $"{season.monthNumber}月の部";
        (Rect.X, group.Alpha) = (AwayX, 0);
        return new Sequence().Append(Rect.MoveXTo(0, Seconds)).Join(group.FadeTo(1, Seconds));
    }

    public Sequence Hide() => new Sequence().Append(Rect.MoveXTo(AwayX, Seconds)).Join(group.FadeTo(0, Seconds)).OnComplete(() => Object.Active = false);
}
