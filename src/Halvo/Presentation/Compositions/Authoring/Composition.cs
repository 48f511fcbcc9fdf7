using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>One composition as it is written: its layers, and the curves, cuts and sounds that all its instances share.</summary>
public sealed class Composition : EngineObject
{
    internal Composition(string name, Vector2 size, IReadOnlyList<CompositionLayer> layers, AfterEffectsResource resource)
    {
        Name = name;
        (Size, Layers, Resource) = (size, layers, resource);
    }

    public Vector2 Size { get; }

    /// <summary>Parents before their children; what comes later lies above.</summary>
    public IReadOnlyList<CompositionLayer> Layers { get; }

    public AfterEffectsResource Resource { get; }

    /// <summary>Reads a composition from its text. Throws a <see cref="LayoutException"/> that names file and line.</summary>
    public static Composition Parse(string file, string text) => CompositionText.Parse(file, text);

    /// <summary>Makes compositions known to the assets, and the attribute <c>composition</c> to layouts.</summary>
    public static void Register()
    {
        AssetKinds.Register(PackKind.Composition, source => source.ReadText(), (source, text) => Parse(source.Path, text));
        LayoutReader.Builders["composition"] = (place, path) => CompositionBuilder.Build(place, path);
    }
}
