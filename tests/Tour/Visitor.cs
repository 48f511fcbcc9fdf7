using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Threading;
using Ardun.Diagnostics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Desktop;

namespace Tour;

/// <summary>Somebody who plays the program: waits, taps, types, takes pictures. Every complaint of the program fails the stop.</summary>
public sealed class Visitor : IDisposable
{
    const double LeastPatience = 30;
    const int CoverFrames = 150;

    readonly string data;
    readonly string picture;
    readonly bool keepsData;
    readonly List<string> complaints = [];
    readonly List<PointerHit> hits = [];
    readonly bool isDeveloper;
    readonly DateTime? begin;
    bool hasPicture;
    Hearing? hearing;

    public Visitor(Stop stop, string pictureFolder)
    {
        data = Directory.CreateTempSubdirectory("tour-").FullName;
        (picture, isDeveloper, begin) = (Path.Combine(pictureFolder, stop.Name), stop.IsDeveloper, stop.StartsAt);
        if (stop is SampleStop sample)
        {
            Host = Samples.Open(new HostOptions { Width = sample.Size.Width, Height = sample.Size.Height, Data = data, Cache = Path.Combine(data, "cache") });
        }
        else
        {
            stop.Prepare(data);
            Game = Start();
            Host = Game.Host;
        }
        Listen();
    }

    /// <summary>Somebody whose data folder outlives his visit.</summary>
    public Visitor(string picture, GameOptions options)
    {
        (data, this.picture, keepsData) = (options.DataFolder, picture, true);
        Game = new Game(options);
        Host = Game.Host;
        Listen();
    }

    public EngineHost Host { get; private set; }

    public static TutorialManager Guide => Managers.Get<TutorialManager>();

    /// <summary>Empty at the beginning, deleted at the end.</summary>
    public string DataFolder => data;

    /// <summary>The whole program; null for samples.</summary>
    public Game? Game { get; private set; }

    /// <summary>Every error that nobody forgives fails the stop.</summary>
    public List<string> Complaints => complaints;

    /// <summary>Takes out what the stop has provoked. Of refused and lost calls only those of a fight leave errors here.</summary>
    /// <param name="provoked">Words from the first lines of these errors.</param>
    public void Forgive(params string[] provoked) => complaints.RemoveAll(error => Array.Exists(provoked, error.Split('\n')[0].Contains));

    /// <summary>Ends the program as a power cut would, and starts it again: what it saves on its way out is lost.</summary>
    public void Restart()
    {
        var kept = data + "-kept";
        Copy(data, kept);
        FinishWriting();
        Game!.Dispose();
        Directory.Delete(data, recursive: true);
        Directory.Move(kept, data);
        Game = Start();
        Host = Game.Host;
        Listen();
    }

    /// <summary>Whoever still writes when the folder goes would complain in the next program.</summary>
    void FinishWriting()
    {
        if (Game != null) Comes(static () => BaseScene.instance?.bootManager is not { isStoring: true }, 10);
    }

