using System.Text;

namespace Ardun;

/// <summary>One string builder kept for reuse on the main thread.</summary>
public static class StringBuilderCache
{
    const int MaxCapacity = 360;
    static StringBuilder? cachedInstance;

    public static StringBuilder Acquire(int capacity = 16)
    {
        var cached = cachedInstance;
        if (capacity > MaxCapacity || cached == null || cached.Capacity < capacity) return new StringBuilder(capacity);
        cachedInstance = null;
        return cached.Clear();
    }

    public static void Release(StringBuilder builder)
    {
        if (builder.Capacity <= MaxCapacity) cachedInstance = builder;
    }

    public static string GetStringAndRelease(StringBuilder builder)
    {
        var text = builder.ToString();
        Release(builder);
        return text;
    }
}
