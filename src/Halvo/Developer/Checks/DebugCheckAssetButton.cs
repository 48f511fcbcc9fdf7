using Engine;

namespace Halvo;

/// <summary>A labelled button that stands for a record.</summary>
public sealed class DebugCheckAssetButton : BaseScript
{
    static readonly Color plain = new(0, 0, 0, 0.78f), chosen = new(0, 0.5f, 0);

    [Layout] Text text = null!;
    [Layout] Image ground = null!;

    OnClickButtonDelegate? _onClickButton;

    public delegate void OnClickButtonDelegate(object? value);

    [Layout] public ButtonBase button { get; private set; } = null!;

    public object? value { get; set; }

    public bool isChosen
    {
        set => ground.Color = value ? chosen : plain;
    }

    public void Set(string text, object? value, OnClickButtonDelegate? onClickButton)
    {
        this.text.Value = text;
        (this.value, _onClickButton) = (value, onClickButton);
    }

    [Layout] public void OnClickButton() => _onClickButton?.Invoke(value);
}
