using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What one kind of draw costs now and what the player has of it: button, question and request ask here.</summary>
public readonly record struct GachaPrice(GachaData gacha, bool isMultiple)
{
    /// <summary>How often this kind of draw was made; below 0 when nobody has told.</summary>
    public int count => isMultiple ? MyUserData.GetMultiDrawCount(gacha.id) : MyUserData.GetSingleDrawCount(gacha.id);

    public int regular => isMultiple ? gacha.multipleRequiredAmount ?? 0 : gacha.requiredAmount;

    public int? first => isMultiple ? gacha.firstMultipleRequiredAmount : gacha.firstRequiredAmount;

    public bool isFirst => first != null && count == 0;

    public int amount => isFirst ? first!.Value : regular;

    public bool isLimitReached => gacha.limitedCount is { } limit && count >= limit;

    /// <summary>Stones, or tickets of this gacha.</summary>
    public int held => gacha.consumeType switch
    {
        Gacha.ConsumeType.Stone => MyUserData.Instance?.stoneHavingAmount ?? 0,
        Gacha.ConsumeType.Ticket when gacha.ticketItemId is { } ticket => MyUserData.Instance?.userItems.FirstOrDefault(item => item.itemId == ticket)?.havingAmount ?? 0,
        _ => 0,
    };

    public bool isShort => held < amount;

    /// <summary>Over the button: what the first draw saves, or which draw of a limited number it is; null for neither.</summary>
    public string? note => count < 0 ? null
        : isFirst ? $"初回{Discount(first!.Value, regular)}%OFF"
        : gacha.limitedCount != null ? $"{count + 1}回目"
        : null;

    /// <summary>In single precision, as the shop has always counted: the result may be one above the exact percentage.</summary>
    public static int Discount(int first, int regular)
    {
        var share = (float)first / regular;
        var percent = share * 100f;
        return 100 - (int)percent;
    }
}
