using System;
using Engine;

namespace Halvo;

/// <summary>Beside the event system: how far a finger moves before it drags, on screens of any density.</summary>
public sealed class DragThresholdAdjuster : Component
{
    const int baseDragThreshold = 6;
    const int baseDpi = 216;

    /// <summary>A mouse that clicks moves by some pixels, however coarse the screen is.</summary>
    public static int pixelDragThreshold => ToPixels(baseDragThreshold);

    public int currentDragThreshold { get; set; }

    /// <param name="threshold">In pixels of the usual density.</param>
    public void SetDragThreshold(int threshold)
    {
        Pointers.DragThreshold = ToPixels(threshold);
        currentDragThreshold = threshold;
    }

    public void SetDefault() => SetDragThreshold(baseDragThreshold);

    static int ToPixels(int threshold) => (int)MathF.Round(threshold * MathF.Max(Screen.Dpi / baseDpi, 1));

    protected override void OnStart() => (Pointers.DragThreshold, currentDragThreshold) = (pixelDragThreshold, baseDragThreshold);
}
