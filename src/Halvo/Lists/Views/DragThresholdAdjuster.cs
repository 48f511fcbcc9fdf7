using System;
using Engine;

namespace Halvo;

/// <summary>Beside the event system: how far a finger moves before it drags, on screens of any density.</summary>
public sealed class DragThresholdAdjuster : Component
{
    const int baseDragThreshold = 6;
    const int baseDpi = 216;

    public static int pixelDragThreshold => (int)(Screen.Dpi * baseDragThreshold / baseDpi);

    public int currentDragThreshold { get; set; }

    /// <param name="threshold">In pixels of the usual density.</param>
    public void SetDragThreshold(int threshold)
    {
        Pointers.DragThreshold = (int)MathF.Round(threshold * Screen.Dpi / baseDpi);
        currentDragThreshold = threshold;
    }

    public void SetDefault() => SetDragThreshold(baseDragThreshold);

    protected override void OnStart() => (Pointers.DragThreshold, currentDragThreshold) = (pixelDragThreshold, baseDragThreshold);
}
