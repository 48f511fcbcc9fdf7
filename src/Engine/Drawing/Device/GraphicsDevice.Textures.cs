using System;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

partial class GraphicsDevice
{
    const double MostSending = 4;

    const float LateFrame = 0.1f;

    /// <summary>Pixels that are sent at once between two looks at the clock.</summary>
    const int Portion = 1 << 18;

    readonly TexturePage?[] bound = new TexturePage?[2];
    readonly uint[] samplers = new uint[4];
    uint sampler;

    /// <summary>Makes a page the source of pixels, sending what has changed in it first.</summary>
    public void Bind(TexturePage page, int unit = 0, bool isSmall = false)
    {
        page.LastFrame = frame;
        if (page.IsAway) page.Return();
        if (isSmall && page is { HasSmaller: false, CanShrink: true }) AddSmaller(page, unit);
        if (bound[unit] == page && !page.IsDirty && !page.LookChanged) return;
        Open(page, unit);
        if (page.IsDirty) Send(page, page.RealHeight);
        if (page.LookChanged) SetLook(page);
    }

    void Open(TexturePage page, int unit)
    {
        Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (page.Handle == 0) Create(page);
        else Gl.BindTexture(TextureTarget.Texture2D, page.Handle);
        bound[unit] = page;
    }

    /// <summary>Chooses the cheapest way of reading the page that shows the same.</summary>
    public void SetSampling(TexturePage page, Shortcuts shortcuts)
    {
        var wanted = 0u;
        if (page.Filter == TextureFilter.Smooth)
        {
            var repeats = page.Wrap == TextureWrap.Repeat ? 1 : 0;
            if ((shortcuts & Shortcuts.WholePixels) != 0) wanted = Sampler(repeats + 2, GLEnum.Nearest, page.Wrap);
            else if ((shortcuts & Shortcuts.FullSize) != 0 && page.HasSmaller) wanted = Sampler(repeats, GLEnum.Linear, page.Wrap);
        }
        if (wanted == sampler) return;
        Gl.BindSampler(0, wanted);
        sampler = wanted;
    }

