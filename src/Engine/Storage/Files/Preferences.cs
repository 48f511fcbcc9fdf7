using System;
using System.Collections.Generic;
using System.IO;

namespace Engine;

/// <summary>Small settings by key, integers and texts. A key read as the other kind gives the default.</summary>
public static class Preferences
{
    static Dictionary<string, object?> values = [];
    static EngineHost? owner;
    static bool changed;

    public static bool Has(string key) => Values.ContainsKey(key);

    public static int GetInt(string key, int fallback = 0) => Values.GetValueOrDefault(key) is long number ? (int)number : fallback;

    public static string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key) as string ?? fallback;

    public static void Set(string key, int value) => Put(key, (long)value);

    public static void Set(string key, string value) => Put(key, value);

    public static void Delete(string key) => changed |= Values.Remove(key);

    public static void DeleteAll()
    {
        changed |= Values.Count > 0;
        values.Clear();
    }

    /// <summary>Writes what has changed. Also happens when the program ends.</summary>
    public static void Save()
    {
        if (!changed || owner != EngineHost.Current) return;
        try
        {
            Files.WriteAtomic(FilePath, Json.Write(values, indented: true), ownerOnly: true);
            changed = false;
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
            (owner, changed) = (EngineHost.Current, false);
            return values = Read(FilePath);
        }
    }

    static Dictionary<string, object?> Read(string path)
    {
        if (!File.Exists(path)) return [];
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
        return [];
    }

    static void Put(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && value.Equals(old)) return;
        values[key] = value;
        changed = true;
    }
}
