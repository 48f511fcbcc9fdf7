/*
 * Gathers small stateless helpers for scene objects, sprites and placements; CoreApplication uses
 * them to name a surplus application in its warning and to reset its own placement.
 */
using System;
using System.Numerics;
using Engine;

namespace Ardun;

public static class EngineHelpers
{
    /// <summary>"Home::Canvas/Panel/Icon".</summary>
    public static string GetSceneObjectPath(SceneObject? sceneObject) => sceneObject == null ? "" : $"{sceneObject.ScreenName}::{sceneObject.Path}";

    /// <summary>Where the picture lies in its texture, 0 to 1.</summary>
    public static Area GetUVRect(Sprite sprite) => sprite.Uv;

    /// <summary>
    /// A null placement throws before anything is changed.
    /// </summary>
    public static void ResetTransform(Placement transform)
    {
        ArgumentNullException.ThrowIfNull(transform);
        transform.LocalPosition = Vector3.Zero;
        transform.LocalScale = Vector3.One;
        transform.Rotation = Quaternion.Identity;
    }
}
