using System.IO;
using Engine;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// Writes what the server serves and knows (documents/master.json, documents/world.json), the texts built into the
/// program, and the pictures that are asked for by the number of a row.
/// </summary>
public sealed class MasterDataStep : IStep
{
    public string Name => "master data";

    /// <summary>False when nothing was drawn before: only the documents are written.</summary>
    public bool HasPictures { get; init; } = true;

    public void Run(Build build)
    {
        var draft = MasterDataWriter.Write(build.Files("masterdata", "*.txt"));
        HeaderWriter.Write(draft, build.Files("layouts", "*.xml"));
        foreach (var fault in draft.Faults)
            build.Error(fault);
        var folder = Directory.CreateDirectory(Path.Combine(build.Output, "documents")).FullName;
        Files.WriteAtomic(Path.Combine(folder, "master.json"), Json.WriteBytes(draft.Document));
        Files.WriteAtomic(Path.Combine(folder, "world.json"), Json.WriteBytes(draft.World));

        var stored = Json.WriteBytes(new StoragedMasterData { errors = draft.Document.errors, helps = draft.Document.helps });
        var key = Fingerprint.Of("stored master data", System.Text.Encoding.UTF8.GetString(stored));
        build.Assets.Add(new Asset(Asset.BuiltIn, "Json/StoragedMasterData.json", PackKind.Text, build.Cache.Make(key, () => PackBlob.Compressed(stored))));
        if (HasPictures)
        {
            AddPictures(build, draft);
            Wardrobe.Deliver(build, draft.Garments);
            var names = new NeededNames(build, draft);
            names.Ask();
            names.CheckMotions();
        }
    }

    /// <summary>Pictures without a place of their own, and built-in ones that are also asked for in a bundle.</summary>
    static void AddPictures(Build build, Draft draft)
    {
        foreach (var (bundle, name, picture, line) in draft.Pictures)
            if (!build.Deliver(bundle, name, picture))
                if (build.Assets.Find(asset => asset.Pack == Asset.BuiltIn && Path.ChangeExtension(asset.Name, null) == picture) is { Picture: not null } asset)
                    build.Assets.Add(asset with { Pack = bundle, Name = name + Path.GetExtension(asset.Name), Sheet = null });
                else
                    build.Error(line.Fault($"nothing draws \"{picture}\"").Message);
    }
}
