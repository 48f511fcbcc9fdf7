using Engine;

namespace Ardun;

/// <summary>Puts an object into the pose that a clip has at one moment, without playing it.</summary>
public static class AnimationExtension
{
    /// <summary>With the player's own clip.</summary>
    public static void SampleWithTime(this ClipPlayer animation, float time, float weight = 1) => SampleWithTime(animation, animation.Clip.OrNull()?.Name ?? "", time, weight);

    /// <param name="animation">The player on the object.</param>
    /// <param name="name">One of the player's clips; nothing happens for another name.</param>
    /// <param name="time">Seconds.</param>
    /// <param name="weight">0 leaves the object as it is.</param>
    public static void SampleWithTime(this ClipPlayer animation, string name, float time, float weight = 1)
    {
        if (animation[name] is not { } state) return;
        (state.Enabled, state.Time, state.Weight) = (true, time, weight);
        animation.Sample();
        state.Enabled = false;
    }

    /// <param name="animation">The player on the object.</param>
    /// <param name="time">0 is the beginning, 1 the end.</param>
    /// <param name="weight">0 leaves the object as it is.</param>
    public static void SampleWithNormalizedTime(this ClipPlayer animation, float time, float weight = 1) =>
        SampleWithNormalizedTime(animation, animation.Clip.OrNull()?.Name ?? "", time, weight);

    public static void SampleWithNormalizedTime(this ClipPlayer animation, string name, float time, float weight = 1) =>
        SampleWithTime(animation, name, time * (animation[name]?.Clip.Length ?? 0), weight);
}
