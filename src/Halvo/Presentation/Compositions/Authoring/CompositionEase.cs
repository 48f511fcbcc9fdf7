/*
 * Maps a word to a function from the part of the time to the part of the way; an unknown word
 * gives null, so the caller can read it as something else.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>The words that say how a value gets to its key.</summary>
static class CompositionEase
{
    public static Func<float, float>? Find(string word) => word switch
    {
        "in" => Of(Ease.InCubic),
        "out" => Of(Ease.OutCubic),
        "soft" => Of(Ease.InOutSine),
        "rush" => Of(Ease.InOutCubic),
        "back" => Of(Ease.OutBack),
        "bounce" => Of(Ease.OutBounce),
        "spring" => Spring,
        _ => null,
    };

    static Func<float, float> Of(Ease ease) => part => (float)Eases.At(ease, part);

    /// <summary>
    /// Swings past 1 and back, ever less: 0 gives 0, and 1 gives about 1.002.
    /// </summary>
    static float Spring(float part) => 1 - MathF.Exp(-6 * part) * MathF.Cos(part * 15);
}
