using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Updates one part of a battle. A part that throws does not stop the others; the battle is entered anew.</summary>
public static class PerFrameUpdatable
{
    static readonly HashSet<Type> _reportedTypes = [];

    public static void UpdatePerFrame(IPerFrameUpdatable? updatable, float deltaTime)
    {
        if (updatable != null) UpdateInternal(updatable, deltaTime);
    }

    public static void UpdatePerFrame(IPerFrameUpdatableComponent? component, float deltaTime)
    {
        if (component is Component { Object.ActiveInHierarchy: true } alive && !alive.IsGone()) UpdateInternal(component, deltaTime);
    }

    static void UpdateInternal(IPerFrameUpdatable updatable, float deltaTime)
    {
        if (updatable.IsDisposed) return;
        try
        {
            updatable.UpdatePerFrame(deltaTime);
        }
        catch (Exception exception)
        {
            if (_reportedTypes.Add(updatable.GetType()))
                DebugUtil.ReportBug($"UpdatePerFrame throws Exception: {exception.GetType().Name} {exception.Message}\n{exception.StackTrace}");
            BattleScene.instance?.RestartOnEmergency(isIntended: false, byWebsocketDisconnection: false);
        }
    }
}
