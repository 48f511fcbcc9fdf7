namespace Engine;

/// <summary>The settings of pointer events as a part of a screen. There is one; see <see cref="Pointers"/> for the rest.</summary>
public sealed class EventSystem : Component
{
    static EventSystem? current;

    /// <summary>The enabled one, if any.</summary>
    public static EventSystem? Current => current.OrNull();

    public int DragThreshold
    {
        get => Pointers.DragThreshold;
        set => Pointers.DragThreshold = value;
    }

    public SceneObject? Selected
    {
        get => Pointers.Selected;
        set => Pointers.Selected = value;
    }

    public bool IsSelecting => Pointers.IsSelecting;

    protected override void OnEnable() => current = this;

    protected override void OnDisable()
    {
        if (current == this) current = null;
    }
}
