using System;
using System.Globalization;
using Engine;

namespace Halvo.Models.Data;

public class ColorData : MasterRow<ColorData>
{
    public string name { get; set; }
    public string code { get; set; }

    private Color32? _color;

    /// <summary>Six digits are red, green and blue, eight have alpha last.</summary>
    public Color32 GetColor32() => _color ??= new Color32(Channel(0), Channel(2), Channel(4), code.Length > 6 ? Channel(6) : (byte)255);

    private byte Channel(int start) => byte.Parse(code.AsSpan(start, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
