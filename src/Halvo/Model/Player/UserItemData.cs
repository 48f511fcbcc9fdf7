/*
 * Counts how many of an item one user holds.
 */
namespace Halvo.Models.Data;

public partial class UserItemData : IdentifiableLong
{
    public long id { get; set; }
    public long userId { get; set; }
    public int itemId { get; set; }
    public int havingAmount { get; set; }
}
