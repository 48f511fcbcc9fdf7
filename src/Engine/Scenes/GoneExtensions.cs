using System.Diagnostics.CodeAnalysis;

namespace Engine;

public static class GoneExtensions
{
    /// <summary>True for null and for whatever has been destroyed.</summary>
    public static bool IsGone([NotNullWhen(false)] this EngineObject? item) => item == null || item.Gone;

    /// <summary>The object itself while it exists, else null: <c>owner.OrNull()?.Close()</c>.</summary>
    public static T? OrNull<T>(this T? item) where T : EngineObject => item == null || item.Gone ? null : item;
}
