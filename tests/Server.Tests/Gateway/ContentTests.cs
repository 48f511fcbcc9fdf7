using System;
using System.Buffers.Binary;
using System.IO;
using System.Net.Http;
using System.Threading.Tasks;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using K4os.Compression.LZ4;
using Xunit;

namespace Server.Tests;

public class ContentTests
{
    [Fact]
    public async Task Documents_and_bundles_come_from_the_addresses_that_the_versions_name()
    {
        var folder = WithBundle();
        using var house = new ServerHouse(options => options with { ContentFolder = folder });
        using var client = house.Client();
        var versions = (await client.Get("android/required_version")).As<RequiredVersionResponse>();
        using var http = new HttpClient { BaseAddress = new Uri(versions.cdnBaseUrl) };
        var mask = SecretSettings.LoadOrCreate(house.Folder).LengthMask;
        async Task<T> Read<T>(string path)
        {
            var packed = await http.GetByteArrayAsync(path);
            var data = new byte[BinaryPrimitives.ReadInt32LittleEndian(packed) ^ mask];
            Assert.Equal(data.Length, LZ4Codec.Decode(packed.AsSpan(4), data));
            var envelope = Json.Read<Envelope<T>>(data)!;
            Assert.Equal(0, envelope.timestamp);
            return envelope.result;
        }

        var master = await Read<ClientDataJsonResponse>($"static/json/client_data/{versions.clientDataVersion}.dat");
        Assert.Equal((versions.clientDataVersion, 3), (master.version, master.characterMasters.Count));
        var now = DateTime.UtcNow.AddHours(9);
        Assert.Contains(master.eventMasters, row => row.startAt <= now && now <= row.endAt);
        var manifest = await Read<ManifestJsonResponse>($"static/json/android/manifest_version_{versions.assetbundleVersion}.dat");
        Assert.Equal((versions.assetbundleVersion, "npc__guides"), (manifest.version, manifest.manifests[0].name));
        var bundle = $"static/citadel/assetbundle/android/{versions.assetbundleVersion}/npc__guides.ab";
        Assert.Equal(100_000, (await http.GetByteArrayAsync(bundle)).Length);

        house.Server.Developer.Content(truncated: "npc__guides");
        await Assert.ThrowsAsync<HttpRequestException>(() => http.GetByteArrayAsync(bundle));
        house.Server.Developer.BumpContent();
        Assert.NotEqual(versions.clientDataVersion, (await client.Get("android/required_version")).As<RequiredVersionResponse>().clientDataVersion);

        house.Server.Developer.Maintenance(true, "お休み中", 30);
        Assert.Equal(503, (await client.Get("ping")).Status);
        var notice = (await Read<MaintenanceInfoMasterData>("static/json/maintenance/maintenance.dat"));
        Assert.Equal(("お休み中", TimeSpan.FromMinutes(30)), (notice.message, notice.endAt - notice.startAt));
        Directory.Delete(folder, recursive: true);
    }

    sealed record Envelope<T>(int timestamp, T result);

    static string WithBundle()
    {
        var folder = Directory.CreateTempSubdirectory("server-test-content-").FullName;
        foreach (var part in new[] { "documents", "bundles" }) Directory.CreateDirectory(Path.Combine(folder, part));
        foreach (var file in Directory.GetFiles(Path.Combine(SampleContent.Folder, "documents"))) File.Copy(file, Path.Combine(folder, "documents", Path.GetFileName(file)));
        File.WriteAllText(Path.Combine(folder, "documents", "bundles.json"), """{"version":77,"manifests":[{"name":"npc__guides","version":"00","size":100000,"assetNames":[]}]}""");
        File.WriteAllBytes(Path.Combine(folder, "bundles", "npc__guides.ab"), new byte[100_000]);
        return folder;
    }
}
