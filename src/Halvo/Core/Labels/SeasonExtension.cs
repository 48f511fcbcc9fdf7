/*
 * Names the phases of a season for display; an unlisted term gives an empty text.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class SeasonExtension
{
    public static string GetLabel(this Season.TermNumber term) => term switch
    {
        Season.TermNumber.OffSeason => "オフシーズン",
        Season.TermNumber.Suppression => "制圧フェーズ",
        Season.TermNumber.Recapture => "奪還フェーズ",
        _ => "",
    };
}
