using System;
using Engine;

namespace Halvo;

/// <summary>One word of the menu.</summary>
public sealed class BattleEmoticonItem : Component, IUiComponent, IPointerDown, IPointerUp, IPointerExit, IPointerClick, IDisposable
{
    static readonly Color normalText = Color.Parse("#B9B5A8"), normalOutline = Color.Parse("#252222");
    static readonly Color pressedText = Color.Parse("#FEF6DF"), pressedOutline = Color.Black;

    [Layout] Sprite normal = null!;
    [Layout] Sprite pressed = null!;
    [Layout] Sprite matching = null!;
    [Layout] Sprite matchingPressed = null!;
    [Layout] Text label = null!;
    [Layout] Image? background = null;

    BattleEmoticonMenu? _menu;
    int _index;
    bool _forMatching;

    public string text => label.Value;

    public UiRect rectTransform => Rect;

    public float height => Rect.Height;

    public void Setup(string text, BattleEmoticonMenu menu, int index)
    {
        label.Value = text;
        (_menu, _index) = (menu, index);
    }

    public void SetStyle(bool forMatching)
    {
        _forMatching = forMatching;
        Deactivate();
    }

    public void Activate() => Show(_forMatching ? matchingPressed : pressed, 1, pressedText, pressedOutline);

    /// <summary>In a battle rows are seen through, by turns more and less.</summary>
    public void Deactivate() => Show(_forMatching ? matching : normal, _forMatching ? 1 : _index % 2 == 0 ? 0.7f : 0.5f, normalText, normalOutline);

    public void SetX(float x) => Rect.SetAnchoredPositionX(x);

    public void OnPointerDown(Pointer pointer) => Activate();

    public void OnPointerUp(Pointer pointer) => Deactivate();

    public void OnPointerExit(Pointer pointer) => Deactivate();

    public void OnPointerClick(Pointer pointer) => _menu?.NotifyPointerClick(_index);

    public void Dispose() => (_menu, background) = (null, null);

    void Show(Sprite sprite, float alpha, Color colour, Color outline)
    {
        if (background == null) return;
        background.Sprite = sprite;
        background.Color = Color.White.WithAlpha(alpha);
        (label.Color, label.OutlineColor) = (colour, outline);
    }
}
