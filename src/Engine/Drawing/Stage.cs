using System;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// The picture that the window cameras draw: the window itself, or a texture without a window and when less than the
/// window's own pixels is wanted. It keeps its shape; the rest of the window stays black.
/// </summary>
sealed class Stage(GraphicsDevice device, SdlWindow? window, (int Width, int Height) size)
{
    TexturePage? page;
    (int X, int Y, int Width, int Height) shown;

    public GpuTarget Target { get; private set; }

    /// <summary>Where the picture lies in the window, in its pixels from the lower left corner.</summary>
    public (int X, int Y, int Width, int Height) Shown => shown;

    /// <summary>The picture was handed over to the window and cannot be read any more.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Follows the window.</summary>
    public void Fit()
    {
        if (window != null) size = window.PixelSize;
        Screen.Window = size;
        var (width, height) = Inside(size);
        shown = ((size.Width - width) / 2, (size.Height - height) / 2, width, height);
        var most = Screen.Resolution ?? size;
        var drawn = Inside((Math.Min(most.Width, size.Width), Math.Min(most.Height, size.Height)));
        if (window != null && drawn == (width, height))
        {
            Target = new GpuTarget(0, shown.X, shown.Y, width, height);
            page?.Leave();
            page = null;
        }
        else
        {
            if (page == null || (page.Width, page.Height) != drawn)
            {
                page?.Leave();
                page = new TexturePage(drawn.Width, drawn.Height);
                page.Join();
            }
            Target = device.TargetOf(page);
        }
        Screen.Sharpness = (float)Target.Width / Screen.Width;
    }

    /// <summary>The largest picture of the stage's shape that fits.</summary>
    static (int Width, int Height) Inside((int Width, int Height) room)
    {
        var scale = Math.Min((float)room.Width / Screen.Width, (float)room.Height / Screen.Height);
        return (Math.Max((int)MathF.Round(Screen.Width * scale), 1), Math.Max((int)MathF.Round(Screen.Height * scale), 1));
    }

    /// <summary>What a window does when somebody pulls at its corner.</summary>
    public void Resize(int width, int height)
    {
        size = (width, height);
        Fit();
    }

    /// <summary>Begins a frame with a black picture.</summary>
    public void Begin()
    {
        IsShown = false;
        device.SetTarget(new GpuTarget(Target.Framebuffer, 0, 0, page?.Width ?? size.Width, page?.Height ?? size.Height));
        device.Clear(Color.Black);
    }

    public void Present()
    {
        if (page != null && window != null)
        {
            var gl = device.Gl;
            device.SetTarget(new GpuTarget(0, 0, 0, size.Width, size.Height));
            device.Clear(Color.Black);
            device.SetCut(null);
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Target.Framebuffer);
            gl.BlitFramebuffer(0, 0, page.Width, page.Height, shown.X, shown.Y, shown.X + shown.Width, shown.Y + shown.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
            device.ForgetTarget();
        }
        device.EndFrame();
        window?.Swap();
        IsShown = window != null && page == null;
    }

    /// <summary>The picture as it is now, in real pixels.</summary>
    public Pixels Read()
    {
        MakeOpaque();
        return device.Read(Target);
    }

    /// <summary>A copy of the picture as it is now, in the size of the screen with the real pixels behind it.</summary>
    public Texture Copy()
    {
        MakeOpaque();
        var copy = new TexturePage(Target.Width, Target.Height);
        device.Copy(Target, 0, 0, Target.Width, Target.Height, copy, 0, 0);
        return new Texture("Screen", copy, Screen.Width, Screen.Height);
    }

    /// <summary>On the window alpha has no meaning, but drawing may have left any there.</summary>
    void MakeOpaque()
    {
        device.SetTarget(Target);
        device.SetCut(null);
        device.Gl.ColorMask(false, false, false, true);
        device.Gl.ClearColor(0, 0, 0, 1);
        device.Gl.Clear(ClearBufferMask.ColorBufferBit);
        device.ForgetStencil();
    }

    public void Dispose()
    {
        page?.Leave();
        page = null;
    }
}
