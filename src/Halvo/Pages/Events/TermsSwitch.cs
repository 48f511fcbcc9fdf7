/*
 * Shows or hides its target depending on whether a given moment lies in at least one of several
 * periods. ReplaceSource parses the moment and the bounds, and Switch then decides, so it must be
 * called second. A parse error along the way is remembered and makes Switch hide the whole object.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;

namespace Halvo.EventPage;

/// <summary>Goes by a moment that the page names, and by any number of periods. Decides once.</summary>
[PageElement]
public sealed class TermsSwitch : PeriodSwitch
{
    [Layout("comparedDateTimeStrng")] string comparedDateTimeString = "";
    [Layout] List<Term> termsList = [];

    DateTime evaluationDateTime;
    /// <summary>
    /// Set by Fail and not cleared again, so one bad date outweighs any period that matches.
    /// </summary>
    bool hasParseError;

    public override void ReplaceSource(ReplaceDelegate replace)
    {
        foreach (var term in termsList)
        {
            term.beginDateTime = ReadBound(term.beginDateTimeString);
            term.endDateTime = ReadBound(term.endDateTimeString);
        }
        // The moment is required: an empty text fails here, whereas an empty bound is allowed.
        if (Read(comparedDateTimeString) is { } moment) evaluationDateTime = moment;
        else Fail("評価時刻の記述に誤りがあります");

        DateTime? Read(string text) => DateTime.TryParse(replace(text), CultureInfo.InvariantCulture, out var time) ? time : null;

        DateTime? ReadBound(string text)
        {
            // An empty bound leaves the period open on that side.
            if (text == "") return null;
            var time = Read(text);
            if (time == null) Fail(Object.Name + "の期間設定に誤りがあります");
            return time;
        }
    }

    public void Switch()
    {
        // Hides this component's own object and leaves the target's state alone.
        if (hasParseError) Object.Active = false;
        else SetFlag(termsList.Any(term => Contains(term.beginDateTime, term.endDateTime, evaluationDateTime)));
    }

    void Fail(string message)
    {
        hasParseError = true;
        Log.Error(message);
    }

    public sealed class Term
    {
        [Layout] public string beginDateTimeString = "";
        [Layout] public string endDateTimeString = "";

        public DateTime? beginDateTime { get; set; }

        public DateTime? endDateTime { get; set; }
    }
}
