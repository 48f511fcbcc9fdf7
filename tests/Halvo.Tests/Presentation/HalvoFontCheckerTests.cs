/*
 * Checks which characters HalvoFontChecker accepts, by samples from both sides and by counting
 * over the whole range of char.
 */
using System.Linq;
using Xunit;

namespace Halvo.Tests.Presentation;

public sealed class HalvoFontCheckerTests
{
    [Theory]
    [InlineData(" Aあア！ヴ櫻熙髙﨑\uFFE8", true)]
    [InlineData("\t\n\u00A0\u3095\u30FF\uFFE9\uE000\uD83D\uDE00", false)]
    public void Knows_what_players_may_type(string characters, bool known) =>
        Assert.All(characters, character => Assert.Equal(known, HalvoFontChecker.HasCharacter(character)));

    [Fact]
    public void Covers_as_many_characters_as_the_input_rules_promise()
    {
        // Counts with int, because a char would wrap around after its highest value and the range
        // would not end.
        var all = Enumerable.Range(0, char.MaxValue + 1).Where(code => HalvoFontChecker.HasCharacter((char)code)).ToList();
        Assert.Equal(9772, all.Count);
        Assert.Equal(7919, all.Count(code => code is >= 0x4E00 and <= 0x9FFF));
    }
}
