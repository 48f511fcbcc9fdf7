using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Threading;
using Ardun;
using Ardun.Assets;
using Ardun.Rendering;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Halvo.Server;

namespace Bench;

/// <summary>Sprites of the game's own bundles, from the local server and from the cache, and a wardrobe packed into an atlas.</summary>
public sealed class AssetsBench : IBench
{
    const int Sprites = 1000, Parts = 200;

    public string Name => "assets";

    public void Run(Table table)
    {
        var folder = Directory.CreateTempSubdirectory("halvo-bench-").FullName;
        using (var host = new EngineHost(new HostOptions { Data = folder, Cache = Path.Combine(folder, "cache") }))
        {
            using var server = LocalServer.Start(new ServerOptions { DataFolder = folder, ContentFolder = Folders.Content, Log = Console.Error.WriteLine });
            var list = Json.Read<ManifestJsonResponse>(File.ReadAllBytes(Path.Combine(Folders.Content, "documents", "bundles.json")))!;
            Config.SetCdnBaseUrl(server.Address.ToString());
            HalvoAssetBundleManifest.Instance.SetAssetBundleVersion(list.version);
            HalvoAssetBundleManifest.Instance.SetAssetbundles(list.manifests);
            AssetManager.SetDefaultAssetManager(new HalvoAssetManager());

            var addresses = list.manifests.SelectMany(row => row.assetNames.Where(name => name.EndsWith(".png")).Select(name => HalvoAssetBundleManifest.Instance.GetUriByFullPath(row.name, name)))
                .ToList();
            new Random(1).Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(addresses));
            foreach (var from in new[] { "server", "cache", "cache again" })
            {
                var (started, worked, frame) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime, Time.Frame);
                var loaded = Load(host, addresses.Take(Sprites));
                var (took, work, frames) = (Stopwatch.GetElapsedTime(started), Environment.CpuUsage.TotalTime - worked, Time.Frame - frame);
                started = Stopwatch.GetTimestamp();
                foreach (var asset in loaded) asset.Dispose();
                table.Row($"{loaded.Count} sprites from the {from}", ("took", took.TotalMilliseconds, "ms"), ("processors", work.TotalMilliseconds, "ms"), ("frames", frames, ""),
                    ("given back in", Stopwatch.GetElapsedTime(started).TotalMilliseconds, "ms"));
            }

            var parts = Load(host, addresses.Where(uri => uri.AbsolutePath.Contains("avatar_item_")).Take(Parts));
            host.Step();
            host.FinishPicture();
            table.Measure($"{parts.Count} part sprites into an atlas", () =>
            {
                using var batch = new DynamicSpriteBatch(BatchOptions.BattleAvatarBatchOptions);
                foreach (var part in parts) batch.Batch(part.AssetObject);
                DynamicSpriteBatch.Sync();
                host.FinishPicture();
            }, runs: 30, warmUp: 3);
        }
        Directory.Delete(folder, recursive: true);
    }

    static List<Asset<Sprite>> Load(EngineHost host, IEnumerable<Uri> addresses)
    {
        var loads = addresses.Select(uri => AssetManager.Default.LoadAssetAsync<Sprite>(uri)).ToList();
        while (!loads.TrueForAll(load => load.IsCompleted))
        {
            host.Step();
            Thread.Sleep(1);
        }
        return loads.ConvertAll(load => load.Result);
    }
}
