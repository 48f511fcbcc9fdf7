namespace Halvo;

public static class EquipItemListItem
{
    /// <summary>What a tap on a piece of gear does.</summary>
    public enum Mode
    {
        /// <summary>It is looked at.</summary>
        ItemList = 0,

        /// <summary>It is chosen for a sale.</summary>
        MultiSell = 1,

        /// <summary>It is chosen for the fire.</summary>
        Enhance = 2,
    }
}
