/*
 * Keeps the logo hidden from OnCreate until PlayAnimation, which shrinks it from five times its
 * normal scale, holds it for a moment and then starts a second, looping sequence for the pulse.
 */
using Engine;

namespace Halvo;

/// <summary>Falls onto the screen and beats like a heart.</summary>
public sealed class BattleLoadingBattleStartLogo : Component, IUiComponent
{
    [Layout] Image image = null!;

    public void PlayAnimation()
    {
        image.Enabled = true;
        image.Rect.LocalScale = new(5);
        new Sequence().Append(image.Rect.ScaleTo(1, 0.1)).Wait(1).Call(() =>
            new Sequence().Append(image.Rect.ScaleTo(1.2f, 0.05)).Append(image.Rect.ScaleTo(0.9f, 0.1)).Append(image.Rect.ScaleTo(1, 0.05)).Wait(0.8).Target(image).Loops()).Target(image);
    }

    protected override void OnCreate() => image.Enabled = false;
}
