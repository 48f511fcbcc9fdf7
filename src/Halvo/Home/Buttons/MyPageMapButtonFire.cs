using Engine;

namespace Halvo;

/// <summary>Flames at the window onto the town while there is war. Each flickers for itself.</summary>
public sealed class MyPageMapButtonFire : Component, IUiComponent
{
    const double FrameDuration = 2 * Const.spf;

    [Layout] Image[] fireImages = [];
    [Layout] Sprite[] fireSprites = [];

    double nextFrame;
    int frame;

    protected override void OnUpdate()
    {
        if (Time.Now < nextFrame) return;
        nextFrame = Time.Now + FrameDuration;
        frame++;
        for (var i = 0; i < fireImages.Length; i++) fireImages[i].Sprite = fireSprites[(frame + i * 2) % fireSprites.Length];
    }
}
