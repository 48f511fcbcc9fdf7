/*
 * Plays small clips on a panel with a child named Glow and checks the fields they move, the events
 * they call and how they end. Flash writes the sample clip, with an optional mode line such as
 * "loop", and Read parses it. The player and the Listener sit on the same panel, so the events Hit
 * and Done reach the listener's methods by name and end up in Calls.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Animation;

public class ClipTests : HostTest
{
    readonly SceneObject panel = new("Panel");
    readonly SceneObject glow;
    readonly Listener listener;
    readonly ClipPlayer player;

    public sealed class Listener : Component
    {
        public List<string> Calls = [];
        /// <summary>
        /// Runs inside the event call, so a test can stop or restart the player in the middle of
        /// its work.
        /// </summary>
        public Action<string>? On;
        public void Hit(string argument) => Note("hit " + argument);
        public void Done() => Note("done");
        void Note(string what)
        {
            Calls.Add(what);
            On?.Invoke(what);
        }
    }

    public ClipTests()
    {
        glow = new SceneObject("Glow", panel);
        glow.Add<Image>();
        listener = panel.Add<Listener>();
        player = panel.Add<ClipPlayer>();
    }

    static Clip Read(string text) => Clip.Parse("Sample", text, "Sample.clip");

    /// <summary>
    /// Nowhere names no child of the panel, and the tests expect the other tracks to play
    /// regardless.
    /// </summary>
    static Clip Flash(string mode = "") => Read($"""
        length 1
        {mode}
        # the panel itself
        .     scale            0:1 0.5:3
        Glow  Image.color      0:#ff0000 1:#0000ff
        Glow  Rect.pivot       0:0 1:1~
        Glow  active           0:false^ 0.5:true
        Nowhere  alpha         0:1
        event 0    Hit   first one
        event 0.5  Hit   second
        event 1    Done
        """);

    [Fact]
    public void A_clip_moves_any_field_and_calls_its_events_in_order()
    {
        Assert.True(player.Play(Flash()));
        // Play itself calls no event; the one at 0 waits for the first step.
        Assert.Empty(listener.Calls);
        for (var i = 0; i < 3; i++) Host.Step(.1f);
        // At 0.3 s the scale is 1 + 2 * 0.3 / 0.5 = 2.2, and red has gone from 1 to 0.7.
        Assert.Equal(2.2f, panel.Placement.LocalScale.X, .01f);
        Assert.Equal(.7f, glow.Get<Image>()!.Color.R, .01f);
        Assert.False(glow.Active);
        Assert.Equal(["hit first one"], listener.Calls);
        // Together 1.1 s, just past the length, so the last pose stands and the event at 1 has
        // been called.
        for (var i = 0; i < 8; i++) Host.Step(.1f);
        Assert.Equal(new Vector2(1), glow.Rect.Pivot);
        Assert.True(glow.Active);
        Assert.False(player.IsPlaying);
        Assert.Equal(["hit first one", "hit second", "done"], listener.Calls);
    }

    [Fact]
    public void Sampling_poses_at_once_and_playing_on_skips_what_lies_before()
    {
        player.Clip = Flash();
        var state = player["Sample"]!;
        (state.NormalizedTime, state.Weight, state.Enabled) = (.5f, 1, true);
        player.Sample();
        Assert.Equal(3, panel.Placement.LocalScale.X);
        Assert.Empty(listener.Calls);
        // Playing goes on from 0.5: the event that lies exactly there is still called, the one at
        // 0 is not.
        for (var i = 0; i < 7; i++) Host.Step(.1f);
        Assert.Equal(["hit second", "done"], listener.Calls);
    }

    [Fact]
    public void A_loop_calls_its_events_in_every_round_and_a_call_may_stop_or_restart()
    {
        player.Play(Flash("loop"));
        for (var i = 0; i < 25; i++) Host.Step(.1f);
        // After 2.5 s two rounds of three events are over and the third has begun, which makes
        // seven. Rounding decides whether the event at 2.5 s is in the list yet, so the rest is
        // not compared.
        Assert.Equal(["hit first one", "hit second", "done", "hit first one", "hit second", "done", "hit first one"], listener.Calls[..7]);
        listener.Calls.Clear();
        listener.On = what =>
        {
            // The restarted clip is cut off at its second event again and again. At the fifth call
            // the restart and the stop come in the same event, and the stop must win.
            if (what == "hit second") player.Play(Flash());
            if (listener.Calls.Count > 4) player.Stop();
        };
        for (var i = 0; i < 40; i++) Host.Step(.1f);
        Assert.False(player.IsPlaying);
        Assert.Equal(5, listener.Calls.Count);
    }

    [Fact]
    public void An_animator_goes_from_state_to_state()
    {
        var once = Flash();
        // Default has no clip. Buff plays at double speed and then goes on to Default.
        var data = AnimatorData.Parse("Card", "state Default -\nstate Buff Cards/Buff speed=2 next=Default", "Card.animator", path => path == "Cards/Buff" ? once : null);
        var animator = panel.Add<Animator>();
        animator.Data = data;
        Assert.Equal("Default", animator.State);
        Assert.False(animator.Play("None"));
        animator.Play("Buff");
        // Four steps at double speed are 0.8 s of a clip of 1 s, so the state still holds.
        for (var i = 0; i < 4; i++) Host.Step(.1f);
        Assert.Equal("Buff", animator.State);
        // Playing the present state again starts it from the beginning and poses at once: the
        // scale is 1 before any step.
        animator.Play("Buff");
        Assert.Equal(1, panel.Placement.LocalScale.X);
        // Now 1.2 s of the clip have passed, which is beyond its end.
        for (var i = 0; i < 6; i++) Host.Step(.1f);
        Assert.Equal("Default", animator.State);
        Assert.Equal("done", listener.Calls[^1]);
    }

    /// <summary>
    /// Lines count from 1. For the value "x" just the place is checked, not the words after it.
    /// </summary>
    [Theory]
    [InlineData("length 1\nGlow Image.colour 0:1", "Sample.clip:2: Image has no layout field \"colour\"")]
    [InlineData("length 1\nGlow alpha", "Sample.clip:2: something is missing here")]
    [InlineData("length 1\nGlow alpha 0:x", "Sample.clip:2: ")]
    [InlineData("Glow alpha 0:1", "Sample.clip:1: a clip needs a length")]
    public void A_wrong_line_is_named(string text, string message) =>
        Assert.StartsWith(message, Assert.Throws<LayoutException>(() => Read(text)).Message);

    [Fact]
    public void A_playing_clip_allocates_nothing()
    {
        player.Play(Flash("loop"));
        // The listener builds strings and fills a list, which would count as memory of the player.
        listener.Destroy();
        Frames(60);
        Assert.Equal(0, Steady.Cost(() => Frames(90)));
    }
}
