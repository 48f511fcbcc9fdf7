using System;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>Writes one property without reflection and boxes. Made only for members that are written often: each costs a little to make.</summary>
internal abstract class JsonGetter
{
    public abstract void Write(Utf8JsonWriter writer, object owner, JsonCall call);

    /// <returns>Null when the property cannot be called directly.</returns>
    public static JsonGetter? For(PropertyInfo property, JsonFormat format) => property.DeclaringType!.IsValueType || property.GetMethod!.IsStatic
        ? null
        : (JsonGetter)Activator.CreateInstance(typeof(Getter<,>).MakeGenericType(property.DeclaringType, property.PropertyType), property.GetMethod, format)!;

    sealed class Getter<TOwner, T>(MethodInfo getter, JsonFormat format) : JsonGetter where TOwner : class
    {
        readonly Func<TOwner, T?> get = getter.CreateDelegate<Func<TOwner, T?>>();
        readonly JsonFormat<T> format = (JsonFormat<T>)format;

        public override void Write(Utf8JsonWriter writer, object owner, JsonCall call) => format.Write(writer, get(Unsafe.As<TOwner>(owner)), call);
    }
}
