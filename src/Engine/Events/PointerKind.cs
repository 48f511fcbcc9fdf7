namespace Engine;

/// <summary>Kinds of events that pointers cause.</summary>
public enum PointerKind
{
    Enter,
    Exit,
    Down,
    Up,
    Click,
    DragReady,
    BeginDrag,
    Drag,
    EndDrag,
    Drop,
}
