/*
 * Flies a soul from a point above the board to a place of the interface, with tail images
 * following the head at fixed delays. Emit dresses the images for one side and sets the clock to
 * zero; UpdatePerFrame then drives everything from that one clock. The head reports its arrival
 * once, before the tail has run out. When the tail is through as well, Setup puts the soul back to
 * rest, ready for another Emit.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.Util;

namespace Halvo;

/// <summary>A soul with its tail, on its way from the board to a place of the interface.</summary>
public sealed class BattleKnockOutParticle : Component, IUiComponent, IDisposable
{
    /// <summary>
    /// The head needs Duration seconds, and each tail image starts Delay seconds after the one
    /// before it.
    /// </summary>
    const float Duration = 1, Delay = 0.025f, EmitY = 1.5f, DefaultScale = 0.5f, TrailScale = 1.3f;
    const float FramesPerSecond = 15;

    static readonly Color FriendColor = Color.Parse("#00C4FF"), EnemyColor = Color.Parse("#FF3500");

    [Layout] SceneObject root = null!;
    [Layout] UiRect head = null!;

    /// <summary>Two that take turns.</summary>
    [Layout] Image[] headImages = [];

    /// <summary>The first one goes with the head.</summary>
    [Layout] Image[] trailImages = [];

    [Layout] Sprite friendSoulSprite = null!;
    [Layout] Sprite enemySoulSprite = null!;

    /// <summary>
    /// Negative means at rest; from zero on it counts the seconds since Emit.
    /// </summary>
    float time = float.MinValue;
    Vector3 emitPosition;
    UiRect goal = null!;

    public bool playing => time >= 0;

    public bool IsDisposed { get; private set; }

    public void Setup()
    {
        root.Active = false;
        time = float.MinValue;
    }

    public void Emit(Vector3 position, Camera camera3d, UiRect goalTransform, bool isFriendsPoint, int index)
    {
        emitPosition = MathUtil.GetWorldPositionOnBillboard(camera3d, position, EmitY);
        (goal, time) = (goalTransform, 0);
        // Its last flight ended elsewhere.
        root.Active = false;
        foreach (var image in headImages)
        {
            image.Sprite = isFriendsPoint ? friendSoulSprite : enemySoulSprite;
            image.SetNativeSize();
        }
        var color = isFriendsPoint ? FriendColor : EnemyColor;
        for (var i = 0; i < trailImages.Length; i++)
        {
            // The tail fades from the colour of the side towards white without reaching it: four
            // images are mixed by 0, 0.25, 0.5 and 0.75.
            trailImages[i].Color = ColorUtil.Lerp(color, Color.White, (float)i / trailImages.Length);
            // Keeps an image at no size until its own delay is over and it gets a place.
            trailImages[i].Rect.LocalScale = Vector3.Zero;
        }
    }

    /// <summary>The way is found anew in each frame, for goal and camera may move.</summary>
    public void UpdatePerFrame(out bool justArrived, float deltaTime, Camera camera2d, Camera camera3d, float uiPlaneDistance)
    {
        justArrived = false;
        if (!playing) return;
        // Shown only now, in the frame that also places the images.
        root.Active = true;
        var end = MathUtil.GetUiWorldPosition(camera2d, camera3d, goal.Position, uiPlaneDistance);
        // The curve is bent by a point with the X of the goal and the Y and Z of the start, so the
        // soul goes sideways first.
        MathUtil.MakeQuadBezier(emitPosition, end, emitPosition with { X = end.X }, out var a2, out var a1, out var a0);
        for (var i = 0; i < trailImages.Length; i++)
        {
            // Each image repeats the way of the head a little later: at 0.5 s the fifth one is
            // where the head was at 0.4 s.
            var seconds = time - Delay * i;
            var isFlying = seconds is >= 0 and < Duration;
            trailImages[i].Enabled = isFlying;
            if (!isFlying) continue;
            // Squared for a slow start: after half the time only a quarter of the curve parameter
            // is reached.
            var t = seconds * seconds;
            var point = MathUtil.EvaluateQuad(a2, a1, a0, t);
            var place = new Vector3(MathUtil.GetUiLocalPositionFromWorldPosition(camera2d, camera3d, point, Rect), 0);
            // Makes up for perspective by the depth before the camera. With a plane distance of
            // 20, a point 20 away gets 0.5 and one 10 away gets 1.
            var scale = uiPlaneDistance * DefaultScale / Math.Abs(camera3d.Placement.ToLocal(point).Z);
            // The first image has no delay, so its place and direction are those of the head.
            if (i == 0) PlaceHead(place, scale, camera3d.Placement.VectorToWorld(MathUtil.EvaluateQuadDeriv(a2, a1, t)));
            trailImages[i].Rect.LocalPosition = place;
            // Later images are smaller: at scale 0.5 the first of four gets 0.65 and the last
            // 0.1625.
            trailImages[i].Rect.LocalScale = new Vector3(new Vector2(scale * (1 - (float)i / trailImages.Length) * TrailScale), 1);
        }
        var isHeadFlying = time < Duration;
        // Shows one head image at a time: at 0.5 s the step is 7, which with two images picks the
        // second.
        for (var i = 0; i < headImages.Length; i++) headImages[i].Enabled = isHeadFlying && i == (int)(time * FramesPerSecond) % headImages.Length;
        // Compared before the clock moves on, so it is true only in the frame that crosses
        // Duration, however long that frame is.
        justArrived = isHeadFlying && time + deltaTime >= Duration;
        time += deltaTime;
        // With four tail images the flight lasts 1.1 s in all.
        if (time < Duration + Delay * trailImages.Length) return;
        Setup();
    }

    public void Dispose() => IsDisposed = true;

    void PlaceHead(Vector3 place, float scale, Vector3 way)
    {
        head.LocalPosition = place;
        head.LocalScale = new Vector3(scale, scale, 1);
        // X before Y measures the angle from the upward axis: a way straight up gives 0 degrees,
        // one to the right gives 90.
        head.LocalRotation = AfterEffectsUtil.Turn(MathF.Atan2(way.X, way.Y) * 180 / MathF.PI);
    }
}
