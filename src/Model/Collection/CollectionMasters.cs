/*
 * Master rows around collections: the parts that make one up, the rewards offered for it, and
 * skill cards offered during terms of their own. Rows refer to each other by id and resolve the
 * link when asked.
 */
using System;
using Halvo.Util;

namespace Halvo.Models.Data;

public class CollectionPartsData : MasterRow<CollectionPartsData>
{
    public int collectionId { get; set; }
    public int itemId { get; set; }

    /// <summary>
    /// Not cached, so each read is a lookup; null when the item has no row.
    /// </summary>
    public ItemData? itemData => ItemData.Get(itemId);

    public static CollectionPartsData? GetById(int id) => Get(id);
}

/// <summary>
/// A reward that belongs to a collection and is also a product, so code that handles products can
/// take it as it is.
/// </summary>
public class CollectionIncentiveData : MasterRow<CollectionIncentiveData>, Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int collectionId { get; set; }
    public string name { get; set; }
    public int requiredAmount { get; set; }
    public int exchangeLimitedCount { get; set; }  // below 1: no limit

    public CollectionData? collectionData => CollectionData.GetById(collectionId);
}

/// <summary>
/// The period that cards refer to by collectionCardTermId; it is separate from the term of any
/// collection.
/// </summary>
public class CollectionCardTermData : MasterRow<CollectionCardTermData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }

    public bool IsOpen(DateTime now) => now.Between(startAt, endAt);
}

public class CollectionCardData : MasterRow<CollectionCardData>
{
    public int collectionCardTermId { get; set; }
    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public Skill.ValueType skillValueType { get; set; }
    public int? skillValue { get; set; }
    public string name { get; set; }
    public int requiredAmount { get; set; }
    public int exchangeLimitedCount { get; set; }  // below 1: no limit

    private SkillData? _skillMasterData;

    /// <summary>
    /// Kept after the first successful lookup. GetTradableCardCount uses it without a null check,
    /// so skillId must name an existing skill before that is called.
    /// </summary>
    public SkillData? skillMasterData => _skillMasterData ??= SkillData.Get(skillId);

    /// <summary>Cards that the player can still use.</summary>
    public int GetTradableCardCount() => skillMasterData!.CalcGetableCardAmount();
}
