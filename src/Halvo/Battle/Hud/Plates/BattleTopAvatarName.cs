using System;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class BattleTopAvatarName : Component, IUiComponent, IDisposable
{
    const float Margin = 30, MinWidth = 120;

    const float Outline = 5;

    static readonly Color Self = Color.Parse("#FEEF00"), Ally = Color.Parse("#64FFD1"), Enemy = Color.Parse("#FFA234");

    [Layout] Text? text = null;
    [Layout] UiRect background = null!;

    public bool IsDisposed => text == null;

    public void OnNewCharacter(string name, bool isAlly, bool isSelf)
    {
        if (text == null) return;
        text.Color = isSelf ? Self : isAlly ? Ally : Enemy;
        text.Value = MathUtil.RemoveNewLineCharacters(name);
        background.SetSizeDeltaX(Math.Max(text.PreferredWidth + Margin, MinWidth));
    }

    /// <summary>Stands in the middle if it can. What is too long for its room becomes narrower.</summary>
    public void Fit(float left, float right)
    {
        if (text == null) return;
        var (whole, room) = (text.PreferredWidth + Outline, right - left);
        var width = Math.Min(whole, room);
        text.Rect.LocalScale = new Vector3(width / whole, 1, 1);
        text.Rect.AnchoredPosition = new Vector2(Math.Clamp(0, left + width / 2, right - width / 2), 0);
    }

    public void Dispose() => text = null;
}
