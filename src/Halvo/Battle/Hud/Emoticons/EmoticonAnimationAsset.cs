/*
 * Supplies the templates from which EmoticonInstancePool builds its pools, the text stamp apart
 * from the rest.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>One template for each kind of stamp.</summary>
public sealed class EmoticonAnimationAsset : Component
{
    /// <summary>
    /// No two entries may share a concrete class, nor repeat that of the text template, for the
    /// pool keys them by it.
    /// </summary>
    [Layout("animations")] EmoticonAnimation[] templates = [];
    [Layout("text")] BattleTextEmoticon textTemplate = null!;

    public IReadOnlyList<EmoticonAnimation> animations => templates;

    public BattleTextEmoticon text => textTemplate;
}
