/*
 * Takes pictures of a story's and a spot's background on the asset check screen, then spoils two
 * scripts on the server and demands that the check names exactly those. At last it plays the main
 * stories in a row, skipping two and leaving the third running. The local Tap finds the buttons,
 * by label or by position.
 */
using System.Linq;
using Engine;
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>The check of all scripts names those that are broken; pictures of stories and spots; all stories one after the other.</summary>
public sealed class DeveloperScriptsStop : Stop
{
    /// <summary>
    /// Must stay ascending: the ids from the report are sorted before they are compared with this
    /// array, but the array itself is not.
    /// </summary>
    static readonly int[] broken = [304, 901];

    public override string Name => "developer-scripts";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        visitor.TapControl("画面", "素材の確認");
        var scene = visitor.Await<DebugCheckAssetScene>();
        visitor.ToggleDeveloper();
        visitor.WaitForScreen();
        Tap("ADV背景");
        Tap(nth: 4);
        visitor.WaitForLoading();
        visitor.Picture("background");
        Tap("スポット背景");
        Tap(nth: 3);
        Tap("Size1024x768");
        visitor.WaitForLoading();
        visitor.Picture("spot");

        visitor.Game!.Server!.Developer.Run(() =>
        {
            // Must come before the check is started, because the report has to name these two
            // scripts.
            foreach (var script in visitor.Game.Server.World.Master.World.scripts.Where(static script => broken.Contains(script.id))) script.script = script.script.Replace("％初期化完了", "");
            return true;
        });
        Tap("ADVスクリプト");
        Tap("すべての台本を検査");
        Text? report = null;
        visitor.WaitUntil(() => (report = scene.Object.GetAllBelow<Text>().FirstOrDefault(static text => text.Value.Contains("壊れている"))) != null, "the report", 60);
        visitor.Wait(0.2f);
        visitor.Picture("check");
        // The report's first line is dropped; the others must begin with an id and a space, so
        // "304 abc" gives 304. Anything else makes int.Parse throw.
        var named = report!.Value.Split('\n').Skip(1).Select(static line => int.Parse(line.Split(' ')[0])).ToList();
        if (!named.Order().SequenceEqual(broken)) throw new TourException($"broken: {string.Join(' ', broken)}, named: {string.Join(' ', named)}");

        Tap("本編をすべて再生");
        // Waiting for the top after a skip keeps the next round from taking the story just left
        // for the new one.
        for (var i = 0; i < 2; i++)
        {
            visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "a story", 40);
            visitor.Wait(1);
            visitor.Tap("SkipButton");
            visitor.Tap("OkButton");
            visitor.WaitUntil(static () => World.Find<StoryTopScene>() != null, "the top of the stories");
        }
        visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "the third story", 40);
        visitor.Wait(2);

        void Tap(string? label = null, int nth = 0)
        {
            // Without a label, the buttons that carry a value other than a DebugType count, from
            // 0: nth 4 is the fifth of them.
            var buttons = scene.Object.GetAllBelow<DebugCheckAssetButton>().Where(button => button.IsActiveAndEnabled && (label == null ? button.value is not null and not DebugType : button.Object.GetBelow<Text>()!.Value == label));
            visitor.Tap(buttons.ElementAt(nth).Object);
        }
    }
}
