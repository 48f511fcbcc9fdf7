/*
 * Checks when BadNetworkNotification is shown, for slow calls and for a lost connection. Calls are
 * reported to the latency watcher by number while the host's clock is stepped. Reachability is
 * forced before the root scene starts, so that the network of the machine plays no part, and is
 * given back in Dispose.
 */
using Engine;
using Xunit;

namespace Halvo.Tests.Root;

public class NetworkAlertTests : HostTest
{
    readonly BaseScene root;

    public NetworkAlertTests()
    {
        GameLayouts.Open();
        Device.ForcedReachability = Reachability.LocalNetwork;
        root = BaseScene.Start();
    }

    /// <summary>Seconds that calls took, one after the other, and whether the player is told.</summary>
    [Theory]
    [InlineData(true, true, new[] { 3.0, 3.0 })]
    [InlineData(true, false, new[] { 2.8, 2.8 })]
    [InlineData(true, true, new[] { 0.5, 0.5, 0.5, 5.1, 2.2 })]
    [InlineData(true, false, new[] { 10.0, 10.0, 1.8 })]
    [InlineData(false, false, new[] { 10.0, 10.0 })]
    public void SlowAnswersAreToldUntilOneIsQuick(bool hasMasterData, bool expected, double[] calls)
    {
        // Without this step even two calls of ten seconds are not told to the player.
        if (hasMasterData) root.SetupMasterDataBadNetworkNotification();
        var number = 0;
        foreach (var seconds in calls)
        {
            root.networkLatencyWatcher.RegisterApiStart(++number);
            // The small remainder keeps rounding errors of 0.1 from adding a step.
            for (var left = seconds; left > 0.001; left -= 0.1) Host.Step(0.1f);
            root.networkLatencyWatcher.RegisterApiEnd(number);
        }
        Frames(1);
        Assert.Equal(expected, World.Find<BadNetworkNotification>()!.isShown);
    }

    [Fact]
    public void LostConnectionIsToldAndCallersMayForceTheAlert()
    {
        var alert = World.Find<BadNetworkNotification>()!;
        Device.ForcedReachability = Reachability.None;
        Wait(() => alert.isShown, 2);
        Device.ForcedReachability = Reachability.LocalNetwork;
        Wait(() => !alert.isShown, 2);
        // The connection is there, so only the caller's wish shows the alert; it must last until
        // the caller hides it.
        root.ShowBadNetworkNotification();
        Frames(60);
        Assert.True(alert.isShown);
        root.HideBadNetworkNotification();
        Assert.False(alert.isShown);
    }

    public override void Dispose()
    {
        Device.ForcedReachability = null;
        base.Dispose();
    }
}
