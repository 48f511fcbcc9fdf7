using System;
using Engine;

namespace Halvo.EventPage;

/// <summary>Shows an object during a time, or except for that time.</summary>
public abstract class PeriodSwitch : PageContentsComponent
{
    [Layout] SceneObject target = null!;

    /// <summary>Shown during the time; otherwise outside it.</summary>
    [Layout] bool isInActive = true;

    public void SetFlag(bool flag)
    {
        if (target.Active != (flag == isInActive)) target.Active = flag == isInActive;
    }

    /// <summary>The end does not belong to the time. Without any bound there is none.</summary>
    protected static bool Contains(DateTime? begin, DateTime? end, DateTime moment) =>
        (begin != null || end != null) && !(moment < begin) && !(moment >= end);
}
