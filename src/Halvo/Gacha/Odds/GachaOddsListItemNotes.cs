/*
 * Shows a titled note in a row that grows with its message.
 */
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class GachaOddsListItemNotes : ResizableScrollListItem<GachaOddsesListDataBase>
{
    const float Around = 91;

    [Layout] Text title = null!;
    [Layout] Text message = null!;

    public override Vector2 OnUpdateSize()
    {
        // The text goes in before measuring, as the height depends on it: 100 preferred gives 191.
        SetText();
        return new(668, message.PreferredHeight + Around);
    }

    protected internal override void OnDidUpdateData() => SetText();

    void SetText() => (_, title.Value, message.Value) = (GachaOddsListItemNotesData)data!;
}
