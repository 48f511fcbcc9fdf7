using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The standard button as it is seen: a slanted plate above its shadow, into which the finger pushes it.</summary>
public class PlateButton : GenericButton
{
    const double PressSeconds = 0.06;
    const double ReturnSeconds = 0.08;
    const double SettleSeconds = 0.04;
    const float SignShare = 0.58f;
    const float SignGap = 10;

    static readonly Color _off = Color.Parse("#6A6278");

    /// <summary>Everything that moves: the picture and what lies on it.</summary>
    [Layout] UiRect? face = null;

    [Layout] Image? shadow = null;
    [Layout] Image? icon = null;

    ButtonPlate? look;
    ButtonPlate? highlightLook;
    Tween? movement;
    bool isDown;
    Sprite? plainSign;
    Sprite? inkedSign;

    /// <summary>Colour and size of the plate: "yellow_medium".</summary>
    [Layout]
    public string plate
    {
        get;
        set
        {
            look = value == "" ? null : ButtonPlate.Get(value);
            field = value;
            ShowFace();
        }
    } = "";

    /// <summary>The plate of a highlighted button.</summary>
    [Layout]
    public string highlightPlate
    {
        get;
        set
        {
            highlightLook = value == "" ? null : ButtonPlate.Get(value);
            field = value;
            ShowFace();
        }
    } = "";

    /// <summary>The size of the words where the plate's own does not do.</summary>
    [Layout]
    public float letters
    {
        get;
        set
        {
            field = value;
            ShowFace();
        }
    }

    ButtonPlate? Look => isHighlighted && highlightLook != null ? highlightLook : look;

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

    public override void SetHighlighted(bool highlighted)
    {
        base.SetHighlighted(highlighted);
        ShowFace();
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        if (isTriggerable) Push();
    }

    public override void OnPointerUp(Pointer pointer)
    {
        base.OnPointerUp(pointer);
        LetGo();
    }

    public override void OnPointerExit(Pointer pointer)
    {
        base.OnPointerExit(pointer);
        LetGo();
    }

    protected override void Format()
    {
        movement?.Kill();
        isDown = false;
        if (face != null) face.AnchoredPosition = Vector2.Zero;
        ShowFace();
        base.Format();
    }

    protected override void OnSetInteractable()
    {
        base.OnSetInteractable();
        if (!isInteractable) LetGo();
        ShowFace();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaceSign();
    }

    void Push()
    {
        if (isDown || face == null || Look is not { } plate) return;
        isDown = true;
        ShowFace();
        // One unit of the shadow stays free of the edge, or the outlines would run together.
        movement?.Kill();
        movement = face.MoveTo(plate.Drop - 1, 1 - plate.Drop, PressSeconds).Unscaled();
    }

    /// <summary>Springs a little too far, and back.</summary>
    void LetGo()
    {
        if (!isDown || face == null) return;
        isDown = false;
        ShowFace();
        movement?.Kill();
        movement = new Sequence().Append(face.MoveTo(-2, 2, ReturnSeconds)).Append(face.MoveTo(0, 0, SettleSeconds)).Unscaled();
    }

    void ShowFace()
    {
        if (Look is not { } plate) return;
        if (Picture != null) Picture.Sprite = !isInteractable ? plate.Disabled : isDown ? plate.Pressed : plate.Face;
        if (Label != null) Label.Style = plate.GetLabel(isInteractable, letters);
        if (letters > 0 && Label != null) Label.Size = letters;
        ShowSign(plate);
        if (shadow == null) return;
        shadow.Enabled = isInteractable;
        shadow.Sprite = plate.Shadow;
        shadow.Rect.AnchoredPosition = new Vector2(plate.Drop, -plate.Drop);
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
