using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;

namespace Halvo.Desktop;

/// <summary>What the command line can say.</summary>
public sealed record GameOptions
{
    public static string Help => $"""
        {Path.GetFileName(Environment.ProcessPath)} [options]

          --data DIR            keep accounts, settings and downloads in DIR
          --server URL          play on another server instead of the own one
          --size WxH            size of the window (1136x640)
          --seconds N           end after N seconds
          --shot FILE           save the last picture as PNG when the game ends
          --start tutorial|open new accounts begin with the first evening, or after it with everything open
          --developer           windows and switches for trying rare things (docs/developer.md)
          -pve, -gvg            with --developer: goes into a quest, or a battle between players, and fights it
          -fps N                with --developer: frames per second, whatever the settings say
          -root DIR, -abroot DIR, -subdomain NAME
                                with --developer: kept for tools (CommandLineArgs), the game itself reads none of them
          --help                this text
        """;

    public string DataFolder { get; init; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Halvo");

    public Uri? Server { get; init; }

    public (int Width, int Height) Size { get; init; } = (1136, 640);

    public double? Seconds { get; init; }

    public string? Shot { get; init; }

    public bool OpenStart { get; init; }

    public bool Developer { get; init; }

    /// <summary>One that only developers may give.</summary>
    string? DeveloperWord { get; init; }

    public bool Window { get; init; } = true;

    /// <summary>The time at which a new saved game begins; see <see cref="Server.ServerOptions.Begin"/>.</summary>
    public DateTime? Begin { get; init; }

    public bool WantsHelp { get; init; }

    /// <summary>Throws an <see cref="ArgumentException"/> that says what is wrong.</summary>
    public static GameOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new GameOptions();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i];
            string Value() => ++i < arguments.Count ? arguments[i] : throw new ArgumentException($"{name} needs a value.");
            options = name switch
            {
                "--data" => options with { DataFolder = Path.GetFullPath(Value()) },
                "--server" => options with { Server = ReadAddress(Value()) },
                "--size" => options with { Size = ReadSize(Value()) },
                "--seconds" => options with { Seconds = ReadSeconds(Value()) },
                "--shot" => options with { Shot = Path.GetFullPath(Value()) },
                "--start" => options with { OpenStart = ReadStart(Value()) },
                "--developer" => options with { Developer = true },
                "-pve" or "-gvg" => options with { DeveloperWord = name, OpenStart = true },
                "-fps" or "-root" or "-abroot" or "-subdomain" => options with { DeveloperWord = $"{name} {Value()}" },
                "--help" or "-h" => options with { WantsHelp = true },
                _ => throw new ArgumentException($"There is no option {name}."),
            };
        }
        return options.DeveloperWord == null || options.Developer ? options : throw new ArgumentException($"{options.DeveloperWord} needs --developer.");
    }

    static Uri ReadAddress(string text) =>
        Uri.TryCreate(text.TrimEnd('/') + "/", UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? address!
            : throw new ArgumentException($"\"{text}\" is no http address.");

    static (int, int) ReadSize(string text)
    {
        var parts = text.Split('x');
        return parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height) && width is >= 200 and <= 8192 && height is >= 100 and <= 8192
            ? (width, height)
            : throw new ArgumentException($"\"{text}\" is no size such as 1136x640.");
    }

    static double ReadSeconds(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds > 0
            ? seconds
            : throw new ArgumentException($"\"{text}\" is no number of seconds.");

    static bool ReadStart(string text) => text switch
    {
        "open" => true,
        "tutorial" => false,
        _ => throw new ArgumentException("--start takes tutorial or open."),
    };
}
