using System;
using System.Numerics;

namespace Engine;

/// <summary>Draws caret, selection and the line under an unfinished input on top of a text.</summary>
sealed class CaretView : Graphic
{
    const float Blink = 0.53f;

    double since;
    int start;
    int end;
    int caret;
    int underlineStart;
    int underlineEnd;
    int version = -1;

    public Text Text { get; set; } = null!;

    /// <summary>Shows places of the text as it is drawn. A moved caret is visible at once.</summary>
    public void Show(int caret, int start, int end, int underlineStart, int underlineEnd)
    {
        since = Time.UnscaledNow;
        (this.caret, this.start, this.end, this.underlineStart, this.underlineEnd) = (caret, start, end, underlineStart, underlineEnd);
        MarkVertices();
    }

    protected override void OnCreate()
    {
        Touchable = false;
        Rect.Stretch();
    }

    protected override void OnLateUpdate()
    {
        var phase = (int)((Time.UnscaledNow - since) / Blink) & 1;
        if (phase == version) return;
        version = phase;
        MarkVertices();
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        var color = Text.Color;
        var white = new Area(0, 0, 1, 1);
        // The pivot may differ from the text's; both cover the same area.
        var shift = Rect.Area.Min - Text.Rect.Area.Min;
        for (var i = start; i < end; i++) mesh.AddQuad(Moved(LetterAt(i), shift), white, new Color(0.25f, 0.55f, 1, 0.4f));
        for (var i = underlineStart; i < underlineEnd; i++)
        {
            var letter = Moved(LetterAt(i), shift);
            mesh.AddQuad(letter with { Height = 1.5f }, white, color);
        }
        if (version != 0 || start != end) return;
        var bar = Moved(Text.CaretAt(caret), shift);
        mesh.AddQuad(new Area(bar.X - 0.75f, bar.Y, 1.5f, bar.Height), white, color);
    }

    Area LetterAt(int index)
    {
        var here = Text.CaretAt(index);
        var next = Text.CaretAt(index + 1);
        var width = MathF.Abs(next.Y - here.Y) < 1 ? next.X - here.X : Text.Size / 2;
        return here with { Width = MathF.Max(0, width) };
    }

    static Area Moved(Area area, Vector2 by) => area with { X = area.X + by.X, Y = area.Y + by.Y };
}
