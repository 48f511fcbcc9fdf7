using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A new season, and the rank with which the player begins it.</summary>
public sealed class ArenaNotifySeasonStart : BaseScript, IUiComponent
{
    [Layout] ArenaNotifySeasonStartTween tween = null!;

    public IEnumerator CoShow(ArenaSeasonData season, UserArenaRankData rank)
    {
        Object.Active = true;
        tween.Setup(season, rank);
        var isPlayed = false;
        tween.Play(() => isPlayed = true);
        while (!isPlayed) yield return null;
        Object.Active = false;
    }
}

public sealed class ArenaNotifySeasonStartTween : AfterEffectsAnimation
{
    [Layout] Text startMonth = null!;
    [Layout] ArenaRank startRank = null!;

    public void Setup(ArenaSeasonData season, UserArenaRankData rank)
    {
        startMonth.Value = $"アリーナ {season.monthNumber}月の部";
        startRank.Setup(rank.initRankCode, rank.initRankNo);
    }
}
