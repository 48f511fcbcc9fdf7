using System.Numerics;

namespace Engine;

// What components implement to be told about pointers. An event goes to the nearest object above the one that was hit
// that has a handler of its kind, and to all enabled handlers there.

public interface IPointerEnter
{
    void OnPointerEnter(Pointer pointer);
}

public interface IPointerExit
{
    void OnPointerExit(Pointer pointer);
}

public interface IPointerDown
{
    void OnPointerDown(Pointer pointer);
}

/// <summary>Told at the release, wherever the pointer is by then, or when a drag takes the press over.</summary>
public interface IPointerUp
{
    void OnPointerUp(Pointer pointer);
}

/// <summary>Told when the pointer is pressed and released on the same object, and no drag of another one lies between.</summary>
public interface IPointerClick
{
    void OnPointerClick(Pointer pointer);
}

/// <summary>Told at the press that a drag would come here.</summary>
public interface IDragReady
{
    void OnDragReady(Pointer pointer);
}

public interface IBeginDrag
{
    void OnBeginDrag(Pointer pointer);
}

/// <summary>Told at most once a frame, only while the pointer moves.</summary>
public interface IDrag
{
    void OnDrag(Pointer pointer);
}

/// <summary>Told at the end of every drag that was begun, also just before the object or component goes off.</summary>
public interface IEndDrag
{
    void OnEndDrag(Pointer pointer);
}

/// <summary>Something was dragged here and let go.</summary>
public interface IDrop
{
    void OnDrop(Pointer pointer);
}

/// <summary>The mouse wheel, in notches; y is positive away from the player.</summary>
public interface IWheel
{
    void OnWheel(Pointer pointer, Vector2 notches);
}

/// <summary>Can be the selected object: a press selects it, a press elsewhere deselects it.</summary>
public interface ISelectable
{
    void OnSelect();

    void OnDeselect();
}

/// <summary>Understands two fingers: the mouse wheel plays a short gesture on it.</summary>
public interface IPinchable;
