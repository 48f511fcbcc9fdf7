using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The six colours that the whole game is printed in. Layouts call them by the same names.</summary>
public static class HouseColours
{
    public static readonly Color Ink = Color.Parse("#16121C");
    public static readonly Color Paper = Color.Parse("#FFFBEF");
    public static readonly Color Yellow = Color.Parse("#FFD21F");
    public static readonly Color Red = Color.Parse("#E71858");
    public static readonly Color Blue = Color.Parse("#1E7BE0");
    public static readonly Color Green = Color.Parse("#0E9F7A");

    public static readonly IReadOnlyDictionary<string, Color> ByName = new Dictionary<string, Color>
    {
        ["ink"] = Ink,
        ["paper"] = Paper,
        ["yellow"] = Yellow,
        ["red"] = Red,
        ["blue"] = Blue,
        ["green"] = Green,
    };
}
