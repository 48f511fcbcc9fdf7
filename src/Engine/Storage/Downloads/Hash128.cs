using System;
using System.Globalization;

namespace Engine;

/// <summary>The version of a bundle: a hash written as 32 hexadecimal digits, or a plain number.</summary>
public readonly record struct Hash128(ulong High, ulong Low)
{
    public Hash128(uint version) : this(0, version)
    {
    }

    public bool IsValid => this != default;

    /// <summary>Anything but 32 hexadecimal digits gives the invalid hash.</summary>
    public static Hash128 Parse(string? text) =>
        text?.Length == 32 && Half(text.AsSpan(0, 16), out var high) && Half(text.AsSpan(16), out var low) ? new(high, low) : default;

    public override string ToString() => $"{High:x16}{Low:x16}";

    static bool Half(ReadOnlySpan<char> text, out ulong value) =>
        ulong.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out value);
}
