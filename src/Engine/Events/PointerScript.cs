using System.Numerics;

namespace Engine;

/// <summary>Fingers moved by a program. What it does takes place in the next frame.</summary>
public sealed class PointerScript(RawInput input)
{
    public void Down(int id, float x, float y) => Post(InputKind.PointerDown, id, new Vector2(x, y));

    public void Move(int id, float x, float y) => Post(InputKind.PointerMove, id, new Vector2(x, y));

    public void Up(int id, float x, float y) => Post(InputKind.PointerUp, id, new Vector2(x, y));

    public void Wheel(float x, float y, float notches) =>
        input.Post(new InputRecord(InputKind.Wheel) { Position = new Vector2(x, y), Wheel = new Vector2(0, notches) });

    public void Tap(float x, float y)
    {
        Down(0, x, y);
        Up(0, x, y);
    }

    /// <summary>Presses and releases the middle of what is shown there.</summary>
    public void Tap(Component target) => Tap(target.Object);

    public void Tap(SceneObject target)
    {
        var place = PlaceOf(target);
        Tap(place.X, place.Y);
    }

    /// <summary>The screen pixel at which the middle of an object shows.</summary>
    public static Vector2 PlaceOf(SceneObject target)
    {
        if (target.HasRect) return target.Rect.LocalToScreen(target.Rect.Area.Center, target.GetAbove<Canvas>()?.EventCamera);
        var seen = Camera.Main?.WorldToScreen(target.Placement.Position) ?? target.Placement.Position;
        return new Vector2(seen.X, seen.Y);
    }

    void Post(InputKind kind, int id, Vector2 position) => input.Post(new InputRecord(kind) { Pointer = id, Position = position });
}
