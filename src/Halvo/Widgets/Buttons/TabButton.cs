using Engine;

namespace Halvo;

/// <summary>A tab: highlighted while its page is shown, when it may be larger and lettered in another way.</summary>
public class TabButton : GenericButton
{
    [Layout] TextStyle? normalStyle = null;
    [Layout] TextStyle? highlightStyle = null;

    [Layout] Image? icon = null;

    float? widest;
    Sprite? normalSign;
    Sprite? highlightSign;

    /// <summary>What the icon shows: the name of a picture in "Widgets/Signs".</summary>
    [Layout]
    public string sign
    {
        get;
        set
        {
            field = value;
            normalSign = value == "" ? null : Assets.Load<Sprite>("Widgets/Signs/" + value);
            highlightSign = value == "" ? null : Assets.Load<Sprite>("Widgets/Signs/" + value + "_ink");
            ShowSign();
        }
    } = "";

    /// <summary>How much wider the tab is while it is highlighted.</summary>
    [Layout] float growth = 0;

    public override void SetHighlighted(bool highlighted)
    {
        base.SetHighlighted(highlighted);
        if (Label != null) Label.Style = highlighted ? highlightStyle : normalStyle;
        ShowSign();
        if (Picture == null) return;
        widest ??= Picture.Rect.SizeDelta.X;
        Picture.Rect.SetSizeDeltaX(highlighted ? widest.Value : widest.Value - growth);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetHighlighted(isHighlighted);
    }

    void ShowSign()
    {
        if (icon != null) icon.Sprite = isHighlighted ? highlightSign : normalSign;
    }
}
