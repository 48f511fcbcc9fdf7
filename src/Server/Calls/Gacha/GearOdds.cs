using Halvo.Models.Data;

namespace Halvo.Server;

sealed class GearOdds() : GetCall("gacha/battle_item/content_list")
{
    public override object Answer(Request request)
    {
        var gacha = request.Master.Gachas.Asked(request.Input.Int("gacha_id"));
        if (gacha.contentType != Models.Data.Gacha.ContentType.BattleItem) throw Refusal.Malformed();
        var odds = new Odds(request.Master, gacha);
        return new GachaBattleItemContentListResponse
        {
            gachaRarityOddses = odds.Rarities(),
            gachaBattleItems = odds.Rows().ConvertAll(row => new GachaBattleItemData { battleItemId = row.Id, odds = row.Odds }),
            gachaContentExtraText = Drawing.Promise("1つ", []),
        };
    }
}
