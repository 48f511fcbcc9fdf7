/*
 * Starts a local server with the game's bundles, points the game to it and shows the download view
 * alone, without the rest of the start. The server's speed is lowered for pictures on the way and
 * set anew for the rest, until the complete button ends the download.
 */
using System.Linq;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Server;
using Tour.Stops.Widgets;

namespace Tour.Stops.Download;

/// <summary>The download at the start over a slow line, with the game's own bundles.</summary>
public sealed class DownloadStop : WidgetStop
{
    const int SecondsOfOneLine = 100;

    public override string Name => "download";

    protected override void Show(Visitor visitor)
    {
        using var server = LocalServer.Start(new ServerOptions { DataFolder = Files.Persistent, ContentFolder = Folders.Content, Log = _ => { } });
        Device.ServerIsLocal = true;
        // The address is known only once the server has started, and it must be set before the
        // download asks for anything.
        Config.SetDefaultUri(server.Address);
        ApplicationManager.SetDeviceSessionData();
        var boot = new BootManager();
        BaseScene.instance!.InitWithParam(boot);
        var view = visitor.Show("Assets/Download").GetBelow<AssetBundleDownloadManager>()!;
        view.SetDisplay(false);
        var download = view.BeginDownload(boot, null);

        var runner = visitor.Await<DownloadRunner>(60);
        visitor.Wait(1.5f);
        visitor.Picture("size");
        // The sizes of all bundles divided by 100 give a speed at which the whole takes about 100
        // s: 50,000,000 in all makes 500,000.
        server.Developer.Content(speed: (int)(HalvoAssetBundleManifest.Instance.assetbundles.Values.Sum(row => row.size) / SecondsOfOneLine));
        visitor.Tap("OkButton");
        visitor.Wait(10);
        visitor.Tap(700, 400);
        visitor.Strip("next-year", 8, 0.15f, new Area(40, 390, 1060, 250));
        visitor.WaitUntil(() => runner.Progress > 0.6f, "more than half of it", 60);
        visitor.Picture("middle");
        visitor.Strip("run", 8, 1 / 15f, new Area(500, 130, 280, 290));
        server.Developer.Content();
        visitor.WaitUntil(() => Visitor.Find("CompleteButton")!.Get<ButtonBase>()!.isInteractable, "everything", 60);
        visitor.Wait(2);
        visitor.Picture("complete");
        visitor.Tap("CompleteButton");
        // Result is read only after IsCompleted: on an unfinished task it would block the thread
        // that has to step the game.
        visitor.WaitUntil(() => download.IsCompleted && download.Result.isSuccess, "the end");
    }
}
