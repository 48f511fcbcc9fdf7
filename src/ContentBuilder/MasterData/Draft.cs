using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>The documents while they are written: every row remembers the source line that it came from.</summary>
public sealed class Draft
{
    readonly ConditionalWeakTable<object, SourceLine> origins = [];
    /// <summary>Seasons are told by the server: it puts the running one and the one before in these places.</summary>
    readonly Dictionary<string, int> names = new() { ["this"] = ContentWeek.ThisSeason, ["previous"] = ContentWeek.PreviousSeason };

    public Draft()
    {
        Fill(Document);
        Fill(World);
    }

    public ClientDataJsonResponse Document { get; } = new();
    public WorldDocument World { get; } = new();

    public List<string> Faults { get; } = [];

    /// <summary>Pictures that are asked for by the id of a row: new name and bundle, drawn picture.</summary>
    public List<(string Bundle, string Name, string Drawn, SourceLine Line)> Pictures { get; } = [];

    /// <summary>The garment of the wardrobe that each wearable gear shows.</summary>
    public Dictionary<int, string> Garments { get; } = [];

    /// <summary>How people look who lead the enemies of a quest, by their numbers.</summary>
    public Dictionary<int, EnemyMasterData> Leaders { get; } = [];

    public T Add<T>(List<T> table, T row, SourceLine line) where T : notnull
    {
        table.Add(row);
        origins.Add(row, line);
        return row;
    }

    public SourceLine? Origin(object row) => origins.TryGetValue(row, out var line) ? line : null;

    public void Fault(object row, string message) =>
        Faults.Add(Origin(row)?.Fault(message).Message ?? $"{row.GetType().Name}: {message}");

    /// <summary>Gives an id a name that sources can use in its place.</summary>
    public void Name(string name, int id, SourceLine line)
    {
        if (!names.TryAdd(name, id))
            throw line.Fault($"\"{name}\" is taken");
    }

    /// <summary>A number, or what a name stands for.</summary>
    public int Id(string word, SourceLine line) => int.TryParse(word, out var id) || names.TryGetValue(word, out id)
        ? id
        : throw line.Fault($"nothing is called \"{word}\"");

    public List<int> Ids(string? words, SourceLine line) =>
        (words ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(word => Id(word, line)).ToList();

    /// <summary>Every list is sent, also an empty one.</summary>
    static void Fill(object document)
    {
        foreach (var property in document.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public))
            if (property.CanWrite && typeof(IList).IsAssignableFrom(property.PropertyType))
                property.SetValue(document, Activator.CreateInstance(property.PropertyType));
    }
}
