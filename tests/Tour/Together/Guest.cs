/*
 * Runs a second player without a window, led by lines on standard input. A background thread reads
 * the lines into a queue, and the main loop steps the game and takes at most one order after each
 * frame. Do carries it out, stepping further frames through the visitor's waits, and its result or
 * error goes out as one line with the prefix from Pair. Friend reads those lines at the other end.
 */
using System;
using System.Collections.Concurrent;
using System.Linq;
using System.Threading;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Tour.Stops.App;
using Tour.Stops.Home;

namespace Tour.Together;

/// <summary>The program of another player: a process of its own, on the same server. It does what it reads, a line each, and answers when that is done.</summary>
static class Guest
{
    public const string Argument = "--guest";

    public static int Run(string server, string dataFolder, string pictures)
    {
        var orders = new ConcurrentQueue<string>();
        // ReadLine blocks, so on the main thread it would stop the frames between orders. The end
        // of the input ends the whole process, even in the middle of an order.
        new Thread(() =>
        {
            while (Console.ReadLine() is { } line) orders.Enqueue(line);
            // Whoever has started this one is gone.
            Environment.Exit(0);
        }) { IsBackground = true }.Start();
        using var visitor = new Visitor(pictures, new GameOptions { DataFolder = dataFolder, Window = false, Server = new Uri(server) });
        RealTime.Keep();
        while (true)
        {
            visitor.Host.Step();
            if (!orders.TryDequeue(out var order)) continue;
            try
            {
                // Split at blanks, so an argument cannot contain one: "join 1234" becomes the
                // order "join" with "1234".
                Console.WriteLine($"{Pair.Answer}{Do(visitor, order.Split(' '))}");
            }
            catch (Exception error)
            {
                // Taken before the failure is reported, while the screen still shows where the
                // order got stuck.
                visitor.Picture("failed");
                // An answer is one line; a line break in the message would cut it short for the
                // reader. The loop then goes on to the next order.
                Console.WriteLine($"{Pair.Failure}{error.Message.ReplaceLineEndings(" / ")}");
            }
        }
    }

    /// <summary>
    /// Returns the text of the answer, empty where being done is all there is to tell. An unknown
    /// order throws and so is answered as a failure.
    /// </summary>
    static string Do(Visitor visitor, string[] order)
    {
        switch (order[0])
        {
            case "begin":
                visitor.SignUp();
                visitor.EnterHome();
                // The id goes out in the invariant culture, as the other program parses it that
                // way.
                return MyUserData.Instance!.user.id.ToString(System.Globalization.CultureInfo.InvariantCulture);
            case "return":
                visitor.SkipToTitle();
                visitor.TapToStart();
                // "There is a saved battle": what else.
                visitor.Tap("OkButton");
                return "";
            case "room":
                visitor.Await<ArenaMatchingScene>();
                // More than one place must be taken: the guest alone in the room does not count.
                visitor.WaitUntil(static () => World.FindAll<ArenaMatchingUser>().Count(static place => place.data != null) > 1, "the others in the room");
                visitor.Wait(1);
                return "";
            case "join":
                Pair.Enter(visitor, new ArenaTopScene.Wish(Pair.Rank(visitor), Pair.Party) { passcode = long.Parse(order[1], System.Globalization.CultureInfo.InvariantCulture), mode = ArenaTopScene.Mode.Exhibition });
                return "";
            case "board":
                return Pair.WaitForBoard(visitor, 60);
            case "again":
                Pair.PlayAgain(visitor);
                return "";
            case "picture":
                visitor.Picture(order[1]);
                return "";
            default:
                throw new TourException($"Nobody knows what \"{order[0]}\" means.");
        }
    }
}
