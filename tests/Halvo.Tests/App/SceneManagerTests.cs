using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Xunit;

namespace Halvo.Tests.App;

public sealed class SceneManagerTests : HostTest
{
    readonly SceneManager scenes;

    public SceneManagerTests()
    {
        BareScreens.Use();
        SampleScreen.Steps.Clear();
        SampleScreen.Fetches.Clear();
        SampleScreen.Starts.Clear();
        ServiceLocator.Current.Register<SceneManager>(createImmediately: true);
        scenes = ServiceLocator.Current.GetInstance<SceneManager>();
        Debug.source.MessageReceived += (text, _, _) => log.Add(text);
    }

    readonly List<string> log = [];

    [Fact]
    public void ChangeRunsItsStepsInOrder()
    {
        scenes.ChangeScene<ScreenA>();
        Settle();
        scenes.AddScene<WindowX>();
        Settle();
        SampleScreen.Steps.Clear();
        scenes.AddOnStartChangeScene(() => SampleScreen.Steps.Add("begin"));
        scenes.AddOnFinishChangeScene(() => SampleScreen.Steps.Add($"end {scenes.currentMainScene?.Name} {scenes.lastMainScene?.Name} {scenes.isChanging}"));
        scenes.AddOnFinishLoadingOnce(() => SampleScreen.Steps.Add("once"));
        scenes.ChangeScene<ScreenB>("ticket");
        Settle();
        Assert.Equal("begin, ScreenB init, ScreenB param ticket, ScreenB fetch, ScreenB start, once, end ScreenB ScreenB False, ScreenA format, WindowX format",
            string.Join(", ", SampleScreen.Steps));
        Assert.Equal([typeof(ScreenB)], BareScreens.InMemory().Select(kind => kind.Key));
    }

    [Fact]
    public void ReopenedScreenIsNewAndGetsItsParameterAgain()
    {
        scenes.ChangeScene<ScreenA>();
        Settle();
        scenes.ChangeScene<ScreenB>("ticket");
        Settle();
        scenes.AddScene<WindowX>();
        Settle();
        var before = scenes.GetCurrentMainScene();
        SampleScreen.Steps.Clear();
        scenes.ReopenMainScene();
        Settle();
        Assert.NotSame(before, scenes.GetCurrentMainScene());
        Assert.Null(scenes.GetScene<WindowX>());
        Assert.Contains("ScreenB param ticket", SampleScreen.Steps);
        Assert.Equal(typeof(ScreenA), scenes.previousMainScene);
    }

    [Fact]
    public void ScreensOpenedWhileOneLoadsStartTogetherWithIt()
    {
        scenes.ChangeScene<ScreenA>();
        var opened = 0;
        Frames(1);
        scenes.AddScene<WindowX>(() => opened++, 5);
        Settle();
        Assert.Equal((1, true, true), (opened, scenes.IsActive<ScreenA>(), scenes.IsActive<WindowX>()));
        Assert.Contains("WindowX param 5", SampleScreen.Steps);

        scenes.AddScene<WindowX>(() => opened++, 6);
        Settle();
        Assert.Equal(2, opened);
        Assert.DoesNotContain("WindowX param 6", SampleScreen.Steps);

        scenes.HideScene(typeof(WindowX));
        scenes.AddScene<WindowX>(sceneParam: 7);
        Settle();
        Assert.Contains("WindowX param 7", SampleScreen.Steps);
    }

    /// <summary>From the start of a screen, from a callback and from the end of a change.</summary>
    [Fact]
    public void ScreensRequestedWhileOthersStartOpenRightAfterThem()
    {
        var opened = new List<string>();
        SampleScreen.Starts["ScreenA"] = _ => scenes.AddScene<WindowX>(() => opened.Add("X"), "from start");
        scenes.AddOnFinishLoadingOnce(() => scenes.AddScene<WindowY>(() => opened.Add("Y"), "from callback"));
        var wantsB = true;
        scenes.AddOnFinishChangeScene(() =>
        {
            if (!wantsB) return;
            wantsB = false;
            scenes.ChangeScene<ScreenB>("from end");
        });
        scenes.ChangeScene<ScreenA>();
        Settle();
        Assert.Equal(["X", "Y"], opened);
        Assert.Equal(typeof(ScreenB), scenes.currentMainScene);
        Assert.False(scenes.isChanging);
        foreach (var step in new[] { "WindowX param from start", "WindowY param from callback", "ScreenB param from end" }) Assert.Contains(step, SampleScreen.Steps);
    }

