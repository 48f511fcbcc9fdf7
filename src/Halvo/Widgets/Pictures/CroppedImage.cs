using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Shows a part of its picture: one that is set, or as much as fills the rectangle without bending it.</summary>
public class CroppedImage : Graphic
{
    [Layout("sprite")] Sprite? picture = null;

    /// <summary>The part that shows, 0 to 1 from the lower left corner.</summary>
    [Layout("normalizedRect")] Area part = new(0, 0, 1, 1);

    [Layout("autoMode")] AutoMode mode = AutoMode.Disabled;

    /// <summary>Which part stays when the picture is too large.</summary>
    public enum AutoMode
    {
        Disabled = 0,
        TopLeft = 1,
        TopCenter = 2,
        TopRight = 3,
        CenterLeft = 4,
        CenterCenter = 5,
        CenterRight = 6,
        BottomLeft = 7,
        BottomCenter = 8,
        BottomRight = 9,
    }

    public Sprite? sprite => picture.OrNull();

    public override Texture? MainTexture => sprite?.Texture;

    public Area normalizedRect
    {
        get => part;
        set
        {
            if (mode != AutoMode.Disabled)
            {
                Debug.LogError("AutoMode is not Disabled. normalizedRet_set() ignored.");
                return;
            }
            part = value;
            MarkVertices();
        }
    }

    public AutoMode autoMode
    {
        get => mode;
        set
        {
            mode = value;
            CalcRect();
        }
    }

    public void ReplaceSprite(Sprite? sprite)
    {
        picture = sprite;
        if (mode != AutoMode.Disabled) CalcRect();
        MarkAll();
    }

    /// <summary>Not repeated by itself when the rectangle changes.</summary>
    public void CalcRect()
    {
        var own = Rect.Width / Rect.Height;
        var wanted = sprite is { } shown ? shown.Size.X / shown.Size.Y : 1;
        var size = own < wanted ? new Vector2(own / wanted, 1) : new Vector2(1, wanted / own);
        var place = mode == AutoMode.Disabled
            ? part.Min
            // Columns from the left, rows from the top, three each.
            : new Vector2(((int)mode - 1) % 3, 2 - ((int)mode - 1) / 3) / 2 * (Vector2.One - size);
        part = new Area(place.X, place.Y, size.X, size.Y);
        MarkVertices();
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        var whole = sprite?.Uv ?? new Area(0, 0, 1, 1);
        var min = whole.Min + whole.Size * part.Min;
        var size = whole.Size * part.Size;
        mesh.AddQuad(new Area(-Rect.Pivot.X * Rect.SizeDelta.X, -Rect.Pivot.Y * Rect.SizeDelta.Y, Rect.SizeDelta.X, Rect.SizeDelta.Y),
            new Area(min.X, min.Y, size.X, size.Y), Color);
    }
}
