/*
 * Holds size wishes for one object and a switch that takes it out of its group. LayoutSizes reads
 * the four sizes and LayoutGroup.Counts reads Ignore, both only while this component is enabled.
 * Changing a value marks the rectangle, so that the groups and fitters above lay out again.
 */
namespace Engine;

/// <summary>Overrules what the other components of its object say about their size. -1 = no opinion.</summary>
[PageElement]
public class LayoutElement : Component, IUiComponent
{
    float minWidth = -1;
    float minHeight = -1;
    float preferredWidth = -1;
    float preferredHeight = -1;
    bool ignore;

    [Layout]
    public float MinWidth
    {
        get => minWidth;
        set => Set(ref minWidth, value);
    }

    [Layout]
    public float MinHeight
    {
        get => minHeight;
        set => Set(ref minHeight, value);
    }

    [Layout]
    public float PreferredWidth
    {
        get => preferredWidth;
        set => Set(ref preferredWidth, value);
    }

    [Layout]
    public float PreferredHeight
    {
        get => preferredHeight;
        set => Set(ref preferredHeight, value);
    }

    /// <summary>The group above leaves this object where it is.</summary>
    [Layout]
    public bool Ignore
    {
        get => ignore;
        set
        {
            if (ignore == value) return;
            ignore = value;
            Layout.Mark(Rect);
        }
    }

    /// <summary>
    /// Switching on or off changes which sizes apply and whether Ignore holds, so both need a new
    /// layout.
    /// </summary>
    protected override void OnEnable() => Layout.Mark(Rect);

    protected override void OnDisable() => Layout.Mark(Rect);

    /// <summary>
    /// An equal value marks nothing; without an object there is no rectangle to mark yet, and only
    /// the field is stored.
    /// </summary>
    void Set(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        if (Object != null) Layout.Mark(Rect);
    }
}
