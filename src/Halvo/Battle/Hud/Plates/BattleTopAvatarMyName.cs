using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The flag over the player's own fighter. It hops, so that he finds himself at once.</summary>
public sealed class BattleTopAvatarMyName : Component, IUiComponent, IPerFrameUpdatableComponent
{
    [Layout] Text? text = null;
    [Layout("base")] UiRect flag = null!;

    float defaultBaseWidth;
    float defaultTextWidth;
    float frame;
    float x;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => text == null;

    public void Setup() => (defaultBaseWidth, defaultTextWidth) = (flag.SizeDelta.X, text!.Rect.SizeDelta.X);

    public void SetName(string name)
    {
        if (text == null) return;
        text.Value = MathUtil.RemoveNewLineCharacters(name);
        var extra = Math.Max(0, text.PreferredWidth - defaultTextWidth);
        flag.SetSizeDeltaX(defaultBaseWidth + extra);
        text.Rect.SetSizeDeltaX(defaultTextWidth + extra);
    }

    /// <summary>As a name over somebody else does.</summary>
    public void Fit(float left, float right)
    {
        var width = Math.Min(flag.SizeDelta.X, right - left);
        flag.LocalScale = new Vector3(width / flag.SizeDelta.X, 1, 1);
        x = Math.Clamp(0, left + width / 2, right - width / 2);
    }

    /// <summary>Only its point stays.</summary>
    public void SetSmall(bool small) => text!.Enabled = flag.Object.Get<Image>()!.Enabled = !small;

    public void UpdatePerFrame(float deltaTime)
    {
        frame += deltaTime * Bobbing.FrameRate;
        flag.AnchoredPosition = new Vector2(x, Bobbing.At(frame));
    }

    public void Dispose() => text = null;
}
