using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// A texture that cameras draw into, and into which pictures can be copied. Transparent at first; keeps what was drawn. Its size counts in pixels of
/// the stage, behind which it has as many real ones as the window.
/// </summary>
public sealed class RenderTexture(int width, int height, string name = "") : Texture(name, new TexturePage(width, height, FinenessNow), 0, 0, width, height)
{
    /// <summary>Nobody sees the difference beyond.</summary>
    const float Finest = 2;

    static readonly List<RenderTexture> pool = [];
    static readonly MeshBuilder mesh = new();

    static float FinenessNow => Math.Clamp(Screen.Sharpness, 1, Finest);

    /// <summary>Real pixels for each of its own.</summary>
    internal float Fineness => Page.Fineness;

    /// <summary>Becomes as sharp as the window is now. True when that was a change: then it is empty, and has to be drawn again.</summary>
    public bool FollowWindow()
    {
        if (Gone || Fineness == FinenessNow || EngineHost.Current.Graphics is not { } device) return false;
        device.Free(Page);
        Page.Fineness = FinenessNow;
        FindRows();
        return true;
    }

    /// <summary>Needs memory only for the rows between two heights from now on; nothing is drawn outside. Empties it.</summary>
    public void Narrow(int from, int to)
    {
        if (Gone) return;
        if (Page.Handle != 0) EngineHost.Current.Graphics?.Free(Page);
        Page.Narrow(Math.Max(from, 0), Math.Min(to, Height));
        FindRows();
    }

    /// <summary>Where the present rows lie in the whole.</summary>
    void FindRows()
    {
        (UvScale, UvOffset) = (new Vector2(1, (float)Page.RealWhole / Page.RealHeight), new Vector2(0, -(float)Page.RealBelow / Page.RealHeight));
        Shapes++;
    }

    /// <summary>Grows when the rows of any have changed: what shows it writes its corners again.</summary>
    internal static int Shapes { get; private set; }

    /// <summary>A transparent one for a short time; give it back with <see cref="Return"/>.</summary>
    public static RenderTexture Borrow(int width, int height)
    {
        for (var i = pool.Count - 1; i >= 0; i--)
        {
            var known = pool[i];
            if (!known.Gone && (known.Width != width || known.Height != height || known.Fineness != FinenessNow)) continue;
            pool.RemoveAt(i);
            if (known.Gone) continue;
            known.Clear(Color.Clear);
            return known;
        }
        return new RenderTexture(width, height, "borrowed");
    }

    public void Return()
    {
        if (Gone || pool.Contains(this)) return;
        pool.Add(this);
        if (pool.Count <= 8) return;
        pool[0].Destroy();
        pool.RemoveAt(0);
    }

    public void Clear(Color color)
    {
        if (Gone || EngineHost.Current.Graphics is not { } device) return;
        device.SetTarget(device.TargetOf(Page));
        device.Clear(color);
    }

    /// <summary>Draws a picture into a rectangle of pixels whose origin is the upper left corner.</summary>
    /// <param name="source">What is drawn; nothing if it has gone.</param>
    /// <param name="target">Pixels of this texture.</param>
    /// <param name="uv">The part of the source, 0 to 1 from its lower left corner; all of it if null.</param>
    /// <param name="border">Edges in pixels that keep their size.</param>
    /// <param name="material">Blends over what is there if null.</param>
    public void Draw(Texture source, Area target, Area? uv = null, Border border = default, Material? material = null)
    {
        if (Gone || source.Gone || EngineHost.Current.Graphics is not { } device) return;
        var part = uv ?? new Area(0, 0, 1, 1);
        var area = target with { Y = Height - target.Y - target.Height };
        var uvBorder = new Border(border.Left / source.Width, border.Bottom / source.Height, border.Right / source.Width, border.Top / source.Height);
        mesh.Clear();
        SlicedQuad.Add(mesh, area, area, part, border, uvBorder, Color32.White);
        if (mesh.IsEmpty) return;
        var list = device.Direct;
        var into = device.TargetOf(Page);
        list.View.Set(Matrix4x4.CreateScale(2f / Width, 2f / Height, 1) * Matrix4x4.CreateTranslation(-1, -1, 0), Vector3.Zero, Vector3.UnitZ, new Vector2(into.Width, into.Height));
        list.Begin(null, into);
        list.Take(source, material, null, MaskMode.None, mesh.VertexCount, mesh.Triangles.Length, out var vertices, out var indices, out var first);
        VertexWriter.Write(mesh.Vertices, vertices, Matrix4x4.Identity, Color.White, source);
        for (var i = 0; i < indices.Length; i++) indices[i] = mesh.Triangles[i] + first;
        list.End();
    }

    /// <summary>Copies pixels into another texture that is as fine, on the device. All places count from the lower left corners.</summary>
    public void CopyTo(Texture target, int x = 0, int y = 0, Area? part = null)
    {
        if (Gone || target.Gone || EngineHost.Current.Graphics is not { } device) return;
        var area = part ?? new Area(0, 0, Width, Height);
        var (left, bottom) = (Math.Max((int)area.X, 0), Math.Max((int)area.Y, 0));
        var width = Math.Min(Math.Min((int)area.Right, Width) - left, target.Width - x);
        var height = Math.Min(Math.Min((int)area.Top, Height) - bottom, target.Height - y);
        if (width > 0 && height > 0) device.Copy(device.TargetOf(Page), Real(left), Real(bottom), Real(width), Real(height), target.Page, Real(target.X + x), Real(target.Y + y));
    }

    int Real(int pixels) => (int)(pixels * Fineness);

    /// <summary>Fetches the real pixels from the device, which waits for everything drawn so far.</summary>
    public Pixels Read()
    {
        if (Gone || EngineHost.Current.Graphics is not { } device) return new Pixels(Width, Height);
        return device.Read(device.TargetOf(Page));
    }
}
