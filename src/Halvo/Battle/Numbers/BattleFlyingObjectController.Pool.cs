/*
 * Lends flying objects to the controllers and takes them back, so that they are reused instead of
 * instantiated for each hit. Idle ones lie in a static dictionary of queues, one per concrete
 * type, shared by the controllers. Obtain takes from it or clones a template, then binds the
 * object to this controller; Return puts it back once its animation has ended or its wait was cut
 * short.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

public sealed partial class BattleFlyingObjectController
{
    static Dictionary<Type, Queue<BattleFlyingObjectBase>> cachedObjects = [];

    [Layout] BattleFlyingText textTemplate = null!;
    [Layout] BattleFlyingTextForNullify nullifyTextTemplate = null!;
    [Layout] BattleFlyingNumber numberTemplate = null!;
    [Layout] BattleFlyingCounter counterTemplate = null!;
    [Layout] BattleFlyingAdditionNumber additionNumberTemplate = null!;
    [Layout] BattleFlyingAdditionalAttackNumber additionalAttackTemplate = null!;

    static BattleFlyingObjectController() => EngineHost.Reset += () => cachedObjects = [];

    T Obtain<T>() where T : BattleFlyingObjectBase
    {
        var flying = Take(typeof(T)) ?? SceneObject.Instantiate(TemplateOf(typeof(T)), Object);
        // An object from the pool may still hang under another fighter, and its onCompleted was
        // cleared when it ended, so parent and callbacks are set anew.
        flying.Object.SetParent(Object);
        (flying.onCompleted, flying.onWaitingReleased) = (OnCompleted, OnWaitingReleased);
        return (T)flying;
    }

    /// <summary>
    /// A type without a branch gets the number template, and the cast in Obtain then fails, so a
    /// new kind needs its own branch.
    /// </summary>
    BattleFlyingObjectBase TemplateOf(Type type) =>
        type == typeof(BattleFlyingAdditionNumber) ? additionNumberTemplate
        : type == typeof(BattleFlyingAdditionalAttackNumber) ? additionalAttackTemplate
        : type == typeof(BattleFlyingText) ? textTemplate
        : type == typeof(BattleFlyingTextForNullify) ? nullifyTextTemplate
        : type == typeof(BattleFlyingCounter) ? counterTemplate
        : numberTemplate;

    /// <summary>What went with the plate of its last fighter is passed over.</summary>
    static BattleFlyingObjectBase? Take(Type type)
    {
        if (!cachedObjects.TryGetValue(type, out var idle)) return null;
        while (idle.TryDequeue(out var flying))
            if (!flying.IsGone()) return flying;
        return null;
    }

    static void Return(BattleFlyingObjectBase flying)
    {
        if (flying.IsGone()) return;
        if (!cachedObjects.TryGetValue(flying.GetType(), out var idle)) cachedObjects[flying.GetType()] = idle = new();
        idle.Enqueue(flying);
        // A played object has already cleared isPlaying, so its OnDisable does not complete it a
        // second time.
        flying.Object.Active = false;
    }

    static void DropPool()
    {
        foreach (var idle in cachedObjects.Values)
            foreach (var flying in idle)
                if (!flying.IsGone()) flying.Object.Destroy();
        cachedObjects = [];
    }
}
