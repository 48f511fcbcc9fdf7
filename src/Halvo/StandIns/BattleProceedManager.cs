namespace Halvo;

public sealed class BattleProceedManager
{
    public BattleCore.BattleLogic? logic => null;
}
