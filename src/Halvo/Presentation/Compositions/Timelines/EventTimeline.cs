using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>Values pinned to frames. A step of the clock fires those from its start on, up to but not including its end.</summary>
public class EventTimeline<T>(bool loop = false)
{
    readonly List<(int Frame, T Value)> items = [];
    short[] times = [];
    T[] values = [];
    bool modified;

    /// <summary>Accepted for every timeline; whether it repeats is chosen with each enumeration.</summary>
    protected bool Loop { get; } = loop;

    public bool initialized => times.Length > 0;

    public float duration => times[^1];

    public EventTimeline<T> Add(int frame, T value)
    {
        items.Add((frame, value));
        modified = true;
        return this;
    }

    public void ApplyModification()
    {
        var sorted = items.OrderBy(static item => item.Frame).ToArray();
        times = [.. sorted.Select(static item => checked((short)item.Frame))];
        values = [.. sorted.Select(static item => item.Value)];
        modified = false;
    }

    public IEnumerable<T> EnumerateFired(float prevTime, float currentTime, bool loop = false)
    {
        if (modified) ApplyModification();
        return loop ? EnumerateFiredLooped(prevTime, currentTime) : EnumerateFiredNotLooped(prevTime, currentTime);
    }

    public IEnumerable<T> EnumerateFiredNotLooped(float prevTime, float currentTime)
    {
        for (var i = FindFired(prevTime, currentTime, -1); i >= 0; i = FindFired(prevTime, currentTime, i)) yield return values[i];
    }

    /// <summary>The timeline repeats with its last frame as period; a value there and one at frame 0 both fire at the seam.</summary>
    public IEnumerable<T> EnumerateFiredLooped(float prevTime, float currentTime)
    {
        if (times.Length == 0 || duration <= 0) yield break;
        var period = duration;
        var shift = (int)(prevTime / period) * period;
        if (prevTime < shift) shift -= period;
        prevTime -= shift;
        currentTime -= shift;
        while (prevTime < currentTime)
        {
            foreach (var value in EnumerateFiredNotLooped(prevTime, currentTime)) yield return value;
            if (currentTime < period) yield break;
            prevTime -= period;
            currentTime -= period;
        }
    }

    public IEnumerable<T> EnumerateValues()
    {
        if (modified) ApplyModification();
        foreach (var value in values) yield return value;
    }

    /// <summary>
    /// Index of the value that fires after the one given (-1 = the first of the step), or -1 at the end.
    /// Steps that walk the values this way allocate nothing.
    /// </summary>
    protected int FindFired(float prevTime, float currentTime, int last)
    {
        if (last < 0 && modified) ApplyModification();
        if (times.Length == 0 || currentTime <= prevTime) return -1;
        var next = last < 0 ? AfterEffectsUtil.FindSmallestGreaterEqual(times, prevTime) : last + 1;
        return next >= 0 && next < times.Length && times[next] < currentTime ? next : -1;
    }

    protected T ValueAt(int index) => values[index];
}
