using System;
using System.Text;
using Engine;

namespace Halvo.Server;

/// <summary>Documents as they are stored: JSON, and behind it a checksum that tells when a bit has changed on the disk.</summary>
static class Sealed
{
    const char Mark = '#';
    const int Length = 9;

    public static string Write<T>(T value) => Write(Json.WriteBytes(value));

    public static string Write(byte[] json) => Encoding.UTF8.GetString(json) + Mark + DataChecksum.Of(json).ToString("x8");

    /// <summary>Documents from before have no checksum.</summary>
    public static byte[] Open(string text)
    {
        var isSealed = text.Length > Length && text[^Length] == Mark;
        var json = Encoding.UTF8.GetBytes(isSealed ? text[..^Length] : text);
        if (isSealed && text[^(Length - 1)..] != DataChecksum.Of(json).ToString("x8")) throw new JsonError("The document has changed on the disk.");
        return json;
    }

    public static T Read<T>(string text) => Json.Read<T>(Open(text)) ?? throw new JsonError("The document is empty.");

    public static bool IsWhole<T>(string text)
    {
        try
        {
            Read<T>(text);
            return true;
        }
        catch (JsonError)
        {
            return false;
        }
    }
}
