using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A vote that may be worth nothing is asked about first.</summary>
static class SpotVoting
{
    public static void Ask(SeasonSpotForListData spot, bool isPossibilityOfInvalidVotes, Action vote)
    {
        var warning = isPossibilityOfInvalidVotes ? "抗争の結果によっては\n無効票になる場合があります。\n\n本当に投票しますか？"
            : spot.spotData?.spotType == Spot.SpotType.Home ? "本拠地で勝利した場合でも、拠点を奪うことはできません。※支配度は半減します。\n\n本当に投票しますか？" : "";
        if (warning == "") vote();
        else PopupUtil.ShowConfirm("投票", warning, isOk =>
        {
            if (isOk) vote();
        });
    }
}
