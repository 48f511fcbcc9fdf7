using System.Numerics;

namespace Engine;

/// <summary>While Ctrl is held, the mouse moves a second finger as well, mirrored about the point of the press.</summary>
sealed class SecondFinger(PointerPart part)
{
    public const int Id = 100;

    /// <summary>Fingers do not start on the same spot.</summary>
    const float Apart = 20;

    bool wanted;

    public void Follow(in InputRecord record, PointerTracker first)
    {
        var second = part.Tracker(Id);
        if (record.Kind == InputKind.PointerDown) wanted = (record.Modifiers & KeyModifiers.Control) != 0;
        if (!first.IsDown)
        {
            second.Release(record.Kind == InputKind.PointerLost);
            return;
        }
        if (!wanted) return;
        var place = 2 * first.Pointer.PressPosition - first.Pointer.Position;
        if (second.IsDown) second.MoveTo(place);
        else if (Vector2.Distance(place, first.Pointer.Position) > Apart) second.Press(place);
    }
}
