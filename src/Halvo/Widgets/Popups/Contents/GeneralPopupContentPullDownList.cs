/*
 * Holds the row template that GeneralPopupContentPullDown.Fill puts into each row's data.
 */
using Engine;

namespace Halvo;

public sealed class GeneralPopupContentPullDownList : ResizableScrollList<GeneralPopupContentPullDownListData>
{
    [Layout] public GeneralPopupContentPullDownListItem itemTemplate { get; private set; } = null!;
}
