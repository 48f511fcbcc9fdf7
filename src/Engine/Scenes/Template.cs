using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// An object tree to make copies from. Its prototype sleeps for ever: no hooks, found by no search,
/// but its fields can be read and methods called on it.
/// </summary>
public sealed class Template : EngineObject
{
    internal Template(string name, SceneObject prototype)
    {
        Name = name;
        Prototype = prototype;
    }

    public SceneObject Prototype { get; }

    /// <summary>The elements of the layout that have an id.</summary>
    internal IReadOnlyDictionary<string, EngineObject> Ids { get; init; } = new Dictionary<string, EngineObject>();

    /// <summary>Makes a template of objects that are built by code while <paramref name="build"/> runs; no hook runs on them.</summary>
    public static Template Build(string name, Action<SceneObject> build)
    {
        var prototype = new SceneObject(name, null, asleep: true);
        build(prototype);
        return new Template(name, prototype);
    }
}