    /// <summary>The lock stays behind: no other program may read it, and a power cut opens it.</summary>
    static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        // Nobody holds the lock of a program that is gone.
        foreach (var file in Directory.GetFiles(from).Where(static file => Path.GetExtension(file) != ".lock"))
            try
            {
                File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
            }
            catch (FileNotFoundException)
            {
                // It has just got its final name.
            }
        foreach (var folder in Directory.GetDirectories(from)) Copy(folder, Path.Combine(to, Path.GetFileName(folder)));
    }

    Game Start() => new(new GameOptions { DataFolder = data, Window = false, Developer = isDeveloper, OpenStart = true, Begin = begin });

    /// <summary>TOUR_SIZE=1920x1080 shows everything as in a window of that size.</summary>
    public static (int Width, int Height)? WindowSize { get; } =
        Environment.GetEnvironmentVariable("TOUR_SIZE")?.Split('x') is [var width, var height] ? (int.Parse(width), int.Parse(height)) : null;

    /// <summary>Draws from now on, as the game does for a player: only so does it take as much memory. Every fourth frame shows all that is seen.</summary>
    public void DrawAlways()
    {
        Host.Add(new Glance(FramePhase.Animation));
        Host.Add(new Glance(FramePhase.Present));
    }

    /// <summary>Pictures are read ahead all the time, and drawn now and then. Without a window nothing else waits for the drawing, and what it needs piles up.</summary>
    sealed class Glance(FramePhase phase) : FramePart(phase)
    {
        int frame;

        public override void Step(EngineHost host)
        {
            var isSeen = frame++ % 4 == 0;
            if (Phase != FramePhase.Present) host.DrawsPicture = isSeen;
            else
            {
                if (isSeen) host.FinishPicture();
                host.DrawsPicture = true;
            }
        }
    }

    /// <summary>
    /// The server answers in real time, and the game's own seconds pass much faster. On a busy machine a call would run out of time
    /// before anybody has heard it.
    /// </summary>
    sealed class Courtesy() : FramePart(FramePhase.Present)
    {
        int frames;

        public override void Step(EngineHost host)
        {
            frames = WebRequest.Underway > 0 ? frames + 1 : 0;
            if (frames > 60) Thread.Sleep(5);
        }
    }

    void Listen()
    {
        Host.Add(new Courtesy());
        Host.DrawsPicture = false;
        if (Hearing.IsWanted) hearing = new Hearing();
        if (WindowSize is { } size) Host.Resize(size.Width, size.Height);
        Debug.source.MessageReceived += (text, stack, type) =>
        {
            if (type is not (LogType.Log or LogType.Warning)) complaints.Add(text + (stack.Length > 0 ? "\n" + stack : ""));
        };
        Log.Missed += what => complaints.Add($"There is no {what}.");
        Log.Written += (text, stack, kind) =>
        {
            if (kind >= LogKind.Error) complaints.Add(text + (stack.Length > 0 ? "\n" + stack : ""));
        };
    }

    /// <summary>Lets game time pass.</summary>
    public void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= 1 / 30f) Host.Step();
    }

    public void WaitUntil(Func<bool> condition, string what, float seconds = 20)
    {
        if (!Comes(condition, seconds)) throw new TourException(string.Join("\n", complaints.Distinct().Prepend($"waited {seconds} s in vain: {what}")));
    }

    /// <summary>The server answers, and files are written, in real time: on a busy machine the game's own seconds are over before they have had their turn.</summary>
    bool Comes(Func<bool> condition, float seconds)
    {
        var start = Stopwatch.GetTimestamp();
        while (!Host.StepUntil(condition, seconds))
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > LeastPatience) return false;
        return true;
    }

    /// <summary>For pictures that are being loaded: on a busy machine many frames pass before they are there.</summary>
    public void WaitForLoading(float seconds = 1)
    {
        var start = Stopwatch.GetTimestamp();
        WaitUntil(() => Stopwatch.GetElapsedTime(start).TotalSeconds > seconds, "time passes");
    }

    /// <summary>Until no curtain and no shield is left and the new screen has come in.</summary>
    public void WaitForScreen()
    {
        WaitUntil(() => !IsShieldUp(), "the screen opens");
        Wait(1);
    }

    /// <summary>Goes to a screen without a button. While another change goes on, the game would not listen.</summary>
    public T Change<T>(object? parameter = null) where T : SceneRoot
    {
        var scenes = Managers.Get<SceneManager>();
        WaitUntil(() => !scenes.isChanging && !scenes.isLoading, "the last change of screens");
        scenes.ChangeScene<T>(parameter);
        return Await<T>();
    }

    /// <summary>Waits for a component to be there and active.</summary>
    public T Await<T>(float seconds = 20) where T : class
    {
        T? found = null;
        WaitUntil(() => (found = World.Find<T>()) != null, typeof(T).Name, seconds);
        return found!;
    }

    /// <summary>Loads and shows a sample layout.</summary>
    public SceneObject Show(string layout)
    {
        var template = Layouts.Get(layout) ?? throw new TourException($"there is no layout {layout}");
        var shown = SceneObject.Instantiate(template);
        Wait(0.2f);
        return shown;
    }

    /// <summary>Taps the active object with this name or path end ("Menu/Ok"), once it stands still, no shield is up and nothing lies over it.</summary>
    public void Tap(string name)
    {
        var (last, covered) = (default((Vector3, Vector3)), 0);
        WaitUntil(
            () =>
            {
                var before = last;
                last = Find(name) is { HasRect: true } found ? Corners(found) : default;
                if (!IsReady(name) || last != before) return false;
                // Bands and curtains go; what stays may hand on the tap.
                return IsOnTop(Find(name)!) || ++covered > CoverFrames;
            },
            $"something to tap named {name}");
        Tap(Find(name)!);
    }

    bool IsOnTop(SceneObject found)
    {
        Pointers.RaycastAll(PointerScript.PlaceOf(found), hits);
        return hits.Count > 0 && hits[0].Object is var top && (top.IsWithin(found) || found.IsWithin(top));
    }

    /// <summary>Whether the player could tap it: it is on the screen, not folded away, and neither a shield nor the comic's panel keeps touches off.</summary>
    public static bool IsReady(string name) => IsSeen(name) && !IsShieldUp() && World.Find<ComicTransition>() is not { isExecute: true };

    /// <summary>Reads the message after a refused call, which may lie over a shield, and closes it.</summary>
    public void CloseMessage()
    {
        WaitUntil(() => Find("OkButton") is { } ok && IsUnfolded(ok), "a message");
        Wait(0.4f);
        // It may have been on its way out, and the shield of a call that goes on may lie over it.
        var button = Find("OkButton");
        WaitUntil(() =>
        {
            if (button == null || Find("OkButton") != button || !IsUnfolded(button)) return true;
            Tap(button);
            Wait(0.5f);
            return false;
        }, "the message closes");
    }

    public static bool IsSeen(string name) => Find(name) is { } found && IsUnfolded(found) && IsInSight(found);

    public void Tap(SceneObject target)
    {
        var place = PointerScript.PlaceOf(target);
        Tap(place.X, place.Y);
    }

    /// <summary>A tap as a finger does it, on a screen pixel; the origin is at the bottom left.</summary>
    public void Tap(float x, float y, float hold = 0.07f)
    {
        Host.Pointer.Down(0, x, y);
        Wait(hold);
        Host.Pointer.Up(0, x, y);
        Wait(0.1f);
    }

    /// <summary>Pulls from one pixel to another and lets go.</summary>
    public void Drag(float fromX, float fromY, float toX, float toY, float seconds = 0.3f)
    {
        Host.Pointer.Down(0, fromX, fromY);
        var steps = Math.Max(2, (int)(seconds * 30));
        for (var i = 1; i <= steps; i++)
        {
            Host.Step();
            Host.Pointer.Move(0, fromX + (toX - fromX) * i / steps, fromY + (toY - fromY) * i / steps);
        }
        Host.Step();
        Host.Pointer.Up(0, toX, toY);
        Wait(0.1f);
    }

    public void Type(string text)
    {
        Host.Keys.Type(text);
        Wait(0.1f);
    }

    /// <summary>If several have the name, one that can be seen.</summary>
    public static SceneObject? Find(string name)
    {
        var found = World.FindAll<Component>().Select(c => c.Object).Where(o => o.Name == name || o.Path.EndsWith("/" + name, StringComparison.Ordinal)).ToList();
        return found.Find(static one => IsUnfolded(one) && IsInSight(one)) ?? found.Find(IsUnfolded) ?? found.FirstOrDefault();
    }

    public static bool IsUnfolded(SceneObject found)
    {
        if (!found.HasRect) return true;
        var (low, high) = Corners(found);
        return low.X != high.X && low.Y != high.Y;
    }

    public static bool IsInSight(SceneObject found) => PointerScript.PlaceOf(found) is var place && place.X > 0 && place.X < Screen.Width && place.Y > 0 && place.Y < Screen.Height;

    static (Vector3, Vector3) Corners(SceneObject found)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        found.Rect.GetWorldCorners(corners);
        return (corners[0], corners[2]);
    }

    public static bool IsShieldUp() => ServiceLocator.Current.IsRegistered<HalvoShield>()
        && Enum.GetValues<ShieldObject.Type>().Any(ShieldObject.IsEnabled);

    /// <summary>Saves a further picture as "stop-NAME.png".</summary>
    public void Picture(string name) => Host.Capture().SavePng($"{picture}-{name}.png");

    /// <summary>The stop's own picture, for those that clear away what they show; else it is the last frame.</summary>
    public void Picture()
    {
        Host.Capture().SavePng(picture + ".png");
        hasPicture = true;
    }

    /// <summary>Several frames beside each other in one picture, for what moves.</summary>
    public void Strip(string name, int count, float interval, Area area)
    {
        var strip = new Pixels((int)area.Width * count, (int)area.Height);
        for (var i = 0; i < count; i++)
        {
            strip.Paste(Host.Capture(), area, (int)area.Width * i, 0);
            Wait(interval);
        }
        strip.SavePng($"{picture}-{name}.png");
    }

    /// <summary>Whole stages in rows on one picture, taken after <paramref name="goTo"/> has brought each about.</summary>
    /// <param name="part">Shows only this part of the stage.</param>
    public void Sheet<T>(string name, int columns, IEnumerable<T> stages, Action<T> goTo, Area? part = null) => Sheet(name, columns, stages, stage =>
    {
        goTo(stage);
        return Host.Capture();
    }, part);

    /// <summary>The same with pictures that were taken before.</summary>
    public void Sheet<T>(string name, int columns, IEnumerable<T> stages, Func<T, Pixels> shoot, Area? part = null)
    {
        var shots = stages.Select(shoot).ToList();
        var area = part ?? new Area(0, 0, shots[0].Width, shots[0].Height);
        int width = (int)area.Width + 4, height = (int)area.Height + 4, rows = (shots.Count + columns - 1) / columns;
        var sheet = new Pixels(width * Math.Min(columns, shots.Count), height * rows);
        for (var i = 0; i < shots.Count; i++)
            sheet.Paste(shots[i], area, i % columns * width, (rows - 1 - i / columns) * height);
        sheet.SavePng(name.Length > 0 ? $"{picture}-{name}.png" : picture + ".png");
        hasPicture = name.Length == 0;
    }

    static bool IsAnybodyExplaining() => Managers.Find<TutorialManager>() is { } guide && (guide.lastWithoutDisableTagName != null || guide.isCharacterInstantiated && guide.character.Object.ActiveInHierarchy);

    internal void Finish()
    {
        hearing?.Save(picture);
        if (!hasPicture) Host.Capture().SavePng(picture + ".png");
        if (Game != null && !Comes(static () => !IsShieldUp(), 10)) complaints.Add($"an input shield stays up: {string.Join(", ", Enum.GetValues<ShieldObject.Type>().Where(ShieldObject.IsEnabled))}");
        if (Game != null && !Comes(static () => IsAnybodyExplaining() || World.FindAll<ButtonBase>().All(static button => button.light == 1), 2)) complaints.Add("a button stays in the shade");
        if (complaints.Count > 0) throw new TourException(string.Join("\n", complaints.Distinct()));
    }

    public void Dispose()
    {
        FinishWriting();
        if (Game != null) Game.Dispose();
        else Host.Dispose();
        if (keepsData) return;
        try
        {
            Directory.Delete(data, recursive: true);
        }
        catch (IOException error)
        {
            Console.Error.WriteLine(error.Message);
        }
    }
}
