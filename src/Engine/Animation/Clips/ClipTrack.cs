/*
 * Holds the keys of one field of one object below a root and writes the value for a given time to
 * it. Make looks the field up by name and builds the generic class for that field's type, whose
 * constructor parses the keys. To play, a caller gets the object from FindTarget and hands it to
 * Write, which sets what At works out from the two keys around the time.
 */
using System;
using System.Reflection;

namespace Engine;

/// <summary>One value of one object over time.</summary>
public abstract class ClipTrack(string path, ClipField field)
{
    public string Path { get; } = path;

    public ClipField Field { get; } = field;

    /// <summary>Time of the last key.</summary>
    public abstract float Length { get; }

    public static ClipTrack Make(string path, string field, string keys)
    {
        var found = ClipField.Find(field);
        // The flag lets a FormatException from the key text reach the caller as it is, not wrapped
        // in a TargetInvocationException.
        return (ClipTrack)Activator.CreateInstance(typeof(ClipTrack<>).MakeGenericType(found.Type), BindingFlags.DoNotWrapExceptions, null, [path, found, keys], null)!;
    }

    /// <summary>The object or component to write to; null when the tree has none.</summary>
    internal EngineObject? FindTarget(SceneObject root)
    {
        var place = Path == "." ? root : root.Find(Path);
        return place == null ? null : Field.FindTarget(place);
    }

    internal abstract void Write(EngineObject target, float time);

    public override string ToString() => $"{Path} {Field.Name}";
}

sealed class ClipTrack<T> : ClipTrack
{
    /// <summary>
    /// Null for types without tween arithmetic; At then holds each value until the next key,
    /// whatever its shape.
    /// </summary>
    static readonly Func<T, T, double, T>? mix = TweenMath.Knows(typeof(T)) ? TweenMath<T>.Own.Mix : null;

    readonly ClipField<T> field;
    readonly (float Time, T Value, KeyShape Shape)[] keys;

    public ClipTrack(string path, ClipField<T> field, string text) : base(path, field)
    {
        this.field = field;
        keys = KeyText.Parse(text, static (time, value, shape) => (time, Read(value), shape));
    }

    public override float Length => keys[^1].Time;

    internal override void Write(EngineObject target, float time) => field.Set(target, At(time));

    T At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        // Stops at the first key later than the time, so the divisor below is above zero. Of
        // several later keys at one time, the last counts.
        var next = 1;
        while (next < keys.Length && keys[next].Time <= time) next++;
        var (start, value, shape) = keys[next - 1];
        if (next == keys.Length || shape == KeyShape.Step || mix == null) return value;
        var part = (time - start) / (keys[next].Time - start);
        if (shape == KeyShape.Smooth) part = part * part * (3 - 2 * part);
        return mix(value, keys[next].Value, part);
    }

    static T Read(string text)
    {
        // Values that are no layout values are taken as asset names, with "-" for none.
        if (LayoutValues.Knows(typeof(T))) return (T)LayoutValues.Read(typeof(T), text);
        if (text == "-") return default!;
        if (LayoutValues.LoadAsset == null) return default!;
        return (T?)LayoutValues.LoadAsset(typeof(T), text) ?? throw new FormatException($"there is no {typeof(T).Name} \"{text}\"");
    }
}
