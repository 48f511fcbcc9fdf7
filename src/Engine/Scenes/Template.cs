using System;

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

    /// <summary>Makes a template of objects that are built by code while <paramref name="build"/> runs; no hook runs on them.</summary>
    public static Template Build(string name, Action<SceneObject> build)
    {
        var prototype = new SceneObject(name, null, asleep: true);
        build(prototype);
        return new Template(name, prototype);
    }
}
