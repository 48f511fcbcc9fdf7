using Halvo.Models.World;

namespace Halvo.Server;

sealed class CardEnhance() : PostCall("skill_card/enhance", refresh: true)
{
    public override object? Answer(Request request)
    {
        var (master, card) = (request.Master, Owned.Card(request.Player, request.Input.Long("skill_card_id")));
        var skill = master.Skills[card.SkillId];
        var (present, next) = (master.Level(skill, card.Level), master.Level(skill, card.Level + 1));
        Refusal.When(present == null || next == null, "これ以上強化できません。");
        Refusal.When(card.Got < next!.requiredTotalSkillCardCount, "同じスキルカードの枚数が足りません。");
        request.Bank.PayCoins(present!.requiredCoinToNextLevel);
        request.Bank.PaySouls(present.requiredSoulToNextLevelInfo ?? []);
        card.Level++;
        card.UpdatedAt = request.Now;
        request.Player.Record.Count(WorldCounter.CardEnhanced);
        return null;
    }
}
