using System;
using System.Collections.Generic;

namespace Halvo.Tests.App;

/// <summary>A screen that notes what happens to it.</summary>
public abstract class SampleScreen : SceneRootBase
{
    public static List<string> Steps { get; } = [];

    /// <summary>Set by a test: what the screen of that name does when it is asked to fetch its data or to start.</summary>
    public static Dictionary<string, Action<SampleScreen, Action>> Fetches { get; } = [];

    public static Dictionary<string, Action<SampleScreen>> Starts { get; } = [];

    public int StartCount { get; private set; }

    public override void InitWithParam(object sceneParam) => Note($"param {sceneParam}");

    public override void InitAsync(Action onComplete)
    {
        Note("fetch");
        if (Fetches.TryGetValue(GetType().Name, out var fetch)) fetch(this, onComplete);
        else base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        StartCount++;
        Note("start");
        if (Starts.TryGetValue(GetType().Name, out var start)) start(this);
    }

    protected override void Init()
    {
        base.Init();
        StartCount = 0;
        Note("init");
    }

    protected override void Format()
    {
        Note("format");
        base.Format();
    }

    void Note(string step) => Steps.Add($"{GetType().Name} {step}");
}

public sealed class ScreenA : SampleScreen;

public sealed class ScreenB : SampleScreen;

/// <summary>Has a companion and keeps A and a window loaded.</summary>
public sealed class ScreenC : SampleScreen
{
    public override List<Type> GetRelativeScenes() => [typeof(CompanionOfC)];

    public override List<Type> GetLinkedScenes() => [typeof(ScreenA), typeof(WindowX)];
}

public sealed class CompanionOfC : SampleScreen;

public sealed class HomeScreen : SampleScreen
{
    public override bool clearHistory => true;
}

public sealed class WindowX : SampleScreen;

public sealed class WindowY : SampleScreen
{
    public WindowY() => cacheType = CacheType.None;
}

public sealed class WindowZ : SampleScreen
{
    public WindowZ()
    {
        cacheType = CacheType.Always;
        alwaysCallStartScene = true;
    }
}

/// <summary>No object carries this class: it can never be loaded.</summary>
public abstract class MissingScreen : SampleScreen;

public sealed class NeedsMissing : SampleScreen
{
    public override List<Type> GetRelativeScenes() => [typeof(MissingScreen)];
}
