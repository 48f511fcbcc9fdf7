using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What lies below the marks: territories, the lines between spots, and fire.</summary>
public sealed partial class FactionMapViewManager
{
    const float TerritoryAlpha = 0.78f;
    const double DrawSeconds = 8 * Const.spf;

    readonly List<SceneObject> _ground = [];

    [Layout] public CanvasGroup meshRoot { get; private set; } = null!;
    [Layout] public FactionMapViewLineManager lineManager { get; private set; } = null!;

    /// <summary>Ink below the lines.</summary>
    [Layout] FactionMapViewLineManager lineShadow = null!;

    [Layout] UIMeshPolygon territory = null!;
    [Layout] SceneObject fireRoot = null!;
    [Layout] Image ownFire = null!;
    [Layout] Image farFire = null!;

    public void HideLines()
    {
        lineManager.progress = lineShadow.progress = 0;
        lineManager.SetLineActive(false);
        lineShadow.SetLineActive(false);
        meshRoot.Alpha = 0;
    }

    /// <summary>The lines grow out of the spots, then the territories fill.</summary>
    public Sequence ShowLines()
    {
        lineManager.SetLineActive(true);
        lineShadow.SetLineActive(true);
        return new Sequence()
            .Append(this.TweenTo(static map => map.lineManager.progress, static (map, part) => map.lineManager.progress = map.lineShadow.progress = part, 1f, DrawSeconds))
            .Append(meshRoot.FadeTo(1, DrawSeconds));
    }

    void ClearGround()
    {
        foreach (var part in _ground) part.Destroy();
        _ground.Clear();
        lineManager.Clear();
        lineShadow.Clear();
    }

    void DrawTerritories()
    {
        foreach (var icon in _spotIcons)
            foreach (var other in icon.seasonSpotData.spotData!.adjacentSpotIds.Select(FindIcon).OfType<FactionMapViewSpotIcon>())
            {
                var (from, owner) = (icon.Rect.AnchoredPosition, icon.seasonSpotData.ownerFactionId);
                var middle = (from + other.Rect.AnchoredPosition) / 2;
                var color = owner is { } faction && owner == other.seasonSpotData.ownerFactionId ? FactionData.GetBrightColor(faction) : Const.HalvoWhite;
                lineManager.AddLine(new(from, color), new(middle, color));
                lineShadow.AddLine(new(from, HouseColours.Ink), new(middle, HouseColours.Ink));
            }
        foreach (var area in MasterData.spotmeshmasters)
        {
            var corners = area.vertexSpotIds.ConvertAll(FindIcon);
            if (corners.Count < 3 || corners.Any(static corner => corner?.seasonSpotData.ownerFactionId == null)) continue;
            var owner = corners[0]!.seasonSpotData.ownerFactionId!.Value;
            if (corners.Any(corner => corner!.seasonSpotData.ownerFactionId != owner)) continue;
            var fill = SceneObject.Instantiate(territory, meshRoot.Object);
            fill.vertices = [.. corners.Select(static corner => corner!.Rect.AnchoredPosition)];
            fill.Color = FactionData.GetToneColor(owner).WithAlpha(TerritoryAlpha);
            _ground.Add(fill.Object);
        }
    }

    /// <summary>The wars of the own faction burn bright, those of others smoulder. Small flames show where the attack comes from.</summary>
    void Burn(FactionMapViewSpotIcon icon)
    {
        var own = MyUserData.Instance!.user.factionId;
        var isOwn = icon.phaseWarData!.entries.Exists(entry => entry.factionId == own);
        var place = icon.Rect.AnchoredPosition;
        Light(isOwn, place - new Vector2(0, icon.radius), icon.radius / (isOwn ? 48 : 62));
        foreach (var neighbour in icon.seasonSpotData.spotData!.adjacentSpotIds.Select(FindIcon).OfType<FactionMapViewSpotIcon>())
        {
            if (neighbour.seasonSpotData.ownerFactionId is not { } owner || owner == icon.seasonSpotData.ownerFactionId || !icon.phaseWarData.entries.Exists(entry => entry.factionId == owner)) continue;
            for (var i = 0; i < 3; i++) Light(isOwn, Vector2.Lerp(place, neighbour.Rect.AnchoredPosition, 0.4f + 0.12f * i) - new Vector2(0, 16), 0.42f - 0.08f * i);
        }
    }

    void Light(bool isOwn, Vector2 foot, float scale)
    {
        var fire = SceneObject.Instantiate(isOwn ? ownFire : farFire, fireRoot);
        fire.Rect.AnchoredPosition = foot;
        fire.Rect.LocalScale = new(scale, scale, 1);
        _ground.Add(fire.Object);
    }
}
