using System;
using System.Globalization;

namespace Ardun.Data;

/// <summary>What developers can say at the start of the program.</summary>
public static class CommandLineArgs
{
    /// <summary>A quest begins by itself and is fought to its end.</summary>
    public static bool autoPve { get; private set; }

    /// <summary>The same with a battle between players.</summary>
    public static bool autoGvg { get; private set; }

    public static string abRoot { get; private set; } = "AssetBundles";

    public static string? subdomain { get; private set; }

    public static string root { get; private set; } = ".";

    /// <summary>0 for the usual frame rate.</summary>
    public static int fps { get; private set; }

    public static void Initialize() => Initialize(Environment.GetCommandLineArgs());

    /// <summary>What is unknown, or lacks its value, is passed over.</summary>
    public static void Initialize(string?[] arguments)
    {
        for (var i = 0; i < arguments.Length; i++)
        {
            var next = i + 1 < arguments.Length ? arguments[i + 1] : null;
            switch (arguments[i])
            {
                case "-pve": autoPve = true; break;
                case "-gvg": autoGvg = true; break;
                case "-abroot" when next != null: (abRoot, i) = (next, i + 1); break;
                case "-subdomain" when next != null: (subdomain, i) = (next, i + 1); break;
                case "-root" when next != null: (root, i) = (next, i + 1); break;
                case "-fps" when int.TryParse(next, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number): (fps, i) = (number, i + 1); break;
            }
        }
    }
}
