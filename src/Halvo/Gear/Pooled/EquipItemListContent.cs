using Engine;

namespace Halvo;

/// <summary>A piece of gear in a list with a row for each.</summary>
public sealed class EquipItemListContent : ItemListContent
{
    [Layout] EquipBattleItem cell = null!;

    public override void Setup(BattleItemListItemParam param) => cell.Setup((EquipItemListItemParam)param);
}
