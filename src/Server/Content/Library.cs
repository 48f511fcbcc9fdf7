using System;
using System.Collections;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Threading;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Reads the documents of the content build for one week.</summary>
static class Library
{
    static readonly Lock Moving = new();

    public static Master Read(string? contentFolder, DateTime monday)
    {
        var document = Read<ClientDataJsonResponse>(contentFolder, "master.json");
        var world = Read<WorldDocument>(contentFolder, "world.json");
        // It remembers the classes it has seen, for one caller at a time.
        lock (Moving)
        {
            ContentWeek.Move(document, monday);
            ContentWeek.Move(world, monday);
        }
        ContentWeek.SetTurn(document, world, monday);
        var season = FactionCalendar.Season(monday.AddDays(1)).id;
        ContentWeek.SetSeasons(document, season, season - 1, ArenaCalendar.Id(monday), ArenaCalendar.Id(monday.AddMonths(-1)));
        AddArenaSeasons(document, monday);
        return new Master(document, world);
    }

    /// <summary>A month that begins within the week has its rewards, too, and the one before is told of when somebody comes back.</summary>
    static void AddArenaSeasons(ClientDataJsonResponse document, DateTime monday)
    {
        var present = ArenaCalendar.Id(monday);
        var (sections, products) = (document.arenaRankRewardSections, document.arenaRankRewardSectionProducts);
        foreach (var other in new[] { ArenaCalendar.Id(monday.AddMonths(-1)), ArenaCalendar.Id(monday.AddDays(7)) }.Where(season => sections.TrueForAll(row => row.arenaSeasonId != season)))
        {
            var (lastSection, lastProduct) = (sections.Select(row => row.id).DefaultIfEmpty().Max(), products.Select(row => row.id).DefaultIfEmpty().Max());
            foreach (var section in sections.FindAll(section => section.arenaSeasonId == present))
            {
                sections.Add(new ArenaRankRewardSectionData { id = ++lastSection, arenaSeasonId = other, rankCode = section.rankCode, lowestRank = section.lowestRank });
                foreach (var reward in products.FindAll(reward => reward.sectionId == section.id))
                    products.Add(new ArenaRankRewardSectionProductData
                    {
                        id = ++lastProduct, sectionId = lastSection, productType = reward.productType, productNumber = reward.productNumber,
                        productParameters = reward.productParameters, amount = reward.amount,
                    });
            }
        }
    }

    static T Read<T>(string? contentFolder, string name) where T : new()
    {
        if (contentFolder == null) return Filled(new T());
        var path = Path.Combine(contentFolder, "documents", name);
        try
        {
            return Filled(Json.Read<T>(File.ReadAllBytes(path)) ?? throw new InvalidDataException($"{path} is empty."));
        }
        catch (JsonError e)
        {
            throw new InvalidDataException($"{path}: {e.Message}", e);
        }
    }

    /// <summary>Lists that a document leaves out are empty.</summary>
    static T Filled<T>(T document)
    {
        foreach (var property in typeof(T).GetProperties(BindingFlags.Instance | BindingFlags.Public))
            if (property.CanWrite && property.GetValue(document) == null && typeof(IList).IsAssignableFrom(property.PropertyType))
                property.SetValue(document, Activator.CreateInstance(property.PropertyType));
        return document;
    }
}
