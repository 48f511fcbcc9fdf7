using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Measures how long the server takes to answer, and notices when there is no way to it.</summary>
public sealed class NetworkLatencyWatcher : IPerFrameUpdatable
{
    const float CheckReachabilityInterval = 1;
    const double LoggingDuration = 30;

    static NetworkLatencyWatcher() => EngineHost.Reset += static () => Current = null;

    readonly List<Entry> entries = [];
    Reachability networkReachability = Reachability.Mobile;
    float checkReachabilityTime;
    bool unreachable;
    bool webSocketError;
    bool changed;
    int endedCount;
    double endedTime, longestEnded, firstEnd = double.PositiveInfinity;

    /// <summary>Of the calls that still run.</summary>
    double firstStart = double.PositiveInfinity;

    /// <summary>Watches as long as the root scene is there.</summary>
    public static NetworkLatencyWatcher? Current { get; set; }

    /// <summary>There is no network, or the multiplayer channel is broken.</summary>
    public bool bad => unreachable || webSocketError;

    /// <summary>Of the calls that ended within the last 30 seconds; 0 without any.</summary>
    public float averageApiTime { get; private set; }

    /// <summary>The longest of these, and of the calls that still run.</summary>
    public float maxApiTime { get; private set; }

    /// <summary>How long the newest call took, or has taken so far.</summary>
    public float lastApiTime { get; private set; }

    public bool IsDisposed => false;

    /// <summary>Calls that run, and those that have ended within the last 30 seconds.</summary>
    internal int Running => entries.Count - Ended;

    internal int Ended
    {
        get
        {
            var count = 0;
            foreach (var entry in entries)
                if (entry.End != null) count++;
            return count;
        }
    }

    internal void Forget()
    {
        entries.Clear();
        changed = true;
    }

    public void RegisterApiStart(int index)
    {
        if (Find(index) >= 0) return;
        entries.Add(new Entry(index, Time.Real, null));
        changed = true;
    }

    public void RegisterApiEnd(int index)
    {
        if (Find(index) is not (>= 0 and var place)) return;
        entries[place] = entries[place] with { End = Time.Real };
        changed = true;
    }

    /// <summary>A call that never reached the server does not count.</summary>
    public void UnregisterApi(int index)
    {
        if (entries.RemoveAll(entry => entry.Index == index) > 0) changed = true;
    }

    public void OnWebSocketError() => webSocketError = true;

    public void OnWebSocketRecover() => webSocketError = false;

    public void UpdatePerFrame(float deltaTime)
    {
        CheckReachability();
        var now = Time.Real;
        if (entries.Count > 0) lastApiTime = (float)entries[^1].Took(now);
        if (changed || now - firstEnd >= LoggingDuration) Sum(now);
        averageApiTime = endedCount > 0 ? (float)(endedTime / endedCount) : 0;
        maxApiTime = (float)Math.Max(longestEnded, now - firstStart);
    }

    public void Dispose()
    {
    }

    void CheckReachability()
    {
        checkReachabilityTime += Time.UnscaledDelta;
        if (checkReachabilityTime < CheckReachabilityInterval) return;
        checkReachabilityTime = 0;
        var now = Device.Reachability;
        if (now == networkReachability) return;
        networkReachability = now;
        unreachable = now == Reachability.None;
    }

    /// <summary>Only when calls have come, gone or ended: after a busy half minute there are a great many.</summary>
    void Sum(double now)
    {
        changed = false;
        entries.RemoveAll(entry => now - entry.End >= LoggingDuration);
        (endedCount, endedTime, longestEnded, firstEnd, firstStart) = (0, 0, 0, double.PositiveInfinity, double.PositiveInfinity);
        foreach (var entry in entries)
        {
            if (entry.End is not { } end)
            {
                firstStart = Math.Min(firstStart, entry.Start);
                continue;
            }
            endedCount++;
            endedTime += end - entry.Start;
            longestEnded = Math.Max(longestEnded, end - entry.Start);
            firstEnd = Math.Min(firstEnd, end);
        }
    }

    int Find(int index)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
            if (entries[i].Index == index) return i;
        return -1;
    }

    readonly record struct Entry(int Index, double Start, double? End)
    {
        public double Took(double now) => (End ?? now) - Start;
    }
}
