using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Something to be given, counted as everywhere: for currencies productNumber is the quantity, amount the number of bundles.</summary>
public sealed class Prize : Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
}