    [Fact]
    public void CancelledOpeningLeavesEverythingAsItWas()
    {
        scenes.ChangeScene<ScreenA>();
        Settle();
        var cancelled = 0;
        SampleScreen.Fetches["ScreenB"] = (_, done) =>
        {
            done();
            scenes.CancelLoading(() =>
            {
                cancelled++;
                scenes.ChangeScene<HomeScreen>();
            });
        };
        scenes.ChangeScene<ScreenB>();
        Wait(() => cancelled == 1);
        Assert.False(scenes.IsActive<ScreenB>());
        Assert.Equal((typeof(ScreenA), typeof(ScreenA)), (scenes.currentMainScene, scenes.lastMainScene));
        Settle();
        Assert.Equal((typeof(HomeScreen), 1), (scenes.currentMainScene, cancelled));
        scenes.CancelLoading(() => cancelled++);
        Assert.Equal(2, cancelled);
    }

    [Fact]
    public void RefusedChangeLeavesNothingBehind()
    {
        scenes.ChangeScene<ScreenA>();
        scenes.ChangeScene<ScreenB>();
        Settle();
        Assert.Equal((typeof(ScreenA), typeof(ScreenA)), (scenes.currentMainScene, scenes.lastMainScene));

        Func<Type, bool> veto = type => type != typeof(ScreenB);
        scenes.AddOnValidateChangeScene(veto);
        scenes.AddScene<WindowX>(() => SampleScreen.Steps.Add("opened"));
        scenes.ChangeScene<ScreenB>();
        Settle();
        Assert.Equal("opened", SampleScreen.Steps[^1]);
        Assert.Contains("The scene change is prohibited: ScreenB", log);
        scenes.ReloadScene(typeof(ScreenB));
        Settle();
        Assert.Equal(typeof(ScreenA), scenes.currentMainScene);

        scenes.RemoveOnValidateChangeScene(veto);
        scenes.ChangeScene<ScreenB>();
        Assert.False(scenes.BackScene());
        Settle();
        Assert.True(scenes.BackScene());
        Settle();
        Assert.Equal(typeof(ScreenA), scenes.currentMainScene);
    }

    [Fact]
    public void HistoryLeadsBackWithTheParametersOfThatTime()
    {
        scenes.AddUnrecordedScene<ScreenC>();
        Open<ScreenA>(1);
        Open<ScreenB>(2);
        scenes.AddLastHistory(typeof(ScreenB), 3);
        Assert.True(scenes.BackScene());
        Settle();
        Assert.Equal("ScreenA param 1", SampleScreen.Steps.FindLast(step => step.Contains("param")));
        Assert.False(scenes.BackScene());
        Assert.Equal(["current scene to back", "no scene to back"], log.Where(text => text.EndsWith("to back")));

        Open<ScreenC>(4);
        Assert.Equal((typeof(ScreenC), typeof(ScreenA)), (scenes.currentMainScene, scenes.lastMainScene));
        for (var i = 0; i < 11; i++)
        {
            Open<ScreenB>(i);
            Open<ScreenA>(i);
        }
        var steps = 1;
        while (scenes.BackScene())
        {
            Settle();
            steps++;
        }
        Assert.Equal(20, steps);
        Open<HomeScreen>(0);
        Assert.Null(scenes.previousMainScene);
        Assert.Equal(typeof(HomeScreen), scenes.lastMainScene);
    }

    [Fact]
    public void LinkedScreensStayLoadedAndCompanionsOpen()
    {
        Open<ScreenA>(1);
        var a = scenes.GetScene<ScreenA>();
        Open<ScreenC>(1);
        Assert.Same(a, scenes.GetScene<ScreenA>());
        Assert.False(scenes.IsActive<ScreenA>());
        Assert.True(scenes.IsActive<CompanionOfC>());
        Assert.NotNull(scenes.GetScene<WindowX>());
        Assert.DoesNotContain("WindowX init", SampleScreen.Steps);
        Open<ScreenB>(1);
        Assert.Equal([typeof(ScreenB)], BareScreens.InMemory().Select(kind => kind.Key));
    }

    /// <summary>The back key closes what was opened last, also if that had only been hidden.</summary>
    [Fact]
    public void WindowThatWasHiddenLiesOnTopAgain()
    {
        Open<ScreenA>(1);
        scenes.AddScene<WindowX>();
        Settle();
        scenes.HideScene(typeof(WindowX));
        scenes.AddScene<WindowY>();
        Settle();
        scenes.AddScene<WindowX>();
        Settle();
        Assert.IsType<WindowX>(scenes.GetActiveScenesByOrder()[0]);
    }

