using System;
using System.Globalization;
using System.IO;
using System.Reflection;
using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>What the program knows of the machine it runs on.</summary>
public static class Device
{
    public const int NeverSleep = -1;
    public const int SystemSleep = -2;

    static int sleepTimeout = SystemSleep;

    public static string SystemName => RuntimeInformation.OSDescription.Trim();

    public static string Model => $"PC ({RuntimeInformation.OSArchitecture})";

    /// <summary>English name of the system's language, as "Japanese".</summary>
    public static string Language => CultureInfo.InstalledUICulture is { Name.Length: > 0 } culture
        ? (culture.IsNeutralCulture ? culture : culture.Parent).EnglishName : "English";

    /// <summary>Size of the whole display in its own pixels.</summary>
    public static unsafe (int Width, int Height) Display
    {
        get
        {
            if (!EngineHost.Current.Options.Window || SDL3.SDL_GetDesktopDisplayMode(SDL3.SDL_GetPrimaryDisplay()) is var mode && mode == null)
                return (Screen.Width, Screen.Height);
            return (mode->w, mode->h);
        }
    }

    public static string Version =>
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "1.0.0";

    public static string[] CommandLine => Environment.GetCommandLineArgs();

    /// <summary>Set when the server runs on this machine: then it can be reached without any network.</summary>
    public static bool ServerIsLocal { get; set; }

    /// <summary>For tests and developer screens: what <see cref="Reachability"/> shall say.</summary>
    public static Reachability? ForcedReachability { get; set; }

    public static Reachability Reachability =>
        ForcedReachability ?? (ServerIsLocal || NetworkCheck.IsAvailable ? Reachability.LocalNetwork : Reachability.None);

    /// <summary>0 to 100; a machine without battery is full.</summary>
    public static unsafe int Battery
    {
        get
        {
            if (!EngineHost.Current.Options.Window) return 100;
            int percent;
            SDL3.SDL_GetPowerInfo(null, &percent);
            return percent < 0 ? 100 : percent;
        }
    }

    /// <summary><see cref="NeverSleep"/> keeps the screen on, <see cref="SystemSleep"/> leaves it to the system.</summary>
    public static int SleepTimeout
    {
        get => sleepTimeout;
        set
        {
            sleepTimeout = value;
            if (!EngineHost.Current.Options.Window) return;
            if (value == NeverSleep) SDL3.SDL_DisableScreenSaver();
            else SDL3.SDL_EnableScreenSaver();
        }
    }

    /// <summary>Answers exactly once, on the main thread: identifier, whether tracking is allowed, error text.</summary>
    public static void RequestAdvertisingId(Action<string, bool, string> answer)
    {
        string id = "", error = "";
        try
        {
            var file = Path.Combine(Files.Persistent, "advertising-id");
            id = File.Exists(file) ? File.ReadAllText(file) : "";
            if (!Guid.TryParse(id, out _)) Files.WriteAtomic(file, id = Guid.NewGuid().ToString(), ownerOnly: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            error = failure.Message;
        }
        MainThread.Post(() => answer(id, false, error));
    }
}
