using System;
using System.IO;
using Engine;

namespace Halvo;

/// <summary>Gives this machine a token of its own, under which the game's server knows it.</summary>
public sealed class PushRegistrationService
{
    const string FileName = "push-token";

    static string Place => Path.Combine(Files.Persistent, FileName);

    public void register(string senderId, string callbackName) => Answer(callbackName, () =>
    {
        if (getRegistrationId() is { Length: > 0 } known) return known;
        var token = Guid.NewGuid().ToString("N");
        Files.WriteAtomic(Place, token, ownerOnly: true);
        return token;
    });

    public void unregister(string callbackName) => Answer(callbackName, () =>
    {
        File.Delete(Place);
        return "";
    });

    public string getRegistrationId() => File.Exists(Place) ? File.ReadAllText(Place) : "";

    /// <summary>An empty token tells of a failure.</summary>
    static void Answer(string callbackName, Func<string> work)
    {
        var answer = "";
        try
        {
            answer = work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileName}: {error.Message}");
        }
        Messages.Send(PushSettingsService.Receiver, callbackName, answer);
    }
}
