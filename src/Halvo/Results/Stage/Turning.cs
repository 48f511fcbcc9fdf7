using Engine;

namespace Halvo;

/// <summary>Turns about the view axis as long as it is there.</summary>
public sealed class Turning : Component
{
    [Layout] float degreesPerSecond = 10;

    /// <summary>Light that jumps on twelve times a second, as if drawn anew; 0 turns evenly.</summary>
    [Layout] float stepsPerSecond = 12;

    float _angle, _shown;

    protected override void OnUpdate()
    {
        _angle = (_angle + degreesPerSecond * Time.Delta) % 360;
        var step = stepsPerSecond > 0 ? degreesPerSecond / stepsPerSecond : 0;
        var angle = step > 0 ? (int)(_angle / step) * step : _angle;
        if (angle == _shown) return;
        _shown = angle;
        Object.Placement.LocalAngles = new(0, 0, angle);
    }
}
