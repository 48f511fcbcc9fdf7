using System.Collections.Generic;

namespace Engine;

/// <summary>Everything enabled that cameras may draw.</summary>
static class Renderables
{
    static readonly List<Renderable> all = [];

    public static IReadOnlyList<Renderable> All => all;

    public static void Add(Renderable item) => all.Add(item);

    public static void Remove(Renderable item) => all.Remove(item);

    public static void Reset() => all.Clear();
}
