using System;
using System.Text;
using Engine;

namespace Halvo.Server;

/// <summary>
/// Documents as they are stored: JSON, and behind it a checksum that tells when a bit has changed on the disk.
/// It is written in blanks, a tab for each one bit, so that the database still reads the text as JSON.
/// </summary>
static class Sealed
{
    const int Bits = 32;

    public static string Write<T>(T value) => Write(Json.WriteBytes(value));

    public static string Write(byte[] json) => Encoding.UTF8.GetString(json) + Seal(json);

    /// <summary>Documents from before have no seal.</summary>
    public static byte[] Open(string text)
    {
        var end = text.AsSpan().TrimEnd(" \t").Length;
        var json = Encoding.UTF8.GetBytes(text[..end]);
        if (end < text.Length && text[end..] != Seal(json)) throw new JsonError("The document has changed on the disk.");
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

    static string Seal(byte[] json) => string.Create(Bits, DataChecksum.Of(json), static (blanks, sum) =>
    {
        for (var i = 0; i < Bits; i++) blanks[i] = (sum >> i & 1) == 0 ? ' ' : '\t';
    });
}
