/*
 * Measures frames with Stopwatch, one Update for each frame. A ring of time stamps gives the
 * average and the longest of the last frames, a sorted list keeps the longest since Reset together
 * with a label, and a histogram counts frames by length. Reset starts the ring, the list and the
 * frame count anew; Dump writes everything out as text.
 */
using System;
using System.Diagnostics;
using System.Globalization;
using System.Text;
using Engine;

namespace Halvo;

/// <summary>How long frames take by the real clock: those of the last second or two, the worst since the last reset, and how they are spread.</summary>
public sealed class FrameTimeWatcher
{
    const int DefaultFrameCount = 60;

    /// <summary>
    /// Upper limits in microseconds, rising, each exclusive: a frame of exactly 16667 belongs to
    /// the second place. The last one catches the rest.
    /// </summary>
    static readonly int[] _histgramGrades = [16667, 33333, 50000, 66667, 100000, int.MaxValue];

    readonly long[] _times;
    readonly Spike[] _spikes;
    readonly int[] _histgram = new int[_histgramGrades.Length];
    int _timeIndex, _frameCount;
    float _averageFrameTime, _maxFrameTime;
    long _startTime;

    public FrameTimeWatcher(int loggingFrameCount, int loggingSpikeCount)
    {
        // A count below 1 falls back to 60, as the ring needs at least one slot for the remainder
        // and the division.
        _times = new long[loggingFrameCount < 1 ? DefaultFrameCount : loggingFrameCount];
        _spikes = new Spike[Math.Max(loggingSpikeCount, 1)];
        Reset();
    }

    /// <summary>Says what went on in a long frame.</summary>
    public delegate string OnSpikeLabelRequest();

    /// <summary>Microseconds, like all whole numbers here.</summary>
    public int averageFrameTime => (int)(_averageFrameTime * 1000 * 1000);

    public int maxFrameTime => (int)(_maxFrameTime * 1000 * 1000);

    public int loggingFrameCount => _times.Length;

    public float fps => 1 / _averageFrameTime;

    public int avarageFrameTimeSinceStart => _frameCount == 0 ? 0 : (int)(Seconds(Stopwatch.GetTimestamp() - _startTime) / _frameCount * 1000 * 1000);

    /// <summary>The spread goes on.</summary>
    public void Reset()
    {
        // All slots get the same stamp, so the first Update measures from the reset. The average
        // starts at 1 second, which lets fps give 1 instead of dividing by zero.
        _startTime = Stopwatch.GetTimestamp();
        Array.Fill(_times, _startTime);
        Array.Clear(_spikes);
        (_timeIndex, _averageFrameTime, _frameCount) = (0, 1, 0);
    }

    /// <summary>Once a frame.</summary>
    public void Update(OnSpikeLabelRequest? onUpdateSpikeLabel)
    {
        var now = Stopwatch.GetTimestamp();
        // The slot before _timeIndex holds the previous stamp. Adding the length keeps the index
        // from going below zero: with 60 slots and index 0 it is 59.
        var took = (int)(Seconds(now - _times[(_timeIndex + _times.Length - 1) % _times.Length]) * 1000 * 1000);
        // The last spike is the shortest, so one comparison decides whether the frame gets in. The
        // label is asked for only then; a frame as long as the shortest stays out.
        if (_spikes[^1].frameTime < took) Keep(new Spike(took, Time.Frame, onUpdateSpikeLabel?.Invoke() ?? "[Unknown]"));
        // The first limit above the time gives the place: 20000 is not below 16667 but below
        // 33333, so place 1. If none is above, the last place counts.
        _histgram[Array.FindIndex(_histgramGrades, grade => took < grade) is >= 0 and var place ? place : _histgram.Length - 1]++;
        // Read before it is overwritten: this stamp is as many frames old as the ring has slots,
        // so now - oldest spans exactly that many frames. With 60 slots and 960 ms between them
        // the average is 16 ms.
        var oldest = _times[_timeIndex];
        _times[_timeIndex] = now;
        _timeIndex = (_timeIndex + 1) % _times.Length;
        var (longest, before) = (0L, oldest);
        // _timeIndex has moved on and points to the oldest stamp left, so the walk goes from old
        // to new. The overwritten stamp serves as the start of the first frame.
        for (var i = 0; i < _times.Length; i++)
        {
            var time = _times[(_timeIndex + i) % _times.Length];
            (longest, before) = (Math.Max(longest, time - before), time);
        }
        (_maxFrameTime, _averageFrameTime) = (Seconds(longest), Seconds(now - oldest) / _times.Length);
        _frameCount++;
    }

    public string Dump()
    {
        var text = new StringBuilder("[FrameTimeWatcher]\n");
        text.Append(CultureInfo.InvariantCulture, $"\taverageFrameTimeSinceStart: {avarageFrameTimeSinceStart}\n\tframeCountSinceStart: {_frameCount}\n");
        text.Append(CultureInfo.InvariantCulture, $"\tcurrentFps: {fps:N1}\n\tlatestAverageFrameTime: {averageFrameTime}\n\tlatestMaxFrameTime: {maxFrameTime}\n");
        text.Append("\t[Spikes]\n\tframeIndex\ttime\tscenes\n");
        // Slots not yet filled have a null label and are left out.
        foreach (var spike in _spikes)
            if (!string.IsNullOrEmpty(spike.label)) text.Append(CultureInfo.InvariantCulture, $"\t{spike.frameIndex}\t{spike.frameTime}\t{spike.label}\n");
        text.Append("\t[Histgram]\n");
        for (var i = 0; i < _histgram.Length - 1; i++) text.Append(CultureInfo.InvariantCulture, $"\t\t< {_histgramGrades[i]}\t\t{_histgram[i]}\n");
        return text.Append(CultureInfo.InvariantCulture, $"\t\tmore\t{_histgram[^1]}\n").ToString();
    }

    /// <summary>Takes the place of the shortest; the longest stands first.</summary>
    void Keep(Spike spike)
    {
        var place = _spikes.Length - 1;
        // Shorter spikes move one place back and the last drops out: 45 put into 50, 40, 30 gives
        // 50, 45, 40. Of equal ones the earlier stays in front.
        for (; place > 0 && _spikes[place - 1].frameTime < spike.frameTime; place--) _spikes[place] = _spikes[place - 1];
        _spikes[place] = spike;
    }

    /// <summary>
    /// Divided as double, since a float would lose digits of a large tick count.
    /// </summary>
    static float Seconds(long ticks) => (float)((double)ticks / Stopwatch.Frequency);

    readonly record struct Spike(int frameTime, int frameIndex, string? label);
}
