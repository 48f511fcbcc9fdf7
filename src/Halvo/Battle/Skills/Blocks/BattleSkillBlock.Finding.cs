/*
 * Searches the queue of motions related to this character by type, condition and whether they
 * belong to a counter. Nothing is taken out of the queue, so the same motion can be found again
 * and again. The normal and counter variants merely fix the flag.
 */
using System;
using System.Collections.Generic;

namespace Halvo;

/// <summary>What concerns this character. Counters are a matter of their own.</summary>
public abstract partial class BattleSkillBlock
{
    /// <summary>
    /// Gives the first match in queue order, or null. A missing condition accepts everything,
    /// because null differs from false.
    /// </summary>
    protected T? Find<T>(Predicate<T>? condition, bool isCounter) where T : class
    {
        foreach (var motion in _relatedMotions)
            if (motion.isCounter == isCounter && motion is T found && condition?.Invoke(found) != false) return found;
        return null;
    }

    protected T? FindNormal<T>(Predicate<T>? condition = null) where T : class => Find(condition, isCounter: false);

    protected T? FindCounter<T>(Predicate<T>? condition = null) where T : class => Find(condition, isCounter: true);

    protected bool AnyNormal<T>(Predicate<T>? condition = null) where T : class => FindNormal(condition) != null;

    /// <summary>
    /// Runs lazily over the live queue, which must not change meanwhile; callers that call out
    /// during the loop copy the result first.
    /// </summary>
    protected IEnumerable<T> FindAll<T>(Predicate<T>? condition, bool isCounter) where T : class
    {
        foreach (var motion in _relatedMotions)
            if (motion.isCounter == isCounter && motion is T found && condition?.Invoke(found) != false) yield return found;
    }

    protected IEnumerable<T> FindNormalAll<T>(Predicate<T>? condition = null) where T : class => FindAll(condition, isCounter: false);

    protected IEnumerable<T> FindCounterAll<T>() where T : class => FindAll<T>(null, isCounter: true);
}
