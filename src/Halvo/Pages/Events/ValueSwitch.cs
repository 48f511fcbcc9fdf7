/*
 * Shows its target when a value meets up to three bounds: a minimum, an exact value and a maximum.
 * It decides within ReplaceSource, so no further call is needed.
 */
using System.Globalization;
using Engine;

namespace Halvo.EventPage;

/// <summary>Shows an object for certain values only.</summary>
[PageElement]
public sealed class ValueSwitch : PageContentsComponent
{
    [Layout] string val = "";
    [Layout] string notLessThanVal = "";
    [Layout] string equalVal = "";
    [Layout] string orUnderVal = "";
    [Layout] SceneObject target = null!;

    public override void ReplaceSource(ReplaceDelegate replace)
    {
        // Without a readable value nothing can be decided, and the target stays as it was.
        if (Read(val) is not { } value)
        {
            Log.Error("_valのパースに失敗しました");
            return;
        }
        // A bound that is no number does not count.
        target.Active = !(value < Read(notLessThanVal)) && (Read(equalVal) ?? value) == value && !(value > Read(orUnderVal));

        // Null makes the comparisons with < and > false, so that bound lets everything pass: value
        // 5 with minimum 3, no exact value and maximum 10 is shown.
        int? Read(string text) => int.TryParse(replace(text), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
    }
}
