using System;
using System.Numerics;

namespace Engine;

public abstract partial class Graphic
{
    /// <summary>A picture whose edges keep their size has 36.</summary>
    const int MostWithRim = 36;

    readonly MeshBuilder mesh = new();
    readonly DrawPiece piece = new();
    bool verticesMarked = true;
    bool materialMarked = true;
    bool shown;
    bool hasWritten;
    Vector2 builtSize;
    Area meshArea;
    int writtenPlace = -1;
    int writtenShapes;
    Color writtenTint;
    bool isTurned;
    Vector2 rim;

    private protected MeshBuilder Mesh => mesh;

    private protected int MeshVersion { get; private set; }

    /// <summary>Brings the mesh and its place in the world up to date.</summary>
    internal void Prepare(Canvas canvas, Color groupTint, DrawMask? mask)
    {
        var tint = rendererColor * groupTint;
        shown = tint.A > 0;
        if (!shown) return;
        var place = Rect.WorldVersion;
        var moved = place != writtenPlace;
        if (moved && Rect.Size != builtSize) verticesMarked = true;
        Inspect(canvas, moved && writtenPlace >= 0);
        if (HasHardEdges) InspectRim(canvas, moved);
        if (moved || verticesMarked || tint != writtenTint || writtenShapes != RenderTexture.Shapes) materialMarked = true;
        if (verticesMarked) Build();
        (writtenPlace, writtenTint, writtenShapes) = (place, tint, RenderTexture.Shapes);
        if (mask != null && mask.Hides(meshArea, Rect.ToWorldMatrix))
        {
            Hide();
            return;
        }
        if (materialMarked)
        {
            materialMarked = false;
            hasWritten = true;
            Write(tint);
        }
        SetMask(mask);
    }

    /// <summary>Out of sight: gives back its memory and writes everything anew when it returns.</summary>
    internal void Hide()
    {
        shown = false;
        if (hasWritten) FreePieces();
        hasWritten = false;
        materialMarked = true;
    }

    /// <summary>What the mesh covers, in the coordinates of the rectangle.</summary>
    internal Area MeshArea => meshArea;

    /// <summary>May mark the mesh for further reasons, such as another sharpness of letters. Runs in every frame; the first place is no movement.</summary>
    private protected virtual void Inspect(Canvas canvas, bool moved)
    {
    }

    /// <summary>Off for what fades out within its own picture, as letters do.</summary>
    private protected virtual bool HasHardEdges => true;

    /// <summary>A turned graphic gets a rim as wide as a pixel; it need not be exact while it grows or shrinks.</summary>
    void InspectRim(Canvas canvas, bool moved)
    {
        if (moved) isTurned = IsTurned(Rect.ToWorldMatrix);
        if (!isTurned && rim == default) return;
        var wanted = isTurned ? Vector2.One / canvas.PixelsPerUnit(Rect) : default;
        if (wanted == rim || !float.IsFinite(wanted.X + wanted.Y) || isTurned && IsNear(wanted.X / rim.X) && IsNear(wanted.Y / rim.Y)) return;
        rim = wanted;
        MarkVertices();
    }

    static bool IsTurned(in Matrix4x4 matrix) => MathF.Abs(matrix.M11 * matrix.M12) + MathF.Abs(matrix.M21 * matrix.M22) > 1e-5f * (matrix.M11 * matrix.M11 + matrix.M12 * matrix.M12);

    static bool IsNear(float change) => change is > 0.7f and < 1.4f;

    void Build()
    {
        verticesMarked = false;
        MeshVersion++;
        builtSize = Rect.Size;
        mesh.Clear();
        try
        {
            BuildMesh(mesh);
            FinishMesh(mesh);
            if (rim != default && mesh.VertexCount <= MostWithRim) mesh.AddRim(rim);
            for (var i = 0; i < Object.Components.Count; i++)
                if (Object.Components[i] is IMeshModifier modifier) modifier.Modify(mesh);
        }
        catch (Exception error)
        {
            mesh.Clear();
            Log.Exception(error);
        }
        meshArea = FindArea(mesh.Vertices);
    }

    static Area FindArea(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty) return default;
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    private protected virtual void FinishMesh(MeshBuilder built)
    {
    }

    private protected virtual void Write(Color tint)
    {
        piece.Texture = MainTexture;
        piece.Material = material.OrNull();
        if (piece.Texture is { Gone: true }) piece.Clear();
        else piece.Write(mesh, Rect.ToWorldMatrix, tint);
    }

    private protected virtual void FreePieces() => piece.Free();

    private protected virtual void SetMask(DrawMask? mask) => piece.Mask = mask;

    internal virtual void AddTo(DrawList list)
    {
        if (shown && !piece.IsEmpty && piece.Texture is not { Gone: true }) list.Add(piece);
    }

    internal bool Covers(View view) => IsBackdrop && shown && piece.Covers(view);

    private protected bool IsShown => shown;

    private protected Material? OwnMaterial => material.OrNull();
}
