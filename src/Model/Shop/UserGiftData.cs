/*
 * Represents a gift as a Product with its own id and dates, and sorts it into a filter group. The
 * product type decides the group, except that items are split further by their category and souls
 * by their type. Those two cases need a master row for productNumber. An Item of category Fever
 * thus becomes FeverItem, while an unlisted type or category ends as Item.
 */
using System;

namespace Halvo.Models.Data;

public class UserGiftData : IdentifiableLong, Product
{
    public long id { get; set; }
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public string explanation { get; set; }
    public DateTime? expiresAt { get; set; }
    public DateTime createdAt { get; set; }

    /// <summary>How the present box groups it.</summary>
    public Gift.FilterType GetGiftCategory() => productType switch
    {
        Product.Type.Coin => Gift.FilterType.Coin,
        Product.Type.Item => ItemData.Get(productNumber)!.category switch
        {
            Item.Category.GachaTicket => Gift.FilterType.GachaTicket,
            Item.Category.Fever => Gift.FilterType.FeverItem,
            Item.Category.StarPiece => Gift.FilterType.StarPiece,
            _ => Gift.FilterType.Item,
        },
        Product.Type.BattleItem => Gift.FilterType.BattleItem,
        Product.Type.Stone => Gift.FilterType.Stone,
        Product.Type.Soul => SoulData.Get(productNumber)!.type == Soul.Type.Common ? Gift.FilterType.CommonSoul : Gift.FilterType.Soul,
        Product.Type.SkillCard => Gift.FilterType.SkillCard,
        Product.Type.Ruby => Gift.FilterType.Ruby,
        _ => Gift.FilterType.Item,
    };
}
