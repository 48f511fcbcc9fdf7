using System;

namespace Engine;

/// <summary>
/// A text in a rectangle. Lines break in canvas units, the same on every screen; letters are drawn for the size in which they appear.
/// What is set counts before what the style says, whichever came first.
/// </summary>
[PageElement]
public partial class Text : Graphic, ILayoutSize
{
    TextStyle? style;
    string value = "";
    Font? font;
    float? size;
    float? lineSpacing;
    float? outline;
    Color? outlineColor;
    Align align = Align.Left;
    bool hasFont;
    bool hasColor;
    bool wrap = true;
    bool overflow = true;
    bool richText = true;
    bool shrink;
    bool snapToPixels = true;

    [Layout]
    public TextStyle? Style
    {
        get => style;
        set
        {
            if (style == value) return;
            style = value;
            if (!hasColor) base.Color = value?.Color ?? Color.White;
            MarkText();
        }
    }

    [Layout("text")]
    public virtual string Value
    {
        get => value;
        set
        {
            value ??= "";
            if (this.value == value) return;
            this.value = value;
            MarkText();
        }
    }

    /// <summary>The main font unless set; nothing is drawn without one.</summary>
    [Layout]
    public Font? Font
    {
        get => (hasFont ? font : style?.Font ?? Engine.Font.Main).OrNull();
        set
        {
            if (hasFont ? font == value : value == null && Font == null) return;
            (font, hasFont) = (value, true);
            MarkText();
        }
    }

    /// <summary>Height of the letters in canvas units.</summary>
    [Layout("fontSize")]
    public float Size
    {
        get => size ?? style?.Size ?? 22;
        set => SetText(ref size, value);
    }

    [Layout]
    public override Color Color
    {
        get => base.Color;
        set
        {
            hasColor = true;
            base.Color = value;
        }
    }

    /// <summary>A factor on the distance of lines.</summary>
    [Layout]
    public float LineSpacing
    {
        get => lineSpacing ?? style?.LineSpacing ?? 1;
        set => SetText(ref lineSpacing, value);
    }

    [Layout]
    public Align Align
    {
        get => align;
        set
        {
            if (align == value) return;
            align = value;
            MarkVertices();
        }
    }

    /// <summary>Lines end at the edge of the rectangle.</summary>
    [Layout]
    public bool Wrap
    {
        get => wrap;
        set => SetText(ref wrap, value);
    }

    /// <summary>Lines that do not fit below the rectangle are shown nevertheless.</summary>
    [Layout]
    public bool Overflow
    {
        get => overflow;
        set
        {
            if (overflow == value) return;
            overflow = value;
            MarkVertices();
        }
    }

    /// <summary>Tags count. Off for text that comes from people.</summary>
    [Layout]
    public bool RichText
    {
        get => richText;
        set => SetText(ref richText, value);
    }

    /// <summary>A text that is too long for its rectangle becomes smaller.</summary>
    [Layout]
    public bool Shrink
    {
        get => shrink;
        set
        {
            if (shrink == value) return;
            shrink = value;
            MarkVertices();
        }
    }

    /// <summary>The corner that holds the text is put on whole pixels while it rests.</summary>
    [Layout]
    public bool SnapToPixels
    {
        get => snapToPixels;
        set
        {
            if (snapToPixels == value) return;
            snapToPixels = value;
            MarkMaterial();
        }
    }

    /// <summary>Full width of the line under the letters; half of it shows.</summary>
    [Layout("outline")]
    public float OutlineWidth
    {
        get => outline ?? (style == null ? 0 : style.Outline + style.OutlinePart * Size);
        set
        {
            if (outline == value) return;
            outline = value;
            MarkVertices();
        }
    }

    [Layout]
    public Color OutlineColor
    {
        get => outlineColor ?? style?.OutlineColor ?? Color.Black;
        set
        {
            if (outlineColor == value) return;
            outlineColor = value;
            MarkVertices();
        }
    }

    /// <summary>What the source leaves to its style, its copy does too.</summary>
    internal override void FinishCopy(Component source)
    {
        var text = (Text)source;
        (font, size, lineSpacing, outline, outlineColor) = (text.font, text.size, text.lineSpacing, text.outline, text.outlineColor);
        (hasFont, hasColor) = (text.hasFont, text.hasColor);
    }

    void SetText<T>(ref T? field, T set) where T : struct, IEquatable<T>
    {
        if (field is { } present && present.Equals(set)) return;
        field = set;
        MarkText();
    }

    void SetText(ref bool field, bool set)
    {
        if (field == set) return;
        field = set;
        MarkText();
    }
}
