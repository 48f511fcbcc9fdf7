using System;
using Engine;

namespace Halvo;

/// <summary>The badge of a critical hit swells, squashes and flashes white.</summary>
public sealed class BattleCriticalAnimationController : Component, IUiComponent, IDisposable
{
    [Layout] Image? criticalColorImage = null;
    [Layout] Image criticalWhiteImage = null!;
    [Layout] UiRect rect = null!;

    public bool IsDisposed() => criticalColorImage == null;

    /// <summary>For the sequence of the number that it belongs to.</summary>
    public Sequence DOBlink() => new Sequence()
        .Append(rect.ScaleTo(1.5f, Const.spf)).Join(criticalWhiteImage.FadeTo(1, Const.spf))
        .Wait(Const.spf)
        .Append(rect.ScaleTo(1, Const.spf))
        .Append(rect.ScaleTo(0.5f, Const.spf)).Join(criticalWhiteImage.FadeTo(0.5f, Const.spf))
        .Append(rect.ScaleTo(0.7f, Const.spf)).Join(criticalWhiteImage.FadeTo(0, Const.spf))
        .Append(rect.ScaleTo(1, Const.spf));

    public void Dispose() => criticalColorImage = null;
}
