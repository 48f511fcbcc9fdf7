using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A product that the server itself makes up.</summary>
sealed record Prize(Product.Type productType, int productNumber, int amount = 1, ProductParametersData? productParameters = null) : Product;
