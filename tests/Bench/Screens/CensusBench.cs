/*
 * Takes stock of the texture memory of screens. Visit goes through the ways of peace and of war:
 * Open follows the bytes while a screen opens, Rest lets it settle and Tell prints what is stored
 * and what was drawn lately. The entries of Stays.All get a visitor each and no peak. Results go
 * to the console, not into the table. CENSUS, CENSUS_TWICE and BENCH_SCREENS in the environment
 * set the detail, a second opening and the choice of screens.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Reflection;
using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Bench.Screens;

public sealed class CensusBench : IBench
{
    public string Name => "census";
    /// <summary>
    /// Adds lists of single pages, at the peak and at rest, to the summary.
    /// </summary>
    static readonly bool tells = Environment.GetEnvironmentVariable("CENSUS") == "all";

    public void Run(Table table)
    {
        Visit(Moment.Pause, static ways => ways.OfPeace());
        Visit(Moment.War, static ways => ways.OfWar());
        foreach (var (name, go) in Stays.All.Where(static stay => IsWanted(stay.Name)))
        {
            using var visitor = new Visitor(new BenchStop(), Path.GetTempPath());
            go(visitor);
            visitor.Wait(4);
            visitor.WaitForLoading();
            Rest(visitor, 100);
            // No opening was followed here, so the peak is printed as 0 and there is no trace.
            Tell(name, visitor, 0, "");
        }
    }

    /// <summary>
    /// An unset or empty variable wants all screens. Otherwise one of the parts between commas must
    /// occur in the name, with the same capitals.
    /// </summary>
    static bool IsWanted(string name) => Environment.GetEnvironmentVariable("BENCH_SCREENS") is not { Length: > 0 } parts || parts.Split(',').Any(part => name.Contains(part, StringComparison.Ordinal));

    static void Visit(Moment moment, Func<Ways, IEnumerable<Way>> choice)
    {
        using var visitor = new Visitor(new BenchStop(), Path.GetTempPath());
        visitor.GoHome(moment);
        foreach (var lesson in Enum.GetValues<MyUserData.FirstTimeDescriptionType>()) MyUserData.SaveFirstTimeDescription(lesson);
        foreach (var way in choice(new Ways(visitor)).Where(static way => IsWanted(way.Name)).ToList())
        {
            try
            {
                var (most, trace) = Open(visitor, way);
                // The second opening replaces the figures of the first, so they show a screen that
                // has been opened before.
                if (Environment.GetEnvironmentVariable("CENSUS_TWICE") != null) (most, trace) = Open(visitor, way);
                Rest(visitor, 100);
                Tell(way.Name, visitor, most, trace);
            }
            catch (TourException error)
            {
                // A failed way is reported and the next one goes on. Its complaints are cleared,
                // so that they are not held against the ways after it.
                Console.Error.WriteLine($"{way.Name}: {error.Message}");
                visitor.Complaints.Clear();
            }
        }
    }

    /// <summary>
    /// Starts from the town, so that the ways share one starting point, then reads the picture
    /// bytes after each frame. Returns the highest reading and a text of the course. Throws a
    /// TourException if the screen takes more than 90 seconds.
    /// </summary>
    static (long, string) Open(Visitor visitor, Way way)
    {
        var scenes = Managers.Get<SceneManager>();
        visitor.WaitUntil(() => IsQuiet(scenes), "the screen before");
        scenes.ChangeScene<MyPageMapScene>();
        visitor.WaitUntil(() => IsQuiet(scenes) && scenes.currentMainScene == typeof(MyPageMapScene), "the town");
        // Removes an earlier copy of the screen, so that opening it counts in full. Left out if
        // the way has its own preparation, and for the town, which is on show.
        if (way.Before == null && way.Screen != typeof(MyPageMapScene)) scenes.RemoveScene(way.Screen);
        way.Before?.Invoke();
        Rest(visitor, 90);
        visitor.Host.DrawsPicture = true;
        long most = 0;
        var trace = new List<string>();
        var peak = "";
        var began = Stopwatch.GetTimestamp();
        way.Open();
        var after = 0;
        do
        {
            visitor.Host.Step();
            visitor.Host.FinishPicture();
            var now = visitor.Host.PictureBytes;
            // Written anew at each higher reading, so the text that remains describes the peak. It
            // lists pages above 1.5 MB, with the frames since their last use.
            if (now > most && tells)
            {
                var pages = (List<TexturePage>)returning.GetValue(visitor.Host.Graphics)!;
                var last = pages.Max(static page => page.LastFrame);
                peak = string.Join("\n", pages.OrderByDescending(Size).Where(static page => Size(page) > 1.5).Select(page => $"         {Size(page):0.0} {page.Width}x{page.Height} {(page.MostX == 0 ? "NEVER" : last - page.LastFrame > 1 ? $"old {last - page.LastFrame}" : "")} {page.Least:0.00} {PathOf(page)} {(page.MostX == 0 ? Who(page) : "")}"));
            }
            most = Math.Max(most, now);
            // Megabytes of pictures, then of the whole process: "300/900".
            trace.Add($"{now >> 20}/{Resident()}");
            if (Stopwatch.GetElapsedTime(began).TotalSeconds > 90) throw new TourException("does not open");
            // Counts 70 quiet frames in all, not in a row, so that late loading still gets into
            // the peak.
            if (scenes.IsActive(way.Screen) && IsQuiet(scenes)) after++;
        }
        while (after < 70);
        visitor.Host.DrawsPicture = false;
        return (most, string.Join(' ', trace.Where((_, i) => i % 4 == 0)) + "\n" + peak);
    }

    /// <summary>
    /// The second number in statm is the resident memory in pages, taken here as 4096 bytes each:
    /// 51,200 pages give 200 MB. The file exists on Linux.
    /// </summary>
    static long Resident() => long.Parse(File.ReadAllText("/proc/self/statm").Split(' ')[1]) * 4096 >> 20;

    static bool IsQuiet(SceneManager scenes) => !scenes.isChanging && !scenes.isLoading && !Visitor.IsShieldUp();

    /// <summary>
    /// Draws while it waits, so that pages in use keep a fresh frame number. Each step is given
    /// 1/30 s whatever the real time, so 100 frames stand for about 3.3 s.
    /// </summary>
    static void Rest(Visitor visitor, int frames)
    {
        visitor.Host.DrawsPicture = true;
        visitor.WaitForLoading(0.2f);
        for (var i = 0; i < frames; i++)
        {
            visitor.Host.Step(1 / 30f);
            visitor.Host.FinishPicture();
        }
        visitor.Host.DrawsPicture = false;
    }

    /// <summary>
    /// Reads a private field by name: if it is renamed in GraphicsDevice, this is null and the
    /// first GetValue fails.
    /// </summary>
    static readonly FieldInfo returning = typeof(GraphicsDevice).GetField("returning", BindingFlags.NonPublic | BindingFlags.Instance)!;

    /// <summary>
    /// Prints one line for the screen: peak, present total, stored pages, those seen lately, and
    /// textures outside the store. The list of the 24 largest pages follows only when CENSUS is
    /// "all".
    /// </summary>
    static void Tell(string name, Visitor visitor, long most, string trace)
    {
        var device = visitor.Host.Graphics!;
        var gl = device.Gl;
        var stored = (List<TexturePage>)returning.GetValue(device)!;
        var frame = stored.Count == 0 ? 0 : stored.Max(static page => page.LastFrame);
        long others = 0;
        var handles = stored.Select(static page => page.Handle).ToHashSet();
        var list = new List<string>();
        // OpenGL gives no list of its textures, so the names 1 to 5999 are tried one by one.
        // Handles of stored pages are skipped, or they would count twice.
        for (uint i = 1; i < 6000; i++)
        {
            if (!gl.IsTexture(i) || handles.Contains(i)) continue;
            // The size queries below answer for the bound texture, so it must be bound first.
            gl.BindTexture(Silk.NET.OpenGL.TextureTarget.Texture2D, i);
            gl.GetTexLevelParameter(Silk.NET.OpenGL.TextureTarget.Texture2D, 0, Silk.NET.OpenGL.GetTextureParameter.TextureWidth, out int w);
            gl.GetTexLevelParameter(Silk.NET.OpenGL.TextureTarget.Texture2D, 0, Silk.NET.OpenGL.GetTextureParameter.TextureHeight, out int h);
            gl.GetTexLevelParameter(Silk.NET.OpenGL.TextureTarget.Texture2D, 0, Silk.NET.OpenGL.GetTextureParameter.TextureInternalFormat, out int format);
            // One byte a pixel for format 0x8229 and four for others: 1024x1024 gives 1 or 4 MB.
            // Only level 0 is counted.
            var bytes = (long)w * h * (format == 0x8229 ? 1 : 4);
            others += bytes;
            // Above 512 KB a texture is named singly; smaller ones are only in the sum.
            if (bytes > 1 << 19) list.Add($"{w}x{h}{(format == 0x8229 ? " white" : "")}");
        }
        // Measured against the latest frame of any page, so a page up to two frames behind still
        // counts as seen.
        var seen = stored.Where(page => page.LastFrame >= frame - 2).ToList();
        Console.WriteLine($"{name}: most {most >> 20}, rest {device.Bytes >> 20} MB: stored {stored.Sum(Size):0} in {stored.Count}, seen {seen.Sum(Size):0} in {seen.Count}, others {others >> 20} ({string.Join(' ', list)})");
        if (trace.Length > 0) Console.WriteLine($"   {trace}");
        if (!tells) return;
        var used = Used();
        foreach (var page in stored.OrderByDescending(Size).Take(24))
            Console.WriteLine($"     {Size(page),5:0.0} MB {page.Width}x{page.Height} {(page.LastFrame >= frame - 2 ? "seen" : $"old {frame - page.LastFrame}")} {page.Least:0.00}-{page.MostX:0.00} {PathOf(page)} {used.GetValueOrDefault(page)}");
    }

    /// <summary>
    /// Tells for each page how much of it active graphics use, and by which textures. The set
    /// counts a texture once, however many graphics show it: two of 512x512 on a page of 2048x1024
    /// make 25 %.
    /// </summary>
    static Dictionary<TexturePage, string> Used()
    {
        var found = new Dictionary<TexturePage, HashSet<Texture>>();
        foreach (var graphic in World.FindInMemory<Graphic>().Where(static graphic => !graphic.IsGone() && graphic.Object.ActiveInHierarchy && graphic.Enabled))
            if (graphic.MainTexture is { Gone: false } texture)
            {
                if (!found.TryGetValue(texture.Page, out var all)) found[texture.Page] = all = [];
                all.Add(texture);
            }
        return found.ToDictionary(static pair => pair.Key, static pair => $"{pair.Value.Sum(static texture => (double)texture.Width * texture.Height) / (pair.Key.Width * pair.Key.Height):0%} by {pair.Value.Count}: {string.Join(' ', pair.Value.Take(200).Select(static texture => texture.Name))}");
    }

    /// <summary>
    /// Describes one graphic that holds the page, with its path from the root, and says how many
    /// there are. Hidden ones are searched too, since they can keep a page in memory.
    /// </summary>
    static string Who(TexturePage page)
    {
        var all = World.FindInMemory<Graphic>().Where(graphic => !graphic.IsGone() && graphic.MainTexture is { Gone: false } texture && texture.Page == page).ToList();
        if (all.Count == 0) return "nobody";
        // True sorts above false here, so an active graphic is preferred.
        var one = all.OrderByDescending(static graphic => graphic.Object.ActiveInHierarchy).First();
        var path = one.Object.Name;
        for (var above = one.Object.Parent; above != null; above = above.Parent) path = above.Name + "/" + path;
        var canvases = true;
        // Starts at the graphic's own object; one disabled canvas on the way up is enough.
        for (var place = one.Object; place != null; place = place.Parent)
            if (place.Get<Canvas>() is { Enabled: false }) canvases = false;
        return $"{all.Count} {(one.Object.ActiveInHierarchy ? "ACTIVE" : "off")} {(canvases ? "" : "canvas-off")} {(one.Object.GetAbove<CanvasGroup>() is { } group ? group.TotalAlpha : 1):0.0} {one.Color.A:0.0} {path}";
    }

    /// <summary>
    /// In megabytes, at 5.25 bytes a pixel: 2048x2048 gives 21. The cast makes the product a double
    /// before it can overflow.
    /// </summary>
    static double Size(TexturePage page) => page.RealWidth * (double)page.RealHeight * 5.25 / 1048576;

    /// <summary>
    /// Looks through the private fields of the page's store for a delegate, and in that delegate's
    /// target for a PackEntry, whose path is returned. The first match wins; without one the answer
    /// is "?".
    /// </summary>
    static string PathOf(TexturePage page)
    {
        var store = page.Store!;
        foreach (var field in store.GetType().GetFields(BindingFlags.NonPublic | BindingFlags.Instance))
            if (field.GetValue(store) is Delegate { Target: { } target })
            {
                foreach (var inner in target.GetType().GetFields(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance))
                    if (inner.GetValue(target) is PackEntry entry) return entry.Path;
            }
        return "?";
    }

    /// <summary>
    /// A Visitor is made with a stop, but the bench leads this one itself, so Run has nothing to
    /// do.
    /// </summary>
    sealed class BenchStop : Stop
    {
        public override string Name => "census";

        public override void Run(Visitor visitor) { }
    }
}
