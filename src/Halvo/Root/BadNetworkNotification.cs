using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Tells that the connection is bad, with a label that pulses.</summary>
public sealed class BadNetworkNotification : Component
{
    const float FrameRate = 60;
    const float MainSpriteFps = 4;

    static readonly Curve Pulse = Curve.Parse("0:1 45:0 90:1");

    /// <summary>The dark upper corner beside a message, whose title lies where the label usually hangs.</summary>
    static readonly Vector2 besideMessages = new(250, 0);

    [Layout] SceneObject root = null!;
    [Layout] Graphic label = null!;
    [Layout] Image main = null!;
    [Layout] List<Sprite> mainSprites = [];

    float frame;
    Vector2 usual;

    public bool isShown => root.Active;

    public void Show() => root.Active = true;

    public void Hide() => root.Active = false;

    protected override void OnCreate()
    {
        usual = root.Rect.AnchoredPosition;
        Hide();
    }

    protected override void OnUpdate()
    {
        if (!root.Active) return;
        root.Rect.AnchoredPosition = BaseScene.instance is { popupManager.popupCount: > 0 } ? besideMessages : usual;
        frame += Time.UnscaledDelta * FrameRate;
        label.Color = Color.White.WithAlpha(Pulse.At(frame % Pulse.Length));
        if (mainSprites.Count > 0) main.ReplaceSprite(mainSprites[(int)(frame / FrameRate * MainSpriteFps) % mainSprites.Count]);
    }
}
