/*
 * Checks which frame a composition instance reaches, and which callbacks run, when its clock moves
 * in steps of any size. Start builds an instance with a logging callback at every tenth frame and
 * plays it; Step advances it and returns the frame with the names logged on the way.
 */
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Xunit;

namespace Halvo.Tests.Presentation.Compositions;

public sealed class CutTests : HostTest
{
    readonly List<string> calls = [];

    /// <summary>Steps of the clock in frames; after each the frame reached, with the callbacks that ran: one at every tenth frame, "loop", "end".</summary>
    [Theory]
    [InlineData("cut 0+10", "5 5 1 1 1", "5:0 10 9.992:10 9.992:end 9.992")]
    [InlineData("cut 0+40 loop 8+32", "39 2 7", "39:0,10,20,30 9:40,loop 16:10")]
    [InlineData("cut 0+10 loop", "10 25 0", "10:0 5:10,20,30,loop,loop,loop 5")]
    [InlineData("cut 0+10 loop x2", "11 10 10 1", "1:0,10,loop 1:10,loop 9.992:10 9.992:end")]
    [InlineData("cut 0+30 -> on\ncut on 30+80 loop", "29 2.5 79", "29:0,10,20 31.5:30 30.5:40,50,60,70,80,90,100,110,loop")]
    public void StepsAndCalls(string cuts, string steps, string expected)
    {
        // In the third case a step of 25 from frame 10 comes to 35 in a loop of ten frames, which
        // leaves frame 5 and three calls of "loop".
        var instance = Start(cuts);
        Assert.Equal(expected, string.Join(" ", steps.Split(' ').Select(step => Step(instance, float.Parse(step, CultureInfo.InvariantCulture)))));
    }

    [Fact]
    public void CallbacksMayStartAnotherCutOrEndTheInstance()
    {
        var instance = Start("cut 0+10\ncut other 20+10 loop\ncut last 40+5");
        // Replaces the end and loop callbacks that Start has set, so "end" and "loop" are not
        // logged here.
        instance.Rewind(null, () =>
        {
            instance.Rewind("other", null, instance.Dispose);
            instance.Play(false);
        }, null);
        // Passing the end only holds the cut just before frame 10. The end callback runs in the
        // next step, which therefore shows frame 20 of the other cut.
        Assert.Equal("9.992:0,10", Step(instance, 11));
        Assert.Equal("20", Step(instance, 1));
        // Going from 20 to 31 passes the end of the loop, whose callback disposes of the instance
        // in the middle of its own update.
        Step(instance, 11);
        Assert.True(instance.IsDisposed);
        Step(instance, 5);
        Assert.Empty(calls);
    }

    AfterEffectsInstance Start(string cuts)
    {
        var instance = new AfterEffectsInstance(Composition.Parse("Test.comp", "length 120\n" + cuts).Resource);
        for (var frame = 0; frame <= 120; frame += 10)
        {
            var name = frame.ToString(CultureInfo.InvariantCulture);
            instance.AddCallback(frame, () => calls.Add(name));
        }
        instance.Rewind(null, () => calls.Add("end"), () => calls.Add("loop"));
        instance.Play(false);
        return instance;
    }

    string Step(AfterEffectsInstance instance, float frames)
    {
        // Cleared first, so each result holds only the callbacks of its own step.
        calls.Clear();
        instance.UpdatePerFrame(frames / 30);
        return instance.currentFrame.ToString("0.###", CultureInfo.InvariantCulture) + (calls.Count > 0 ? ":" + string.Join(",", calls) : "");
    }
}
