using System;
using System.Collections.Generic;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>OpenGL, and what it currently has set. One for the whole process: pictures outlive the host they were loaded by.</summary>
sealed partial class GraphicsDevice
{
    readonly bool hasStorage;
    readonly Dictionary<(Shader, ShaderVariant), GpuProgram> programs = [];
    GpuProgram? program;
    GpuTarget target;
    bool blending;
    bool cutting;

    public GraphicsDevice(Func<string, nint> find)
    {
        Gl = GL.GetApi(find);
        var (major, minor) = (Gl.GetInteger(GetPName.MajorVersion), Gl.GetInteger(GetPName.MinorVersion));
        Name = $"{Gl.GetStringS(StringName.Renderer)}, OpenGL {Gl.GetStringS(StringName.Version)}";
        if (major * 10 + minor < 33) throw new NotSupportedException($"The game needs OpenGL 3.3; this machine has {Name}.");
        hasStorage = major * 10 + minor >= 42;
        IsSoftware = Name.Contains("llvmpipe", StringComparison.Ordinal) || Name.Contains("softpipe", StringComparison.Ordinal);
        LargestSide = Gl.GetInteger(GetPName.MaxTextureSize);
        Gl.Disable(EnableCap.DepthTest);
        Gl.Disable(EnableCap.CullFace);
        Gl.Disable(EnableCap.Dither);
        Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        Stream = new VertexStream(Gl, IsSoftware);
        Direct = new DrawList(this);
    }

    public GL Gl { get; }

    public string Name { get; }

    /// <summary>Drawn by the processor: what is sent early in a frame is drawn while the rest is still being prepared.</summary>
    public bool IsSoftware { get; }

    public int LargestSide { get; }

    public VertexStream Stream { get; }

    /// <summary>For what is drawn at once, outside the lists of the cameras.</summary>
    public DrawList Direct { get; }

    /// <summary>Since the start; the difference over a frame is what it needed.</summary>
    public int DrawCalls { get; set; }

    public GpuProgram Use(Shader shader, ShaderVariant variant)
    {
        if (!programs.TryGetValue((shader, variant), out var wanted))
        {
            wanted = new GpuProgram(Gl, shader, variant);
            programs.Add((shader, variant), wanted);
            program = null;
        }
        if (program != wanted) Gl.UseProgram(wanted.Handle);
        return program = wanted;
    }

    public void SetTarget(in GpuTarget wanted)
    {
        if (target == wanted) return;
        if (target.Framebuffer != wanted.Framebuffer) Gl.BindFramebuffer(FramebufferTarget.Framebuffer, wanted.Framebuffer);
        target = wanted;
        Gl.Viewport(wanted.X, wanted.Y, (uint)wanted.Width, (uint)wanted.Height);
    }

    /// <summary>Forgets which target is set: somebody else has changed it.</summary>
    public void ForgetTarget() => target = new GpuTarget(uint.MaxValue, 0, 0, 0, 0);

    public void SetBlending(bool on)
    {
        if (blending == on) return;
        blending = on;
        if (on) Gl.Enable(EnableCap.Blend);
        else Gl.Disable(EnableCap.Blend);
    }

    /// <summary>Limits drawing to a part of the target; null = all of it.</summary>
    public void SetCut((int Left, int Bottom, int Right, int Top)? cut)
    {
        if (cut is { } part && part != (0, 0, target.Width, target.Height))
        {
            if (!cutting) Gl.Enable(EnableCap.ScissorTest);
            cutting = true;
            Gl.Scissor(target.X + part.Left, target.Y + part.Bottom, (uint)Math.Max(part.Right - part.Left, 0), (uint)Math.Max(part.Top - part.Bottom, 0));
            return;
        }
        if (cutting) Gl.Disable(EnableCap.ScissorTest);
        cutting = false;
    }

    /// <summary>Clears the target alone, not what lies around it.</summary>
    public void Clear(Color color)
    {
        SetStencil(MaskMode.None, null);
        if (target.Framebuffer == 0)
        {
            if (!cutting) Gl.Enable(EnableCap.ScissorTest);
            cutting = true;
            Gl.Scissor(target.X, target.Y, (uint)target.Width, (uint)target.Height);
        }
        else SetCut(null);
        Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Frees what nobody shows any more, and tells about mistakes.</summary>
    public void EndFrame()
    {
        SendWaiting();
        foreach (var page in TexturePage.Unused) Free(page);
        TexturePage.Unused.Clear();
        MakeRoom();
        if (Gl.GetError() is var error and not GLEnum.NoError) Log.Error($"The graphics device reports {error}.");
    }
}
