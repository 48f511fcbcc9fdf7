/*
 * Names the two orders for gifts, received and expiry; other values give an empty text.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class GiftSortTypeExtension
{
    public static string GetButtonString(this Gift.SortType type) => type switch
    {
        Gift.SortType.CreatedAt => "入手順",
        Gift.SortType.ExpiresAt => "受取期限順",
        _ => "",
    };
}
