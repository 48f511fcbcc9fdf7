using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Measures how long the server takes to answer, and notices when there is no way to it.</summary>
public sealed class NetworkLatencyWatcher : IPerFrameUpdatable
{
    const float CheckReachabilityInterval = 1;
    const double LoggingDuration = 30;

    readonly List<Entry> entries = [];
    Reachability networkReachability = Reachability.Mobile;
    float checkReachabilityTime;
    bool unreachable;
    bool webSocketError;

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

    internal void Forget() => entries.Clear();

    public void RegisterApiStart(int index)
    {
        if (Find(index) < 0) entries.Add(new Entry(index, Time.Real, null));
    }

    public void RegisterApiEnd(int index)
    {
        if (Find(index) is >= 0 and var place) entries[place] = entries[place] with { End = Time.Real };
    }

    /// <summary>A call that never reached the server does not count.</summary>
    public void UnregisterApi(int index)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
            if (entries[i].Index == index) entries.RemoveAt(i);
    }

    public void OnWebSocketError() => webSocketError = true;

    public void OnWebSocketRecover() => webSocketError = false;

    public void UpdatePerFrame(float deltaTime)
    {
        CheckReachability();
        var now = Time.Real;
        var (count, sum, longest, last, kept) = (0, 0d, 0d, -1, 0);
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (last < 0 || entry.Start >= entries[last].Start) last = i;
        }
        if (last >= 0) lastApiTime = (float)entries[last].Took(now);
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (now - entry.End >= LoggingDuration) continue;
            var took = entry.Took(now);
            longest = Math.Max(longest, took);
            if (entry.End != null) (count, sum) = (count + 1, sum + took);
            entries[kept++] = entry;
        }
        entries.RemoveRange(kept, entries.Count - kept);
        averageApiTime = count > 0 ? (float)(sum / count) : 0;
        maxApiTime = (float)longest;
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

    int Find(int index)
    {
        for (var i = 0; i < entries.Count; i++)
            if (entries[i].Index == index) return i;
        return -1;
    }

    readonly record struct Entry(int Index, double Start, double? End)
    {
        public double Took(double now) => (End ?? now) - Start;
    }
}
