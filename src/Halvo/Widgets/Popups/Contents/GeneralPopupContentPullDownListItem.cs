/*
 * Writes the row's text on its button when the data changes, and on a tap passes the row's index
 * to the handler in that data.
 */
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class GeneralPopupContentPullDownListItem : ResizableScrollListItem<GeneralPopupContentPullDownListData>
{
    [Layout] Vector2 itemSize = default;
    [Layout] GenericButton button = null!;

    /// <summary>
    /// The size comes from the layout, so a long text does not make its row higher.
    /// </summary>
    public override Vector2 OnUpdateSize() => itemSize;

    [Layout] public void OnClickItem() => data!.onClickItem(data.index);

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        button.text = data!.text;
    }
}
