using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Engine;

/// <summary>Small settings by key, integers and texts. A key read as the other kind gives the default.</summary>
public static class Preferences
{
    static Dictionary<string, object?> values = [];
    static EngineHost? owner;

    /// <summary>What was set since they were written last, and null for what was deleted.</summary>
    static readonly Dictionary<string, object?> changes = [];

    public static bool Has(string key) => Values.ContainsKey(key);

    public static int GetInt(string key, int fallback = 0) => Values.GetValueOrDefault(key) is long number ? (int)number : fallback;

    public static string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key) as string ?? fallback;

    public static void Set(string key, int value) => Put(key, (long)value);

    public static void Set(string key, string value) => Put(key, value);

    public static void Delete(string key)
    {
        if (Values.Remove(key)) changes[key] = null;
    }

    /// <param name="isKept">Names those that stay.</param>
    public static void DeleteAll(Predicate<string>? isKept = null)
    {
        foreach (var key in Values.Keys.ToList())
            if (isKept?.Invoke(key) != true) Delete(key);
    }

    /// <summary>Takes over what another copy of the program has written meanwhile. What was set here since the last saving stays.</summary>
    public static void Refresh()
    {
        if (Read(FilePath) is not { } read) return;
        foreach (var (key, value) in changes)
            if (value == null) read.Remove(key);
            else read[key] = value;
        values = read;
    }

    /// <summary>Writes what has changed. Also happens when the program ends.</summary>
    public static void Save()
    {
        if (changes.Count == 0 || owner != EngineHost.Current) return;
        Refresh();
        try
        {
            Files.WriteAtomic(FilePath, Json.Write(values, indented: true), ownerOnly: true);
            changes.Clear();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences cannot be saved: {error.Message}");
        }
    }

    static string FilePath => Path.Combine(Files.Persistent, "preferences.json");

    static Dictionary<string, object?> Values
    {
        get
        {
            if (owner == EngineHost.Current) return values;
            owner = EngineHost.Current;
            changes.Clear();
            return values = Read(FilePath) ?? [];
        }
    }

    /// <returns>Null when there is nothing that can be read.</returns>
    static Dictionary<string, object?>? Read(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            if (JsonValue.Parse(File.ReadAllText(path)) is Dictionary<string, object?> read) return read;
            Log.Warning($"The preferences were damaged and start anew; the old ones are in {path}.damaged");
            File.Move(path, path + ".damaged", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences cannot be read and start anew: {error.Message}");
        }
        return null;
    }

    static void Put(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && value.Equals(old)) return;
        values[key] = changes[key] = value;
    }
}
