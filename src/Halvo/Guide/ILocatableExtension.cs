using System.Numerics;
using Engine;

namespace Halvo;

public static class ILocatableExtension
{
    /// <summary>The point of a rectangle that lies under a control, also when that is outside it.</summary>
    public static Vector2 GetLocalPosition(this ILocatable locatable, UiRect rect)
    {
        rect.ScreenToLocal(locatable.GetScreenPoint(), BaseScene.instance!.camera2d, out var local);
        return local;
    }
}
