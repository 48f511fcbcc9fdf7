using System;
using Engine;

namespace Halvo;

public sealed class DebugUiButton : DebugUiControl
{
    const float LineSpacing = 0.2f;

    readonly bool _rotateToVertical;

    public DebugUiButton(string text, float width, float height, bool rotateToVertical) : base(string.IsNullOrEmpty(text) ? "Button" : text)
    {
        (this.text, _rotateToVertical, eventEnabled, borderEnabled) = (text, rotateToVertical, true, true);
        SetSize(width, height);
    }

    public string text { get; set; }

    public Action? onClick { get; set; }

    public Color32 textColor { get; set; } = Color32.White;

    public Color32 pointerDownTextColor { get; set; } = Color32.Black;

    public Color32 color { get; set; } = new(0, 0, 0, 192);

    public Color32 pointerDownColor { get; set; } = new(192, 192, 96, 192);

    /// <summary>Instead of the plain ground.</summary>
    public Texture? texture { get; set; }

    /// <summary>The same, unless there is a texture.</summary>
    public Sprite? sprite { get; set; }

    public bool clickable
    {
        get => eventEnabled;
        set => eventEnabled = value;
    }

    protected override void Update()
    {
        if (hasJustClicked) onClick?.Invoke();
    }

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        var (x, y, b) = (localLeftX + offsetX, localTopY + offsetY, borderWidth);
        renderer.color = isPointerDown ? pointerDownColor : color;
        if (texture != null) renderer.AddTexturedRectangle(x + b, y + b, width - 2 * b, height - 2 * b, texture);
        else if (sprite != null) renderer.AddSprite(x + b, y + b, width - 2 * b, height - 2 * b, sprite);
        else renderer.AddRectangle(x + b, y + b, width - 2 * b, height - 2 * b);
        DrawTextAuto(renderer, text, isPointerDown ? pointerDownTextColor : textColor, x + 2 * b, y + 2 * b, width - 4 * b, height - 4 * b, _rotateToVertical, LineSpacing);
    }
}
