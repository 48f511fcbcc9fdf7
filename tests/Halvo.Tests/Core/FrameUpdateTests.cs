/*
 * Checks how CoreComponents get their per-frame events from the host. Each Host.Step is one frame:
 * first GameUpdated goes through the enabled components, then GameFrameEnded follows.
 */
using System.Collections.Generic;
using System.IO;
using Ardun.Threading;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class FrameUpdateTests : HostTest
{
    [Fact]
    public void ComponentsAreCalledInTheOrderOfTheirIdsWhateverChangesMeanwhile()
    {
        var calls = new List<string>();
        var first = new CoreComponent();
        var second = new CoreComponent();
        var third = new CoreComponent();
        CoreComponent? made = null;
        third.GameFrameEnded += () => calls.Add("3 end");
        // Subscribed in reverse, so the expected order can only come from the components' ids.
        third.GameUpdated += () => calls.Add("3");
        second.GameUpdated += () => calls.Add("2");
        first.GameUpdated += () =>
        {
            calls.Add("1");
            // Takes effect within the same frame: "2" is not called although its turn was still to
            // come.
            second.IsEnabled = false;
            if (made != null) return;
            made = new CoreComponent();
            made.GameUpdated += () => calls.Add("4");
            // The exception is reported but must not keep the third from its turn. The component
            // made just before joins only in the next frame.
            throw new IOException("handler");
        };
        Host.Step();
        Assert.Equal(["1", "3", "3 end"], calls);
        Assert.Single(Errors);
        Errors.Clear();

        calls.Clear();
        second.IsEnabled = true;
        first.IsEnabled = false;
        Host.Step();
        Assert.Equal(["2", "3", "4", "3 end"], calls);
    }

    [Fact]
    public void UpdatesStopWithTheLastHandlerAndStartAgain()
    {
        var calls = 0;
        var component = new CoreComponent();
        component.GameFrameEnded += Count;
        Host.Step();
        component.GameFrameEnded -= Count;
        Host.Step();
        component.GameFrameEnded += Count;
        Host.Step();
        // The frames before the removal and after the new subscription count; the one between does
        // not.
        Assert.Equal(2, calls);

        void Count() => calls++;
    }
}
