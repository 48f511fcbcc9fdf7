using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>When the executives can vote, in words.</summary>
static class VoteHours
{
    /// <summary>Empty while the player can.</summary>
    public static string WhyClosed(FactionTopInfoResponse info, PhaseData phase, DateTime now)
    {
        if (!info.isFactionExecutive) return "投票できるのは幹部だけです";
        if (phase.IsInFactionExecutiveVote(now)) return "";
        var next = info.phases.Where(other => other.canExecutiveVote && other.startAt > now).MinBy(static other => other.startAt)?.startAt;
        return next is not { } opening ? "受付時間外" : opening - now < TimeSpan.FromDays(1) ? $"受付は{opening:H:mm}から" : $"受付は{opening:M/d H:mm}から";
    }
}
