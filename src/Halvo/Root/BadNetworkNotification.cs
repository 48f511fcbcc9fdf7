using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Tells that the connection is bad, with a label that pulses.</summary>
public sealed class BadNetworkNotification : Component
{
    const float FrameRate = 60;
    const float MainSpriteFps = 4;

    static readonly Curve Pulse = Curve.Parse("0:1 45:0 90:1");

    [Layout] SceneObject root = null!;
    [Layout] Graphic label = null!;
    [Layout] Image main = null!;
    [Layout] List<Sprite> mainSprites = [];

    float frame;

    public bool isShown => root.Active;

    public void Show() => root.Active = true;

    public void Hide() => root.Active = false;

    protected override void OnCreate() => Hide();

    protected override void OnUpdate()
    {
        if (!root.Active) return;
        frame += Time.UnscaledDelta * FrameRate;
        label.Color = Color.White.WithAlpha(Pulse.At(frame % Pulse.Length));
        if (mainSprites.Count > 0) main.ReplaceSprite(mainSprites[(int)(frame / FrameRate * MainSpriteFps) % mainSprites.Count]);
    }
}
