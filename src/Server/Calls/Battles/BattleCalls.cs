namespace Halvo.Server;

static class BattleCalls
{
    public static readonly Call[] All =
    [
        new BattlePreInfo(), new BattleInfo(), new LoadingCompleted(), new ChangeInitialPosition(), new BattleMove(), new BattleSkill(), new BattleChainBurst(),
        new BattleProceedOrder(), new BattleAiAction(), new FinishAnimation(), new SwitchAiModeOn(), new ToActive(), new ToActiveSelection(),
        new Emoticon("battle/communication/public_emoticon", isPublic: true), new Emoticon("battle/communication/private_emoticon", isPublic: false), new Talk(),
        new BattleResult(), new ArenaBattleResult(),
    ];
}
