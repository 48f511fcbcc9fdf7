using System;
using Engine;

namespace Halvo;

/// <summary>Shakes what the camera of the board hangs on.</summary>
public sealed class BattleCameraShaker : Component, IDisposable
{
    [Layout] SceneObject? cameraRoot = null!;

    public bool IsDisposed => cameraRoot == null;

    public void ShakeCamera() => ShakeCamera(0.6f, 0.1f, 25);

    /// <param name="level">1 to 5, as skills have it; nothing shakes below.</param>
    public void ShakeCamera(int level)
    {
        if (level > 0) ShakeCamera(0.4f, 0.25f + 0.05f * (level - 1), 35 + 5 * level);
    }

    public void ShakeCamera(float duration, float strength, int vibrato)
    {
        Tweens.Finish(cameraRoot!);
        cameraRoot!.Placement.Shake(duration, strength, vibrato);
    }

    public void Dispose() => cameraRoot = null;
}
