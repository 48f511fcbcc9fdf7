using System.Collections.Generic;
using System.Threading.Tasks;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Screens keep their pictures as long as they are open, but nobody looks at all of them at once: when there are too many, those that
/// were not drawn for the longest time leave the device. They are read again as soon as they are drawn.
/// </summary>
partial class GraphicsDevice
{
    /// <summary>Pixels that leave before the software renderer is made to forget them, though more may follow.</summary>
    const long MostHeld = 8 << 20;

    /// <summary>Frames in which no picture has left. Whatever a screen took with it is then cleared away.</summary>
    const int Settled = 30;

    /// <summary>Fewer pixels than these may stay behind.</summary>
    const long LeastLeft = 2 << 20;

    /// <summary>As many pictures as the software renderer paints at the same time.</summary>
    const int Places = 64;

    readonly TexturePage[] small = [new(4, 4), new(4, 4)];
    readonly PictureRoom room = new();
    readonly List<(TexturePage Page, int Since)> unwanted = [];
    long left;
    long held;
    int lastGone;
    int frame;

    /// <summary>Memory of everything on the device, in bytes.</summary>
    public long Bytes { get; private set; }

    /// <summary>For a machine that is short of memory: everything that the present screens do not show.</summary>
    public void GiveUpUnseen()
    {
        for (var i = room.Pages.Count - 1; i >= 0; i--)
            if (room.Pages[i].LastFrame < frame - 2 && PictureRoom.CanGo(room.Pages[i])) Free(room.Pages[i]);
    }

    /// <summary>Pictures that were read and that nobody shows give their pixels up after a while. They are read again if somebody does.</summary>
    void SortUnwanted()
    {
        for (var i = unwanted.Count - 1; i >= 0; i--)
        {
            var (page, since) = unwanted[i];
            if (page.IsAway && !MayComeAhead(page) && frame - since < PictureRoom.Unseen) continue;
            unwanted.RemoveAt(i);
            if (!page.IsAway) continue;
            if (MayComeAhead(page)) TexturePage.Waiting.Enqueue(page);
            else page.Store!.Forget();
        }
    }

    /// <summary>Whether the device takes a picture that nobody has drawn yet. Of what a screen holds, much stays hidden.</summary>
    bool MayComeAhead(TexturePage page) => page.IsWanted && room.HasPlace;

    /// <summary>A few pages a frame are enough: they also came one after another.</summary>
    void MakeRoom()
    {
        frame++;
        FollowWindow();
        for (var i = 0; i < 4 && room.FindLeaving(frame) is { } page; i++) Free(page);
        if (room.IsTooFull && frame % PictureRoom.Unseen == 0) EngineHost.RaiseCrowded();
        if (IsSoftware && held > MostHeld) ForgetDrawn();
        if (left < LeastLeft || frame - lastGone < Settled) return;
        left = 0;
        if (IsSoftware) ForgetDrawn();
        Task.Run(SdlVideo.ReturnMemory);
    }

    /// <summary>
    /// The software renderer keeps all that it needed for a picture until it begins another one in the same place. After a busy moment it uses
    /// fewer places: small pictures, begun while it still paints the present one, take all of them.
    /// </summary>
    void ForgetDrawn()
    {
        held = 0;
        for (var i = 0; i < Places; i++)
        {
            SetTarget(TargetOf(small[i % 2]));
            Clear(Color.Clear);
        }
        // What is drawn next would otherwise go to places far behind, and be remembered there.
        Gl.Finish();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        ForgetTarget();
    }

    /// <summary>Stored pictures are read again for a window of another size, once it has settled.</summary>
    void FollowWindow()
    {
        if (room.Sharpness == InterfacePart.Sharpness) return;
        room.Sharpness = InterfacePart.Sharpness;
        for (var i = room.Pages.Count - 1; i >= 0; i--)
            if (PictureRoom.CanGo(room.Pages[i]) && room.Pages[i].Fineness != room.Pages[i].Store!.Fineness) Free(room.Pages[i]);
    }

    void Count(TexturePage page)
    {
        page.LastFrame = frame;
        Bytes += BytesOf(page);
        if (page.Store != null) room.Add(page);
    }

    void Uncount(TexturePage page)
    {
        if (page.Handle != 0) Bytes -= BytesOf(page);
        var gone = (long)page.RealWidth * page.RealHeight;
        (held, left, lastGone) = (held + gone, left + gone, frame);
        room.Remove(page);
    }

    /// <summary>What can be drawn into may have a stencil, as large as its picture.</summary>
    static long BytesOf(TexturePage page)
    {
        var pixels = (long)page.RealWidth * page.RealHeight;
        if (page.IsWhite) return pixels;
        return pixels * (page.StencilBuffer != 0 ? 8 : 4) + (page.HasSmaller ? pixels * 5 / 4 : 0);
    }
}
