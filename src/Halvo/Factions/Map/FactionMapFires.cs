using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where it burns: the wars of the own faction bright, those of others only smoulder.</summary>
public sealed class FactionMapFires : Component, IUiComponent
{
    readonly List<SceneObject> _fires = [];

    [Layout] Image ownFire = null!;
    [Layout] Image farFire = null!;

    /// <summary>Small flames show where the attack comes from.</summary>
    public void Light(FactionMapViewSpotIcon icon, IEnumerable<FactionMapViewSpotIcon> neighbours)
    {
        var entries = icon.phaseWarData!.entries;
        var own = MyUserData.Instance!.user.factionId;
        var fire = entries.Exists(entry => entry.factionId == own) ? ownFire : farFire;
        var place = icon.Rect.AnchoredPosition;
        Add(fire, place - new Vector2(0, icon.radius), icon.radius / (fire == ownFire ? 48 : 62));
        foreach (var neighbour in neighbours)
        {
            if (neighbour.seasonSpotData.ownerFactionId is not { } owner || owner == icon.seasonSpotData.ownerFactionId || !entries.Exists(entry => entry.factionId == owner)) continue;
            for (var i = 0; i < 3; i++) Add(fire, Vector2.Lerp(place, neighbour.Rect.AnchoredPosition, 0.4f + 0.12f * i) - new Vector2(0, 16), 0.42f - 0.08f * i);
        }
    }

    public void Clear()
    {
        foreach (var fire in _fires) fire.Destroy();
        _fires.Clear();
    }

    void Add(Image fire, Vector2 foot, float scale)
    {
        var flame = SceneObject.Instantiate(fire, Object);
        flame.Rect.AnchoredPosition = foot;
        flame.Rect.LocalScale = new(scale, scale, 1);
        _fires.Add(flame.Object);
    }
}
