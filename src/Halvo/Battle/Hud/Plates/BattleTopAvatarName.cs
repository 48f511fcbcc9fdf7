using System;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class BattleTopAvatarName : Component, IUiComponent, IDisposable
{
    const float Margin = 30, MinWidth = 120;

    /// <summary>From the middle to the mark of a boss.</summary>
    const float BesideMark = 42;

    static readonly Color Self = Color.Parse("#FEEF00"), Ally = Color.Parse("#64FFD1"), Enemy = Color.Parse("#FFA234");

    [Layout] Text? text = null;
    [Layout] UiRect background = null!;

    public bool IsDisposed => text == null;

    public void OnNewCharacter(string name, bool isAlly, bool isSelf, bool isBoss)
    {
        if (text == null) return;
        text.Color = isSelf ? Self : isAlly ? Ally : Enemy;
        text.Value = MathUtil.RemoveNewLineCharacters(name);
        // A long name begins beside the mark, not below it.
        text.Rect.AnchoredPosition = new Vector2(isBoss ? Math.Max(text.PreferredWidth / 2 - BesideMark, 0) : 0, 0);
        background.SetSizeDeltaX(Math.Max(text.PreferredWidth + Margin, MinWidth));
    }

    public void Dispose() => text = null;
}
