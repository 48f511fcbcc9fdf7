/*
 * Per-user collection state: how often rewards and cards were exchanged, and which parts are
 * wished for until when. The wish record comes in a minimum form and in one that adds the user it
 * belongs to.
 */
using System;

namespace Halvo.Models.Data;

public class UserCollectionExchangeCountData : IdentifiableLong
{
    public long id { get; set; }
    public int collectionId { get; set; }
    public int collectionIncentiveId { get; set; }
    public int exchangeCount { get; set; }
}

/// <summary>
/// Has no id of its own; an entry is told apart by the card it counts.
/// </summary>
public class UserCollectionCardCountData
{
    public int collectionExchangeCardId { get; set; }
    public int exchangeCount { get; set; }
}

public class UserCollectionWishMinimumData : IdentifiableLong
{
    public long id { get; set; }
    public int collectionPartsId { get; set; }
    public int amount { get; set; }
    public DateTime expiresAt { get; set; }
}

public class UserCollectionWishWithUserData : UserCollectionWishMinimumData
{
    public UserMinimumData user { get; set; }

    /// <summary>
    /// Resolved from the inherited part id on each read, and null when that part has no row.
    /// </summary>
    public CollectionPartsData? collectionPartsData => CollectionPartsData.GetById(collectionPartsId);
}
