namespace Engine;

/// <summary>What one call of <see cref="Json"/> carries through all formats.</summary>
internal sealed class JsonCall(JsonFormats formats, JsonConverter[] converters)
{
    public readonly JsonFormats Formats = formats;
    public readonly JsonConverter[] Converters = converters;

    /// <summary>The member that was begun last, named in error messages.</summary>
    public JsonMember? Member;

    public JsonConverter<T>? Converter<T>()
    {
        foreach (var converter in Converters)
            if (converter is JsonConverter<T> found) return found;
        return null;
    }
}
