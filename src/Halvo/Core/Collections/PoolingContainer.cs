using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Copies of one template under one parent. Whichever is switched off is free.</summary>
public sealed class PoolingContainer : Component
{
    readonly List<SceneObject> instances = [];

    [Layout] public SceneObject template { get; set; } = null!;

    [Layout] public SceneObject parent { get; set; } = null!;

    /// <summary>How many copies <see cref="Prepare"/> makes in advance.</summary>
    [Layout] public int preparedCount { get; set; }

    public IReadOnlyList<SceneObject> list => instances;

    public void Prepare()
    {
        while (instances.Count < preparedCount) GenerateObject();
    }

    public SceneObject GenerateObject()
    {
        var made = SceneObject.Instantiate(template, parent);
        made.Active = false;
        made.Name = $"{template.Name}_{instances.Count}";
        made.Placement.LocalPosition = Vector3.Zero;
        instances.Add(made);
        return made;
    }

    public SceneObject? Find(bool active) => instances.Find(instance => instance.Active == active);

    public List<SceneObject> FindList(bool active) => instances.FindAll(instance => instance.Active == active);

    /// <summary>A free copy, or a new one.</summary>
    public SceneObject GetObject()
    {
        var free = Find(active: false) ?? GenerateObject();
        free.Active = true;
        return free;
    }

    public T? GetObject<T>() where T : class => GetObject().Get<T>();

    public List<SceneObject> GetActiveObjects() => FindList(active: true);

    public List<T> GetActiveObjects<T>() where T : class
    {
        var found = new List<T>();
        foreach (var instance in GetActiveObjects())
        {
            if (instance.Get<T>() is { } component) found.Add(component);
        }
        return found;
    }

    public void CollectAllObject()
    {
        foreach (var instance in instances)
        {
            instance.SetParent(parent);
            instance.Active = false;
        }
    }
}
