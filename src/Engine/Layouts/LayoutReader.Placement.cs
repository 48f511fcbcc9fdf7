/*
 * Reads the attributes that place an object, such as "pos", "size" or "rot", and sets them on its
 * Placement or its Rect. The instance method walks the attributes and reports faults; the static
 * one parses the numbers, has Takes check their count and then assigns them. "pos" and "z" go to
 * the Rect if the object has one, else to the Placement.
 */
using System;
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

public sealed partial class LayoutReader
{
    void SetPlacement(XElement element, SceneObject place, XAttribute? written = null)
    {
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            // Other attributes are passed over without a fault, as the same element also carries
            // fields and ids.
            if (!placementNames.Contains(name)) continue;
            try
            {
                SetPlacement(place, name, attribute.Value);
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
            {
                // If the caller hands in an attribute, the fault is reported there and not where
                // the value stands. In a check the loop then goes on with the next attribute.
                var fault = Error(written ?? attribute, $"\"{attribute.Value}\" does not fit {name}: {error.Message}");
                if (!GoesOn(fault)) throw fault;
            }
        }
    }

    /// <summary>
    /// These counts guard the indexes in SetPlacement: a new count here needs a branch there that
    /// reads so many numbers.
    /// </summary>
    static bool Takes(string name, int numbers) => name switch
    {
        "anchor" => numbers is 2 or 4,
        "stretch" => numbers is 1 or 4,
        "pivot" => numbers is 2,
        "pos" => numbers is 2 or 3,
        "size" => numbers is 1 or 2,
        "scale" => numbers is >= 1 and <= 3,
        "rot" => numbers is 1 or 3,
        _ => numbers is 1,
    };

    static void SetPlacement(SceneObject place, string name, string text)
    {
        var n = LayoutValues.Numbers(text);
        if (!Takes(name, n.Length)) throw new FormatException($"{n.Length} numbers are no {name}");
        switch (name)
        {
            case "scale":
                // One number scales x and y but leaves z at 1: "2" gives (2, 2, 1).
                place.Placement.LocalScale = n.Length switch
                {
                    1 => new Vector3(n[0], n[0], 1),
                    2 => new Vector3(n[0], n[1], 1),
                    _ => new Vector3(n[0], n[1], n[2]),
                };
                return;
            case "rot":
                // One number turns about z only: "90" gives (0, 0, 90).
                place.Placement.LocalAngles = n.Length == 1 ? new Vector3(0, 0, n[0]) : new Vector3(n[0], n[1], n[2]);
                return;
            case "pos" when !place.HasRect:
                // Two numbers put z to 0 here, whereas a Rect keeps the Z it has.
                place.Placement.LocalPosition = new Vector3(n[0], n[1], n.Length > 2 ? n[2] : 0);
                return;
            case "z" when !place.HasRect:
                place.Placement.LocalPosition = place.Placement.LocalPosition with { Z = n[0] };
                return;
        }
        var rect = place.Rect;
        switch (name)
        {
            case "anchor":
                rect.AnchorMin = new Vector2(n[0], n[1]);
                // Two numbers put both anchors on the same point.
                rect.AnchorMax = n.Length == 4 ? new Vector2(n[2], n[3]) : rect.AnchorMin;
                break;
            case "stretch":
                if (n.Length == 1) rect.Stretch(n[0], n[0], n[0], n[0]);
                else rect.Stretch(n[0], n[1], n[2], n[3]);
                break;
            case "pivot":
                rect.Pivot = new Vector2(n[0], n[1]);
                break;
            case "pos":
                rect.AnchoredPosition = new Vector2(n[0], n[1]);
                if (n.Length > 2) rect.Z = n[2];
                break;
            case "size":
                rect.SizeDelta = n.Length == 1 ? new Vector2(n[0]) : new Vector2(n[0], n[1]);
                break;
            case "z":
                rect.Z = n[0];
                break;
        }
    }
}
