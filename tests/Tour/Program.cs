/*
 * Chooses stops by the command line, runs them and reports through the exit code: 0 when all is
 * well, 1 after a failure, 2 for arguments it cannot read. A guest call is handed on before
 * anything else is parsed. Without a selection the whole list goes to Crowd; otherwise the chosen
 * stops run here one after another, each with its own visitor.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using Tour;

if (args is [Tour.Together.Guest.Argument, var server, var data, var shots]) return Tour.Together.Guest.Run(server, data, shots);
var folder = Path.GetFullPath("artifacts/tour");
var wanted = new List<string>();
var exact = new HashSet<string>();
var onlyShort = false;
// Stops are found by reflection and need a constructor without parameters. Those excluded here
// take an argument and join the list only through their option below, so a new stop of that sort
// must be excluded too.
var stops = typeof(Stop).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Stop)) && !type.IsAbstract && type != typeof(FilmStop) && type != typeof(MotionStop) && type != typeof(Tour.Soak.SoakStop) && type != typeof(Tour.Soak.WanderStop) && type != typeof(Tour.Hand.HandStop) && type != typeof(Tour.Trouble.TroubleStop))
    .Select(type => (Stop)Activator.CreateInstance(type)!)
    .OrderBy(stop => stop.Name, StringComparer.Ordinal)
    .ToList();

for (var i = 0; i < args.Length; i++)
{
    switch (args[i])
    {
        case "--list":
            foreach (var stop in stops) Console.WriteLine(stop.Name);
            return 0;
        case "--out" when i + 1 < args.Length:
            folder = Path.GetFullPath(args[++i]);
            break;
        case "--film" when i + 1 < args.Length:
            stops.Add(new FilmStop(args[++i]));
            // Goes to the exact names, unlike the other options that add a stop, so plain names
            // given beside it are ignored by IsWanted.
            exact.Add("film");
            break;
        case "--soak" when i + 1 < args.Length:
            stops.Add(new Tour.Soak.SoakStop(args[++i]));
            wanted.Add("soak");
            break;
        case "--wander" when i + 1 < args.Length:
            stops.Add(new Tour.Soak.WanderStop(args[++i]));
            wanted.Add("wander");
            break;
        case "--trouble" when i + 1 < args.Length:
            stops.Add(new Tour.Trouble.TroubleStop(args[++i]));
            wanted.Add("trouble");
            break;
        case "--hand" when i + 1 < args.Length:
            stops.Add(new Tour.Hand.HandStop(args[++i]));
            wanted.Add("hand");
            break;
        case "--just" when i + 1 < args.Length:
            exact.Add(args[++i]);
            break;
        case "--short":
            onlyShort = true;
            break;
        case "--motion" when i + 1 < args.Length:
            stops.Add(new MotionStop(args[++i]));
            wanted.Add("motion");
            break;
        case var name when !name.StartsWith('-'):
            wanted.Add(name);
            break;
        default:
            Console.Error.WriteLine("./tour [--out DIR] [--list] [--short] [--just NAME] [--film COMPOSITION[:CUT][@FIRST-LAST]] [--motion MOTION] [--soak SEED:BATTLES] [--wander SEED:MINUTES] [--hand FOLDER] [--trouble ERRAND[:CALL[:MISHAP]]] [NAME...]");
            return 2;
    }
}

// Exact names win over plain ones, and plain ones over --short. A plain name also takes its
// family: "hand" matches "hand" and "hand-left", but not "handle".
bool IsWanted(Stop stop) =>
    exact.Count > 0 ? exact.Contains(stop.Name) : wanted.Count == 0 ? !onlyShort || stop.Short : wanted.Any(name => stop.Name == name || stop.Name.StartsWith(name + "-", StringComparison.Ordinal));

// An unknown plain name counts as a failure, so the run ends with 1 even if all other stops pass.
// Exact names are not looked up here.
var failed = wanted.Where(name => !stops.Any(stop => stop.Name == name || stop.Name.StartsWith(name + "-", StringComparison.Ordinal))).ToList();
foreach (var name in failed) Console.WriteLine($"There is no stop {name}.");
var passed = 0;
Directory.CreateDirectory(folder);
if (wanted.Count == 0 && exact.Count == 0 && !onlyShort)
{
    var missed = Crowd.Run(stops.ConvertAll(static stop => stop.Name), folder);
    foreach (var name in missed) Console.WriteLine($"{name} failed");
    Console.WriteLine($"{stops.Count - missed.Count} passed, {missed.Count} failed");
    return missed.Count == 0 ? 0 : 1;
}
foreach (var stop in stops.Where(IsWanted))
{
    var clock = Stopwatch.StartNew();
    try
    {
        using var visitor = new Visitor(stop, folder);
        try
        {
            stop.Run(visitor);
        }
        catch (Exception error)
        {
            // What it waited for tells more than the shield that is still up then.
            visitor.Complaints.Add(error is TourException ? error.Message : error.ToString());
        }
        // Runs even after the stop threw, since the inner catch only notes the error as a
        // complaint. The stop counts as passed only if this returns; an exception from it leads to
        // the outer catch.
        visitor.Finish();
        passed++;
        Console.WriteLine($"{stop.Name,-28} {clock.ElapsedMilliseconds,6} ms");
    }
    catch (Exception error)
    {
        failed.Add(stop.Name);
        Console.WriteLine($"{stop.Name,-28} FAILED: {(error is TourException ? error.Message : error)}");
    }
}
Console.WriteLine($"{passed} passed, {failed.Count} failed");
// A selection that matched nothing, such as a misspelt --just, has no failures but no passes
// either, and so gives 1.
return failed.Count == 0 && passed > 0 ? 0 : 1;
