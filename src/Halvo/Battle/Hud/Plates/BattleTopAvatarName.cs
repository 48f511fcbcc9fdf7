using System;
using Engine;

namespace Halvo;

public sealed class BattleTopAvatarName : Component, IUiComponent, IDisposable
{
    const float Margin = 30, MinWidth = 120;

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

    public void Dispose() => text = null;
}
