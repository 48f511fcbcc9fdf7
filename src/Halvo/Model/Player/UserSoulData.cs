/*
 * Counts how many of a soul one user holds.
 */
namespace Halvo.Models.Data;

public partial class UserSoulData : IdentifiableLong
{
    public long id { get; set; }
    public long userId { get; set; }
    public int soulId { get; set; }
    public int havingAmount { get; set; }
}
