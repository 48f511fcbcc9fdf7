namespace Halvo;

public sealed class TapEffectManager
{
    public int factionId { get; set; }
}
