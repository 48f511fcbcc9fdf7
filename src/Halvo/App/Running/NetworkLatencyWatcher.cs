using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>How long requests take and whether the game is online. Times are real seconds.</summary>
public sealed class NetworkLatencyWatcher : IPerFrameUpdatable
{
    const float CheckReachabilityInterval = 1;
    const double LoggingDuration = 30;

    readonly List<Entry> entries = [];
    Reachability networkReachability = Reachability.Mobile;
    bool unreachable;
    bool webSocketError;
    float checkReachabilityTime;

    /// <summary>Of the requests that ended within the last 30 s.</summary>
    public float averageApiTime { get; private set; }

    /// <summary>Of those and the running ones.</summary>
    public float maxApiTime { get; private set; }

    /// <summary>Of the request that started last, whether it has ended or not.</summary>
    public float lastApiTime { get; private set; }

    public bool bad => unreachable || webSocketError;

    internal List<Entry> Entries => entries;

    public void RegisterApiStart(int index)
    {
        if (!entries.Exists(entry => entry.Index == index)) entries.Add(new Entry(index, Time.Real, null));
    }

    public void RegisterApiEnd(int index)
    {
        var place = entries.FindIndex(entry => entry.Index == index);
        if (place >= 0) entries[place] = entries[place] with { End = Time.Real };
    }

    /// <summary>A request that never reached the server says nothing about its speed.</summary>
    public void UnregisterApi(int index) => entries.RemoveAll(entry => entry.Index == index);

    public void OnWebSocketError() => webSocketError = true;

    public void OnWebSocketRecover() => webSocketError = false;

    public bool IsDisposed => false;

    public void Dispose() { }

    public void UpdatePerFrame(float deltaTime)
    {
        checkReachabilityTime += Time.UnscaledDelta;
        if (checkReachabilityTime >= CheckReachabilityInterval)
        {
            checkReachabilityTime = 0;
            CheckReachability();
        }
        Measure(Time.Real);
    }

    void CheckReachability()
    {
        var now = Device.Reachability;
        if (now == networkReachability) return;
        networkReachability = now;
        unreachable = now == Reachability.None;
    }

    void Measure(double now)
    {
        var kept = 0;
        var count = 0;
        double sum = 0, longest = 0, lastStart = double.MinValue;
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            var length = (entry.End ?? now) - entry.Start;
            if (entry.Start >= lastStart)
            {
                lastStart = entry.Start;
                lastApiTime = (float)length;
            }
            if (now - entry.End >= LoggingDuration) continue;
            if (entry.End != null)
            {
                count++;
                sum += length;
            }
            longest = Math.Max(longest, length);
            entries[kept++] = entry;
        }
        entries.RemoveRange(kept, entries.Count - kept);
        averageApiTime = count > 0 ? (float)(sum / count) : 0;
        maxApiTime = (float)longest;
    }

    /// <summary>One request; it has no end while it runs.</summary>
    internal readonly record struct Entry(int Index, double Start, double? End);
}
