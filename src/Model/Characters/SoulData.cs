/*
 * Soul master row, plus the record that states how many of a soul something costs. A soul can
 * present itself as a product.
 */
namespace Halvo.Models.Data;

public class SoulData : MasterRow<SoulData>
{
    public string name { get; set; }
    public Soul.Type type { get; set; }
    public Soul.Category category { get; set; }
    public int imageId { get; set; }
    public string explanation { get; set; }
    public int grade { get; set; }

    private ProductData? _productData;

    /// <summary>
    /// Built from this row on first access, then the same instance is returned each time.
    /// </summary>
    public ProductData productData => _productData ??= new ProductData(this);
}

public class RequiredSoulData
{
    public int soulId { get; set; }
    public int requiredAmount { get; set; }

    /// <summary>
    /// Looked up anew on each call, and null when soulId has no row.
    /// </summary>
    public SoulData? GetSoulData() => SoulData.Get(soulId);
}
