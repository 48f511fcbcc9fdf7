namespace Halvo;

public sealed class BattleLogic
{
    public bool isSettled => false;
}
