/*
 * Tracks pausing with a mark in the preferences that outlives the process. Pausing writes the mark
 * and raises Suspending; coming back removes it and raises Resuming. If a launch still finds the
 * mark, the last run ended in the background, and OnLaunched receives Terminated. Only the object
 * held in current takes part.
 */
using System;
using Ardun.Threading;
using Engine;

namespace Ardun;

/// <summary>The application as an object of a scene. It tells when the program goes to the background and comes back, and at the next start whether it ended there.</summary>
public class CoreApplication : DispatcherComponent
{
    const string SuspendedKey = "ardun_application_suspended";

    static CoreApplication? current;

    static CoreApplication() => EngineHost.Reset += () => current = null;

    public event TypedEventHandler<CoreApplication>? Suspending;

    public event TypedEventHandler<CoreApplication>? Resuming;

    public static CoreApplication? Current => current.OrNull();

    public static void EnsureApplicationIsRunning()
    {
        if (Current == null) throw new InvalidOperationException("Application is not running.");
    }

    public override void VerifyAccess()
    {
        if (Dispatcher == null) throw new InvalidOperationException("Application has not started.");
        base.VerifyAccess();
    }

    protected override void AwakeCore()
    {
        if (Current != null)
        {
            // current stays with the first application, so OnPause ignores this one as well.
            Debug.LogWarning("There is an application already, so this one does nothing: " + EngineHelpers.GetSceneObjectPath(Object));
            return;
        }
        // Set before OnLaunched, so that an override can already use Current.
        current = this;
        EngineHelpers.ResetTransform(Placement);
        OnLaunched(new CoreApplicationLaunchEventArgs(TakeSuspended() ? ApplicationExecutionState.Terminated : ApplicationExecutionState.NotRunning));
    }

    protected virtual void OnLaunched(CoreApplicationLaunchEventArgs arguments) { }

    protected override void OnPause(bool paused)
    {
        if (current != this) return;
        if (paused)
        {
            // Saved before the handlers run: the process may end in the background without another
            // chance to write.
            Preferences.Set(SuspendedKey, 1);
            Preferences.Save();
            Suspending?.Invoke(this);
        }
        else if (TakeSuspended())
        {
            Resuming?.Invoke(this);
        }
    }

    /// <summary>
    /// The key's presence counts, not its value. Removing it lets one pause lead to one Resuming or
    /// one Terminated at most.
    /// </summary>
    static bool TakeSuspended()
    {
        if (!Preferences.Has(SuspendedKey)) return false;
        Preferences.Delete(SuspendedKey);
        Preferences.Save();
        return true;
    }
}
