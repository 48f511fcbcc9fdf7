/*
 * Describes a product waiting as a gift for a user, with its amount and explanation; a null
 * expiresAt means no expiry.
 */
using System;

namespace Halvo.Models.Data;

public partial class UserGiftData : IdentifiableLong, Product
{
    public long id { get; set; }
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public string explanation { get; set; }
    public DateTime? expiresAt { get; set; }
    public DateTime createdAt { get; set; }
}
