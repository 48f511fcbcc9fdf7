/*
 * Shows or hides its target by comparing the current time with a start and an end on each update.
 * ReplaceSource reads the bounds and Setup supplies the clock.
 */
using System;
using System.Globalization;
using Engine;

namespace Halvo.EventPage;

/// <summary>Goes by the clock, also while the page is open.</summary>
[PageElement]
public sealed class DateTimeSwitch : PeriodSwitch
{
    [Layout] string startAt = "";
    [Layout] string endAt = "";

    /// <summary>
    /// Without it, GetNow falls back to the local time of the device.
    /// </summary>
    DateTimeDelegate? getNowDelegate;
    DateTime? startAtTime;
    DateTime? endAtTime;

    public delegate DateTime DateTimeDelegate();

    public void Setup(DateTimeDelegate getNow) => getNowDelegate = getNow;

    public DateTime GetNow() => getNowDelegate?.Invoke() ?? DateTime.Now;

    public override void ReplaceSource(ReplaceDelegate replace)
    {
        // An empty text leaves the bound as it was, null at first, which means open on that side.
        startAtTime = Read(startAt) ?? startAtTime;
        endAtTime = Read(endAt) ?? endAtTime;

        // Text that is no date throws here, unlike in TermsSwitch, which logs it and hides its
        // object.
        DateTime? Read(string text) => text == "" ? null : DateTime.Parse(replace(text), CultureInfo.InvariantCulture);
    }

    protected override void OnUpdate() => SetFlag(Contains(startAtTime, endAtTime, GetNow()));
}
