/*
 * Defines souls and the amounts required of them. RequiredSoulData points at a soul by soulId, and
 * UserSoulData.havingAmount is the owned counterpart of requiredAmount.
 */
namespace Halvo.Models.Data;

public partial class SoulData : MasterRow<SoulData>
{
    public string name { get; set; }
    public Soul.Type type { get; set; }
    public Soul.Category category { get; set; }
    public int imageId { get; set; }
    public string explanation { get; set; }
    public int grade { get; set; }
}

public partial class RequiredSoulData
{
    public int soulId { get; set; }
    public int requiredAmount { get; set; }
}
