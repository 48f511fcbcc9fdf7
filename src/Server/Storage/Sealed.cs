using System;
using System.Numerics;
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

    public static string Write(byte[] json) => Write(json, isWhole: true);

    /// <param name="isWhole">False when the disk has changed it: whoever opens it next is to know.</param>
    public static string Write(byte[] json, bool isWhole) => Encoding.UTF8.GetString(json) + Seal(isWhole ? DataChecksum.Of(json) : ~DataChecksum.Of(json));

    /// <summary>Documents from before have no seal.</summary>
    public static byte[] Open(string text)
    {
        var end = text.AsSpan().TrimEnd(" \t").Length;
        var json = Encoding.UTF8.GetBytes(text[..end]);
        if (end < text.Length && text[end..] != Seal(DataChecksum.Of(json))) throw new JsonError("The document has changed on the disk.");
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

    /// <summary>A document that does not fit its seal. A single changed bit is set right again; what else has changed stays as it is.</summary>
    /// <param name="isWhole">It is what it was.</param>
    public static byte[] Mend(byte[] stored, out bool isWhole)
    {
        isWhole = false;
        if (stored.Length < Bits) return stored;
        var (json, sum) = (stored[..^Bits], 0u);
        for (var i = 0; i < Bits; i++)
            if (stored[json.Length + i] == '\t') sum |= 1u << i;
        // The bit may also be one of the seal.
        isWhole = BitOperations.PopCount(DataChecksum.Of(json) ^ sum) <= 1 || DataChecksum.MendBit(json, sum);
        // What is no letter any more becomes the sign for that.
        return isWhole ? json : Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(json));
    }

    static string Seal(uint sum) => string.Create(Bits, sum, static (blanks, sum) =>
    {
        for (var i = 0; i < Bits; i++) blanks[i] = (sum >> i & 1) == 0 ? ' ' : '\t';
    });
}
