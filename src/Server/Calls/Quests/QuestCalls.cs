namespace Halvo.Server;

static class QuestCalls
{
    public static readonly Call[] All =
    [
        new PveStart(), new PveInfo(), new PveMove(), new PveSkill(), new PveAllyAction(), new PveAutoActions(), new PveChainBurst(),
        new PveProceedOrder(), new PveRetire(), new PveResult(),
    ];
}
