using Engine;

namespace Halvo;

/// <summary>A row of a <see cref="TableView"/>.</summary>
public class TableViewCell : BaseScript, IUiComponent
{
    /// <summary>Cells with the same one take each other's place; those without are made anew each time.</summary>
    [Layout] public string reuseIndentifier { get; set; } = "";

    public bool isReusable => reuseIndentifier != "";

    public float width
    {
        get => Element.PreferredWidth;
        set => Element.PreferredWidth = value;
    }

    public float height
    {
        get => Element.PreferredHeight;
        set => Element.PreferredHeight = value;
    }

    public bool isVisible
    {
        get => Group.Alpha != 0;
        set => Group.Alpha = value ? 1 : 0;
    }

    LayoutElement Element => Object.GetOrAdd<LayoutElement>();

    CanvasGroup Group => Object.GetOrAdd<CanvasGroup>();
}
