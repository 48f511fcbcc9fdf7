using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What lies below the marks: territories and the lines between spots.</summary>
public sealed partial class FactionMapViewManager
{
    const float TerritoryAlpha = 0.78f;
    const double DrawSeconds = 8 * Const.spf;

    readonly List<SceneObject> _territories = [];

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
        foreach (var part in _territories) part.Destroy();
        _territories.Clear();
        fires.Clear();
        lineManager.Clear();
        lineShadow.Clear();
    }

    void DrawTerritories()
    {
        foreach (var icon in _spotIcons)
            foreach (var other in NeighboursOf(icon))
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
            _territories.Add(fill.Object);
        }
    }

    IEnumerable<FactionMapViewSpotIcon> NeighboursOf(FactionMapViewSpotIcon icon) => icon.seasonSpotData.spotData!.adjacentSpotIds.Select(FindIcon).OfType<FactionMapViewSpotIcon>();
}
