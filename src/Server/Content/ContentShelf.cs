using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using System.IO;
using System.Security.Cryptography;
using Engine;
using Halvo.Models.Data;
using K4os.Compression.LZ4;

namespace Halvo.Server;

/// <summary>Everything under static/. Addresses are looked up in an index, never joined from what a request says.</summary>
sealed class ContentShelf(World world)
{
    const int MostBuilds = 2_000_000;

    readonly string? folder = world.Options.ContentFolder;
    readonly Dictionary<string, Asset> made = [];
    Dictionary<string, Asset>? files;
    ManifestJsonResponse? bundles;
    int? masterBuild;

    public int BundleVersion => Bundles.version + Bump;

    /// <summary>Changes with the rows, and once a week: their dates are counted from its Monday.</summary>
    public int ClientDataVersion
    {
        get
        {
            masterBuild ??= Fingerprint();
            return masterBuild.Value * 1000 + (FactionCalendar.Season(world.Clock.Now).id + Bump) % 1000;
        }
    }

    /// <summary>Raised by developers: clients fetch everything again.</summary>
    public int Bump { get; set; }

    public Asset? Find(string path)
    {
        if (path == "static/json/maintenance/maintenance.dat") return Notice();
        if (made.TryGetValue(path, out var known)) return known;
        var document = Document(path);
        if (document != null) return made[path] = new Asset(document, null);
        return (files ??= Files()).GetValueOrDefault(path.Replace($"/android/{BundleVersion}/", "/android/"));
    }

    byte[]? Document(string path)
    {
        if (path == $"static/json/client_data/{ClientDataVersion}.dat")
        {
            world.Master.Document.version = ClientDataVersion;
            return Pack(world.Master.Document);
        }
        if (path == $"static/json/android/manifest_version_{BundleVersion}.dat")
            return Pack(new ManifestJsonResponse { version = BundleVersion, manifests = Bundles.manifests });
        if (path == $"static/json/android/assetbundle_version_{BundleVersion}.dat")
            return Pack(new AssetbundleJsonResponse
            {
                version = BundleVersion,
                assetbundles = Bundles.manifests.ConvertAll(row => new AssetbundleData { name = row.name, size = row.size, assetNames = row.assetNames, version = BundleVersion }),
            });
        return null;
    }

    ManifestJsonResponse Bundles => bundles ??= folder != null && Path.Combine(folder, "documents", "bundles.json") is var path && File.Exists(path)
        ? Json.Read<ManifestJsonResponse>(File.ReadAllBytes(path))!
        : new ManifestJsonResponse { version = 1, manifests = [] };

    int Fingerprint()
    {
        if (folder == null) return 1;
        var rows = File.ReadAllBytes(Path.Combine(folder, "documents", "master.json"));
        return 1 + (int)(BitConverter.ToUInt32(SHA256.HashData(rows)) % MostBuilds);
    }

    /// <summary>Bundles, pictures of news pages and movies, as they lie in the folder.</summary>
    Dictionary<string, Asset> Files()
    {
        var found = new Dictionary<string, Asset>();
        if (folder == null) return found;
        var root = $"static/{world.Secrets.ContentFolder}";
        foreach (var bundle in Bundles.manifests) found[$"{root}/assetbundle/android/{bundle.name}.ab"] = new Asset(null, Path.Combine(folder, "bundles", bundle.name + ".ab"));
        if (Path.Combine(folder, "news") is var news && Directory.Exists(news))
            foreach (var file in Directory.GetFiles(news)) found[$"{root}/news/android/{Path.GetFileName(file)}"] = new Asset(null, file);
        foreach (var film in Directory.GetFiles(folder, "*.mp4")) found[$"{root}/movie/android/{Path.GetFileName(film)}"] = new Asset(null, film);
        return found;
    }

    Asset? Notice() => world.Maintenance is not { } notice ? null : new Asset(Compress(Json.WriteBytes(new Dictionary<string, object>
    {
        ["result"] = new Dictionary<string, object>
        {
            ["id"] = 1,
            ["start_at"] = notice.StartAt,
            ["end_at"] = notice.EndAt,
            ["message"] = notice.Message,
            ["url"] = "",
        },
    })), null);

    /// <summary>Documents carry no time: the client would take it for the present one.</summary>
    byte[] Pack(object record) => Compress(Reply.Success(0, Json.WriteBytes(record), refresh: false).Body);

    byte[] Compress(byte[] data)
    {
        var packed = new byte[4 + LZ4Codec.MaximumOutputSize(data.Length)];
        BinaryPrimitives.WriteInt32LittleEndian(packed, data.Length ^ world.Secrets.LengthMask);
        var length = LZ4Codec.Encode(data, packed.AsSpan(4));
        return packed.AsSpan(0, 4 + length).ToArray();
    }
}
