using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>As many lines as its contents need.</summary>
public sealed class GachaDetailGrid : Component, IUiComponent
{
    [Layout] LayoutElement layout = null!;
    [Layout] UiRect grid = null!;
    [Layout] GachaDetailGridItem itemTemplate = null!;
    [Layout] int itemPerLine = 8;
    [Layout] float itemHeight = 160;

    public void Setup(IReadOnlyList<object> contents)
    {
        foreach (var content in contents) SceneObject.Instantiate(itemTemplate, grid.Object).Setup(content);
        layout.MinHeight = Rect.Height = grid.Height = (contents.Count + itemPerLine - 1) / itemPerLine * itemHeight;
    }
}

/// <summary>One thing that can be drawn.</summary>
public abstract class GachaDetailGridItem : BaseScript, IUiComponent
{
    public abstract void Setup(object content);
}
