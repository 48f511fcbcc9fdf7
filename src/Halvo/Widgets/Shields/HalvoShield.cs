using Engine;

namespace Halvo;

/// <summary>The three shields that keep touches away: an invisible one, one for waiting on the server, one for loading.</summary>
public sealed class HalvoShield : Component
{
    [Layout] public Shield clearShield { get; set; } = null!;

    [Layout] public NetworkShield networkingShield { get; set; } = null!;

    [Layout] public LoadingShield loadingShield { get; set; } = null!;

    /// <summary>The loading shield shows this faction's emblem from now on.</summary>
    public void SetFaction(int factionId) => loadingShield.SetFaction(factionId);
}
