namespace Halvo;

public sealed class BattleProceedManager
{
    public BattleLogic logic { get; } = new();
}
