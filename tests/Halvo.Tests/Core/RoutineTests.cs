/*
 * Checks when UserCoroutine runs its iterators and how UserCoroutineExecutor steps several of
 * them. Creating or starting a routine already runs it up to its first wait; later steps come from
 * MoveNext or UpdatePerFrame. The iterators write to the shared steps list, so its order is the
 * order in which they ran.
 */
using System.Collections;
using System.Collections.Generic;
using System.IO;
using Engine;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class RoutineTests : HostTest
{
    readonly List<string> steps = [];

    [Fact]
    public void FinishedRoutineHandsOverWithinTheSameStep()
    {
        var coroutine = new UserCoroutine(Root());
        Assert.Equal(["root", "nested"], steps);
        coroutine.SetNext(Follow());
        Assert.True(coroutine.MoveNext());
        // A wait whose condition already holds, the end of Root and the start of Follow cost no
        // step of their own, so nothing is left and the result is false. SetNext has to come
        // before Root ends.
        Assert.False(coroutine.MoveNext(3));
        Assert.Equal(["root", "nested", "nested ends", "root ends", "follow"], steps);

        IEnumerator Root()
        {
            steps.Add("root");
            yield return Nested();
            steps.Add("root ends");
            yield return new UserWait(() => true);
        }

        IEnumerator Nested()
        {
            steps.Add("nested");
            yield return null;
            yield return 5;
            steps.Add("nested ends");
        }

        IEnumerator Follow()
        {
            steps.Add("follow");
            yield break;
        }
    }

    [Fact]
    public void WaitsFollowTheirClock()
    {
        var executor = new UserCoroutineExecutor();
        executor.Start(Wait("game", new UserWait(1f)));
        executor.Start(Wait("real", new UserWait(1f, inRealTime: true)));
        executor.Start(Wait("engine", new WaitSeconds(0.5f)));
        executor.Start(Wait("cowait", UserCoroutine.CoWait([UserCoroutine.CoWait(0.2f), null, UserCoroutine.CoWait(0f)])));
        Time.Scale = 0.5f;
        for (var i = 0; i < 25; i++)
        {
            Host.Step(0.1f);
            executor.UpdatePerFrame(0);
        }
        // A step is 0.1 s of real time and, at scale 0.5, 0.05 s of game time: 1 / 0.05 = 20
        // frames for game, 1 / 0.1 = 10 for real, 0.5 / 0.05 = 10 for engine. The longest part of
        // cowait takes 0.2 / 0.05 = 4; its null and its zero hold nothing up.
        Assert.Equal(["cowait 4", "real 10", "engine 10", "game 20"], steps);

        IEnumerator Wait(string name, object wait)
        {
            yield return wait;
            steps.Add($"{name} {Time.Frame}");
        }
    }

    [Fact]
    public void StepsMayStartAndStopRoutinesOfTheirExecutor()
    {
        var executor = new UserCoroutineExecutor();
        UserCoroutine? victim = null;
        executor.Start(Starter());
        victim = executor.Start(Count("victim"));
        executor.UpdatePerFrame(0);
        // The new routine has run once, inside of Start, and gets no second step in the same
        // update; the stopped victim gets none.
        Assert.Equal(["victim", "started"], steps);
        executor.UpdatePerFrame(0);
        Assert.Equal(["victim", "started", "started"], steps);
        executor.Start(Failing());
        Assert.Throws<IOException>(() => executor.UpdatePerFrame(0));
        executor.Dispose();
        Assert.True(victim.IsDisposed);

        IEnumerator Starter()
        {
            // Without this wait the rest would run inside of Start, while victim is still null.
            yield return null;
            executor.Start(Count("started"));
            executor.Stop(victim!);
        }

        IEnumerator Count(string name)
        {
            while (true)
            {
                steps.Add(name);
                yield return null;
            }
        }

        IEnumerator Failing()
        {
            yield return null;
            throw new IOException();
        }
    }
}
