/*
 * Times a process of the release build from its start until it has ended, so closing down is part
 * of the value.
 */
using System;
using System.Diagnostics;
using System.IO;
using Halvo.Desktop;

namespace Bench;

/// <summary>From the start of the program to its first picture: under a second.</summary>
public sealed class StartBench : IBench
{
    public string Name => "start";

    public void Run(Table table)
    {
        var folder = Directory.CreateTempSubdirectory("halvo-start-").FullName;
        var program = Path.Combine(Folders.Repository!, "artifacts/bin/Desktop/release/Halvo.Desktop");
        table.Measure("the first picture", () =>
        {
            using var game = Process.Start(new ProcessStartInfo(program, ["--data", folder, "--seconds", "0.001"]) { RedirectStandardError = true })!;
            // The error stream is read to its end before the wait; a child that fills the pipe
            // would otherwise block and not exit.
            game.StandardError.ReadToEnd();
            game.WaitForExit();
            if (game.ExitCode != 0) throw new InvalidOperationException($"{program} ended with {game.ExitCode}.");
        }, runs: 5, warmUp: 1);
        // The runs share this folder, so the warm-up is the one that finds it empty.
        Directory.Delete(folder, recursive: true);
    }
}
