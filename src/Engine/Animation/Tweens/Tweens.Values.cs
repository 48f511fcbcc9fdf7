using System;
using System.Numerics;

namespace Engine;

public static partial class Tweens
{
    /// <summary>Moves any value that can be read and written. Whole numbers are cut towards zero on the way.</summary>
    public static Tween To(Func<float> get, Action<float> set, float end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<int> get, Action<int> set, int end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<long> get, Action<long> set, long end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, double seconds) => Free(get, set, end, seconds);

    /// <summary>Moves a value of a component: <c>gauge.TweenTo(g => g.Value, (g, v) => g.Value = v, 1f, 0.5)</c>.</summary>
    public static Tween TweenTo<TItem, T>(this TItem item, Func<TItem, T> get, Action<TItem, T> set, T end, double seconds) where TItem : class =>
        new ValueTween<TItem, T>(item, get, set, end, seconds);

    /// <summary>The same by a difference to the value found at the beginning.</summary>
    public static Tween TweenBy<TItem, T>(this TItem item, Func<TItem, T> get, Action<TItem, T> set, T change, double seconds) where TItem : class =>
        new ValueTween<TItem, T>(item, get, set, change, seconds, adds: true);

    static Tween Free<T>(Func<T> get, Action<T> set, T end, double seconds) =>
        new ValueTween<FreeValue<T>, T>(new FreeValue<T>(get, set), static v => v.Get(), static (v, value) => v.Set(value), end, seconds);

    sealed record FreeValue<T>(Func<T> Get, Action<T> Set);
}
