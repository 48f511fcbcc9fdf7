using System;
using System.Collections;
using System.IO;
using System.Reflection;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Reads the documents of the content build for one week.</summary>
static class Library
{
    public static Master Read(string? contentFolder, DateTime monday)
    {
        var document = Read<ClientDataJsonResponse>(contentFolder, "master.json");
        var world = Read<WorldDocument>(contentFolder, "world.json");
        ContentWeek.Move(document, monday);
        ContentWeek.Move(world, monday);
        return new Master(document, world);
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
