using System;
using System.Numerics;
using Engine;
using Halvo.App;

namespace Halvo;

/// <summary>The sign before the words: both together stand in the middle of the plate.</summary>
public partial class PlateButton
{
    const float SignShare = 0.58f;
    const float SignGap = 10;

    static readonly Color _off = Color.Parse("#6A6278");

    [Layout] Image? icon = null;

    Sprite? plainSign;
    Sprite? inkedSign;

    /// <summary>The name of a picture in "Widgets/Signs".</summary>
    [Layout]
    public string sign
    {
        get;
        set
        {
            field = value;
            plainSign = value == "" ? null : Assets.Load<Sprite>("Widgets/Signs/" + value);
            inkedSign = value == "" ? null : Assets.Load<Sprite>("Widgets/Signs/" + value + "_ink");
            ShowFace();
        }
    } = "";

    public override string? text
    {
        get => base.text;
        set
        {
            base.text = value;
            PlaceSign();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaceSign();
    }

    void ShowSign(ButtonPlate plate)
    {
        if (icon == null) return;
        icon.Object.Active = sign != "";
        if (sign == "") return;
        var isPlain = plate.IsLight || !isInteractable;
        icon.Sprite = isPlain ? plainSign : inkedSign;
        icon.Color = !isInteractable ? _off : isPlain ? HouseColours.Ink : Color.White;
        PlaceSign();
    }

    void PlaceSign()
    {
        if (icon == null || Label == null || sign == "") return;
        var side = MathF.Round(letters is > 0 and < 24 ? letters * 1.5f : MathF.Min(Rect.Height, 84) * SignShare);
        // Half way up, the slanted sides are an eighth of the height away from the corners.
        var margin = Rect.Height / 8 + 8;
        Label.Rect.OffsetMin = Label.Rect.OffsetMin with { X = margin + side + SignGap };
        Label.Rect.OffsetMax = Label.Rect.OffsetMax with { X = -margin };
        var words = MathF.Min(Label.PreferredWidth, Label.Rect.Width);
        // Half of what the words leave free lies before them.
        var start = Label.Rect.OffsetMin.X + (Label.Rect.Width - words) / 2;
        // Signs on colour are drawn with room for their outline.
        icon.Rect.Size = new Vector2(icon.Sprite == inkedSign ? side * 1.2f : side);
        icon.Rect.AnchoredPosition = new Vector2(start - SignGap - side / 2, 1);
    }
}
