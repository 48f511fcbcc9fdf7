using System;
using Engine;

namespace Halvo;

public sealed class GeneralBackButton : Component
{
    Setting? setting;

    public Image backButtonArrow => Object.GetOrAdd<Image>();

    public bool isButtonActive => setting != null;

    public Setting? GetSetting() => setting;

    public void SetSetting(Setting? value) => setting = value;

    public sealed record Setting(Action? onClick);
}
