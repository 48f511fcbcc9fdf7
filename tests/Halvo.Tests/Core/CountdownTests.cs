/*
 * Checks countdowns on a text and the minute hand that tells components the time. Both tests move
 * the clock through Pass and collect what they are told in one list, so that order and repeats
 * show. Follower plays the listeners: its name decides whether it throws, asks to be told again or
 * is content.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Ardun.Util;
using Engine;
using Xunit;

namespace Halvo.Tests.Core;

/// <summary>Remaining times, and whatever else on a screen goes with the clock.</summary>
public sealed class CountdownTests : HostTest
{
    /// <summary>
    /// Frames run after each move of the clock, however many seconds it moved.
    /// </summary>
    const int Second = 40;

    static readonly DateTime Start = new(2024, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    readonly List<string> told = [];
    readonly MinuteHand hand = new();
    DateTime device = Start;

    public CountdownTests() => DateTimeUtil.DeviceClock = () => device;

    void Pass(int seconds)
    {
        // The clock jumps in one go and then stands still, so anything told twice within these
        // frames would show up as a repeat.
        device = device.AddSeconds(seconds);
        for (var i = 0; i < Second; i++)
        {
            Host.Step();
            hand.Update();
        }
    }

    [Theory]
    [InlineData(false, "150 110 50 30 0 over")]
    [InlineData(true, "150 130 110 50 30 0 over")]
    public void A_remaining_time_is_told_when_it_reads_differently_and_its_end_once(bool showsSeconds, string expected)
    {
        var text = new SceneObject("left").Add<Text>();
        // The second Run on the same text replaces this one, so "forgotten" must not appear
        // although its second passes.
        Countdown.Run(text, Start.AddSeconds(1), _ => { }, () => told.Add("forgotten"));
        Countdown.Run(text, Start.AddSeconds(150), left => told.Add(left.TotalSeconds.ToString(CultureInfo.InvariantCulture)), () => told.Add("over"), showsSeconds);
        // Leaves 130, 110, 50, 30, then 10 past the end, told as 0. Without seconds 130 is
        // skipped, as it still reads 2 minutes like 150; below one minute 50 and 30 are told all
        // the same. The last 60 bring no second "over".
        foreach (var seconds in new[] { 20, 20, 60, 20, 40, 60 }) Pass(seconds);
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void Each_minute_is_told_to_all_that_is_seen_and_again_to_who_was_busy()
    {
        var followers = new List<Follower>();
        foreach (var name in new[] { "broken", "busy", "calm", "hidden" })
        {
            var follower = new SceneObject(name).Add<Follower>();
            follower.Told = told;
            followers.Add(follower);
        }
        followers[3].Object.Active = false;
        Pass(1);
        Assert.Equal(["broken", "busy", "calm"], told);
        Assert.Single(Errors);
        Errors.Clear();
        told.Clear();
        // Only the one that returned false is told again, a second later; the one that threw has
        // to wait for the next minute.
        Pass(1);
        Assert.Equal(["busy"], told);
        told.Clear();
        // From here on it returns true, so after the new minute nobody is left to be told again.
        followers[1].Name = "calm";
        Pass(60);
        Assert.Equal(["broken", "calm", "calm"], told);
        Errors.Clear();
        told.Clear();
        Pass(1);
        Assert.Empty(told);
    }

    public sealed class Follower : Component, IFollowsClock
    {
        public List<string> Told = [];

        public bool FollowClock(DateTime now)
        {
            Told.Add(Name);
            return Name == "broken" ? throw new InvalidOperationException(Name) : Name != "busy";
        }
    }
}
