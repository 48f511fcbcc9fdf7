using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The look of a slanted button by colour and size, such as "yellow_medium": pictures and lettering for all its states.</summary>
public sealed class ButtonPlate
{
    static readonly Dictionary<string, ButtonPlate> known = [];

    static ButtonPlate() => EngineHost.Reset += known.Clear;

    ButtonPlate(string name)
    {
        var end = name.LastIndexOf('_');
        var (color, size) = end < 0 ? ("", "") : (name[..end], name[(end + 1)..]);
        (Drop, var lettering) = size switch
        {
            "small" => (5, "buttonSmall"),
            "medium" => (6, "button"),
            "menu" => (7, "menuSmall"),
            "large" => (7, "menuSmall"),
            _ => throw new FormatException($"\"{name}\" names no colour and size, such as \"yellow_medium\""),
        };
        Face = Picture(name);
        Pressed = Picture(name + "_pressed");
        Disabled = Picture("disabled_" + size);
        Shadow = Picture("shadow_" + size);
        IsLight = color is "yellow" or "paper";
        Label = TextStyle.Find(lettering + (IsLight ? "Ink" : ""));
        DisabledLabel = TextStyle.Find(lettering + "Off");
    }

    public Sprite? Face { get; }

    public Sprite? Pressed { get; }

    public Sprite? Disabled { get; }

    public Sprite? Shadow { get; }

    /// <summary>Its words and signs are plain ink.</summary>
    public bool IsLight { get; }

    public TextStyle? Label { get; }

    public TextStyle? DisabledLabel { get; }

    /// <summary>Dense signs clog in the display letters below 24: small words use the round ones.</summary>
    public TextStyle? GetLabel(bool isInteractable, float size) => size is > 0 and < 24
        ? TextStyle.Find("buttonSmall" + (!isInteractable ? "Off" : IsLight ? "Ink" : ""))
        : isInteractable ? Label : DisabledLabel;

    /// <summary>How far the shadow lies to the right and below.</summary>
    public float Drop { get; }

    public static ButtonPlate Get(string name) => known.TryGetValue(name, out var plate) ? plate : known[name] = new ButtonPlate(name);

    static Sprite? Picture(string name)
    {
        var sprite = Assets.Load<Sprite>("Widgets/Buttons/" + name);
        // Without any pictures, as in most tests, none is missed.
        return sprite ?? (LayoutValues.LoadAsset == null ? null : throw new FormatException($"there is no button \"{name}\""));
    }
}
