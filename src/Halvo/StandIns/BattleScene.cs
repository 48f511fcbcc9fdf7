namespace Halvo;

public sealed class BattleScene
{
    public static BattleScene? instance { get; set; }

    public string? CriticalError { get; private set; }

    public void OnCriticalError(string message) => CriticalError = message;
}
