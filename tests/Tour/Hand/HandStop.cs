/*
 * Turns a running game into something that can be played by text commands over two named pipes.
 * Prepare makes the pipes; Run then loops: it takes a batch of deeds, carries them out one by one
 * through Do, saves a picture and answers with the time, the place and any complaints. Game time
 * passes only inside deeds, mostly through Pass, which steps the host at the pace of the wall
 * clock. Whoever plays must write to one pipe and read the other for each batch, since both ends
 * block.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Threading;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Tour.Soak;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Tour.Stops.Tutorial;
using World = Engine.World;

namespace Tour.Hand;

/// <summary>
/// Plays from a terminal: <c>./tour --hand FOLDER[:open]</c> reads deeds, a line each, from the pipe <c>in</c> and answers on the pipe <c>out</c>.
/// Between the deeds the game stands still; after each of them its picture lies in <c>see.png</c>.
/// </summary>
public sealed class HandStop : Stop
{
    /// <summary>
    /// The length of one step in Pass, a thirtieth of a second.
    /// </summary>
    const float Frame = 1 / 30f;

    readonly string folder;
    readonly bool isOpen;

    /// <summary>
    /// Anything after a colon opens the game, not just the word "open".
    /// </summary>
    public HandStop(string wish) => (folder, isOpen) = wish.Split(':') is [var name, ..] parts ? (name, parts.Length > 1) : (wish, false);

    public override string Name => "hand";

    public override void Prepare(string dataFolder)
    {
        Directory.CreateDirectory(folder);
        foreach (var pipe in (string[])["in", "out"])
        {
            // mkfifo refuses a path that exists, so what an earlier run left there is removed.
            // Delete does not mind a missing file.
            File.Delete(Path.Combine(folder, pipe));
            using var made = Process.Start("mkfifo", [Path.Combine(folder, pipe)]);
            made.WaitForExit();
        }
    }

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(isOpen);
        GameClock.Start(visitor);
        while (true)
        {
            // Blocks until somebody has opened the pipe, written and closed it again, so one batch
            // is all that was sent up to then. The game stands still because nothing steps the
            // host meanwhile.
            var deeds = File.ReadAllLines(Path.Combine(folder, "in"));
            // Blocks until somebody opens the other end for reading, so no deed of the batch
            // starts before that. The writer is disposed at the end of each round, which gives the
            // reader his end of file.
            using var answer = new StreamWriter(Path.Combine(folder, "out"));
            foreach (var deed in deeds)
            {
                // Leaves at once: later deeds of the batch are dropped and no picture is taken,
                // but the answers so far are still flushed.
                if (deed == "end") return;
                try
                {
                    Do(visitor, deed.Split(' ', StringSplitOptions.RemoveEmptyEntries), answer);
                }
                // Nothing that somebody asks for ends his game.
                catch (Exception error)
                {
                    answer.WriteLine($"{deed}: {error.Message}");
                }
            }
            // Saved before the answer pipe closes, so a reader who waits for the end finds the new
            // picture.
            visitor.Host.Capture().SavePng(Path.Combine(folder, "see.png"));
            answer.WriteLine($"{Time.Now:0.0} s {WanderStop.Here}{(Visitor.IsShieldUp() ? ", touches are kept off" : "")}{(visitor.Host.HasQuit ? ", the game has ended" : "")}");
            // Repeated complaints appear once, cut to six lines. Clearing them afterwards keeps
            // each answer to what happened since the last one.
            foreach (var complaint in visitor.Complaints.Distinct()) answer.WriteLine("! " + string.Join('\n', complaint.Split('\n').Take(6)));
            visitor.Complaints.Clear();
        }
    }

    /// <summary>Places are counted from the upper left corner, as on the picture.</summary>
    void Do(Visitor visitor, string[] deed, TextWriter answer)
    {
        float Number(int index) => float.Parse(deed[index]);
        // The engine counts y from the bottom: on a screen 720 high, 100 from the top becomes 620.
        float Down(int index) => Screen.Height - Number(index);
        switch (deed)
        {
            // Three words or more mean a place, exactly two mean a name, so a name with a space in
            // it lands here and fails as a number.
            case ["tap", _, _, ..]:
                Press(visitor, Number(1), Down(2), deed.Length > 3 ? Number(3) : 0.07f);
                Pass(visitor, 1);
                break;
            case ["mash", _, _, _]:
                for (var i = 0; i < Number(3); i++)
                {
                    Press(visitor, Number(1), Down(2), 0.05f);
                    Pass(visitor, 0.1f);
                }
                break;
            // Unlike "tap" it passes no time after the release, so the picture shows the moment
            // right after the touch.
            case ["touch", _, _]:
                Press(visitor, Number(1), Down(2), 0.07f);
                break;
            case ["tap", var name]:
                visitor.Tap(Visitor.Find(name) ?? throw new TourException("nothing is named so"));
                Pass(visitor, 1);
                break;
            case ["pull", _, _, _, _, ..]:
                visitor.Drag(Number(1), Down(2), Number(3), Down(4), deed.Length > 5 ? Number(5) : 0.3f);
                Pass(visitor, 0.7f);
                break;
            case ["wait", _]:
                Pass(visitor, Number(1));
                break;
            case ["back"]:
                visitor.Host.Keys.Press(Key.Escape);
                Pass(visitor, 1);
                break;
            case ["key", var name]:
                visitor.Host.Keys.Press(Enum.Parse<Key>(name, ignoreCase: true));
                Pass(visitor, 1);
                break;
            case ["type", ..]:
                // The line was split with empty parts removed, so several spaces in a row arrive
                // as one.
                visitor.Type(string.Join(' ', deed[1..]));
                break;
            case ["size", _, _]:
                visitor.Host.Resize((int)Number(1), (int)Number(2));
                Pass(visitor, 0.5f);
                break;
            case ["break", var path, var trick, ..]:
                visitor.Game!.Server!.Developer.Next(path, Enum.Parse<Trick>(trick), deed.Length > 3 ? (int)Number(3) : 0);
                break;
            case ["clock", var to]:
                // The name of a stage is tried first, then a time span: "1.02:30" moves the clock
                // by 1 day, 2 hours and 30 minutes. A bare number also parses as an enum value, so
                // "2" is taken as a stage and not as two days.
                if (Enum.TryParse<Halvo.Server.Stage>(to, out var stage)) visitor.Game!.Server!.Developer.SetClock(stage);
                else visitor.Game!.Server!.Developer.MoveClock(TimeSpan.Parse(to));
                // The server's clock has just changed, so the game is told before any time passes.
                GameClock.Tell(visitor);
                Pass(visitor, 1);
                break;
            case ["give", var type, _, _]:
                visitor.Game!.Server!.Developer.Give(new Prize(Enum.Parse<Product.Type>(type), (int)Number(2), (int)Number(3)));
                break;
            case ["story", _]:
                visitor.Game!.Server!.Developer.Story((int)Number(1));
                break;
            case ["dump"]:
                File.WriteAllText(Path.Combine(folder, "player.json"), visitor.Game!.Server!.Developer.Dump(MyUserData.Instance!.user.id));
                break;
            case ["film", var count, _]:
                Film(visitor, int.Parse(count), Number(2));
                break;
            case ["home"]:
                // A new player signs up; somebody who plays already finds his way back.
                if (UserService.LoadToken() is { Length: > 0 }) visitor.ComeHome();
                else visitor.GoHome();
                GameClock.Tell(visitor);
                BattleWays.SkipLessons();
                break;
            case ["kill"]:
                visitor.Restart();
                GameClock.Start(visitor);
                Pass(visitor, 2);
                break;
            case ["at", _, ..]:
                // The optional story number is applied before the progress.
                if (deed.Length > 2) visitor.Game!.Server!.Developer.Story((int)Number(2));
                visitor.Game!.Server!.Developer.Progress((int)Number(1));
                break;
            case ["weaken"]:
                visitor.Game!.Server!.Developer.Steer(MyUserData.Instance!.user.id, hp: 1, gauge: int.MaxValue);
                break;
            case ["learn", _]:
                new Pupil(visitor).LearnUntil((int)Number(1));
                break;
            case ["keep", var name]:
                visitor.Host.Capture().SavePng(Path.Combine(folder, name + ".png"));
                break;
            case ["list"]:
                foreach (var line in Buttons()) answer.WriteLine(line);
                break;
            // A known deed with the wrong number of words ends up here too and gets the list of
            // forms.
            default:
                answer.WriteLine("tap X Y [S] | tap NAME | touch X Y | mash X Y TIMES | pull X Y X Y [S] | wait S | back | key NAME | type TEXT | size W H | break PATH TRICK [VALUE] | clock War|Vote|OffSeason|1.02:30 | give TYPE NUMBER AMOUNT | story UP_TO | dump | film COUNT S | home | kill | at PROGRESS [STORY] | learn PROGRESS | weaken | keep NAME | list | end");
                break;
        }
    }

    /// <summary>In the pace of the wall clock, as the server lives in it too.</summary>
    static void Pass(Visitor visitor, float seconds)
    {
        // Rounds up to whole frames: 0.07 seconds take three steps. The thread sleeps only for
        // what a step left of its frame, so slow steps are not caught up later.
        for (var left = seconds; left > 0; left -= Frame)
        {
            var start = Stopwatch.GetTimestamp();
            visitor.Host.Step();
            var rest = Frame - (float)Stopwatch.GetElapsedTime(start).TotalSeconds;
            if (rest > 0) Thread.Sleep(TimeSpan.FromSeconds(rest));
        }
    }

    static void Press(Visitor visitor, float x, float y, float seconds)
    {
        visitor.Host.Pointer.Down(0, x, y);
        Pass(visitor, seconds);
        // No step follows the release here; the game notices it with the next one the caller
        // makes.
        visitor.Host.Pointer.Up(0, x, y);
    }

    /// <summary>So many frames at half their size, one after every few seconds, in rows of three on <c>film.png</c>.</summary>
    void Film(Visitor visitor, int count, float interval)
    {
        const int Columns = 3;
        Pixels? sheet = null;
        // Each picture is taken before the wait, so the first shows the present moment. With a
        // count of 0 no sheet is made and no file is written.
        for (var i = 0; i < count; i++)
        {
            var shot = Halve(visitor.Host.Capture());
            // Rounded up, so 7 pictures take (7 + 2) / 3 = 3 rows.
            var rows = (count + Columns - 1) / Columns;
            sheet ??= new Pixels(shot.Width * Columns, shot.Height * rows);
            // Rows are counted from the bottom of the sheet, so the first pictures go to the
            // highest row: of 7, number 0 lands in row 2 and number 6 in row 0.
            sheet.Paste(shot, new Area(0, 0, shot.Width, shot.Height), i % Columns * shot.Width, (rows - 1 - i / Columns) * shot.Height);
            Pass(visitor, interval);
        }
        sheet?.SavePng(Path.Combine(folder, "film.png"));
    }

    /// <summary>
    /// Averages each block of two by two pixels and makes the result opaque. An odd last column or
    /// row is left out, and the sums are ints, so four bytes cannot overflow: 10, 20, 30 and 41
    /// give 101 / 4 = 25.
    /// </summary>
    internal static Pixels Halve(Pixels shot)
    {
        var half = new Pixels(shot.Width / 2, shot.Height / 2);
        for (var y = 0; y < half.Height; y++)
        {
            for (var x = 0; x < half.Width; x++)
            {
                var (a, b, c, d) = (shot[2 * x, 2 * y], shot[2 * x + 1, 2 * y], shot[2 * x, 2 * y + 1], shot[2 * x + 1, 2 * y + 1]);
                half[x, y] = new Color32((byte)((a.R + b.R + c.R + d.R) / 4), (byte)((a.G + b.G + c.G + d.G) / 4), (byte)((a.B + b.B + c.B + d.B) / 4), byte.MaxValue);
            }
        }
        return half;
    }

    /// <summary>
    /// Lists the buttons that can be pressed now, with y counted from the top as Do expects it, so
    /// the numbers can go straight into "tap X Y". The name and all texts below the button follow.
    /// </summary>
    static IEnumerable<string> Buttons() => World.FindAll<ButtonBase>()
        .Where(static button => button.isTriggerable && button.Object.ActiveInHierarchy && Visitor.IsUnfolded(button.Object) && Visitor.IsInSight(button.Object))
        .Select(static button => (button.Object, Place: PointerScript.PlaceOf(button.Object)))
        .Select(static found => $"{found.Place.X:0} {Screen.Height - found.Place.Y:0} {found.Object.Name} {string.Join(' ', found.Object.GetAllBelow<Text>().Select(static text => text.Value))}");
}
