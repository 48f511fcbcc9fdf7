using System;
using System.Collections;
using System.IO;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Server.Tests;

/// <summary>A world just large enough for the rules: three characters, a dozen of everything else.</summary>
static class SampleContent
{
    public static readonly string Folder = Write();

    static string Write()
    {
        var (document, world) = (Filled(new ClientDataJsonResponse()), Filled(new WorldDocument()));
        document.errors.AddRange(
        [
            Refusal(1001, Halvo.Models.Data.Error.ActionType.ReturnToTop),
            Refusal(1005, Halvo.Models.Data.Error.ActionType.ApplicationDecide),
            Refusal(1019, Halvo.Models.Data.Error.ActionType.ApplicationDecide),
            Refusal(2002, Halvo.Models.Data.Error.ActionType.Close),
        ]);
        SampleFighters.Fill(document, world);
        SampleGoods.Fill(document);
        SampleStories.Fill(document, world);
        SamplePeople.Fill(document, world);
        return Save("sample", document, world);
    }

    /// <returns>A content folder that lasts as long as the tests.</returns>
    public static string Save(string name, ClientDataJsonResponse document, WorldDocument world)
    {
        var folder = Path.Combine(Path.GetTempPath(), $"server-test-{name}-{Environment.ProcessId}");
        Directory.CreateDirectory(Path.Combine(folder, "documents"));
        File.WriteAllBytes(Path.Combine(folder, "documents", "master.json"), Json.WriteBytes(document));
        File.WriteAllBytes(Path.Combine(folder, "documents", "world.json"), Json.WriteBytes(world));
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        return folder;
    }

    static ErrorData Refusal(int id, Halvo.Models.Data.Error.ActionType action) => new() { id = id, name = "エラー", message = $"message {id}", actionType = action };

    static T Filled<T>(T document)
    {
        foreach (var property in typeof(T).GetProperties())
            if (property.CanWrite && typeof(IList).IsAssignableFrom(property.PropertyType)) property.SetValue(document, Activator.CreateInstance(property.PropertyType));
        return document;
    }
}
