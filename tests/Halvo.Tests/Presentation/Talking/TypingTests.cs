/*
 * Types a line out one step at a time and compares every stage at once. Each row joins
 * GetString(1) to GetString(Length) with a bar, so it fixes the number of steps as well as the
 * texts. "ab" gives "a|ab", while tags without a partner or after a bare "<u>" are typed as plain
 * characters.
 */
using System.Linq;
using Xunit;

namespace Halvo.Tests.Presentation;

public class TypingTests
{
    /// <summary>What stands there after one step more each time.</summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("ab", "a|ab")]
    [InlineData("a<color=#f00>bc</color>d", "a|a<color=#f00>b</color>|a<color=#f00>bc</color>|a<color=#f00>bc</color>d")]
    [InlineData("a<b>b</b>", "a|a<b>b</b>|a<b>b</b>")]
    [InlineData("<b><size=3>x</size></b>y", "<b><size=3>x</size></b>|<b><size=3>x</size></b>y")]
    [InlineData("え !?", "え|え !|え !?")]
    [InlineData("a < b", "a|a |a <|a < |a < b")]
    [InlineData("<b>a", "<|<b|<b>|<b>a")]
    [InlineData("<u>a</u>", "<|<u|<u>|<u>a|<u>a<|<u>a</|<u>a</u|<u>a</u>")]
    public void Tags_are_closed_wherever_typing_stops(string line, string expected)
    {
        var typed = new RitchTextString(line);
        Assert.Equal(expected, string.Join('|', Enumerable.Range(1, typed.Length).Select(typed.GetString)));
        // A step below the start gives nothing, and one past the end gives the whole line.
        Assert.Equal("", typed.GetString(-1));
        Assert.Equal(typed.GetString(typed.Length), typed.GetString(99));
    }
}
