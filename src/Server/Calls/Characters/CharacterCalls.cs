namespace Halvo.Server;

static class CharacterCalls
{
    public static readonly Call[] All =
    [
        new GearEquip(), new GearUnequip(), new AccessoryEquip(), new RecommendEquip(), new VisualEquip(), new TirednessRecover(), new DeckChange(),
        new GrowthUnlocked(), new GrowthMax(), new GrowthUnlock(), new LimitBreak(), new ReceiveTutorialSouls(),
        new CardEnhance(), new GearEnhance(), new GearSell(),
    ];
}
