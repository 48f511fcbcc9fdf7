/*
 * Splits a text at spaces into keys and lets the caller's function build each one, so numbers,
 * colours and other values share one notation.
 */
using System;

namespace Engine;

/// <summary>Reads "time:value" lists with their marks.</summary>
internal static class KeyText
{
    public static T[] Parse<T>(string text, Func<float, string, KeyShape, T> make)
    {
        var last = float.NegativeInfinity;
        return Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), part =>
        {
            var colon = part.IndexOf(':');
            if (colon < 0) throw new FormatException($"\"{part}\" is no key: time:value is wanted");
            // The mark ends the value and is trimmed off below: "45:0~" gives time 45, value "0"
            // and Smooth.
            var shape = part[^1] switch
            {
                '~' => KeyShape.Smooth,
                '^' => KeyShape.Step,
                _ => KeyShape.Linear,
            };
            var time = LayoutValues.Number(part[..colon]);
            // Equal times pass, which allows a jump.
            if (time < last) throw new FormatException($"the key at {time} comes after one at {last}");
            last = time;
            return make(time, part[(colon + 1)..].TrimEnd('~', '^'), shape);
        });
    }
}
