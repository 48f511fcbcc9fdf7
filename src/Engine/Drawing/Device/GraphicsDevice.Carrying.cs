using System.Collections.Generic;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// For every new texture a software renderer needs fresh memory, which the system hands out and clears piece by piece: that takes longer than
/// drawing a whole frame. So another thread takes stored pictures there, and a frame waits only for those that it shows.
/// </summary>
partial class GraphicsDevice
{
    /// <summary>Pixels below which a picture is sooner sent than handed over.</summary>
    const int LeastCarried = 1 << 16;

    /// <summary>Few: what is drawn now has to wait for those that come ahead.</summary>
    const int MostAhead = 2;

    readonly List<TexturePage> underway = [];

    /// <summary>Null where the main thread does everything.</summary>
    public TextureCarrier? Carrier { get; set; }

    /// <summary>This page will be drawn at once: it sets out while others are still being read.</summary>
    public void Call(TexturePage page, bool isSmall)
    {
        if (Carrier == null || !page.IsAway) return;
        page.HasSmaller |= isSmall && page.CanShrink;
        page.Return();
        Carry(page);
    }

    /// <returns>False if this thread has to send it.</returns>
    bool Carry(TexturePage page)
    {
        if (Carrier == null || page is not { Handle: 0, Arrived: not null } || (long)page.RealWidth * page.RealHeight < LeastCarried) return false;
        Register(page);
        underway.Add(page);
        page.Journey = Carrier.Run(() =>
        {
            Gl.BindTexture(TextureTarget.Texture2D, page.Handle);
            MakeRoomFor(page);
            Send(page, page.RealHeight);
            Gl.BindTexture(TextureTarget.Texture2D, 0);
            Gl.Finish();
            TellErrors();
        });
        return true;
    }

    /// <summary>Waits if it is still on its way.</summary>
    void Receive(TexturePage page)
    {
        var journey = page.Journey!;
        page.Journey = null;
        underway.Remove(page);
        journey.GetAwaiter().GetResult();
    }

    void ReceiveArrived()
    {
        for (var i = underway.Count - 1; i >= 0; i--)
            if (underway[i].Journey!.IsCompleted) Receive(underway[i]);
    }

    /// <summary>Pages without textures; what is still on its way stays until the next frame.</summary>
    void FreeUnused()
    {
        var pages = TexturePage.Unused;
        for (var i = pages.Count - 1; i >= 0; i--)
        {
            if (pages[i].Journey != null) continue;
            Free(pages[i]);
            pages.RemoveAt(i);
        }
    }

    /// <summary>Nothing may be on its way when the program ends, or when all pictures are needed in another size.</summary>
    public void ReceiveAll()
    {
        while (underway.Count > 0) Receive(underway[^1]);
    }
}
