using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CardOdds() : GetCall("gacha/skill_card/content_list")
{
    public override object Answer(Request request)
    {
        var master = request.Master;
        var gacha = master.Gachas.Asked(request.Input.Int("gacha_id"));
        if (gacha.contentType != Models.Data.Gacha.ContentType.SkillCard) throw Refusal.Malformed();
        var odds = new Odds(master, gacha);
        return new GachaSkillCardContentListResponse
        {
            gachaRarityOddses = odds.Rarities(),
            gachaSkillCards = odds.Rows().ConvertAll(row => new GachaSkillCardData
            {
                skillId = row.Id,
                skillLevel = 1,
                skillValueType = master.SkillValues[row.Id].valueType,
                skillValue = CardView.Value(master.SkillValues[row.Id], 1),
                odds = row.Odds,
            }),
            gachaContentExtraText = Drawing.Promise("1枚", [.. (master.World.favours.Find(row => row.gachaId == gacha.id)?.skillIds ?? []).Select(id => master.Skills[id].name)]),
        };
    }
}
