using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Lights that fly to the button, and its own glow.</summary>
public sealed partial class BattleChainButton
{
    const float UiPlaneDistance = 2;

    Camera _camera2d = null!;
    Camera _camera3d = null!;
    Image _glow = null!;
    Action _hideChargeEffect = null!;
    int _nextParticleIndex;
    float _glowTime;

    void SetupLights(Image glow, Camera camera2d, Camera camera3d)
    {
        (_glow, _camera2d, _camera3d) = (glow, camera2d, camera3d);
        _hideChargeEffect = () => chargeEffect.Object.Active = false;
        _hideChargeEffect();
        foreach (var particle in particles) particle.Setup();
        glow.Placement.LocalScale = Vector3.Zero;
    }

    void Emit(Vector3 from, int delta)
    {
        var particle = particles[_nextParticleIndex];
        _nextParticleIndex = (_nextParticleIndex + 1) % particles.Length;
        if (particle.flying) OnParticleHit(particle);
        particle.Emit(from, _camera3d, delta);
    }

    void OnParticleHit(BattleBurstChargeParticle particle)
    {
        _goalValue = _team.chainGauge;
        chargeEffect.Object.Active = true;
        chargeEffect.Play(particle.gaugeValueDelta, _hideChargeEffect);
    }

    void UpdateLights(float deltaTime)
    {
        foreach (var particle in particles)
        {
            if (!particle.flying) continue;
            var goal = MathUtil.GetUiWorldPosition(_camera2d, _camera3d, Placement.Position, UiPlaneDistance);
            particle.UpdatePerFrame(out var end, deltaTime, goal, _camera2d, _camera3d, UiPlaneDistance, Rect);
            if (end) OnParticleHit(particle);
        }
        var scale = 0f;
        if (currentName == "go")
        {
            _glowTime += deltaTime;
            scale = Math.Max(0, 1 - 2 * (_glowTime % 1));
            scale *= 3 * scale;
        }
        if (_glow.Placement.LocalScale.X != scale) _glow.Placement.LocalScale = new Vector3(scale, scale, 1);
    }

    void DisposeLights()
    {
        chargeEffect.Dispose();
        foreach (var particle in particles) particle.Dispose();
    }
}
