using System;

namespace Halvo.Server;

/// <summary>Ends a request without any change. The code names a row of the error table, the message replaces the row's text.</summary>
sealed class Refusal(int code, string? message = null, int status = 200) : Exception(message ?? $"error {code}")
{
    public int Code => code;
    public string? Text => message;
    public int Status => status;

    /// <summary>A rule of the game is not met, told to the player in Japanese.</summary>
    public static Refusal Rule(string message) => new(Error.Rule, message);
    public static Refusal Malformed() => new(Error.Malformed);

    public static void When(bool broken, string message)
    {
        if (broken) throw Rule(message);
    }
}
