/*
 * Shows one word on a plate and reports a tap on it to the menu by index. The menu calls Setup and
 * then SetStyle, which draws the resting look; from then on pointer events switch between Activate
 * and Deactivate, and both end in Show. The word itself is kept in the label, where the menu reads
 * it back through text.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>One word of the menu.</summary>
public sealed class BattleEmoticonItem : Component, IUiComponent, IPointerDown, IPointerUp, IPointerExit, IPointerClick, IDisposable
{
    static readonly Color normalText = Color.Parse("#B9B5A8"), normalOutline = Color.Parse("#252222");
    static readonly Color pressedText = Color.Parse("#FEF6DF"), pressedOutline = Color.Black;

    /// <summary>By turns.</summary>
    [Layout] Sprite[] normal = [];

    [Layout] Sprite pressed = null!;
    [Layout, DummyText] Text label = null!;
    [Layout] Image? background = null;

    BattleEmoticonMenu? _menu;
    int _index;
    BattleEmoticonMenu.Style _style;

    public string text => label.Value;

    public UiRect rectTransform => Rect;

    public float height => Rect.Height;

    public void Setup(string text, BattleEmoticonMenu menu, int index)
    {
        label.Value = text;
        (_menu, _index) = (menu, index);
    }

    public void SetStyle(BattleEmoticonMenu.Style style)
    {
        _style = style;
        Deactivate();
    }

    public void Activate() => Show(pressed, 1, pressedText, pressedOutline);

    /// <summary>In a battle rows are seen through, by turns more and less.</summary>
    public void Deactivate()
    {
        // Index and style must be set by now, as both choose the look. With two plates, word 3
        // takes plate 1 and, in the Ingame style, alpha 0.5, while word 2 takes plate 0 and 0.7.
        // The array needs at least one sprite, since the modulo fails on zero.
        var plate = normal[_index % normal.Length];
        if (_style == BattleEmoticonMenu.Style.Result) Show(plate, 1, pressedText, pressedOutline);
        else Show(plate, _style == BattleEmoticonMenu.Style.Matching ? 1 : _index % 2 == 0 ? 0.7f : 0.5f, normalText, normalOutline);
    }

    public void SetX(float x) => Rect.SetAnchoredPositionX(x);

    public void OnPointerDown(Pointer pointer) => Activate();

    public void OnPointerUp(Pointer pointer) => Deactivate();

    public void OnPointerExit(Pointer pointer) => Deactivate();

    public void OnPointerClick(Pointer pointer) => _menu?.NotifyPointerClick(_index);

    public void Dispose() => (_menu, background) = (null, null);

    void Show(Sprite sprite, float alpha, Color colour, Color outline)
    {
        // Dispose clears background, so a pointer event that still comes after it changes nothing,
        // the label's colours included.
        if (background == null) return;
        background.Sprite = sprite;
        background.Color = Color.White.WithAlpha(alpha);
        (label.Color, label.OutlineColor) = (colour, outline);
    }
}
