using System;
using System.IO;
using Ardun.Assets;
using Engine;
using Halvo;
using Halvo.App;
using Halvo.Desktop;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;

namespace Tour;

/// <summary>What samples with people in them need beside the engine: the shared managers, the master data, and a server for the bundles.</summary>
public sealed class Stage : IDisposable
{
    readonly string data = Directory.CreateTempSubdirectory("stage-").FullName;
    readonly LocalServer server;

    public Stage()
    {
        BaseScene.Start();
        // No screen stands at the beginning, so each one opens as in the game.
        Screens.First = "none";
        RootService.OnReceiveClientDataJsonResponse(Read<ClientDataJsonResponse>("master"));
        server = LocalServer.Start(new ServerOptions { DataFolder = data, ContentFolder = Folders.Content, Log = _ => { } });
        Config.SetCdnBaseUrl(server.Address.ToString());
        var bundles = Read<ManifestJsonResponse>("bundles");
        HalvoAssetBundleManifest.Instance.SetAssetBundleVersion(bundles.version);
        HalvoAssetBundleManifest.Instance.SetAssetbundles(bundles.manifests);
        HalvoAssetBundleManifest.Instance.RegisterAssetBundleDatabase(bundles.manifests);
        AssetManager.SetDefaultAssetManager(new HalvoAssetManager());
    }

    /// <summary>All layouts and lettering of the game, and further folders of layouts.</summary>
    public static void OpenLayouts(params string[] more)
    {
        Composition.Register();
        GameTextStyles.Set();
        LayoutTypes.Register(typeof(GameTextStyles).Assembly);
        Layouts.Open([Folders.Layouts, .. more]);
    }

    /// <summary>A picture of a bundle, at once.</summary>
    public static Sprite Picture(string bundle, string name) => Bundle.Open(Path.Combine(Folders.Content, "bundles", bundle + ".ab")).Load<Sprite>(name)!;

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(data, recursive: true);
    }

    static T Read<T>(string document) => Json.Read<T>(File.ReadAllBytes(Path.Combine(Folders.Content, "documents", document + ".json")))!;
}
