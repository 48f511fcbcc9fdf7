using System;
using System.Collections;
using System.Collections.Generic;
using Engine;

namespace Ardun.Threading;

/// <summary>The listed core components and the one hidden object that calls them.</summary>
internal static class CoreComponentUpdates
{
    static readonly SortedList<int, CoreComponent> Listed = [];
    static readonly List<int> PassIds = [];
    static UpdateManager? manager;

    static CoreComponentUpdates() => EngineHost.Reset += () =>
    {
        Listed.Clear();
        manager = null;
    };

    public static void Add(int id, CoreComponent component)
    {
        manager ??= CreateManager();
        Listed.TryAdd(id, component);
        manager.Run();
    }

    public static void Remove(int id)
    {
        if (Listed.Remove(id) && Listed.Count == 0) manager?.Pause();
    }

    static void RunPass(bool frameEnded)
    {
        for (var i = 0; i < Listed.Count; i++) PassIds.Add(Listed.GetKeyAtIndex(i));
        foreach (var id in PassIds)
        {
            if (!Listed.TryGetValue(id, out var component)) continue;
            try
            {
                if (frameEnded) component.RaiseGameFrameEnded();
                else component.RaiseGameUpdated();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
        PassIds.Clear();
    }

    static UpdateManager CreateManager()
    {
        var host = new SceneObject("_Ardun_CoreComponent_UpdateManager") { HideFlags = HideFlags.Hidden | HideFlags.NotSaved | HideFlags.NotUnloaded };
        World.KeepAlive(host);
        return host.Add<UpdateManager>();
    }

    sealed class UpdateManager : Component
    {
        Routine? endOfFrame;

        public void Run()
        {
            Enabled = true;
            endOfFrame ??= StartRoutine(CallAtFrameEnd());
        }

        public void Pause()
        {
            endOfFrame?.Stop();
            endOfFrame = null;
            Enabled = false;
        }

        protected override void OnCreate() => Enabled = false;

        protected override void OnUpdate() => RunPass(frameEnded: false);

        static IEnumerator CallAtFrameEnd()
        {
            while (true)
            {
                yield return WaitFrameEnd.Instance;
                RunPass(frameEnded: true);
            }
        }
    }
}
