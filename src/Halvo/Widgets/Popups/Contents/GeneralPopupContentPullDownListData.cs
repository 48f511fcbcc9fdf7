/*
 * Carries one row's template, text, index and tap handler from GeneralPopupContentPullDown.Fill to
 * the item showing it.
 */
using Engine;

namespace Halvo;

public sealed record GeneralPopupContentPullDownListData(
    SceneObject itemPrefab, int index, string text, GeneralPopupContentPullDownListData.OnClickItemHandler onClickItem) : IResizableScrollListItemData
{
    public delegate void OnClickItemHandler(int index);
}
