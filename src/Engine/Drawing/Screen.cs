using System;
using System.Numerics;

namespace Engine;

/// <summary>The stage in its own pixels, origin at the bottom left. Resizing the window changes none of these values.</summary>
public static class Screen
{
    static int startWidth = 1136;

    public static int Width { get; private set; } = 1136;

    public static int Height { get; private set; } = 640;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels an inch, never 0.</summary>
    public static float Dpi => 216f * Width / 1136;

    public static Area SafeArea => new(0, 0, Width, Height);

    public static bool FullScreen { get; set; }

    internal static (int Width, int Height)? Wanted { get; private set; }

    /// <summary>The share of the window's own pixels that is really drawn, in each direction.</summary>
    internal static float Share => (float)Width / startWidth;

    /// <summary>Real pixels for each pixel of the stage: letters are drawn for them.</summary>
    internal static float Sharpness { get; set; } = 1;

    /// <summary>Takes effect in the next frame; full screen or window stays.</summary>
    public static void SetResolution(int width, int height) => Wanted = (Math.Max(width, 1), Math.Max(height, 1));

    /// <summary>A new texture with the finished picture. To be called at the end of a frame; black without graphics.</summary>
    public static Texture Capture() =>
        EngineHost.Current.Stage?.Copy() ?? new Texture("Screen", BlackPage(), Width, Height);

    static TexturePage BlackPage()
    {
        var page = new TexturePage(1, 1) { Data = [Color32.Black] };
        page.MarkDirty(0, 1);
        return page;
    }

    internal static void Reset(int width, int height)
    {
        (Width, Height) = (width, height);
        startWidth = width;
        Sharpness = 1;
        Wanted = null;
        FullScreen = false;
    }

    internal static void ApplyWanted()
    {
        if (Wanted is not { } wanted) return;
        (Width, Height) = wanted;
        Wanted = null;
    }
}
