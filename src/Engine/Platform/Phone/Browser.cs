using System;
using System.IO;
using SDL;

namespace Engine;

/// <summary>Opens web pages outside the game. Addresses come from servers and players, so no address but that of a web page is ever opened.</summary>
public static class Browser
{
    /// <summary>Every address that was let through; without a window this is all that happens.</summary>
    public static event Action<string>? Opened;

    static Browser() => EngineHost.Reset += () => Opened = null;

    /// <summary>False for anything but an absolute http or https address.</summary>
    public static bool Open(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) && Show(uri);

    /// <summary>A new mail in the player's mail program.</summary>
    public static bool WriteMail(string receiver, string subject, string body) =>
        Show(new Uri($"mailto:{Uri.EscapeDataString(receiver).Replace("%40", "@")}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}"));

    /// <summary>Shows the folder with log and saved game. False where nothing can show folders.</summary>
    public static bool OpenDataFolder() => Show(new Uri(Files.Persistent + Path.DirectorySeparatorChar));

    static bool Show(Uri uri)
    {
        Opened?.Invoke(uri.AbsoluteUri);
        return !EngineHost.Current.Options.Window || SDL3.SDL_OpenURL(uri.AbsoluteUri);
    }
}
