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
        // Read for the second time, when all pictures have been loaded once.
        foreach (var id in scripts.SelectMany(static id => new[] { -id, id }))
        {
            var frames = Read(visitor, texts.First(script => script.id == Math.Abs(id)).script);
            if (id < 0) continue;
            frames.Sort();
            table.Row($"script {id}", ("frames", frames.Count, ""), ("median", frames[frames.Count / 2], "ms"), ("99 %", frames[frames.Count * 99 / 100], "ms"), ("worst", frames[^1], "ms"), ("above 16 ms", frames.Count(static one => one > 16), ""));
        }
    }

    /// <summary>What the main thread works in each frame.</summary>
    static List<double> Read(Visitor visitor, string script)
    {
        var (isOver, frames) = (false, new List<double>());
        var scenes = Managers.Get<SceneManager>();
        scenes.ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(script, false, () => isOver = true));
        visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "the adventure", 60);
        visitor.Host.DrawsPicture = true;
        // The first picture only begins to draw.
        visitor.Host.Step();
        visitor.Host.FinishPicture();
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
        visitor.Host.DrawsPicture = false;
        scenes.ChangeScene<MyPageScene>();
        visitor.WaitUntil(static () => Visitor.IsReady("MissionButton"), "home", 60);
        return frames;
    }
}
