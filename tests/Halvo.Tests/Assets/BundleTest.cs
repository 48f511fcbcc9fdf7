/*
 * Gives asset tests a folder of their own, sample bundles in it, a local server that sends them
 * and a manifest that knows them. The constructor keeps a strict order: Fill writes the bundles,
 * then the documents are written and the server starts, and last the manifest gets the rows.
 * Dispose goes back the other way and deletes the folder at the end.
 */
using System;
using System.IO;
using System.Threading;
using Ardun.Assets;
using Engine;
using Halvo.Server;
using Server.Tests;

namespace Halvo.Tests.Assets;

/// <summary>The game's asset manager with bundles that the real local server sends.</summary>
public abstract class BundleTest : HostTest
{
    readonly string folder;

    protected BundleTest() : this(Directory.CreateTempSubdirectory("bundle-test-").FullName) { }

    BundleTest(string folder) : base(new HostOptions { Graphics = false, Data = Path.Combine(folder, "data"), Cache = Path.Combine(folder, "cache") })
    {
        this.folder = folder;
        Bundles = new SampleBundles(Path.Combine(folder, "content"));
        // Runs before the constructor body of the derived class, so Fill may use only fields with
        // initializers and static ones.
        Fill();
        Bundles.WriteDocuments(SampleContent.Folder);
        Server = LocalServer.Start(new ServerOptions { DataFolder = Path.Combine(folder, "data"), ContentFolder = Bundles.Folder, Log = _ => { } });
        Config.SetCdnBaseUrl(Server.Address.ToString());
        HalvoAssetBundleManifest.Instance.SetAssetBundleVersion(3);
        HalvoAssetBundleManifest.Instance.SetAssetbundles(Bundles.Rows);
        HalvoAssetBundleManifest.Instance.RegisterAssetBundleDatabase(Bundles.Rows);
        AssetManager.SetDefaultAssetManager(Manager);
    }

    private protected SampleBundles Bundles { get; }

    protected LocalServer Server { get; }

    /// <summary>
    /// Initializers run before the base constructor, so the manager is made before the host is set
    /// up.
    /// </summary>
    protected HalvoAssetManager Manager { get; } = new();

    /// <summary>Writes the bundles that the server offers.</summary>
    protected abstract void Fill();

    public override void Dispose()
    {
        Server.Dispose();
        base.Dispose();
        Remove(folder);
        GC.SuppressFinalize(this);
    }

    /// <summary>Workers may be writing bundles there: what they add meanwhile goes as well.</summary>
    protected static void Remove(string folder)
    {
        // Tries up to 100 times with pauses of 10 ms, about a second in all; the last failure is
        // thrown.
        for (var attempt = 1; Directory.Exists(folder); attempt++)
        {
            try
            {
                Directory.Delete(folder, recursive: true);
            }
            catch (IOException) when (attempt < 100)
            {
                Thread.Sleep(10);
            }
        }
    }
}
