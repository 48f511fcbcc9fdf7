using System.Collections.Generic;
using System.Threading.Tasks;

namespace Engine;

/// <summary>
/// Layouts keep their pictures for ever, but nobody looks at all of them at once: when there are too many, those that were not drawn for the
/// longest time leave the device. They are read again as soon as they are drawn.
/// </summary>
partial class GraphicsDevice
{
    const long MostPixels = 192 << 20;

    /// <summary>Frames after which a picture is out of sight.</summary>
    const int Unseen = 900;

    readonly List<TexturePage> returning = [];
    readonly List<TexturePage> awaited = [];
    long pixels;
    int frame;

    /// <summary>For a machine that is short of memory: everything that the present screens do not show.</summary>
    public void GiveUpUnseen()
    {
        for (var i = returning.Count - 1; i >= 0; i--)
            if (returning[i].LastFrame < frame - 2 && CanGo(returning[i])) Free(returning[i]);
    }

    /// <summary>One page a frame is enough: they also came one after another.</summary>
    void MakeRoom()
    {
        frame++;
        if (pixels <= MostPixels) return;
        TexturePage? oldest = null;
        foreach (var page in returning)
            if (CanGo(page) && page.LastFrame < (oldest?.LastFrame ?? frame - Unseen)) oldest = page;
        if (oldest != null) Free(oldest);
    }

    /// <summary>Neither changed by anybody nor kept in main memory.</summary>
    static bool CanGo(TexturePage page) => page is { Framebuffer: 0, Data: null };

    /// <summary>Remembers a page that has to come back for this picture.</summary>
    public void Await(TexturePage page)
    {
        if (!awaited.Contains(page)) awaited.Add(page);
    }

    /// <summary>Reads the awaited pages on all processors.</summary>
    public void FetchAwaited()
    {
        if (awaited.Count == 0) return;
        Parallel.ForEach(awaited, static page => page.Refill!(page));
        awaited.Clear();
    }

    void Count(TexturePage page)
    {
        page.LastFrame = frame;
        if (page.Refill == null) return;
        returning.Add(page);
        pixels += (long)page.Width * page.Height;
    }

    void Uncount(TexturePage page)
    {
        if (returning.Remove(page)) pixels -= (long)page.Width * page.Height;
    }
}
