using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the server has made of a wish for presents.</summary>
public sealed class PresentBoxReceivePopupParam(IEnumerable<UserGiftData> targetUserGifts, ICollection<long> receivedUserGiftIds, ICollection<Product.WarnType> warnTypes)
{
    public List<UserGiftData> receivedUserGifts { get; } = [.. targetUserGifts.Where(gift => receivedUserGiftIds.Contains(gift.id))];

    /// <summary>What there was no room for.</summary>
    public List<Gift.FilterType> overflowGiftCategory { get; } = [.. warnTypes.Select(GetCategory).OfType<Gift.FilterType>().Order()];

    public bool hasExpiredGift { get; } = warnTypes.Contains(Product.WarnType.Expired);

    static Gift.FilterType? GetCategory(Product.WarnType warning) => warning switch
    {
        Product.WarnType.BattleItemOverflow => Gift.FilterType.BattleItem,
        Product.WarnType.CoinOverflow => Gift.FilterType.Coin,
        Product.WarnType.StoneOverflow => Gift.FilterType.Stone,
        Product.WarnType.GachaTicketOverflow => Gift.FilterType.GachaTicket,
        Product.WarnType.RubyOverflow => Gift.FilterType.Ruby,
        Product.WarnType.CommonSoulOverflow => Gift.FilterType.CommonSoul,
        Product.WarnType.SoulOverflow => Gift.FilterType.Soul,
        Product.WarnType.FeverItemOverflow => Gift.FilterType.FeverItem,
        Product.WarnType.ItemOverflow => Gift.FilterType.Item,
        Product.WarnType.StarPieceOverflow => Gift.FilterType.StarPiece,
        Product.WarnType.UserSymbolOverflow => Gift.FilterType.UserSymbol,
        _ => null,
    };
}
