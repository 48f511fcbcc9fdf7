using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All that follows the fighters on the screen: plates, buttons, emoticons.</summary>
public sealed class BattleOverAvatarUiManager : Component, IUiComponent, IPerFrameUpdatableComponent
{
    [Layout] BattleOverAvatarUiEmoticonLayer? emoticonLayer = null!;
    [Layout] BattleOverAvatarUiTopAvatarStatusLayer? topAvatarStatusLayer = null!;
    [Layout] BattleOverAvatarUiInvokeButtonLayer? invokeButtonLayer = null!;

    /// <summary>What is farther from the stage's camera is shown smaller.</summary>
    [Layout] float uiPlaneDistance = 18;

    Camera camera2d = null!;
    Camera camera3d = null!;
    float scale = 1;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => emoticonLayer == null;

    public void Setup(Camera camera2d, Camera camera3d, IBattleGameMaster gameMaster)
    {
        (this.camera2d, this.camera3d) = (camera2d, camera3d);
        emoticonLayer!.Setup(this);
        topAvatarStatusLayer!.Setup(this, gameMaster);
        invokeButtonLayer!.Setup(this);
        scale = 1;
    }

    public void SetParameters(int canvasSortingOrder, float scale) => (Object.GetAbove<Canvas>()!.Order, this.scale) = (canvasSortingOrder, scale);

    /// <param name="isSmall">No larger than the figure it belongs to.</param>
    public void PlayEmoticon(IOverAvatarUiLocator locator, EmoticonType type, bool isSmall = false) => emoticonLayer?.Play(locator, type, isSmall);

    public void PlaySkillReady(IOverAvatarUiLocator locator, SkillData skill, bool isEffectRed, bool isSmall = false) => emoticonLayer?.Play(locator, skill, isEffectRed, isSmall);

    public BattleTopAvatarStatus GetTopAvatarStatus(IOverAvatarUiLocator locator) => topAvatarStatusLayer!.Get(locator);

    public void Release(IOverAvatarUiLocator locator, BattleTopAvatarStatus status) => topAvatarStatusLayer?.Release(locator, status);

    public BattleInvokeButton GetInvokeButton(IOverAvatarUiLocator locator) => invokeButtonLayer!.Get(locator);

    public void Release(IOverAvatarUiLocator locator, BattleInvokeButton button) => invokeButtonLayer?.Release(locator, button);

    /// <summary>Where on a layer an anchor shows, and how large.</summary>
    public void CalculateTransform(out float scale, out Vector3 localPosition, UiRect parent, Vector3 worldPositionY0, float worldXOffset, float height, bool is3d)
    {
        scale = this.scale;
        Vector2 local;
        if (is3d)
        {
            var point = MathUtil.ModifyPositionOnBillboard(worldPositionY0, camera3d, worldXOffset, height);
            local = MathUtil.GetUiLocalPositionFromWorldPosition(camera2d, camera3d, point, parent);
            var distance = System.Math.Abs(camera3d.Placement.ToLocal(point).Z);
            if (uiPlaneDistance < distance) scale *= uiPlaneDistance / distance;
        }
        else local = MathUtil.GetUiLocalPositionFromWorldPosition(camera2d, camera2d, worldPositionY0 + new Vector3(worldXOffset, height, 0) * scale, parent);
        localPosition = new Vector3(local, 0);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        PerFrameUpdatable.UpdatePerFrame(emoticonLayer, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(topAvatarStatusLayer, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(invokeButtonLayer, deltaTime);
    }

    public void Dispose()
    {
        emoticonLayer?.Dispose();
        topAvatarStatusLayer?.Dispose();
        invokeButtonLayer?.Dispose();
        (emoticonLayer, topAvatarStatusLayer, invokeButtonLayer) = (null, null, null);
    }
}
