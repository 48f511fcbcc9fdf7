/*
 * Shows how long a term still lasts. Show stores the term, and OnUpdate has Look redo text and
 * visibility whenever a second has gathered in sinceLook.
 */
using System;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>How long something is still there. It goes when the time is over.</summary>
public sealed class StoryTermTag : BaseScript
{
    [Layout] Text remaining = null!;

    Term? term;
    float sinceLook;

    public void Show(Term? term)
    {
        this.term = term;
        Look();
    }

    protected override void OnUpdate()
    {
        if ((sinceLook += Time.Delta) >= 1) Look();
    }

    void Look()
    {
        sinceLook = 0;
        Object.Active = term?.IsOpen() == true;
        if (term == null) return;
        // Largest unit first: 26 hours read as 1日, and 40 seconds as 1分, because minutes are
        // raised to at least 1.
        remaining.Value = (term.endAt - DateTimeUtil.Now) switch
        {
            { Days: > 0 } left => $"あと {left.Days}日",
            { Hours: > 0 } left => $"あと {left.Hours}時間",
            var left => $"あと {Math.Max(1, left.Minutes)}分",
        };
    }
}
