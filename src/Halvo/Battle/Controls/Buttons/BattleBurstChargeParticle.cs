using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A light with its trail, on its way in an arc from a fighter on the board to the chain.</summary>
public sealed class BattleBurstChargeParticle : Component, IUiComponent, IDisposable
{
    const float Duration = 0.8f;
    const float Delay = 0.05f;
    const float EmitY = 1;

    [Layout] Image[] images = [];

    Vector3 _emitPosition;
    float _time = float.MinValue;

    public int gaugeValueDelta { get; private set; }

    public bool flying => _time is >= 0 and <= Duration;

    public void Setup()
    {
        for (var i = 0; i < images.Length; i++) images[i].Color = Color.White.WithAlpha((images.Length - i) / (float)images.Length);
        Hide();
    }

    public void Hide()
    {
        _time = float.MinValue;
        foreach (var image in images) image.Enabled = false;
    }

    public void Emit(Vector3 emitPosition, Camera camera3d, int delta)
    {
        (gaugeValueDelta, _time) = (delta, 0);
        _emitPosition = MathUtil.GetWorldPositionOnBillboard(camera3d, emitPosition, EmitY);
    }

    /// <param name="end">It has arrived in this step.</param>
    public void UpdatePerFrame(out bool end, float deltaTime, Vector3 goal, Camera camera2d, Camera camera3d, float uiPlaneDistance, UiRect parentTransform)
    {
        end = false;
        if (_time < 0) return;
        MathUtil.MakeQuadBezier(_emitPosition, goal, (_emitPosition + goal) / 2 + new Vector3(0, 1, 1), out var a2, out var a1, out var a0);
        for (var i = 0; i < images.Length; i++)
        {
            var part = (_time - Delay * i) / Duration;
            images[i].Enabled = part is >= 0 and < 1;
            if (!images[i].Enabled) continue;
            var point = MathUtil.EvaluateQuad(a2, a1, a0, part);
            images[i].Placement.LocalPosition = new Vector3(MathUtil.GetUiLocalPositionFromWorldPosition(camera2d, camera3d, point, parentTransform), 0);
            var scale = uiPlaneDistance / Math.Max(uiPlaneDistance, Math.Abs(camera3d.Placement.ToLocal(point).Z)) / (i + 1);
            images[i].Placement.LocalScale = new Vector3(scale, scale, 1);
        }
        _time += deltaTime;
        if (_time < Duration) return;
        end = true;
        Hide();
    }

    public void Dispose() => images = [];
}
