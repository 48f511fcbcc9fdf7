using System;

namespace Halvo;

/// <summary>Flames run over the screen until it is black. Whoever plays it changes the screen at its end.</summary>
public sealed class HalvoTransitionFire : AfterEffectsAnimation
{
    readonly ShieldObject burning = new(ShieldObject.Type.None);

    /// <summary>Touches are kept away until all is black, or the screen has gone before.</summary>
    public void Burn(Action onBlack)
    {
        Object.Active = true;
        burning.Enable(ShieldObject.Type.Clear);
        Play(() =>
        {
            burning.Dispose();
            onBlack();
        });
    }

    protected override void OnDisable() => burning.Dispose();
}
