/*
 * An event with its term, and flags that tell which kinds of content it has. An optional teaser
 * window comes before the start.
 */
using System;
using Ardun.Util;
using Halvo.Util;

namespace Halvo.Models.Data;

public class EventMasterData : MasterRow<EventMasterData>, Term
{
    /// <summary>The one that comes again and again, each time as another festival.</summary>
    public const int Festival = 1;

    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public string name { get; set; }
    public bool isLoginBonus { get; set; }
    public bool isStory { get; set; }
    public bool isMission { get; set; }
    public bool isGacha { get; set; }
    public bool isCollection { get; set; }
    public DateTime? teaserStartAt { get; set; }

    /// <summary>
    /// Without a teaser date the answer is false. Otherwise the window runs from that date to
    /// startAt, measured against the current time.
    /// </summary>
    public bool IsTeaserOpen() => teaserStartAt is { } teaser && DateTimeUtil.Now.Between(teaser, startAt);
}
