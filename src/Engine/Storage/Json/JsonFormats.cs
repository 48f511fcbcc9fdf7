using System;
using System.Collections;
using System.Collections.Concurrent;
using System.Collections.Generic;

namespace Engine;

/// <summary>The format of every type met so far, in one of the two ways of choosing an object's members.</summary>
internal sealed class JsonFormats
{
    public static readonly JsonFormats Members = new(fieldsOnly: false);
    public static readonly JsonFormats Fields = new(fieldsOnly: true);

    readonly ConcurrentDictionary<Type, JsonFormat> formats = new();
    readonly Func<Type, JsonFormat> make;

    public readonly bool FieldsOnly;
    public readonly JsonFormat<object> Plain = new JsonPlainFormat();

    JsonFormats(bool fieldsOnly)
    {
        FieldsOnly = fieldsOnly;
        make = Make;
        formats[typeof(object)] = Plain;
        foreach (var (type, format) in JsonScalars.All) formats[type] = format;
    }

    public JsonFormat Get(Type type) => formats.GetOrAdd(type, make);

    public JsonFormat<T> Get<T>() => (JsonFormat<T>)Get(typeof(T));

    public void Prepare(Type type, HashSet<Type> done)
    {
        if (!done.Add(type)) return;
        foreach (var next in Get(type).Prepare(this)) Prepare(next, done);
        if (type.HasElementType) Prepare(type.GetElementType()!, done);
        foreach (var next in type.GetGenericArguments()) Prepare(next, done);
    }

    JsonFormat Make(Type type)
    {
        if (type.IsEnum) return New(typeof(JsonEnumFormat<>), type);
        if (Nullable.GetUnderlyingType(type) is { } inner) return New(typeof(JsonNullableFormat<>), inner);
        if (type.IsArray)
            return type.GetArrayRank() == 1 ? New(typeof(JsonArrayFormat<>), type.GetElementType()!) : throw new JsonError($"{type} cannot be written as JSON");
        if (Interface(type, typeof(IDictionary<,>)) is { } map) return New(typeof(JsonMapFormat<,,>), type, map[0], map[1]);
        if (Interface(type, typeof(IReadOnlyDictionary<,>)) is { } readMap) return New(typeof(JsonMapFormat<,,>), type, readMap[0], readMap[1]);
        if (typeof(IEnumerable).IsAssignableFrom(type) && Interface(type, typeof(IEnumerable<>)) is { } list)
            return New(typeof(JsonListFormat<,>), type, list[0]);
        return New(typeof(JsonObjectFormat<>), type);
    }

    static Type[]? Interface(Type type, Type generic)
    {
        if (type.IsGenericType && type.GetGenericTypeDefinition() == generic) return type.GetGenericArguments();
        foreach (var one in type.GetInterfaces())
            if (one.IsGenericType && one.GetGenericTypeDefinition() == generic) return one.GetGenericArguments();
        return null;
    }

    static JsonFormat New(Type generic, params Type[] arguments) => (JsonFormat)Activator.CreateInstance(generic.MakeGenericType(arguments))!;
}
