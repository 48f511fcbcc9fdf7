/*
 * Starts a second copy of the desktop program against this one's server, with a data folder of its
 * own, and lets the server bring both into one battle. Pass drives this program by the real clock
 * while the other runs on its own. The battle must hold two real users, reach its second turn and
 * be settled, and both must have used skills. Whatever happens, the other program is ended and its
 * folder deleted.
 */
using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Threading;
using Ardun.Util;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Developer;

/// <summary>Two programs on one server. The second one's automatic player finds his way from the title into the battle of the first, and both fight it to its end.</summary>
public sealed class DeveloperTwoStop : Stop
{
    /// <summary>
    /// Seconds for either of the two long waits. The second program is given 3 × 600 = 1800, more
    /// than all waits here together (600 + 120 + 600 + 120 = 1440), so it does not leave first.
    /// </summary>
    const int Longest = 600;

    public override string Name => "developer-two";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!;
        visitor.GoHome(Halvo.Server.Stage.War);
        var folder = Directory.CreateTempSubdirectory("tour-second-").FullName;
        // Nothing but the settings file is copied: the two programs share that, but no other saved
        // data.
        File.Copy(Path.Combine(visitor.DataFolder, SecretSettings.FileName), Path.Combine(folder, SecretSettings.FileName));
        var picture = Path.GetFullPath("artifacts/tour/developer-two-other.png");
        using var other = Process.Start(new ProcessStartInfo(
            Path.Combine(Folders.Repository!, "artifacts/bin/Desktop/release/Halvo.Desktop"),
            ["--server", server.Address.ToString(), "--data", folder, "--developer", "-gvg", "-fps", "30", "--seconds", $"{3 * Longest}", "--shot", picture])) ?? throw new TourException("The second program does not start.");
        try
        {
            // However long the other program takes to come, the battle waits for it.
            server.Developer.Meet(MyUserData.Instance!.user.id, new MeetingWish { Players = 2 });
            World.Find<DeveloperTools>()!.Fight(isOnline: true);
            Pass(visitor, () => Thumb.Battle is { logic.isSettled: false }, "the battle", Longest);
            var logic = Thumb.Battle!.logic;
            // A user can have several fighters, so distinct users are counted, leaving out the
            // dummies.
            if (logic.characters.Where(static fighter => !fighter.isDummyUser).Select(static fighter => fighter.userId).Distinct().Count() != 2) throw new TourException("The two programs are not in one battle.");
            Pass(visitor, () => logic.currentTurnNumber > 1 && logic.IsInMyOrderTime() && logic.secondsSinceOrderStart > 3, "the second turn", 120);
            visitor.Picture("battle");
            Pass(visitor, () => logic.isSettled, "the end of the battle", Longest);
            // Skills are summed over all fighters of a user: 0, 3 and 1 make 4, which is not idle,
            // while 0, 0 and 0 count as one idle user.
            var idle = server.Developer.Run(() => server.World.Battles.Find(logic.battleId)!.Combatants.Where(static fighter => !fighter.IsBot)
                .GroupBy(static fighter => fighter.UserId).Count(static fighters => fighters.Sum(static fighter => fighter.Tally.Skills) == 0));
            if (idle > 0) throw new TourException($"{idle} of the two programs have not fought.");
            // One waits until the other has seen everything, too.
            visitor.Forgive("FinishAnimation ->");
            Pass(visitor, () => BattleWays.IsOver, "the way out of the battle", 120);
        }
        finally
        {
            other.Kill();
            // Kill does not wait for the end, and a program still running could hold files in the
            // folder that is deleted next.
            other.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Both programs and their server go by the real clock.</summary>
    static void Pass(Visitor visitor, Func<bool> condition, string what, double seconds)
    {
        var clock = Stopwatch.StartNew();
        // A step is as long as the real time since the one before, including the sleep and the
        // work of that step: 20 ms give 0.02. The condition is tested before the limit, so success
        // at the last moment still counts.
        for (var last = TimeSpan.Zero; !condition(); Thread.Sleep(15))
        {
            if (clock.Elapsed.TotalSeconds > seconds) throw new TourException($"waited {seconds} s in vain: {what}");
            var now = clock.Elapsed;
            visitor.Host.Step((float)(now - last).TotalSeconds);
            last = now;
        }
    }
}
