/*
 * Puts an item in a collection for the period startAt to endAt, with its order and tradability.
 */
using System;

namespace Halvo.Models.Data;

public partial class CollectionData : MasterRow<CollectionData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public int itemId { get; set; }
    public int sortOrder { get; set; }
    public bool isTradable { get; set; }
}
