using Engine;

namespace Halvo;

/// <summary>A part that can be raised: a light sweeps over it for as long as that is so.</summary>
public abstract class ChargeGaugeEffectBase : BaseScript, IUiComponent
{
    [Layout] SceneObject? _upgradeEffect = null;
    [Layout] UiRect? _light = null;

    Sequence? _sequence;

    public void Play(bool show, float duration)
    {
        if (_upgradeEffect != null) _upgradeEffect.Active = show;
        if (!show)
        {
            _sequence?.Kill();
            _sequence = null;
        }
        else if (_sequence == null && _light != null) _sequence = TweenUtil.ChargeGaugeEffect(duration, _light);
    }

    protected override void OnDestroy()
    {
        _sequence?.Kill();
        base.OnDestroy();
    }
}
