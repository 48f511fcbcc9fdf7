/*
 * Ties a player's count of a soul to the soul's master row.
 */
namespace Halvo.Models.Data;

public class UserSoulData : IdentifiableLong
{
    public long id { get; set; }
    public long userId { get; set; }
    public int soulId { get; set; }
    public int havingAmount { get; set; }

    private SoulData? _soulMaster;

    /// <summary>
    /// A row once found is kept, so a later change of soulId goes unseen; a null is looked up
    /// again.
    /// </summary>
    public SoulData? soulMaster => _soulMaster ??= soulId < 1 ? null : SoulData.Get(soulId);

    /// <summary>
    /// Needs a soulMaster: with a soulId below 1 this throws.
    /// </summary>
    public ProductDataWithAmount productDataWithAmount => new(soulMaster!.productData, havingAmount);
}
