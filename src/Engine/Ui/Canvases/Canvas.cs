using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the graphics below it, in tree order. Its units are 1/100 of the world's. A canvas inside another one follows it
/// unless it is given an order of its own.
/// </summary>
[PageElement]
public partial class Canvas : Renderable, IUiComponent
{
    static readonly List<Canvas> all = [];

    Camera? camera;
    CanvasMode mode;

    /// <summary>All enabled canvases.</summary>
    public static IReadOnlyList<Canvas> All => all;

    [Layout]
    public CanvasMode Mode
    {
        get => mode;
        set
        {
            mode = value;
            if (Created) Fit();
        }
    }

    /// <summary>Who shows this canvas and turns screen points into places on it. The main camera unless set.</summary>
    [Layout]
    public Camera? Camera
    {
        get => camera.OrNull() ?? Camera.Main;
        set
        {
            camera = value == Camera.Main ? null : value;
            if (Created) Fit();
        }
    }

    /// <summary>How far before its camera a canvas of mode Camera stands, in world units.</summary>
    [Layout]
    public float Distance { get; set; } = 100;

    public override int Order
    {
        get => HasOwnOrder || Above is not { } above ? base.Order : above.Order;
        set
        {
            base.Order = value;
            HasOwnOrder = true;
        }
    }

    /// <summary>Whether a nested canvas is drawn at an order of its own.</summary>
    [Layout]
    public bool HasOwnOrder
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Object != null) MarkStructure(Object);
        }
    }

    /// <summary>Off: touches pass through.</summary>
    [Layout]
    public bool Touchable { get; set; } = true;

    /// <summary>The outermost canvas above, or this one.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            while (root.Above is { } above) root = above;
            return root;
        }
    }

    /// <summary>The camera through which screen points reach this canvas; null for one above all cameras.</summary>
    public Camera? EventCamera => Root is var root && root.IsOverMode ? null : root.Camera;

    /// <summary>Screen pixels for each unit of the canvas.</summary>
    public float ScaleFactor => Root is var root ? MathF.Min(root.ViewSize.X / root.ReferenceSize.X, root.ViewSize.Y / root.ReferenceSize.Y) : 1;

    internal override bool ChoosesView => true;

    public override bool IsOverlay => Root.IsOverMode;

    public override Camera? OnlyCamera => Root is { mode: CanvasMode.Camera } root ? root.Camera : null;

    Canvas? Above => Object.Parent?.GetAbove<Canvas>();

    bool IsOverMode => mode == CanvasMode.Overlay || mode == CanvasMode.Camera && Camera == null;

    Vector2 ViewSize => IsOverMode || Camera is not { } viewer ? Screen.Size : viewer.TargetSize;

    Vector2 ReferenceSize => Object.Get<CanvasScaler>()?.ReferenceSize ?? CanvasScaler.Default;

    protected override void OnCreate()
    {
        Fit();
        Object.TellCanvasChanged();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        all.Add(this);
        MarkStructure(Object);
        Fit();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        all.Remove(this);
        MarkStructure(Object);
        DropBlocks();
    }

    protected override void OnCanvasChanged() => collected = false;

    /// <summary>Brings size and place in line with the screen or the camera.</summary>
    internal void Fit()
    {
        if (mode == CanvasMode.World || Above != null) return;
        var scale = ScaleFactor;
        var size = ViewSize / scale;
        var rect = Rect;
        rect.SizeDelta = size - (rect.AnchorMax - rect.AnchorMin) * (rect.Size - rect.SizeDelta);
        rect.Pivot = new Vector2(0.5f);
        if (IsOverMode)
        {
            Place(new Vector3(Screen.Size / 2, 0), Quaternion.Identity, scale);
            return;
        }
        var viewer = Camera!;
        // The interface's own camera keeps to the canvas, so that a unit is 1/100 of the world's on every shape of screen.
        if (!viewer.Perspective && viewer == Camera.Main) viewer.HalfHeight = size.Y / 200;
        var halfHeight = viewer.Perspective ? MathF.Tan(viewer.FieldOfView * MathF.PI / 360) * Distance : viewer.HalfHeight;
        var place = viewer.Placement;
        Place(place.Position + place.Forward * Distance, place.Rotation, halfHeight * 2 / size.Y);
    }

    void Place(Vector3 position, Quaternion rotation, float scale)
    {
        var rect = Rect;
        var above = Object.Parent?.Placement.WorldScale ?? Vector3.One;
        if (above.X * above.Y * above.Z == 0) return;
        rect.LocalScale = new Vector3(scale) / above;
        if (rect.Rotation != rotation) rect.Rotation = rotation;
        if (Vector3.DistanceSquared(rect.Position, position) > 1e-12f) rect.Position = position;
    }

    /// <summary>Real pixels of the picture for each unit of a rectangle, across and up.</summary>
    internal Vector2 PixelsPerUnit(UiRect rect)
    {
        var matrix = rect.ToWorldMatrix;
        var across = new Vector3(matrix.M11, matrix.M12, matrix.M13).Length();
        var up = new Vector3(matrix.M21, matrix.M22, matrix.M23).Length();
        return new Vector2(across, up) * (pixelsPerWorld > 0 ? pixelsPerWorld : PixelsAt(matrix.Translation));
    }

    float PixelsAt(Vector3 place)
    {
        var viewer = view!.Placement;
        var depth = Vector3.Dot(place - viewer.Position, viewer.Forward);
        return depth <= 0 ? 0 : view.TargetSize.Y / 2 * Sharpness / (depth * MathF.Tan(view.FieldOfView * MathF.PI / 360));
    }

    /// <summary>Real pixels for each unit of this canvas; 0 where they differ from place to place.</summary>
    internal float PixelsPerOwnUnit { get; private set; }

    /// <summary>What moves a point of the world onto a whole pixel; nothing where pixels do not lie along the canvas.</summary>
    internal Vector3 RestOfPixel(Vector3 point)
    {
        if (!upright) return default;
        var pixels = new Vector2(point.X, point.Y) * pixelsPerWorld + pixelOrigin;
        var rest = new Vector2(MathF.Round(pixels.X), MathF.Round(pixels.Y)) - pixels;
        return new Vector3(rest / pixelsPerWorld, 0);
    }

    float Sharpness => view?.Target?.Fineness ?? InterfacePart.Sharpness;

    /// <summary>Learns how the world turns into pixels, once a frame.</summary>
    void ReadView()
    {
        var root = Root;
        view = root.IsOverMode ? null : root.Camera ?? (Camera.All.Count > 0 ? Camera.All[0] : null);
        if (view == null) (pixelsPerWorld, pixelOrigin, upright) = (Sharpness, Vector2.Zero, true);
        else if (view.Perspective) (pixelsPerWorld, upright) = (0, false);
        else
        {
            var size = view.TargetSize * Sharpness;
            pixelsPerWorld = size.Y / 2 / view.HalfHeight;
            var place = view.Placement.Position;
            pixelOrigin = size / 2 - new Vector2(place.X, place.Y) * pixelsPerWorld;
            upright = view.Placement.Rotation == Quaternion.Identity && root.Rect.Rotation == Quaternion.Identity;
        }
        PixelsPerOwnUnit = pixelsPerWorld * root.Rect.ToWorldMatrix.M22;
    }

    Camera? view;
    float pixelsPerWorld;
    Vector2 pixelOrigin;
    bool upright;
}
