using System;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>When what is open: the war, the leaders' vote, the arena.</summary>
public sealed partial class MyPageMapScene
{
    static readonly Color WarTint = new(1, 0.3f, 0.3f, 0.1f);

    static bool isSeasonOffPhase;
    static int closeStart_h = -1;
    static int closeEnd_h = -1;

    static MyPageMapScene() => EngineHost.Reset += () => (isSeasonOffPhase, closeStart_h, closeEnd_h) = (false, -1, -1);

    WarCalendar? calendar;

    public static bool IsArenaClosedNow()
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank)) return false;
        if (closeStart_h == -1 && closeEnd_h == -1) (closeStart_h, closeEnd_h) = (MasterData.Constant.ARENA_CLOSE_HOUR, MasterData.Constant.ARENA_OPEN_HOUR);
        if (isSeasonOffPhase) closeStart_h = 0;
        return (closeStart_h, closeEnd_h) != (0, 0) && DateTimeUtil.Now.Hour is var hour && closeStart_h <= hour && hour < closeEnd_h;
    }

    /// <summary>Today's opening, for whoever has just found it closed.</summary>
    public static DateTime GetArenaOpenDateTime() => DateTimeUtil.Now.Date.AddHours(closeEnd_h);

    public bool IsInBattle() => IsInBattle(DateTimeUtil.Now);

    public bool IsWarOn(DateTime now) => infoResponse?.currentPhase?.IsOpenPeriod(now) == true;

    /// <summary>And the player knows of it.</summary>
    public bool IsInBattle(DateTime now) => IsWarOn(now) && TutorialUtil.GetIsCleared(TutorialUtil.UnionTalkEnd);

    /// <summary>The last hour in which the leaders of the faction can vote.</summary>
    public bool IsInVote(DateTime now) => infoResponse is { isFactionExecutive: true, currentPhase: { } phase }
        && phase.IsOpen(now) && phase.GetFactionExecutiveVoteEndAt(now) is { } end && end.AddHours(-1) < now && now < end;

    /// <summary>Between two seasons the war begins again with the next one.</summary>
    public DateTime? GetNextPeriodStartAt() => infoResponse is not { currentPhase: { } phase } info ? null
        : phase.termNumber == Season.TermNumber.OffSeason && info.nextSeason?.startAt is { } start ? start
        : phase.GetNextPeriodStartAt(info.phases, DateTimeUtil.Now);

    /// <summary>What the balloons of the town say.</summary>
    public bool FollowClock(DateTime now)
    {
        if (!withCameraAnimation)
            foreach (var icon in settings) icon.Renew(GetNotice(icon.area));
        return true;
    }

    void Learn(MapInfoResponse news)
    {
        infoResponse = news;
        isSeasonOffPhase = news is { currentPhase.termNumber: Season.TermNumber.OffSeason, nextSeason.startAt: not null };
        FollowClock(DateTimeUtil.Now);
    }

    void UpdateTime()
    {
        var now = DateTimeUtil.Now;
        (calendar ??= new WarCalendar(Learn)).Follow(infoResponse?.currentPhase, now, ct);
        infoResponse?.UpdatePhase(now);
        var inBattle = IsInBattle(now);
        clock.Show(infoResponse?.currentPhase, now, inBattle, !inBattle && IsInVote(now));
        var tint = inBattle ? WarTint : Color.Clear;
        if (mapColorImage.Color != tint) mapColorImage.Color = tint;
    }
}
