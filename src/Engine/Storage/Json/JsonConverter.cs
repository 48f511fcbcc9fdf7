namespace Engine;

/// <summary>A caller's own form for all values of one type, valid for one call of <see cref="Json"/>.</summary>
public abstract class JsonConverter
{
    private protected JsonConverter() { }
}

/// <summary>Plain values are those of <see cref="JsonValue"/>: text, long, double, bool, lists, maps and null.</summary>
public abstract class JsonConverter<T> : JsonConverter
{
    public abstract T? Read(object? plain);
    public abstract object? Write(T? value);
}
