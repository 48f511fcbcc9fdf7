using Silk.NET.OpenGL;

namespace Engine;

partial class GraphicsDevice
{
    /// <summary>Sprite masks have the highest bit, materials the others.</summary>
    const int MaskBit = 0x80;

    (MaskMode Mode, StencilState Own) stencil = (MaskMode.None, StencilState.Off);

    public void SetStencil(MaskMode mode, Material? material)
    {
        var wanted = (mode, StencilState.Of(material));
        if (wanted != (MaskMode.None, StencilState.Off) && target.Page is { StencilBuffer: 0 } page) AddStencil(page);
        if (wanted == stencil) return;
        stencil = wanted;
        var own = wanted.Item2;
        if (mode == MaskMode.None && own == StencilState.Off)
        {
            Gl.Disable(EnableCap.StencilTest);
            Gl.ColorMask(true, true, true, true);
            return;
        }
        Gl.Enable(EnableCap.StencilTest);
        Gl.ColorMask(mode != MaskMode.Write, mode != MaskMode.Write, mode != MaskMode.Write, mode != MaskMode.Write);
        if (mode == MaskMode.None)
        {
            Gl.StencilMask(MaskBit - 1);
            Gl.StencilFunc(Comparison(own.Compare), own.Value, MaskBit - 1);
            Gl.StencilOp(GLEnum.Keep, GLEnum.Keep, Operation(own.Operate));
            return;
        }
        Gl.StencilMask(mode == MaskMode.Write ? MaskBit : 0u);
        Gl.StencilFunc(mode switch { MaskMode.Write => GLEnum.Always, MaskMode.Inside => GLEnum.Equal, _ => GLEnum.Notequal }, MaskBit, MaskBit);
        Gl.StencilOp(GLEnum.Keep, GLEnum.Keep, GLEnum.Replace);
    }

    /// <summary>Empties the target's stencil. A texture gets one only when something asks for it: it is as large as the picture.</summary>
    public void ClearStencil()
    {
        if (target.Page is { StencilBuffer: 0 }) return;
        if (cutting) Gl.Disable(EnableCap.ScissorTest);
        Gl.StencilMask(0xff);
        Gl.ClearStencil(0);
        Gl.Clear(ClearBufferMask.StencilBufferBit);
        if (cutting) Gl.Enable(EnableCap.ScissorTest);
        ForgetStencil();
    }

    void AddStencil(TexturePage page)
    {
        Bytes -= BytesOf(page);
        page.StencilBuffer = Gl.GenRenderbuffer();
        Bytes += BytesOf(page);
        Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, page.StencilBuffer);
        Gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)page.RealWidth, (uint)page.RealHeight);
        Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, page.StencilBuffer);
        ClearStencil();
    }

    /// <summary>The next drawing sets everything anew.</summary>
    public void ForgetStencil() => stencil = (MaskMode.Write, default);

    static GLEnum Comparison(byte value) => value switch
    {
        1 => GLEnum.Never,
        2 => GLEnum.Less,
        3 => GLEnum.Equal,
        4 => GLEnum.Lequal,
        5 => GLEnum.Greater,
        6 => GLEnum.Notequal,
        7 => GLEnum.Gequal,
        _ => GLEnum.Always,
    };

    static GLEnum Operation(byte value) => value switch
    {
        1 => GLEnum.Zero,
        2 => GLEnum.Replace,
        3 => GLEnum.Incr,
        4 => GLEnum.Decr,
        5 => GLEnum.Invert,
        6 => GLEnum.IncrWrap,
        7 => GLEnum.DecrWrap,
        _ => GLEnum.Keep,
    };
}
