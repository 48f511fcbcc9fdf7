using System;
using System.Collections;
using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Times;

public class RoutineTests : HostTest
{
    readonly List<string> log = [];

    IEnumerator Noting(string name, object? wait, bool fail = false)
    {
        try
        {
            log.Add(name + " begins");
            yield return wait;
            if (fail) throw new InvalidOperationException(name);
            log.Add(name + " ends");
        }
        finally
        {
            log.Add(name + " cleaned");
        }
    }

    [Fact]
    public void Every_yielded_value_goes_on_at_its_time()
    {
        var request = new Request();
        var inner = Routines.Start(Noting("inner", null));
        var cases = new (object? Wait, int Frames)[]
        {
            (null, 1),
            ("anything", 1),
            (new WaitSeconds(0.1f), 3),
            (request, 4),
            (inner, 1),
            (WaitFrameEnd.Instance, 1),
            (Noting("nested", new WaitSeconds(0.2f)), 6),
        };
        var ended = new int[cases.Length];
        IEnumerator Run(int index)
        {
            yield return cases[index].Wait;
            ended[index] = Time.Frame;
        }
        for (var i = 0; i < cases.Length; i++) Routines.Start(Run(i));
        for (var frame = 1; frame <= 8; frame++)
        {
            if (frame == 4) request.Complete();
            Host.Step();
        }
        for (var i = 0; i < cases.Length; i++) Assert.Equal((i, cases[i].Frames), (i, ended[i]));
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("deactivate")]
    [InlineData("destroy")]
    public void Clean_up_blocks_run_innermost_first_however_a_routine_ends(string how)
    {
        var owner = new SceneObject("Owner");
        var routine = Routines.Start(owner, Noting("outer", Noting("inner", new WaitSeconds(9))));
        Host.Step();
        if (how == "stop") routine.Stop();
        else if (how == "deactivate") owner.Active = false;
        else owner.Destroy();
        Assert.True(routine.Done);
        Assert.Equal(["outer begins", "inner begins", "inner cleaned", "outer cleaned"], log);
    }

    [Fact]
    public void An_error_ends_the_whole_routine_and_its_waiters_go_on()
    {
        var failing = Routines.Start(Noting("outer", Noting("inner", null, fail: true)));
        Routines.Start(Noting("waiter", failing));
        Frames(2);
        Assert.IsType<InvalidOperationException>(failing.Error);
        Assert.Contains("waiter ends", log);
        Assert.DoesNotContain("outer ends", log);
        Assert.Single(Errors);
        Errors.Clear();
    }

    [Fact]
    public void An_answer_climbs_eight_layers_in_one_frame()
    {
        var answer = new Request();
        IEnumerator Layer(IWaitable below)
        {
            yield return below;
        }
        IWaitable top = answer;
        for (var i = 0; i < 8; i++) top = Routines.Start(Layer(top));
        Frames(3);
        answer.Complete();
        Host.Step();
        Assert.True(((Routine)top).Done);
    }

    [Fact]
    public void Starting_on_an_inactive_object_is_an_error_and_gives_an_ended_routine()
    {
        var owner = new SceneObject("Owner") { Active = false };
        Assert.True(Routines.Start(owner, Noting("never", null)).Done);
        Assert.Empty(log);
        Assert.Single(Errors);
        Errors.Clear();
    }

    [Fact]
    public void A_repeating_call_keeps_its_rhythm_and_stops_when_told()
    {
        var owner = new SceneObject("Owner").Add<Owner>();
        var calls = 0;
        var handle = owner.Repeat(0.5f, 0.2f, () => calls++);
        Frames(30);
        Assert.Equal(3, calls);
        handle.Stop();
        Frames(30);
        Assert.Equal(3, calls);
    }

    sealed class Owner : Component;
}
