using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Collects triangles during a frame; its end hands them to a camera, which draws them on top of all it sees. Shapes and letters share the
/// font's texture, so that a screen full of both is one draw. What finds no room is left out.
/// </summary>
public abstract class DebugPrimitiveRenderer : IDisposable
{
    /// <summary>The font's own.</summary>
    public const float DefaultLineHeight = float.NaN;

    public const int DefaultTriangleCapacity = 1024;

    const int InitialSubMeshCapacity = 16;
    const int MostVertices = 65535;

    /// <summary>Its picture is full everywhere: shapes take their white from it.</summary>
    const char Solid = '■';

    readonly Mesh _mesh = new() { HideFlags = HideFlags.NotUnloaded };
    readonly Material _textMaterial, _texturedMaterial;
    readonly CommandList _commands = new();
    readonly List<SubMesh> _subMeshes = new(InitialSubMeshCapacity);
    Vertex[] _vertices = [];
    int[] _indices = [];
    int _vertexCount, _indexCount, _subMeshCount;
    Texture? _texture;

    protected DebugPrimitiveRenderer(Shader textShader, Shader texturedShader, Font font, Camera camera, int capacity)
    {
        (this.font, this.camera) = (font, camera);
        _textMaterial = new Material(textShader) { HideFlags = HideFlags.NotUnloaded };
        _texturedMaterial = new Material(texturedShader) { HideFlags = HideFlags.NotUnloaded };
        camera.Commands.Add(_commands);
        SetCapacity(capacity);
        whiteUv = font.Glyph(Solid)?.Uv.Center ?? Vector2.Zero;
    }

    public enum Alignment
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    /// <summary>Of everything that is added from now on; white again in the next frame.</summary>
    public Color32 color { get; set; } = Color32.White;

    public Font font { get; }

    public Camera camera { get; }

    public Texture fontTexture => font.Texture;

    protected Vector2 whiteUv { get; }

    /// <summary>Forgets what has been added in this frame.</summary>
    public void SetCapacity(int triangleCapacity)
    {
        var count = Math.Min(3 * triangleCapacity, MostVertices);
        (_vertices, _indices) = (new Vertex[count], new int[count]);
        (_vertexCount, _indexCount, _subMeshCount, _texture) = (0, 0, 0, null);
        _subMeshes.Clear();
    }

    public void SetTexture(Texture texture)
    {
        if (texture == _texture) return;
        _texture = texture;
        if (_subMeshCount == _subMeshes.Count) _subMeshes.Add(new SubMesh());
        var part = _subMeshes[_subMeshCount++];
        (part.texture, part.indexStart, part.material) = (texture, _indexCount, texture == fontTexture ? _textMaterial : _texturedMaterial);
    }

    /// <summary>The end of the frame.</summary>
    public void LateUpdate()
    {
        OnLateUpdate();
        _commands.Clear();
        _mesh.Clear();
        if (_subMeshCount > 0) Upload();
        (_vertexCount, _indexCount, _subMeshCount, _texture, color) = (0, 0, 0, null, Color32.White);
    }

    public virtual void Dispose()
    {
        if (!camera.IsGone()) camera.Commands.Remove(_commands);
        _mesh.Destroy();
        _textMaterial.Destroy();
        _texturedMaterial.Destroy();
        GC.SuppressFinalize(this);
    }

    protected virtual void OnLateUpdate() { }

    /// <summary>A primitive is drawn whole or not at all.</summary>
    protected bool Fits(int vertices, int indices) => _vertexCount + vertices <= _vertices.Length && _indexCount + indices <= _indices.Length;

    /// <summary>The triangles of a primitive, numbered from its first vertex, are added before its vertices.</summary>
    protected void AddTriangleIndices(int i0, int i1, int i2)
    {
        _indices[_indexCount++] = _vertexCount + i0;
        _indices[_indexCount++] = _vertexCount + i1;
        _indices[_indexCount++] = _vertexCount + i2;
    }

    protected void AddQuadIndices(int i0, int i1, int i2, int i3)
    {
        AddTriangleIndices(i0, i1, i2);
        AddTriangleIndices(i2, i3, i0);
    }

    /// <summary>Between the four corners outside and the four inside.</summary>
    protected void AddFrameIndices()
    {
        AddTriangleIndices(0, 1, 5);
        AddTriangleIndices(5, 4, 0);
        AddTriangleIndices(5, 1, 2);
        AddTriangleIndices(2, 6, 5);
        AddTriangleIndices(7, 6, 2);
        AddTriangleIndices(2, 3, 7);
        AddTriangleIndices(0, 4, 7);
        AddTriangleIndices(7, 3, 0);
    }

    protected void AddIndices(ReadOnlySpan<ushort> indices)
    {
        foreach (var index in indices) _indices[_indexCount++] = _vertexCount + index;
    }

    protected void AddVertex(Vector3 position, Vector2 uv) => _vertices[_vertexCount++] = new Vertex(position, color, uv);

    /// <summary>A corner of a plain shape.</summary>
    protected void AddPoint(Vector3 position) => AddVertex(position, whiteUv);

    /// <summary>A letter's picture between its four corners.</summary>
    protected void AddGlyph(in Area uv, Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Vector3 lowerLeft)
    {
        AddQuadIndices(0, 1, 2, 3);
        AddVertex(upperLeft, new Vector2(uv.X, uv.Top));
        AddVertex(upperRight, new Vector2(uv.Right, uv.Top));
        AddVertex(lowerRight, new Vector2(uv.Right, uv.Y));
        AddVertex(lowerLeft, new Vector2(uv.X, uv.Y));
    }

    void Upload()
    {
        _mesh.SetVertices(_vertices.AsSpan(0, _vertexCount));
        _mesh.SubMeshCount = _subMeshCount;
        for (var i = 0; i < _subMeshCount; i++)
        {
            var part = _subMeshes[i];
            var end = i + 1 < _subMeshCount ? _subMeshes[i + 1].indexStart : _indexCount;
            _mesh.SetTriangles(_indices.AsSpan(part.indexStart, end - part.indexStart), i);
            _commands.Draw(_mesh, Matrix4x4.Identity, part.material, i, part.texture);
        }
    }

    /// <summary>A run of triangles with one texture; kept for the next frames.</summary>
    sealed class SubMesh
    {
        public Material material { get; set; } = null!;

        public Texture texture { get; set; } = null!;

        public int indexStart { get; set; }
    }
}
