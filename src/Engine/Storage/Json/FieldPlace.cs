using System;
using System.Collections.Generic;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Reaches a field by its place within the object. That takes a fraction of the time of reflection, boxes nothing and,
/// unlike compiled accessors, costs nothing at the first use. The place is found by trying it out on an empty object.
/// </summary>
internal static class FieldPlace
{
    public const int None = -1, Unknown = -2;

    sealed class Body { public byte First; }

    public static ref byte Of(object owner, int place) => ref Unsafe.AddByteOffset(ref Unsafe.As<Body>(owner).First, place);

    /// <returns><see cref="None"/> when nothing is known that could be put there.</returns>
    public static int Find(FieldInfo field, Type owner)
    {
        if (Trace(field.FieldType) is not { } trace) return None;
        var empty = RuntimeHelpers.GetUninitializedObject(owner);
        field.SetValue(empty, trace);
        var place = 0;
        if (field.FieldType.IsValueType) while (Of(empty, place) == 0) place++;
        else while (IsNull(ref Of(empty, place))) place += Unsafe.SizeOf<nint>();
        return place;
    }

    public static bool IsNull(ref byte reference) => Unsafe.As<byte, nint>(ref reference) == 0;

    /// <summary>A value of the type; the first byte of one that is no reference is not 0.</summary>
    static object? Trace(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum) return Enum.ToObject(type, 1);
        if (type == typeof(string)) return "";
        if (type == typeof(float)) return float.Epsilon;
        if (type == typeof(double)) return double.Epsilon;
        if (type == typeof(DateTime)) return new DateTime(1);
        if (type.IsPrimitive) return Convert.ChangeType(1, type);
        if (type.IsValueType) return null;
        if (type.IsArray) return Array.CreateInstance(type.GetElementType()!, 0);
        if (!type.IsAbstract) return RuntimeHelpers.GetUninitializedObject(type);
        return type.GenericTypeArguments is [var item] && typeof(List<>).MakeGenericType(item) is var list && type.IsAssignableFrom(list) ? Activator.CreateInstance(list) : null;
    }
}
