using System;
using Engine;

namespace Halvo;

/// <summary>Something that the shop gives for treasures or for pieces of stars.</summary>
public abstract class ExchangeOffer(SceneObject itemPrefab, int id, string name, int requiredAmount, int exchangeLimitedCount, int exchangedCount) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public int id { get; } = id;

    public string name { get; } = name;

    public int requiredAmount { get; } = requiredAmount;

    /// <summary>How often it has been taken.</summary>
    public int exchangedCount { get; set; } = exchangedCount;

    /// <summary>What the player can pay with.</summary>
    public int havingAmount { get; set; }

    public bool isLimited { get; } = exchangeLimitedCount > 0;

    public int remaining => exchangeLimitedCount - exchangedCount;

    /// <summary>The player has no use for more.</summary>
    public virtual int tradable => int.MaxValue;

    public int maxCount => Math.Max(0, Math.Min(requiredAmount > 0 ? havingAmount / requiredAmount : 0, Math.Min(isLimited ? remaining : int.MaxValue, tradable)));
}
