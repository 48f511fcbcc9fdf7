/*
 * Checks how composition text is turned into curves, and how faults in it are reported. Curves
 * puts the given lines under one layer, parses the whole and samples the named curve at the frames
 * listed in the expected string, with Value fetching and formatting each sample.
 * FaultsNameTheirLine parses broken text and checks the line and a telling word of the exception.
 */
using System;
using System.Globalization;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Presentation.Compositions;

public sealed class CompositionTextTests : HostTest
{
    /// <summary>The lines of one layer, a curve, and its values at some frames. All frames have two numbers where the curve has.</summary>
    [Theory]
    [InlineData("opacity 0:0 10:100", "opacity", "-1:0 0:0 5:0.5 10:1 99:1")]
    [InlineData("opacity 5:50 hold 8:100 hold", "opacity", "4.9:0.5 7.9:0.5 8:1")]
    [InlineData("move 0:-100,20 +10:0", "position", "0:0,70 5:50,60 20:100,50")]
    [InlineData("scale 0:100 10:200\nscale 5:100 15:50", "scale", "0:2 10:3 15:2")]                // movements of one property work together
    [InlineData("turn 0:0 10:90 loop", "rotation", "5:45 10:0 19:81 35:45")]                     // what does not close jumps back
    [InlineData("start 20\nturn 0:0 10:90", "rotation", "20:0 25:45 30:90")]
    [InlineData("show 3+7 20", "visibility", "0:0 2.9:0 3:1 9.9:1 10:0 20:1 99:1")]
    [InlineData("show 0+4", "visibility", "0:1 3.9:1 4:0")]
    [InlineData("size 0:10,20 10:30,20", "size", "5:20,20")]
    public void Curves(string lines, string property, string expected)
    {
        // The layer has a place and scale of its own, and the lines work relative to them. In the
        // case with two scale lines, frame 10 gives 200% from the first, 75% from the second and
        // 200% from the layer, together 3.
        var text = "length 40\nplain #fff as box at 100,50 scale 200\n" + string.Concat(lines.Split('\n').Select(line => "  " + line + "\n"));
        var resource = Composition.Parse("Test.comp", text).Resource;
        var name = "box_" + property;
        // The expected string supplies the frames and is rebuilt with the measured values, so one
        // comparison covers all samples and a failure shows the whole row.
        Assert.Equal(expected, string.Join(" ", expected.Split(' ').Select(pair =>
        {
            var frame = float.Parse(pair.Split(':')[0], CultureInfo.InvariantCulture);
            return string.Create(CultureInfo.InvariantCulture, $"{frame}:{Value(resource, name, frame)}");
        })));
    }

    [Theory]
    [InlineData("cut 0+10 -> nowhere", 1, "nowhere")]
    [InlineData("\ncut a 0+10\ncut a 10+10", 3, "already")]
    [InlineData("plain #fff as x\nplain #fff as x", 2, "already")]
    [InlineData("plain #fff\n  opcity 0:1", 2, "opcity")]
    [InlineData("plain #fff\n  opacity 5:1 4:2", 2, "too late")]
    [InlineData("plain #fff\n  opacity 5:x", 2, "\"x\"")]
    [InlineData("plain #fff\n  pop 99999", 2, "99999")]
    [InlineData("text \"open", 1, "quote")]
    [InlineData("at 5,5", 1, "at")]
    public void FaultsNameTheirLine(string text, int line, string word)
    {
        var error = Assert.Throws<LayoutException>(() => Composition.Parse("Test.comp", text));
        Assert.Equal(line, error.Line);
        Assert.Contains(word, error.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// Looks for the name among the Bool curves, then Float, then Vector2; an index below zero
    /// means that the kind has no such curve.
    /// </summary>
    static string Value(AfterEffectsResource resource, string name, float frame)
    {
        if (resource.FindIndex(AfterEffectsCurveSet.ValueType.Bool, name) is >= 0 and var flag) return resource.GetBool(flag, frame) ? "1" : "0";
        if (resource.FindIndex(AfterEffectsCurveSet.ValueType.Float, name) is >= 0 and var number) return resource.GetFloat(number, frame).ToString("0.###", CultureInfo.InvariantCulture);
        var pair = resource.GetVector2(resource.FindIndex(AfterEffectsCurveSet.ValueType.Vector2, name), frame);
        // An even scale is written as one number, so 2,2 becomes "2", while a size of 20,20 keeps
        // both.
        return pair.X == pair.Y && name.EndsWith("scale", StringComparison.Ordinal)
            ? pair.X.ToString("0.###", CultureInfo.InvariantCulture)
            : string.Create(CultureInfo.InvariantCulture, $"{pair.X:0.###},{pair.Y:0.###}");
    }
}
