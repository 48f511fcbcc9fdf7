using System;
using System.Collections;
using System.Numerics;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>
/// The figure of a character on the stage or on a screen. It stays while the figure below it is exchanged for every new look. Feet stand
/// at its origin; a medium figure is 1.62 units high.
/// </summary>
public sealed partial class HalvoAvatarController : Component, IHighlightable, IDisposable
{
    Operation? applying;

    public HalvoSpineAvatar? avatar { get; private set; }

    /// <summary>The look that is shown; null if none is.</summary>
    public IHalvoAvatarRenderingData? renderingData { get; set; }

    public IHalvoAvatarRenderingData? applyingRenderingData { get; set; }

    /// <summary>No other look is on its way.</summary>
    public bool isReady => applying == null;

    /// <summary>Stands on a battle's board; see <see cref="HalvoSpineAvatar.isDistant"/>.</summary>
    public bool isDistant
    {
        get;
        set
        {
            field = value;
            avatar.OrNull()?.isDistant = value;
        }
    }

    public static HalvoAvatarController Create()
    {
        var controller = new SceneObject(nameof(HalvoAvatarController)).Add<HalvoAvatarController>();
        controller.Setup();
        return controller;
    }

    /// <summary>The figure is there when the operation has succeeded. Its owner destroys it with <see cref="Destroy(HalvoAvatarController?)"/>.</summary>
    public static Operation<HalvoAvatarController> CreateAsync(IHalvoAvatarRenderingData renderingData, CancellationToken? token = null, GhostSettings? ghostSettings = null, bool isDistant = false)
    {
        var controller = Create();
        controller.isDistant = isDistant;
        return controller.ApplyRenderingDataAsync(renderingData, token, ghostSettings).Select(_ =>
        {
            controller.SetColor(Color.White);
            return controller;
        }).OnCompleted(created =>
        {
            if (!created.Success) Destroy(controller);
        });
    }

    public static void Destroy(HalvoAvatarController? controller)
    {
        if (controller.IsGone()) return;
        controller.Dispose();
        controller.Object.Destroy();
    }

    public void Dispose() => avatar.OrNull()?.Dispose();

    /// <summary>
    /// Puts on another look; the same one is there at once. While one is being put on, the same one joins it and another one is refused.
    /// If it fails nothing is shown, and asking again tries again.
    /// </summary>
    public Operation ApplyRenderingDataAsync(IHalvoAvatarRenderingData newRenderingData, CancellationToken? token = null, GhostSettings? ghostSettings = null)
    {
        if (applying != null) return HalvoAvatarRenderingData.Equals(newRenderingData, applyingRenderingData) ? applying : Operation.Faulted;
        if (HalvoAvatarRenderingData.Equals(newRenderingData, renderingData)) return Operation.Completed;
        applyingRenderingData = newRenderingData;
        renderingData = null;
        var (position, rotation, scale) = RemoveAvatar();
        var made = avatar = new SceneObject(nameof(HalvoSpineAvatar), Object).Add<HalvoSpineAvatar>();
        made.isDistant = isDistant;
        Object.Active = true;
        var operation = applying = made.ApplyRenderingDataAsync(newRenderingData, token, ghostSettings);
        return operation.OnCompleted(apply =>
        {
            (applying, applyingRenderingData) = (null, null);
            if (!apply.Success || made.IsGone()) return;
            renderingData = newRenderingData;
            var place = made.Object.Placement;
            (place.LocalPosition, place.LocalRotation, place.LocalScale) = (position, rotation, scale with { Z = 0 });
            made.PlayIdleAnimation(withCharacterIdle: true);
            if (made.skeletonAnimation?.State is { } state) state.EventPassed += OnReceiveSpineEvent;
        });
    }

    public IEnumerator CoWaitApplyRenderingDataAsync()
    {
        while (!isReady) yield return null;
    }

    public Texture? GetAvatarTexture() => avatar?.GetAvatarTexture();

    protected override void OnDestroy() => Dispose();

    (Vector3 Position, Quaternion Rotation, Vector3 Scale) RemoveAvatar()
    {
        if (avatar.IsGone()) return (Vector3.Zero, Quaternion.Identity, Vector3.One);
        if (avatar.skeletonAnimation?.State is { } state) state.EventPassed -= OnReceiveSpineEvent;
        var place = avatar.Object.Placement;
        var pose = (place.LocalPosition, place.LocalRotation, place.LocalScale);
        avatar.Dispose();
        avatar.Object.Destroy();
        avatar = null;
        return pose;
    }
}
