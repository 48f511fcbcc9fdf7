/*
 * Cast turns a screen point into a list of hits in two groups. Canvases and 2D colliders go into
 * flat, the other colliders into boxes; each list is sorted by its own rule, and the flat hits are
 * written first, so a box comes after them however near it is. The places in both lists are
 * indexes into cameras, so CollectCameras has to run before AddCanvas and AddColliders. The static
 * lists are scratch space refilled by each call, so two casts must not overlap.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds what lies under a point of the screen: everything in the reverse order of drawing, boxes in space behind it.</summary>
static class RayCaster
{
    /// <summary>A canvas or collider with its place in the drawing order.</summary>
    readonly record struct Candidate(Component Item, Camera? Camera, int CameraPlace, int Order, float Distance, Vector3 Point);

    /// <summary>
    /// Each step only decides when the ones before it tie. Distances within 0.001 count as equal:
    /// of two items at 5.0 and 5.0004, the one with the higher TreeNumber comes first.
    /// </summary>
    static readonly Comparison<Candidate> topFirst = static (a, b) =>
        a.CameraPlace != b.CameraPlace ? b.CameraPlace.CompareTo(a.CameraPlace)
        : a.Order != b.Order ? b.Order.CompareTo(a.Order)
        : MathF.Abs(a.Distance - b.Distance) > 1e-3f ? a.Distance.CompareTo(b.Distance)
        : b.Item.Object.TreeNumber.CompareTo(a.Item.Object.TreeNumber);

    static readonly Comparison<Candidate> nearestFirst = static (a, b) =>
        a.CameraPlace != b.CameraPlace ? b.CameraPlace.CompareTo(a.CameraPlace) : a.Distance.CompareTo(b.Distance);

    static readonly Comparison<Camera> byOrder = static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.WakeNumber.CompareTo(b.WakeNumber);

    static readonly List<Camera> cameras = [];
    static readonly List<Candidate> flat = [];
    static readonly List<Candidate> boxes = [];
    static readonly List<Graphic> graphics = [];

    public static void Cast(Vector2 point, List<PointerHit> into)
    {
        into.Clear();
        Renderables.Sort();
        CollectCameras();
        flat.Clear();
        boxes.Clear();
        for (var i = 0; i < Canvas.All.Count; i++) AddCanvas(Canvas.All[i]);
        for (var i = 0; i < cameras.Count; i++) AddColliders(cameras[i], i, point);
        CollectionsMarshal.AsSpan(flat).Sort(topFirst);
        CollectionsMarshal.AsSpan(boxes).Sort(nearestFirst);
        for (var i = 0; i < flat.Count; i++)
        {
            // A canvas holds one place in the order, and its graphics are put in there together,
            // in the order FindHits gives them. A 2D collider is a single hit.
            if (flat[i].Item is Canvas canvas) AddHits(canvas, flat[i].Camera, point, into);
            else into.Add(new PointerHit(flat[i].Item, flat[i].Point, flat[i].Camera));
        }
        foreach (var box in boxes) into.Add(new PointerHit(box.Item, box.Point, box.Camera));
    }

    /// <summary>Cameras that draw into the window, the lowest first.</summary>
    static void CollectCameras()
    {
        cameras.Clear();
        for (var i = 0; i < Camera.All.Count; i++)
            if (Camera.All[i].Target == null) cameras.Add(Camera.All[i]);
        CollectionsMarshal.AsSpan(cameras).Sort(byOrder);
    }

    static void AddCanvas(Canvas canvas)
    {
        var viewer = canvas.EventCamera;
        // A canvas without an event camera gets the highest place and so sorts before everything a
        // camera shows. IndexOf gives -1 for a camera that is not in the list, such as one that
        // draws into a target, and the next line drops that canvas.
        var place = viewer == null ? int.MaxValue : cameras.IndexOf(viewer);
        if (place < 0 || viewer != null && !viewer.Shows(canvas.Object.Layer)) return;
        flat.Add(new Candidate(canvas, viewer, place, canvas.Order, viewer == null ? 0 : DistanceOf(viewer, canvas.SortPoint), default));
    }

    static void AddColliders(Camera camera, int place, Vector2 point)
    {
        if (Collider.All.Count == 0) return;
        var ray = camera.ScreenToRay(point);
        for (var i = 0; i < Collider.All.Count; i++)
        {
            var collider = Collider.All[i];
            if (!camera.Shows(collider.Object.Layer)) continue;
            var toLocal = collider.Placement.ToLocalMatrix;
            // The ray is tested in the collider's own space. The hit is brought back to the world
            // before measuring, as local lengths change with the collider's scale.
            if (!collider.IsHit(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal), out var local)) continue;
            var world = collider.Placement.ToWorld(local);
            // A 2D shape is measured by its position along the camera's view, as canvases are, so
            // that the two can be compared. A box is measured from the start of the ray to the
            // point hit.
            if (collider is Collider2D shape) flat.Add(new Candidate(shape, camera, place, shape.Order, DistanceOf(camera, shape.Placement.Position), world));
            else boxes.Add(new Candidate(collider, camera, place, 0, Vector3.Distance(ray.Origin, world), world));
        }
    }

    static void AddHits(Canvas canvas, Camera? viewer, Vector2 point, List<PointerHit> into)
    {
        graphics.Clear();
        canvas.FindHits(point, graphics);
        foreach (var graphic in graphics)
        {
            graphic.Rect.ScreenToLocal(point, viewer, out var local);
            into.Add(new PointerHit(graphic, graphic.Rect.ToWorld(new Vector3(local, 0)), viewer));
        }
    }

    static float DistanceOf(Camera camera, Vector3 point) => Vector3.Dot(point - camera.Placement.Position, camera.Placement.Forward);
}