    [Fact]
    public void ScreenThatCannotBeLoadedEndsTheChange()
    {
        Open<ScreenA>(1);
        var ends = 0;
        scenes.AddOnFinishChangeScene(() => ends++);
        scenes.ChangeScene<NeedsMissing>();
        Settle();
        Assert.Equal((1, typeof(ScreenA)), (ends, scenes.currentMainScene));
        Assert.False(scenes.IsActive<NeedsMissing>());
        Assert.Equal(3, log.Count(text => text == "Failed to find SceneRootBase. Unload MissingScreen."));
        Errors.RemoveAll(error => error.Contains("There is no screen \"MissingScreen\""));
        Open<ScreenB>(1);
        Assert.Equal(typeof(ScreenB), scenes.currentMainScene);
    }

    [Theory]
    [InlineData(1 / 60f, 30, 0)]
    [InlineData(1 / 20f, 20, 0)]
    [InlineData(1 / 15f, 30, 8)]
    [InlineData(1 / 4f, 30, 2)]
    public void ScreensStartOnASettledFrameRate(float frame, int rate, int waits)
    {
        Time.TargetRate = rate;
        var ready = 0;
        var started = 0;
        SampleScreen.Fetches["ScreenA"] = (_, done) =>
        {
            ready = Time.Frame;
            done();
        };
        SampleScreen.Starts["ScreenA"] = _ => started = Time.Frame;
        scenes.ChangeScene<ScreenA>();
        Host.StepUntil(() => !scenes.isLoading, 5, frame);
        Assert.Equal(waits, started - ready - 1);
    }

    /// <summary>Whatever is asked for in whatever order: it ends, nothing is started twice, nothing is left over.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TenThousandStepsInRandomOrder(int seed)
    {
        var random = new Random(seed);
        Type[] mains = [typeof(ScreenA), typeof(ScreenB), typeof(ScreenC), typeof(HomeScreen)];
        Type[] windows = [typeof(WindowX), typeof(WindowY), typeof(WindowZ), typeof(CompanionOfC)];
        Type Main() => mains[random.Next(mains.Length)];
        Type Window() => windows[random.Next(windows.Length)];
        var expected = 0;
        var called = 0;
        foreach (var type in mains.Concat(windows))
        {
            SampleScreen.Fetches[type.Name] = (screen, done) =>
            {
                if (random.Next(4) > 0) done();
                else screen.StartRoutine(FetchSlowly(random.Next(4), done));
                if (random.Next(40) == 0) scenes.CancelLoading();
            };
            SampleScreen.Starts[type.Name] = screen =>
            {
                Assert.True(screen.StartCount == 1 || screen is WindowZ, $"{screen.GetType().Name} started {screen.StartCount} times");
                if (random.Next(20) == 0) Act();
            };
        }
        void Act()
        {
            switch (random.Next(11))
            {
                case 0 or 1: scenes.ChangeScene(Main(), random.Next(), random.Next(2) == 0, random.Next(3) == 0 ? [Window(), Main()] : null); break;
                case 2 or 3:
                    expected++;
                    scenes.AddScene(Window(), () => called++, random.Next());
                    break;
                case 4: scenes.AddScene(Main(), null, random.Next(), changeMainScene: true); break;
                case 5: scenes.BackScene(); break;
                case 6: scenes.RemoveScene(Window()); break;
                case 7: scenes.HideScene(Window()); break;
                case 8: scenes.DestroyScene(Window()); break;
                case 9: scenes.ReloadScene(Main(), random.Next()); break;
                case 10: scenes.CancelLoading(random.Next(2) == 0 ? Act : null); break;
            }
        }
        for (var step = 0; step < 10_000; step++)
        {
            Act();
            var frames = random.Next(4);
            for (var i = 0; i < frames; i++) Host.Step();
            if (step % 100 != 99) continue;
            Settle();
            Assert.False(scenes.isChanging);
            Assert.Equal(expected, called);
            Assert.All(BareScreens.InMemory(), kind => Assert.Single(kind));
            Assert.All(BareScreens.InMemory(), kind => Assert.Same(kind.First(), scenes.GetScene(kind.Key)));
            Assert.All(scenes.GetActiveScenes(), root => Assert.True(root.isInitialized && ((SampleScreen)root).StartCount > 0, root.GetType().Name));
        }
        Open<HomeScreen>(0);
        Open<ScreenB>(0);
        Assert.Equal([typeof(ScreenB)], BareScreens.InMemory().Select(kind => kind.Key).Except([typeof(WindowZ)]));
    }

    static System.Collections.IEnumerator FetchSlowly(int frames, Action done)
    {
        for (var i = 0; i < frames; i++) yield return null;
        done();
    }

    void Open<T>(object parameter) where T : SceneRootBase
    {
        scenes.ChangeScene<T>(parameter);
        Settle();
    }

    void Settle()
    {
        Wait(() => !scenes.isLoading, 3);
        Frames(3);
        Wait(() => !scenes.isLoading, 3);
    }
}
