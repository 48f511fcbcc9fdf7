namespace Engine;

/// <summary>Kinds of events that pointers cause.</summary>
public enum PointerKind
{
    Enter,
    Exit,
    Down,
    Up,
    Click,
    BeginDrag,
    Drag,
    EndDrag,
    Drop,
}
