using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Scales a widget made of sprites so that it fits into a canvas: one pixel of a picture is one unit of the canvas.</summary>
public sealed class UnitToCanvasScaleFitter : SelfRunning
{
    /// <summary>The widget is stretched with this rectangle.</summary>
    [Layout] UiRect? rectTransform = null;

    /// <summary>The size of that rectangle at which nothing is stretched.</summary>
    [Layout] Vector2 basePixelSize = Vector2.One;

    [Layout] float pixelPerUnit = 100;

    public void Fit()
    {
        Placement.LocalScale = Vector3.One;
        var scale = new Vector3(pixelPerUnit);
        for (var above = Object.Parent; above != null; above = above.Parent) scale *= above.Placement.LocalScale;
        var world = Placement.WorldScale;
        // Flat interface objects have no depth to divide by.
        scale = new Vector3(Part(scale.X, world.X), Part(scale.Y, world.Y), Part(scale.Z, world.Z));
        if (rectTransform != null) scale *= new Vector3(rectTransform.Size / basePixelSize, 1);
        Placement.LocalScale = scale;
    }

    float Part(float scale, float world) => world == 0 ? pixelPerUnit : scale / world;

    protected override void Run() => Fit();
}
