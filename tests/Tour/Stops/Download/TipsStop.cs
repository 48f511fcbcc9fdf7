/*
 * Loads the master data from the content folder, shows the view of tips by itself and turns from
 * the first picture to the second.
 */
using System.IO;
using Ardun;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Tour.Stops.Widgets;

namespace Tour.Stops.Download;

/// <summary>The town's history as pictures to turn over.</summary>
public sealed class TipsStop : WidgetStop
{
    public override string Name => "download-tips";

    protected override void Show(Visitor visitor)
    {
        // Done before the view is made, so that the game's data are in place when it initializes.
        Json.Read<ClientDataJsonResponse>(File.ReadAllBytes(Path.Combine(Folders.Content, "documents", "master.json")))!.SetGameDb();
        var tips = visitor.Show("Assets/Tips").GetBelow<AssetBundleDownloadTipsController>()!;
        var ready = ScriptRunner.Run(tips.CoInitialize(isFirst: false));
        visitor.WaitUntil(() => ready.IsCompleted, "the pictures");
        visitor.Wait(0.5f);
        visitor.Tap("NextButton");
        // The index counts from 0, so 1 is the second picture.
        visitor.WaitUntil(() => tips.index == 1, "the next picture");
        visitor.Wait(0.5f);
    }
}
