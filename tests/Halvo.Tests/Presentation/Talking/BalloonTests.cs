/*
 * Checks how a speech balloon types its lines, reacts to taps and reports its progress. Say hands
 * over the lines with two logging callbacks, "line" for a finished line and "all" for the end, and
 * starts them. The tests then step frames or tap, and compare the text, the cursor and the log.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Presentation;

public sealed class BalloonTests : WidgetTest
{
    readonly SerifBalloon balloon;
    readonly List<string> log = [];

    public BalloonTests()
    {
        balloon = Make<SerifBalloon>("Presentation/SerifBalloon");
        Frames(1);
    }

    string Shown => Part("Serif").Get<Text>()!.Value;

    bool HasCursor => Part("Cursor").Active;

    SceneObject Part(string path) => balloon.Object.Find("Root/" + path)!;

    void Say(bool needsTap, params string[] lines)
    {
        balloon.SetSerif(lines, () => log.Add("all"), () => log.Add("line"), "椿", needsTap);
        balloon.Play();
    }

    /// <summary>What is heard of two lines that are left alone, then tapped twice.</summary>
    [Theory]
    [InlineData(false, "line", "line,all", "line,all")]
    [InlineData(true, "line", "line,line", "line,line,all")]
    public void Lines_follow_each_other_by_taps(bool needsTap, string first, string second, string third)
    {
        Say(needsTap, "ひとつ", "ふたつめ");
        // The text does not start at once: after 5 frames the balloon is still empty.
        Frames(5);
        Assert.Equal("", Shown);
        Frames(30);
        Assert.Equal(("ひとつ", true, first), (Shown, HasCursor, string.Join(',', log)));
        balloon.OnClick();
        Frames(30);
        // Without needsTap the last line ends everything by itself and shows no cursor. With it,
        // the line reports "line", keeps the cursor and waits for one more tap before "all".
        Assert.Equal(("ふたつめ", needsTap, second), (Shown, HasCursor, string.Join(',', log)));
        balloon.OnClick();
        Assert.Equal(third, string.Join(',', log));
    }

    [Fact]
    public void A_tap_completes_the_line_and_new_lines_complete_the_old_one()
    {
        Say(false, "とても長い台詞です", "次");
        Frames(9);
        Assert.InRange(Shown.Length, 1, 8);
        // A tap during typing completes the line; the next one moves on to the second line, which
        // is still unfinished when new lines arrive.
        balloon.OnClick();
        Assert.Equal(("とても長い台詞です", true), (Shown, HasCursor));
        balloon.OnClick();
        Frames(7);
        var again = new List<string> { "もう一度" };
        // Replacing lines that are playing finishes them first, so their "all" is heard here.
        balloon.SetSerif(again, () => log.Add("new"));
        Assert.Equal(["line", "all"], log);
        // The lines set just before were never played, so replacing them reports nothing and "new"
        // is logged only once in the end.
        balloon.SetSerif(again, () => log.Add("new"));
        balloon.Play();
        Frames(30);
        Assert.Equal("もう一度", Shown);
        Assert.Equal(["line", "all", "new"], log);
    }

    [Fact]
    public void The_name_plate_fits_the_name()
    {
        Say(false, "");
        // The plate is as wide as the name plus 21, with a tolerance of 2.
        Assert.Equal(Part("NamePlate/Name").Get<Text>()!.PreferredWidth + 21, Part("NamePlate").Rect.Width, 2f);
        balloon.SetSerif("名無し", name: "");
        Assert.False(Part("NamePlate").Active);
    }
}
