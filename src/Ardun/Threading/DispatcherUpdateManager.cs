using System;

namespace Ardun.Threading;

/// <summary>Pumps the main thread's dispatcher once a frame.</summary>
public sealed class DispatcherUpdateManager : CoreComponent
{
    public DispatcherUpdateManager() => GameUpdated += () => MainLoopUpdate?.Invoke();

    public event Action? MainLoopUpdate;
}
