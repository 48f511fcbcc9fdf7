using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>The three shields that keep touches away: an invisible one, one for waiting on the server, one for loading.</summary>
public sealed class HalvoShield : Component
{
    readonly HashSet<ShieldObject> holders = [];

    [Layout] public Shield clearShield { get; set; } = null!;

    [Layout] public NetworkShield networkingShield { get; set; } = null!;

    [Layout] public LoadingShield loadingShield { get; set; } = null!;

    internal void Add(ShieldObject holder) => holders.Add(holder);

    internal void Remove(ShieldObject holder) => holders.Remove(holder);

    /// <summary>For the title: whoever still holds a shield has gone with his screen, perhaps in the middle of something.</summary>
    public void ReleaseAll()
    {
        foreach (var holder in holders.ToList()) holder.Disable();
    }

    /// <summary>The loading shield shows this faction's emblem from now on.</summary>
    public void SetFaction(int factionId) => loadingShield.SetFaction(factionId);
}
