using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>The motions of a skeleton by name.</summary>
public sealed class DebugMotionItemList : ScrollList<DebugMotionItemParam>
{
    public void Setup(IEnumerable<SkeletonMotion> animations, Action<string> onClickMotionButton)
    {
        Clear(true);
        Append(animations.Select(motion => new DebugMotionItemParam(motion.Name, onClickMotionButton)));
    }
}
