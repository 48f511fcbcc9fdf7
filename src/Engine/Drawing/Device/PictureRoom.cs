using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// The stored pictures that the device holds, and which of them leaves when there are too many: the one that was not drawn for the
/// longest time.
/// </summary>
sealed class PictureRoom
{
    /// <summary>Frames after which a picture is out of sight.</summary>
    public const int Unseen = 60;

    /// <summary>The same while two screens are there, the one that opens and the one before it: they need no room for a third.</summary>
    const int JustUnseen = 10;

    /// <summary>In a window of the stage's own size; sharper ones need more.</summary>
    const long MostPixels = 16 << 20;

    readonly List<TexturePage> pages = [];
    long pixels;

    public IReadOnlyList<TexturePage> Pages => pages;

    public float Sharpness { get; set; }

    /// <summary>For one more that nobody has drawn yet.</summary>
    public bool HasPlace => pixels < Limit;

    public bool IsTooFull => pixels > Limit;

    long Limit => (long)(MostPixels * Math.Max(1, Sharpness));

    public void Add(TexturePage page)
    {
        pages.Add(page);
        pixels += Size(page);
    }

    public void Remove(TexturePage page)
    {
        if (pages.Remove(page)) pixels -= Size(page);
    }

    /// <returns>Null when there is room, or everybody is in sight.</returns>
    public TexturePage? FindLeaving(int frame)
    {
        if (!IsTooFull) return null;
        // Far more is there than one screen shows.
        var isCrowded = pixels > 3 * Limit / 2;
        TexturePage? oldest = null;
        var since = frame - (isCrowded ? JustUnseen : Unseen);
        foreach (var page in pages)
            if (CanGo(page) && page.LastFrame < (oldest?.LastFrame ?? since)) oldest = page;
        return oldest;
    }

    /// <summary>Neither changed by anybody nor kept in main memory.</summary>
    public static bool CanGo(TexturePage page) => page is { Framebuffer: 0, Arrived: null };

    static long Size(TexturePage page) => (long)page.RealWidth * page.RealHeight;
}
