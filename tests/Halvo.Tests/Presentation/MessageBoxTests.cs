/*
 * Plays two lines in a message box and follows them through typing, completion by a tap and moving
 * on by the next tap. The anchor is the sign to watch: it is active only while a line is complete.
 */
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Presentation;

public sealed class MessageBoxTests : WidgetTest
{
    [Fact]
    public void Lines_are_typed_completed_and_followed_by_taps()
    {
        var box = Make<SerifManager>("Presentation/MessageBox");
        var (text, anchor) = (box.Object.Find("Message")!.Get<Text>()!, box.Object.Find("Anchor")!);
        Frames(1);
        Assert.False(anchor.Active);
        box.SetNpcWords([.. new[] { "いらっしゃいませ、お客さん", "またどうぞ" }.Select(words => new NpcWordsMasterData(9002, words) { cvName = "" })]).Play(true);
        Frames(8);
        Assert.InRange(text.Value.Length, 1, 5);
        // The first tap fills in the rest of the line, and only the second goes on to the next.
        Tap(box.Object.Children[0].Get<ButtonBase>()!);
        Assert.Equal(("いらっしゃいませ、お客さん", true), (text.Value, anchor.Active));
        Tap(box.Object.Children[0].Get<ButtonBase>()!);
        Frames(2);
        Assert.False(anchor.Active);
        Frames(30);
        Assert.Equal(("またどうぞ", true), (text.Value, anchor.Active));
        // Nothing follows the last line, so its words stay.
        Tap(box.Object.Children[0].Get<ButtonBase>()!);
        Frames(5);
        Assert.Equal("またどうぞ", text.Value);
    }
}
