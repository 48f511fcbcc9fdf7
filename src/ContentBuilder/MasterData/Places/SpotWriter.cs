using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// "spot 6 x=300 y=520 stage=street ground=home_street links=7,8 : 名前" with its description below; a link is written at
/// one end. The territories of the map are the triangles between linked spots.
/// </summary>
public static class SpotWriter
{
    public static void Write(Draft draft, SourceLine source)
    {
        var id = source.Int(1, "the number");
        var home = source.IntOption("home");
        if (home is { } faction)
            draft.World.homes.Add(new HomeSpot { spotId = id, factionId = faction });
        draft.Add(draft.Document.spots, new SpotData
        {
            id = id,
            name = source.NeededText,
            description = source.Below.Count > 0 ? source.Below[0].Content : throw source.Fault("the description is missing below"),
            spotType = home is not null ? Spot.SpotType.Home : source.Option("base") == "yes" ? Spot.SpotType.Base : Spot.SpotType.Free,
            rarity = source.IntOption("rarity") ?? 1,
            gradeId = source.IntOption("grade") ?? 1,
            stageId = draft.Id(source.Option("stage") ?? throw source.Fault("\"stage=\" is missing"), source),
            adventureBackgroundId = draft.Id(source.Option("ground") ?? throw source.Fault("\"ground=\" is missing"), source),
            mapX = source.IntOption("x") ?? throw source.Fault("\"x=\" is missing"),
            mapY = source.IntOption("y") ?? throw source.Fault("\"y=\" is missing"),
            adjacentSpotIds = draft.Ids(source.Option("links"), source),
        }, source);
        source.CheckOptions();
    }

    /// <summary>Makes links mutual and finds the triangles.</summary>
    public static void Join(Draft draft)
    {
        var spots = draft.Document.spots.ToDictionary(spot => spot.id);
        foreach (var spot in spots.Values.ToList())
            foreach (var other in spot.adjacentSpotIds.ToList())
                if (!spots.TryGetValue(other, out var neighbour))
                    draft.Fault(spot, $"there is no spot {other}");
                else if (!neighbour.adjacentSpotIds.Contains(spot.id))
                    neighbour.adjacentSpotIds.Add(spot.id);
        foreach (var spot in spots.Values)
            spot.adjacentSpotIds.Sort();

        foreach (var a in spots.Values)
            foreach (var b in Linked(a))
                foreach (var c in Linked(b).Where(c => c.adjacentSpotIds.Contains(a.id)))
                    if (!spots.Values.Any(inner => inner != a && inner != b && inner != c && IsInside(inner, a, b, c)))
                        draft.Add(draft.Document.spotMeshMasters, new SpotMeshMasterData
                        {
                            id = draft.Document.spotMeshMasters.Count + 1,
                            vertexSpotIds = [a.id, b.id, c.id],
                        }, draft.Origin(a)!);

        IEnumerable<SpotData> Linked(SpotData spot) => spot.adjacentSpotIds.Where(id => id > spot.id && spots.ContainsKey(id)).Select(id => spots[id]);
    }

    static bool IsInside(SpotData p, SpotData a, SpotData b, SpotData c)
    {
        int ab = Side(a, b, p), bc = Side(b, c, p), ca = Side(c, a, p);
        return ab == bc && bc == ca;
    }

    static int Side(SpotData a, SpotData b, SpotData p) =>
        Math.Sign((b.mapX - a.mapX) * (p.mapY - a.mapY) - (b.mapY - a.mapY) * (p.mapX - a.mapX));
}
