using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class GachaDetailBattleItemGridItem : GachaDetailGridItem
{
    BattleItemData _battleItem = null!;

    public override void Setup(object content)
    {
        _battleItem = (BattleItemData)content;
        ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, Object).SetData(_battleItem, isDisplayPassiveSlot: true);
    }

    [Layout] public void OnClickItem() => BattleItemDetailPopupScene.Open(sceneManager, new() { battleItemData = _battleItem });
}
