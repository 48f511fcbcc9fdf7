/*
 * Collects values with their time since the start and joins them by lines, with the duration
 * spread over the inner width. AddData starts the clock by itself the first time and refuses
 * points that would lie less than one unit apart. Points stay until Start clears them, so a new
 * run needs that call.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>A value over time, by the real clock.</summary>
public sealed class DebugUiGraph : DebugUiControl
{
    readonly float _duration, _yMin, _yMax;
    readonly List<(float Time, float Value)> _data = [];
    /// <summary>
    /// A negative start time means that Start has not run yet.
    /// </summary>
    float _startTime = float.MinValue, _latestTime = float.MinValue;

    public DebugUiGraph(float duration, float yMin, float yMax, float width, float height) : base("Graph")
    {
        (_duration, _yMin, _yMax, borderEnabled, backgroundEnabled) = (duration, yMin, yMax, true, true);
        SetSize(width, height);
    }

    /// <summary>Of the latest point.</summary>
    public float currentTime => _latestTime - _startTime;

    /// <summary>Units for each second.</summary>
    public float CalcXScale() => (width - 2 * borderWidth) / _duration;

    /// <summary>Begins anew.</summary>
    public void Start()
    {
        // The latest time goes back to float.MinValue along with this, so the first point of a run
        // is far enough from "the one before" to be taken.
        _data.Clear();
        (_startTime, _latestTime) = ((float)Time.Real, float.MinValue);
    }

    /// <summary>False for a point too close to the one before.</summary>
    public bool AddData(float value)
    {
        if (_startTime < 0) Start();
        var now = (float)Time.Real;
        // An inner width of 300 for 10 seconds is 30 units a second, so points need 1/30 second
        // between them. A refused point leaves _latestTime alone, so the wait is not prolonged by
        // frequent calls.
        if ((now - _latestTime) * CalcXScale() < 1) return false;
        _data.Add((now - _startTime, value));
        _latestTime = now;
        return true;
    }

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        var (left, bottom, scale) = (localLeftX + offsetX, localTopY + offsetY + height - borderWidth, CalcXScale());
        // Begins at the second point, as a line needs two.
        for (var i = 1; i < _data.Count; i++)
            renderer.AddLine(left + _data[i - 1].Time * scale, Y(_data[i - 1].Value), left + _data[i].Time * scale, Y(_data[i].Value), 1);

        // Y grows downwards, hence the subtraction: with an inner height of 100 and a range of 0
        // to 50, a value of 25 lies 50 above the bottom.
        float Y(float value) => bottom - (value - _yMin) * (height - 2 * borderWidth) / (_yMax - _yMin);
    }
}
