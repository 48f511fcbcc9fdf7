/*
 * Makes a frame swell and fade in a loop, with a fire beside it, for as long as isShown is true.
 * Setup must come before the first Show, which hangs the fire under the given root; later calls of
 * Show, Hide and UpdatePerFrame work on that same fire.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>GO! and fire on a friend who calls for the burst, or is in it.</summary>
public sealed class BattleFriendBurstMark : Component, IUiComponent, IDisposable
{
    const int FrameRate = 30;

    static readonly AfterEffectsCurveFloat scaleCurve = new([0, 10, 15, 25, 30, 40, 45, 55], [100, 130, 100, 130, 100, 130, 100, 130], isPercent: true);
    /// <summary>
    /// At frame 10, a third of a second in, the effect is at 130% and invisible. It stays unseen
    /// until 14 while it shrinks, and is back at 100% in both curves at 15.
    /// </summary>
    static readonly AfterEffectsCurveFloat opacityCurve = new([0, 10, 14, 15, 25, 29, 30, 40, 44, 45, 55], [100, 0, 0, 100, 0, 0, 100, 0, 0, 100, 0], isPercent: true);

    [Layout] Image burstFrame = null!;
    [Layout] Image burstEffectFrame = null!;
    [Layout] SceneObject go = null!;
    [Layout] BattleChainFire fireTemplate = null!;

    SceneObject _fireRoot = null!;
    BattleChainFire? _fire;
    float _time;

    public bool isShown { get; private set; }

    public void Setup(SceneObject fireRoot) => _fireRoot = fireRoot;

    public void Show()
    {
        if (_fire == null)
        {
            _fire = SceneObject.Instantiate(fireTemplate, _fireRoot);
            _fire.Object.Active = true;
        }
        _fire.Play();
        Set(true);
        _time = 0;
    }

    public void Hide()
    {
        _fire?.Stop();
        Set(false);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (!isShown) return;
        var (frame, effect) = (_time * FrameRate, burstEffectFrame);
        var scale = scaleCurve.GetLooped(frame);
        effect.Placement.LocalScale = new(scale, scale, 1);
        effect.RendererColor = Color.White.WithAlpha(opacityCurve.GetLooped(frame));
        // Advanced after drawing, so the first update after Show draws frame 0.
        _time += deltaTime;
        _fire?.UpdatePerFrame(deltaTime);
    }

    public void Dispose() => _fire?.Dispose();

    void Set(bool isShown)
    {
        this.isShown = isShown;
        burstFrame.Enabled = burstEffectFrame.Enabled = isShown;
        go.Active = isShown;
    }
}
