using System;
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// What one camera draws in this frame, in order. Neighbours with the same page, material and mask become one draw call.
/// </summary>
public sealed class DrawList
{
    const int EarlySend = 9000;

    readonly GraphicsDevice device;
    readonly PieceSorter sorter = new();
    readonly MaskState masks = new();
    Batch[] batches = new Batch[64];
    int count;
    GpuTarget target;
    (DrawMask? Mask, int View) readMask;

    internal DrawList(GraphicsDevice device) => this.device = device;

    /// <summary>Whose picture this is; null for what lies above all cameras.</summary>
    public Camera? Camera { get; private set; }

    internal View View { get; } = new();

    /// <summary>Adds a piece on top of what is there. It must stay as it is until the camera has drawn.</summary>
    public void Add(DrawPiece piece)
    {
        if (piece.IsEmpty || piece.IsInvisible || piece.Texture is { Gone: true } || !View.Sees(piece.Min, piece.Max)) return;
        if (View.Frame(piece.Min, piece.Max, out var frame)) sorter.Add(piece, frame);
        else
        {
            sorter.Flush(this);
            Write(piece);
        }
    }

    internal void Write(DrawPiece piece)
    {
        Reserve(piece.Texture ?? Texture.White, piece.Material, piece.Mask, default, piece.VertexCount, piece.IndexCount, out var vertices, out var indices, out var first);
        ref var batch = ref batches[count - 1];
        if (batch.Shortcuts != Shortcuts.None) batch.Shortcuts = ShortcutFinder.Find(piece, batch.Page, View, batch.Shortcuts);
        piece.Vertices.CopyTo(vertices);
        Shift(piece.Indices, indices, first);
    }

    /// <summary>Room for vertices that the caller writes himself: colours premultiplied, coordinates those of the texture's page.</summary>
    internal void Take(Texture texture, Material? material, DrawMask? mask, MaskMode mode, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<int> indices, out int first, Shortcuts allowed = Shortcuts.None)
    {
        if (!sorter.IsEmpty) sorter.Flush(this);
        Reserve(texture, material, mask, mode, vertexCount, indexCount, out vertices, out indices, out first);
        batches[count - 1].Shortcuts &= allowed;
    }

    void Reserve(Texture texture, Material? material, DrawMask? mask, MaskMode mode, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<int> indices, out int first)
    {
        var stream = device.Stream;
        if (!stream.Fits(vertexCount, indexCount))
        {
            Send();
            stream.Open(vertexCount, indexCount);
        }
        var page = texture.Page;
        if (count == 0 || !batches[count - 1].Takes(page, material, mask, mode))
        {
            if (count == batches.Length) Array.Resize(ref batches, count * 2);
            if (page.IsAway) page.ReadAhead(isDrawn: true);
            batches[count++] = new Batch { Page = page, Material = material, Mask = mask, Mode = mode, First = stream.IndexCount, Shortcuts = Shortcuts.All };
        }
        batches[count - 1].Count += indexCount;
        stream.Take(vertexCount, indexCount, out vertices, out indices, out first);
    }

    static void Shift(ReadOnlySpan<int> source, Span<int> target, int by)
    {
        var add = new Vector<int>(by);
        var i = 0;
        for (; i <= source.Length - Vector<int>.Count; i += Vector<int>.Count) (new Vector<int>(source[i..]) + add).CopyTo(target[i..]);
        for (; i < source.Length; i++) target[i] = source[i] + by;
    }

    internal void Begin(Camera? camera, in GpuTarget into)
    {
        Camera = camera;
        target = into;
        device.SetTarget(into);
    }

    internal void End()
    {
        sorter.Flush(this);
        Send();
    }

    /// <summary>Draws what has been written so far.</summary>
    void Send()
    {
        var stream = device.Stream;
        if (!stream.IsOpen) return;
        var written = stream.VertexCount;
        stream.Close();
        device.SetTarget(target);
        for (var i = 0; i < count; i++) Draw(batches[i]);
        Array.Clear(batches, 0, count);
        count = 0;
        if (!device.IsSoftware) stream.MarkDrawn();
        else if (written > EarlySend) device.Gl.Flush();
    }

    unsafe void Draw(in Batch batch)
    {
        if (batch.Material is { Gone: true }) return;
        if (readMask != (batch.Mask, View.Id)) masks.Read(batch.Mask, View);
        readMask = (batch.Mask, View.Id);
        if (masks.IsEmpty) return;
        var material = Material.IsDefault(batch.Material) ? null : batch.Material;
        var shader = material?.Shader ?? ShaderTable.Plain;
        var program = device.Use(shader, new ShaderVariant(masks.Count, masks.Picture != null, batch.Mode == MaskMode.Write));
        if (program.View != View.Id)
        {
            program.SetView(View.Matrix, View.Origin);
            program.View = View.Id;
        }
        for (var i = 0; i < masks.Count; i++) program.SetMask(i, masks.ToArea(i), masks.Edges(i));
        if (masks.Picture is { } picture) BindMaskPicture(program, picture);
        program.SetMaterial(material, shader);
        var shortcuts = material is { MovesTexture: true } ? Shortcuts.None : batch.Shortcuts;
        device.Bind(batch.Page, isSmall: (shortcuts & Shortcuts.FullSize) == 0);
        if (!batch.Page.IsOpaque || material != null || masks.Count > 0) shortcuts &= ~Shortcuts.Opaque;
        device.SetSampling(batch.Page, shortcuts);
        device.SetCut(masks.Cut);
        device.SetBlending(!shader.Replaces && (shortcuts & Shortcuts.Opaque) == 0);
        device.SetStencil(batch.Mode, material);
        device.Gl.DrawElements(PrimitiveType.Triangles, (uint)batch.Count, DrawElementsType.UnsignedInt, (void*)(batch.First * sizeof(int)));
        device.DrawCalls++;
    }

    void BindMaskPicture(GpuProgram program, Sprite picture)
    {
        var texture = picture.Texture.Gone ? Texture.White : picture.Texture;
        var uv = texture.Gone ? default : picture.Uv;
        program.SetMaskPicture(new Vector4(uv.Size * texture.UvScale, uv.X * texture.UvScale.X + texture.UvOffset.X, uv.Y * texture.UvScale.Y + texture.UvOffset.Y));
        device.Bind(texture.Page, 1, isSmall: true);
    }

    struct Batch
    {
        public TexturePage Page;
        public Material? Material;
        public DrawMask? Mask;
        public MaskMode Mode;
        public int First;
        public int Count;
        public Shortcuts Shortcuts;

        public readonly bool Takes(TexturePage page, Material? material, DrawMask? mask, MaskMode mode) =>
            page == Page && mask == Mask && mode == Mode && Engine.Material.AreAlike(material, Material);
    }
}
