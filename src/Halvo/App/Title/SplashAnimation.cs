using System;
using Engine;

namespace Halvo;

/// <summary>The maker's sign. A tap skips it.</summary>
public sealed class SplashAnimation : AfterEffectsAnimation, IPointerClick
{
    const int SoundBegins = 85;
    const int Ends = 161;

    [Layout] Canvas mainCanvas = null!;
    [Layout] Canvas backgroundCanvas = null!;
    [Layout] AudioSource audioSource = null!;

    Action? onClick;

    public void Setup(Action onClick) => this.onClick = onClick;

    public void OnPointerClick(Pointer pointer) => onClick?.Invoke();

    public void EnableCanvases() => mainCanvas.Enabled = backgroundCanvas.Enabled = true;

    public void DisableCanvases() => mainCanvas.Enabled = backgroundCanvas.Enabled = false;

    protected override void InitializeInstance(AfterEffectsInstance instance)
    {
        base.InitializeInstance(instance);
        instance.AddCallback(0, EnableCanvases);
        instance.AddCallback(SoundBegins, PlaySound);
        instance.AddCallback(Ends, DisableCanvases);
    }

    void PlaySound()
    {
        if (BaseScene.instance?.soundManager is { } sounds) audioSource.Volume = sounds.isMute ? 0 : sounds.seVolume;
        audioSource.Play();
    }
}
