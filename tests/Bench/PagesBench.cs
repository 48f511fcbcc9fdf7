using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.World;
using Tour;
using Tour.Stops.Home;

namespace Bench;

/// <summary>An adventure is read page by page: the frames in which a page turns, from the moment when its pictures are there.</summary>
public sealed class PagesBench : IBench
{
    static readonly int[] scripts = [302, 101, 601];

    public string Name => "pages";

    public void Run(Table table)
    {
        using var visitor = new Visitor(new HomeStop(), Path.GetTempPath());
        visitor.GoHome();
        var texts = Json.Read<WorldDocument>(File.ReadAllBytes(Path.Combine(Folders.Content, "documents/world.json")))!.scripts;
        var scenes = ServiceLocator.Current.GetInstance<SceneManager>();
        foreach (var id in scripts)
        {
            var isOver = false;
            var frames = new List<double>();
            scenes.ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(texts.First(script => script.id == id).script, false, () => isOver = true));
            visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), $"script {id}", 60);
            visitor.Host.DrawsPicture = true;
            for (var page = 0; page < 80 && !isOver; page++)
            {
                visitor.Host.Pointer.Tap(568, 330);
                for (var i = 0; i < 45 && !isOver; i++)
                {
                    var worked = ThreadClock.Milliseconds;
                    visitor.Host.Step();
                    visitor.Host.FinishPicture();
                    frames.Add(ThreadClock.Milliseconds - worked);
                }
            }
            frames.Sort();
            table.Row($"script {id}", ("frames", frames.Count, ""), ("median", frames[frames.Count / 2], "ms"), ("99 %", frames[frames.Count * 99 / 100], "ms"), ("worst", frames[^1], "ms"), ("above 16 ms", frames.Count(static one => one > 16), ""));
            scenes.ChangeScene<MyPageScene>();
            visitor.WaitUntil(() => Visitor.IsReady("MissionButton"), "home", 60);
        }
    }
}
