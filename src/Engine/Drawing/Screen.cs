using System.Numerics;

namespace Engine;

/// <summary>The stage in its own pixels, origin at the bottom left. Resizing the window changes none of these values.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 1136;

    public static int Height { get; private set; } = 640;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels an inch, never 0.</summary>
    public static float Dpi => 216f * Width / 1136;

    public static Area SafeArea => new(0, 0, Width, Height);

    /// <summary>The real pixels of the window, bars included; those of the picture where there is no window.</summary>
    public static (int Width, int Height) Window { get; internal set; } = (1136, 640);

    /// <summary>How many real pixels are drawn at most; a larger window enlarges them. Null: as many as it has. Holds from the next frame.</summary>
    public static (int Width, int Height)? Resolution { get; set; }

    /// <summary>Real pixels for each pixel of the stage: letters are drawn for them.</summary>
    internal static float Sharpness { get; set; } = 1;

    /// <summary>A new texture with the finished picture. To be called at the end of a frame; black without graphics.</summary>
    public static Texture Capture() =>
        EngineHost.Current.Stage?.Copy() ?? new Texture("Screen", BlackPage(), Width, Height);

    static TexturePage BlackPage()
    {
        var page = new TexturePage(1, 1) { Data = [Color32.Black] };
        page.MarkDirty(0, 1);
        return page;
    }

    internal static void Reset(HostOptions options)
    {
        (Width, Height) = (options.Width, options.Height);
        Window = options.WindowSize ?? (Width, Height);
        Resolution = null;
        Sharpness = 1;
    }
}
