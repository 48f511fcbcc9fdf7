using System.Numerics;

namespace Engine;

public partial class Text
{
    /// <summary>The line before a unit of the text, in the coordinates of the rectangle: where a caret stands. Its width is 0.</summary>
    public Area CaretAt(int index)
    {
        if (Font == null) return new Area(Rect.Area.X, Rect.Area.Y, 0, Rect.Height);
        var place = Arrange();
        var number = 0;
        while (number < layout.LineCount - 1 && index >= layout.Lines[number].End) number++;
        ref readonly var line = ref layout.Lines[number];
        var x = 0f;
        if (index < line.End) x = layout.Cells[index].X;
        else if (line.End > line.Start) x = layout.Cells[line.End - 1].X + layout.Cells[line.End - 1].Advance;
        var top = place.Top(layout) - line.Top * place.Shrink;
        var height = line.Height * place.Shrink;
        return new Area(place.Start(line) + x * place.Shrink, top - height, 0, height);
    }

    /// <summary>The unit before which a caret stands that is put at a point.</summary>
    public int IndexAt(Vector2 point)
    {
        if (Font == null) return 0;
        var place = Arrange();
        var top = place.Top(layout);
        var number = 0;
        while (number < layout.LineCount - 1 && point.Y < top - layout.Lines[number + 1].Top * place.Shrink) number++;
        ref readonly var line = ref layout.Lines[number];
        var x = (point.X - place.Start(line)) / place.Shrink;
        for (var i = line.Start; i < line.End; i++)
        {
            ref readonly var cell = ref layout.Cells[i];
            if (cell.Kind == CellKind.LineEnd || cell.Kind != CellKind.None && x < cell.X + cell.Advance / 2) return i;
        }
        // Behind the last unit of a wrapped line the caret would stand in the next one.
        return number < layout.LineCount - 1 && line.End > line.Start ? line.End - 1 : line.End;
    }
}
