/*
 * Checks the server's clock, the game's clock that follows it frame by frame, and the terms
 * measured against the latter. The tests move time by changing device, which the clock reads anew
 * at each call; SyncTime moves on only when Update is called.
 */
using System;
using Ardun.Util;
using Halvo.SyncTimeUtil;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class ClockTests : HostTest
{
    static readonly DateTime Start = new(2024, 5, 1, 0, 0, 0, DateTimeKind.Utc);
    DateTime device = Start;

    public ClockTests() => DateTimeUtil.DeviceClock = () => device;

    [Fact]
    public void ServersClockIsTheDevicesPlusWhatTheLastAnswerSaid()
    {
        Assert.Equal(Start, DateTimeUtil.Now);
        DateTimeUtil.SetStandardTime(1_700_000_000, TimeSpan.FromHours(9));
        device = device.AddSeconds(5);
        Assert.Equal(1_700_000_005, DateTimeUtil.UtcNow.ToEpochTime());
        Assert.Equal(TimeSpan.FromHours(9), DateTimeUtil.Now - DateTimeUtil.UtcNow);
        // Fractions are cut towards zero, not down: -0.5 gives 0 and -1.5 gives -1.
        Assert.Equal((0, -1), (DateTime.UnixEpoch.AddSeconds(-0.5).ToEpochTime(), DateTime.UnixEpoch.AddSeconds(-1.5).ToEpochTime()));
    }

    // Error of the clock in seconds, frame time, and by how many milliseconds the clock then moves.
    [Theory]
    [InlineData(2.5, 0.5, 600)]
    [InlineData(3.0, 0.5, 3000)]
    [InlineData(1.0, 1 / 60f, 20)]
    [InlineData(-1.0, 0.05f, 40)]
    [InlineData(1.0, 0f, 0)]
    [InlineData(0.055, 0.05f, 55)]
    public void GamesClockFollowsWithoutJumping(double ahead, float frame, double moves)
    {
        Host.Step();
        SyncTime.Update();
        Assert.Equal(Start, SyncTime.now);
        // An error of 3 seconds is jumped over at once. Smaller ones are caught up at 1.2 or 0.8
        // times the frame: 0.5 s moves 600 ms, 0.05 s backwards 40 ms. The last case stops at 55
        // instead of overshooting to 60.
        device = device.AddSeconds(ahead);
        Host.Step(frame);
        SyncTime.Update();
        Assert.Equal(moves, (SyncTime.now - Start).TotalMilliseconds);
    }

    [Fact]
    public void TermsAreOpenUntilTheirLastSecondHasPassed()
    {
        SyncTime.Update();
        // The end's whole second still counts: one tick less than a second ago is open, a full
        // second ago is closed.
        Assert.True(SyncTime.Between(Start.AddHours(-1), Start.AddSeconds(-1).AddTicks(1)));
        Assert.False(SyncTime.Between(Start.AddHours(-1), Start.AddSeconds(-1)));
        Assert.True(Start.AddSeconds(1).IsFuture());
        Assert.Equal(-2f, SyncTime.Future(2).SecondsSince());
    }
}
