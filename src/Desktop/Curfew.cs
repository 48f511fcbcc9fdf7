using System;
using System.IO;
using Engine;

namespace Halvo.Desktop;

/// <summary>Ends the game after a time, with a last picture if one is wanted.</summary>
internal sealed class Curfew(double seconds, string? shot) : FramePart(FramePhase.Present)
{
    readonly double end = Time.Real + seconds;

    public override void Step(EngineHost host)
    {
        if (Time.Real >= end) host.Quit();
    }

    public override void Quit()
    {
        if (shot == null) return;
        if (EngineHost.Current.GraphicsError is { } error)
        {
            Console.Error.WriteLine("No picture: " + error);
            return;
        }
        try
        {
            EngineHost.Current.Capture().SavePng(shot);
            Console.Error.WriteLine($"Saved {shot}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{shot} cannot be saved: {failure.Message}");
            Environment.ExitCode = 1;
        }
    }
}
