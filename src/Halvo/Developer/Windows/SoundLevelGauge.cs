/*
 * Shows the loudest sample of the current spectrum in decibels as the primary value and the
 * highest level of the last 64 updates as the secondary one. Each update reads the ring of past
 * levels and then writes its own into it.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>How loud it is, and was during the last frames. Red from 0 dB on.</summary>
public sealed class SoundLevelGauge : DebugUiDualGauge
{
    public const int SampleCount = 64;
    public const int HistoryCount = 64;

    const float Lowest = -40;

    static readonly Color32 heldQuiet = new(128, 192, 128, 128), heldLoud = new(192, 128, 128, 128), quiet = new(0, 192, 0), loud = new(192, 0, 0);

    readonly float[] _samples = new float[SampleCount];
    readonly float[] _history = new float[HistoryCount];
    int _historyPos;

    public SoundLevelGauge(float width, float height) : base(Lowest, 20, width, height, false) => label = "音量dB";

    protected override void Update()
    {
        Audio.Spectrum(_samples);
        // The held level starts from the lower end of the scale, so it does not fall below -40.
        var (peak, held) = (0f, Lowest);
        foreach (var sample in _samples) peak = MathF.Max(peak, sample);
        // The current level is not in the history yet, so the held value speaks of earlier updates
        // only.
        foreach (var past in _history) held = MathF.Max(held, past);
        var level = SoundManager.ToDecibel(peak);
        (secondaryGaugeColor, primaryGaugeColor) = (held >= 0 ? heldLoud : heldQuiet, level >= 0 ? loud : quiet);
        (secondaryValue, primaryValue, _history[_historyPos]) = (held, level, level);
        // From 63 it goes back to 0, where the oldest level is replaced next.
        _historyPos = (_historyPos + 1) % HistoryCount;
    }
}
