using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;
using K4os.Compression.LZ4;

namespace Halvo.Server;

/// <summary>The documents under static/, looked up by their address. Compressed ones are made at their first use.</summary>
sealed class ContentShelf(World world)
{
    const int Build = 1;

    readonly Dictionary<string, byte[]> documents = [];

    public int BundleVersion => Build;

    /// <summary>Changes once a week: the dates of the master rows are counted from its Monday.</summary>
    public int ClientDataVersion => Build * 1000 + (Clock.GameWeek(world.Clock.Now) - new DateTime(2024, 1, 1)).Days / 7 % 1000;

    public byte[]? Find(string path)
    {
        if (path == "static/json/maintenance/maintenance.dat") return Notice();
        if (!documents.TryGetValue(path, out var document) && Make(path) is { } made) documents[path] = document = made;
        return document;
    }

    byte[]? Make(string path)
    {
        if (path == $"static/json/client_data/{ClientDataVersion}.dat") return Pack(new ClientDataJsonResponse { version = ClientDataVersion });
        if (path == $"static/json/android/manifest_version_{BundleVersion}.dat") return Pack(new ManifestJsonResponse { version = BundleVersion, manifests = [] });
        if (path == $"static/json/android/assetbundle_version_{BundleVersion}.dat") return Pack(new AssetbundleJsonResponse { version = BundleVersion, assetbundles = [] });
        return null;
    }

    byte[]? Notice() => world.Maintenance is not { } notice ? null : Compress(Json.WriteBytes(new Dictionary<string, object>
    {
        ["result"] = new Dictionary<string, object>
        {
            ["id"] = 1,
            ["start_at"] = notice.StartAt,
            ["end_at"] = notice.EndAt,
            ["message"] = notice.Message,
            ["url"] = "",
        },
    }));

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
