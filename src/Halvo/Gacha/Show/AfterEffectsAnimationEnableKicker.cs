using Engine;

namespace Halvo;

/// <summary>Starts a composition when another one shows one of its pictures, and hides it together with that.</summary>
public sealed class AfterEffectsAnimationEnableKicker : Component
{
    [Layout] AfterEffectsAnimation? target = null;
    [Layout] SceneObject? companion = null;
    [Layout] Image watched = null!;

    /// <summary>Also if the picture is there already when this is switched on.</summary>
    [Layout] bool playWithInit = false;

    bool _prevEnable = true;

    public void ToEnable()
    {
        if (target != null)
        {
            target.Object.Active = true;
            target.Play();
        }
        if (companion != null) companion.Active = true;
    }

    public void ToDisable()
    {
        if (target != null) target.Object.Active = false;
        if (companion != null) companion.Active = false;
    }

    protected override void OnEnable()
    {
        if (playWithInit) _prevEnable = false;
    }

    protected override void OnUpdate() => Check();

    protected override void OnLateUpdate() => Check();

    void Check()
    {
        if (watched.Enabled == _prevEnable) return;
        _prevEnable = watched.Enabled;
        if (_prevEnable) ToEnable();
        else ToDisable();
    }
}
