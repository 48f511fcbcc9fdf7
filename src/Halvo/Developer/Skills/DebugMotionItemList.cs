/*
 * Fills a scroll list with one clickable row per name. The overload for skeleton motions only
 * picks out their names and hands them to the other.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Names to choose from, such as the motions of a skeleton.</summary>
public sealed class DebugMotionItemList : ScrollList<DebugMotionItemParam>
{
    public void Setup(IEnumerable<SkeletonMotion> animations, Action<string> onClickMotionButton) => Setup(animations.Select(static motion => motion.Name), onClickMotionButton);

    public void Setup(IEnumerable<string> names, Action<string> onClickMotionButton)
    {
        // Comes before Append, so that a second Setup replaces the rows.
        Clear(true);
        Append(names.Select(name => new DebugMotionItemParam(name, onClickMotionButton)));
    }
}
