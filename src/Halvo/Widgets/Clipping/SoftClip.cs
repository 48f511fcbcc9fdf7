using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Lets everything below its rectangle fade away at the edges. What is drawn there gets a material that knows the area.</summary>
public sealed class SoftClip : Component, IUiComponent
{
    readonly List<ISoftClipTarget> targets = [];

    /// <summary>Follows the rectangle; otherwise centre and size count.</summary>
    [Layout] bool useRectTransform = true;

    [Layout] Vector2 center = default;
    [Layout] Vector2 size = default;

    /// <summary>How wide the edges are on which things fade.</summary>
    [Layout] public Vector2 softness { get; set; } = Vector2.One;

    /// <summary>Turns a place in the world into one from -1 to 1 across the area: factors in z and w, then x and y are added.</summary>
    public Vector4 clipRange { get; private set; }

    /// <summary>Half the size of the area, counted in edges.</summary>
    public Vector2 clipArgs { get; private set; } = new(1000, 1000);

    /// <summary>Takes in what came later.</summary>
    public void Repopulate()
    {
        if (!IsActiveAndEnabled) return;
        foreach (var graphic in Object.GetAllBelow<Graphic>())
            if (graphic.Object != Object && graphic.Get<SoftClipTarget>() == null) graphic.Object.Add<SoftClipTarget>();
        foreach (var figure in Object.GetAllBelow<SkeletonAnimation>())
            if (figure.Get<SoftClipSkinnedMeshTarget>() == null) figure.Object.Add<SoftClipSkinnedMeshTarget>();
    }

    public void RegisterClipTarget(ISoftClipTarget target)
    {
        if (targets.Contains(target)) return;
        targets.Add(target);
        target.UpdateClipParam(clipRange, clipArgs);
    }

    public void UnregisterClipTarget(ISoftClipTarget target) => targets.Remove(target);

    public void SetClipEnable(bool isEnable)
    {
        foreach (var target in targets) target.SetEnable(isEnable);
    }

    protected override void OnEnable()
    {
        if (Object.GetAbove<Canvas>() == null) throw new InvalidOperationException("Cannot add component without Canvas at its parent");
        Repopulate();
        SetClipEnable(true);
    }

    protected override void OnDisable() => SetClipEnable(false);

    protected override void OnLateUpdate()
    {
        if (useRectTransform) (center, size) = (Rect.Area.Center, Rect.Size);
        size = new Vector2(size.X < 0.001f ? 1000 : size.X, size.Y < 0.001f ? 1000 : size.Y);
        softness = new Vector2(softness.X < 0.001f ? 1 : softness.X, softness.Y < 0.001f ? 1 : softness.Y);
        var place = Rect.ToWorld(new Vector3(center, 0));
        var half = Vector3.TransformNormal(new Vector3(size / 2, 0), Rect.ToWorldMatrix);
        var edge = softness * (2 * half.X / size.X);
        var range = new Vector4(-place.X / half.X, -place.Y / half.Y, 1 / half.X, 1 / half.Y);
        var args = new Vector2(half.X, half.Y) / edge;
        if (range == clipRange && args == clipArgs) return;
        (clipRange, clipArgs) = (range, args);
        foreach (var target in targets) target.UpdateClipParam(range, args);
    }
}
