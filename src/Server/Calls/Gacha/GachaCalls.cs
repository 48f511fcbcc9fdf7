namespace Halvo.Server;

static class GachaCalls
{
    public static readonly Call[] All =
    [
        new CardDraw("gacha/skill_card/draw_by_stone", Models.Data.Gacha.ConsumeType.Stone),
        new CardDraw("gacha/skill_card/draw_by_ticket", Models.Data.Gacha.ConsumeType.Ticket),
        new GearDraw("gacha/battle_item/draw_by_stone", Models.Data.Gacha.ConsumeType.Stone),
        new GearDraw("gacha/battle_item/draw_by_ticket", Models.Data.Gacha.ConsumeType.Ticket),
        new TutorialDraw(), new CardOdds(), new GearOdds(), new DrawList(),
    ];
}
