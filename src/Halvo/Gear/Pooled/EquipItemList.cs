namespace Halvo;

/// <summary>The player's gear with a row for every piece.</summary>
public sealed class EquipItemList : ItemList<EquipItemListContent>;
