using System;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the hour brings: war, the leaders' vote, or else the arena.</summary>
public sealed partial class MyPageMapScene
{
    static readonly Color WarTint = new(1, 0.3f, 0.3f, 0.1f);

    WarCalendar? calendar;
    long toldMinute;

    public bool IsInBattle() => IsInBattle(DateTimeUtil.Now);

    public bool IsWarOn(DateTime now) => infoResponse?.currentPhase?.IsOpenPeriod(now) == true;

    /// <summary>And the player knows of it.</summary>
    public bool IsInBattle(DateTime now) => IsWarOn(now) && TutorialUtil.GetIsCleared(TutorialUtil.UnionTalkEnd);

    /// <summary>The last hour in which the leaders of the faction can vote.</summary>
    public bool IsInVote(DateTime now) => infoResponse is { isFactionExecutive: true, currentPhase: { } phase }
        && phase.IsOpen(now) && phase.GetFactionExecutiveVoteEndAt(now) is { } end && end.AddHours(-1) < now && now < end;

    void Learn(MapInfoResponse news)
    {
        infoResponse = news;
        toldMinute = 0;
        isSeasonOffPhase = news is { currentPhase.termNumber: Season.TermNumber.OffSeason, nextSeason.startAt: not null };
    }

    void UpdateTime()
    {
        var now = DateTimeUtil.Now;
        (calendar ??= new WarCalendar(Learn)).Follow(infoResponse?.currentPhase, now, ct);
        infoResponse?.UpdatePhase(now);
        if (now.Ticks / TimeSpan.TicksPerMinute is var minute && minute != toldMinute)
        {
            toldMinute = minute;
            foreach (var icon in settings) icon.Renew(GetNotice(icon.area));
        }
        var inBattle = IsInBattle(now);
        var inVote = !inBattle && IsInVote(now);
        var end = inBattle ? infoResponse!.currentPhase.GetCurrentWarPeriodEndAt(now) : null;
        limitDisplay.Object.Active = end != null;
        if (end != null) limitDisplay.SetMinutes((int)(end.Value - now).TotalMinutes);
        joinBattleButton.Active = inBattle;
        voteLimitRoot.Active = inVote;
        if (inVote) voteLimit.number = (long)(infoResponse!.currentPhase.GetFactionExecutiveVoteEndAt(now)!.Value - now).TotalMinutes;
        // Until the war is known it would stand there for a moment and then give way.
        arenaRoot.Active = infoResponse != null && !inBattle && !inVote && TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete) && !IsArenaClosedNow();
        var tint = inBattle ? WarTint : Color.Clear;
        if (mapColorImage.Color != tint) mapColorImage.Color = tint;
    }
}
