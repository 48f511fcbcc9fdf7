namespace Halvo;

public sealed class HalvoShield
{
    public Shield networkingShield { get; } = new();

    public LoadingShield loadingShield { get; } = new();
}
