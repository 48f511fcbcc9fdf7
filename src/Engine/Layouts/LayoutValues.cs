using System;
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Turns the texts of layout attributes into values.</summary>
public static class LayoutValues
{
    static readonly Dictionary<Type, Func<string, object>> readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(bool)] = text => text switch
        {
            "true" => true,
            "false" => false,
            _ => throw new FormatException("true or false is wanted"),
        },
        [typeof(int)] = text => int.Parse(text, CultureInfo.InvariantCulture),
        [typeof(long)] = text => long.Parse(text, CultureInfo.InvariantCulture),
        [typeof(float)] = text => Number(text),
        [typeof(double)] = text => double.Parse(text, CultureInfo.InvariantCulture),
        [typeof(Vector2)] = text => Numbers(text) is var n && n.Length == 1 ? new Vector2(n[0]) : new Vector2(n[0], Exactly(n, 2)[1]),
        [typeof(Vector3)] = text => Numbers(text) is var n && n.Length == 1 ? new Vector3(n[0]) : n.Length == 2 ? new Vector3(n[0], n[1], 0) : new Vector3(n[0], n[1], Exactly(n, 3)[2]),
        [typeof(Vector4)] = text => Numbers(text) is var n && n.Length == 1 ? new Vector4(n[0]) : new Vector4(n[0], n[1], n[2], Exactly(n, 4)[3]),
        [typeof(Quaternion)] = text => Geometry.FromAngles(Numbers(text) is var n && n.Length == 1 ? new Vector3(0, 0, n[0]) : new Vector3(n[0], n[1], Exactly(n, 3)[2])),
        [typeof(Color)] = text => ColorOf(text),
        [typeof(Curve)] = Curve.Parse,
        [typeof(Gradient)] = Gradient.Parse,
        [typeof(Spread)] = text => Spread.Parse(text),
        [typeof(ColorSpread)] = text => ColorSpread.Parse(text),
        [typeof(Area)] = text => Exactly(Numbers(text), 4) is var n ? new Area(n[0], n[1], n[2], n[3]) : default,
        [typeof(Padding)] = text => Numbers(text) is var n && n.Length == 1 ? new Padding((int)n[0], (int)n[0], (int)n[0], (int)n[0]) : new Padding((int)n[0], (int)n[1], (int)n[2], (int)Exactly(n, 4)[3]),
        [typeof(TextStyle)] = text => TextStyle.Find(text) ?? throw new FormatException($"there is no text style \"{text}\""),
        [typeof(Material)] = text => Material.Named(text) ?? throw new FormatException($"there is no shader \"{text}\""),
        [typeof(Type)] = text => LayoutTypes.Find(text) ?? throw new FormatException($"there is no class \"{text}\""),
    };

    /// <summary>Colours that layouts call by a name of the program's own. They go before HTML's names.</summary>
    public static IReadOnlyDictionary<string, Color> Colors { get; set; } = new Dictionary<string, Color>();

    /// <summary>Loads an asset by type and path; null when there is none.</summary>
    public static Func<Type, string, object?>? LoadAsset { get; set; }

    /// <summary>Loads all assets of a folder or sheet, in stored order.</summary>
    public static Func<Type, string, IReadOnlyList<object>>? LoadAssets { get; set; }

    public static bool Knows(Type type) => (Nullable.GetUnderlyingType(type) ?? type) is var plain && (plain.IsEnum || readers.ContainsKey(plain));

    /// <summary>Reads a plain value. Throws a format error that says what is wanted.</summary>
    public static object Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
            return Enum.TryParse(type, text.Replace('|', ','), ignoreCase: true, out var member)
                ? member!
                : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}");
        return readers[type](text);
    }

    public static Color ColorOf(string text) => Colors.TryGetValue(text, out var own) ? own : Color.Parse(text);

    public static float Number(string text) =>
        float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture) is var number && float.IsFinite(number)
            ? number
            : throw new FormatException("a number is wanted");

    public static float[] Numbers(string text) => Array.ConvertAll(text.Split(','), Number);

    static float[] Exactly(float[] numbers, int count) =>
        numbers.Length == count ? numbers : throw new FormatException($"{count} numbers are wanted");
}
