/*
 * Polls the picture's Enabled flag twice a frame and raises a hook when it has changed.
 */
using Engine;

namespace Halvo;

/// <summary>Tells when a composition shows or hides one of its pictures.</summary>
public sealed class AfterEffectsAnimationEnableEventTrigger : Component
{
    [Layout] Image watched = null!;
    [Layout] EventHook onEnable = new();
    [Layout] EventHook onDisable = new();

    /// <summary>
    /// Starts as true, so a picture already off at the first check raises onDisable.
    /// </summary>
    bool prevEnable = true;

    protected override void OnUpdate() => Check();

    protected override void OnLateUpdate() => Check();

    void Check()
    {
        if (watched.Enabled == prevEnable) return;
        prevEnable = watched.Enabled;
        (prevEnable ? onEnable : onDisable).Raise();
    }
}
