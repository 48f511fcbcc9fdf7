/*
 * Shows a row of the odds list in one of two looks: a filled category makes a heading 45 high, an
 * empty one a thing 30 high. Size and content use the same test and must stay in step.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A category, or one thing with its odds, which are shown as the server sent them.</summary>
public sealed class GachaOddsesListItemText : ResizableScrollListItem<GachaOddsesListDataBase>
{
    [Layout] SceneObject caption = null!;
    [Layout] Text category = null!;
    [Layout] SceneObject thing = null!;
    [Layout] Image band = null!;
    [Layout] Text name = null!;
    [Layout] Text type = null!;
    [Layout] Text odds = null!;

    public override Vector2 OnUpdateSize() => new(475.5f, ((GachaOddsesListItemTextData)data!).category != "" ? 45 : 30);

    protected internal override void OnDidUpdateData()
    {
        var row = (GachaOddsesListItemTextData)data!;
        caption.Active = row.category != "";
        thing.Active = row.category == "";
        band.Enabled = dataIndex % 2 == 0;
        (category.Value, name.Value, type.Value) = (row.category, row.name, row.type);
        // A heading has no odds and must not show a lone percent sign.
        odds.Value = row.odds != "" ? row.odds + "%" : "";
    }
}
