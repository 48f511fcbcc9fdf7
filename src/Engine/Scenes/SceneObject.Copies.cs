namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>A live copy of a template. Its creation hooks have run when this returns.</summary>
    public static SceneObject Instantiate(Template template, SceneObject? parent = null) => Instantiate(template.Prototype, parent);

    /// <summary>A live copy of an object, named after it with "(Clone)". Keeps the local placement under its new parent.</summary>
    public static SceneObject Instantiate(SceneObject source, SceneObject? parent = null)
    {
        var copy = Copier.Copy(source);
        copy.Name = source.Name + "(Clone)";
        copy.MadeBy = Lifecycle.Maker;
        if (parent != null) copy.SetParent(parent);
        else World.Add(copy);
        if (parent is not { Asleep: true }) copy.Wake();
        return copy;
    }

    /// <summary>Copies the object of a component and returns the component of the copy.</summary>
    public static T Instantiate<T>(T source, SceneObject? parent = null) where T : Component
    {
        var index = source.Object.components.IndexOf(source);
        var copy = Instantiate(source.Object, parent);
        return index < copy.components.Count && copy.components[index] is T same && same.GetType() == source.GetType()
            ? same
            : (T)copy.Get(source.GetType())!;
    }

    /// <summary>Copies a template and returns its first component of a kind.</summary>
    public static T Instantiate<T>(Template template, SceneObject? parent = null) where T : class =>
        Instantiate(template, parent).GetBelow<T>()
        ?? throw new System.InvalidOperationException($"The layout \"{template.Name}\" has no {typeof(T).Name}.");
}