    uint Sampler(int place, GLEnum filter, TextureWrap wrap)
    {
        if (samplers[place] != 0) return samplers[place];
        var made = samplers[place] = Gl.GenSampler();
        var edge = (int)(wrap == TextureWrap.Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        Gl.SamplerParameter(made, SamplerParameterI.MinFilter, (int)filter);
        Gl.SamplerParameter(made, SamplerParameterI.MagFilter, (int)filter);
        Gl.SamplerParameter(made, SamplerParameterI.WrapS, edge);
        Gl.SamplerParameter(made, SamplerParameterI.WrapT, edge);
        return made;
    }

    /// <summary>Until a picture is shown small for the first time, its smaller sizes would take a quarter of its memory for nothing.</summary>
    void AddSmaller(TexturePage page, int unit)
    {
        if (page.Handle == 0)
        {
            page.HasSmaller = true;
            return;
        }
        Open(page, unit);
        if (page.IsDirty) Send(page, page.RealHeight);
        Bytes -= BytesOf(page);
        page.HasSmaller = page.LookChanged = true;
        Bytes += BytesOf(page);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, SmallerSizes.Count);
        Gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    unsafe void Create(TexturePage page)
    {
        if (Math.Max(page.RealWidth, page.RealHeight) > LargestSide)
            throw new NotSupportedException($"A picture of {page.RealWidth} x {page.RealHeight} pixels is too large for this machine ({LargestSide}).");
        page.Handle = Gl.GenTexture();
        Count(page);
        Gl.BindTexture(TextureTarget.Texture2D, page.Handle);
        page.LookChanged = true;
        if (page.IsWhite)
        {
            CreateWhite(page);
            return;
        }
        var sizes = page.HasSmaller ? SmallerSizes.Count + 1 : 1;
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, sizes - 1);
        // Told now, or room for smaller ones would be made at once.
        if (sizes == 1) Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        // Space for all sizes in one piece: given one after another, they take a quarter more.
        if (hasStorage && (sizes > 1 || !page.CanShrink)) Gl.TexStorage2D(TextureTarget.Texture2D, (uint)Math.Min(sizes, 1 + BitOperations.Log2((uint)Math.Max(page.RealWidth, page.RealHeight))), GLEnum.Rgba8, (uint)page.RealWidth, (uint)page.RealHeight);
        else
            for (var i = 0; i < sizes; i++)
                Gl.TexImage2D(TextureTarget.Texture2D, i, InternalFormat.Rgba8, (uint)Math.Max(1, page.RealWidth >> i), (uint)Math.Max(1, page.RealHeight >> i), 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
    }

    /// <summary>One byte a pixel, read as all four.</summary>
    unsafe void CreateWhite(TexturePage page)
    {
        var empty = (byte*)NativeMemory.AllocZeroed((nuint)(page.RealWidth * page.RealHeight));
        Gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.R8, (uint)page.RealWidth, (uint)page.RealHeight, 0, PixelFormat.Red, PixelType.UnsignedByte, empty);
        NativeMemory.Free(empty);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 0);
        ReadOnlySpan<int> all = [(int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red];
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleRgba, all);
    }

    /// <summary>The next rows of what has changed; the smaller sizes go with the last.</summary>
    unsafe void Send(TexturePage page, int rows)
    {
        var isLast = page.DirtyTo - page.DirtyFrom <= rows;
        var data = page.Arrived is { } arrived ? arrived[0] : page.Data;
        if (data.Length > 0)
        {
            var (from, to) = (page.DirtyFrom, isLast ? page.DirtyTo : page.DirtyFrom + rows);
            fixed (Color32* first = &data[from * page.RealWidth])
                Gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, from, (uint)page.RealWidth, (uint)(to - from), PixelFormat.Rgba, PixelType.UnsignedByte, first);
            // What is stored was looked through when it was read.
            if (page.Store == null) page.IsOpaque = (page.IsOpaque || to - from == page.RealHeight) && IsOpaque(data.Slice(from * page.RealWidth, (to - from) * page.RealWidth));
        }
        if (!isLast)
        {
            page.MarkClean(rows);
            return;
        }
        if (page.Arrived != null && page.HasSmaller) SendSmaller(page.Arrived);
        page.MarkClean();
        if (!page.KeepData) page.LetGo();
    }

    /// <summary>Premultiplied colours, the bottom row first.</summary>
    public unsafe void Write(TexturePage page, int x, int y, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        Bind(page);
        fixed (Color32* first = pixels)
            Gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
    }

    /// <summary>They were made while the picture was read.</summary>
    unsafe void SendSmaller(PixelBlock picture)
    {
        for (var i = 1; i <= SmallerSizes.Count && Math.Max(picture.Width(i - 1), picture.Height(i - 1)) > 1; i++)
            fixed (Color32* first = picture[i])
                Gl.TexSubImage2D(TextureTarget.Texture2D, i, 0, 0, (uint)picture.Width(i), (uint)picture.Height(i), PixelFormat.Rgba, PixelType.UnsignedByte, first);
    }

    public static bool IsOpaque(ReadOnlySpan<Color32> pixels)
    {
        var all = MemoryMarshal.Cast<Color32, uint>(pixels);
        return all.IndexOfAnyInRange(0u, 0xFEFFFFFFu) < 0;
    }

    void SetLook(TexturePage page)
    {
        var filter = page.Filter == TextureFilter.Point ? GLEnum.Nearest : GLEnum.Linear;
        var wrap = page.Wrap == TextureWrap.Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge;
        var smaller = page.HasSmaller && filter == GLEnum.Linear ? GLEnum.LinearMipmapNearest : filter;
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)smaller);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)filter);
        if (page.HasSmaller) Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, 0.5f - MathF.Log2(ShortcutFinder.FullSizeUpTo));
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        page.LookChanged = false;
    }

    /// <summary>Sends pictures ahead of their first use, a little in each frame, so that opening a screen does not stall.</summary>
    void SendWaiting()
    {
        SortUnwanted();
        // What takes long already, a screen that opens or the start of the program, is not made to take longer.
        if (Time.UnscaledDelta > LateFrame) return;
        var start = Stopwatch.GetTimestamp();
        while (TexturePage.Waiting.TryPeek(out var page))
        {
            if (page.Store is { IsBegun: true } store)
                if (!page.IsAway) store.Forget();
                else if (MayComeAhead(page)) page.Return();
                else unwanted.Add((page, frame));
            if (!page.Retired && page.IsDirty)
            {
                Open(page, 0);
                Send(page, Math.Max(1, Portion / page.RealWidth));
            }
            if (page.Retired || !page.IsDirty) TexturePage.Waiting.TryDequeue(out _);
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds > MostSending) return;
        }
    }

    /// <summary>Takes its pixels away. They come again when it is drawn, from where they are stored or from whoever draws into it.</summary>
    public void Free(TexturePage page)
    {
        for (var unit = 0; unit < bound.Length; unit++)
            if (bound[unit] == page) bound[unit] = null;
        if (page.Framebuffer != 0) Gl.DeleteFramebuffer(page.Framebuffer);
        if (page.StencilBuffer != 0) Gl.DeleteRenderbuffer(page.StencilBuffer);
        Gl.DeleteTexture(page.Handle);
        Uncount(page);
        (page.Handle, page.Framebuffer, page.StencilBuffer) = (0, 0, 0);
    }

    /// <summary>The page as something to draw into.</summary>
    public GpuTarget TargetOf(TexturePage page)
    {
        page.IsOpaque = false;
        if (page.Framebuffer == 0)
        {
            if (page.IsAway) page.Return();
            var isNew = page is { Handle: 0, Data: null, Arrived: null };
            Bind(page);
            page.Framebuffer = Gl.GenFramebuffer();
            Gl.BindFramebuffer(FramebufferTarget.Framebuffer, page.Framebuffer);
            ForgetTarget();
            Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, page.Handle, 0);
            if (isNew)
            {
                SetCut(null);
                Gl.ClearColor(0, 0, 0, 0);
                Gl.Clear(ClearBufferMask.ColorBufferBit);
            }
        }
        return new GpuTarget(page.Framebuffer, 0, -page.RealBelow, page.RealWidth, page.RealWhole, page);
    }

    /// <summary>Copies pixels of a target into a page. What the page keeps in main memory is fetched when asked for.</summary>
    public void Copy(in GpuTarget from, int x, int y, int width, int height, TexturePage to, int toX, int toY)
    {
        SetTarget(from);
        Bind(to);
        to.IsOpaque = false;
        Gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, toX, toY, from.X + x, from.Y + y, (uint)width, (uint)height);
        to.IsAhead = to.KeepData;
    }

    /// <summary>Straight colours, the bottom row first.</summary>
    public Pixels Read(in GpuTarget from)
    {
        var pixels = new Pixels(from.Width, from.Height);
        ReadPremultiplied(from, pixels.Data);
        for (var i = 0; i < pixels.Data.Length; i++) pixels.Data[i] = pixels.Data[i].Straight;
        return pixels;
    }

    /// <summary>Brings the pixels in main memory up to date with what was drawn or copied on the device.</summary>
    public void Fetch(TexturePage page)
    {
        if (page.Data != null) ReadPremultiplied(TargetOf(page), page.Data);
        page.IsAhead = false;
    }

    unsafe void ReadPremultiplied(in GpuTarget from, Color32[] into)
    {
        SetTarget(from);
        fixed (Color32* first = into) Gl.ReadPixels(from.X, from.Y, (uint)from.Width, (uint)from.Height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
    }
}
