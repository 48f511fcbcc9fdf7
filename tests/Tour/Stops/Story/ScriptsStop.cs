using System;
using System.IO;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.World;
using Tour.Stops.Home;

namespace Tour.Stops.Story;

/// <summary>Every adventure of the content has its music and comes to its end: tapped at any moment, by itself, and skipped.</summary>
public sealed class ScriptsStop : Stop
{
    public override string Name => "scripts";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var scripts = Json.Read<WorldDocument>(File.ReadAllBytes(Path.Combine(Folders.Content, "documents/world.json")))!.scripts;
        var scenes = ServiceLocator.Current.GetInstance<SceneManager>();
        foreach (var (script, index) in scripts.Select(static (script, index) => (script, index)))
        {
            var isOver = false;
            scenes.ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(script.script, false, () => isOver = true));
            visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), $"script {script.id} begins", 40);
            if (SoundManager.Current!.GetBgmChannelState().name == "") throw new TourException($"script {script.id} has no music");
            var random = new Random(script.id);
            if (index % 8 == 7)
            {
                visitor.Tap("SkipButton");
                visitor.Tap("OkButton");
            }
            else if (index % 8 == 6) visitor.Tap("AutoButton");
            for (var i = 0; i < 600 && !isOver; i++)
            {
                if (index % 8 < 6 || i > 200) visitor.Tap(568, 330);
                visitor.Wait((float)random.NextDouble() * 0.5f);
            }
            if (!isOver) throw new TourException($"script {script.id} does not end");
            scenes.ChangeScene<StoryTopScene>();
            visitor.WaitUntil(() => World.Find<StoryAdventureScene>() == null && !scenes.isChanging && World.Find<StoryTopScene>() != null, "the story top");
            visitor.WaitForScreen();
        }
    }
}
