/*
 * Shows one spectator as a sprite on the stage. Setup gives it pictures, place and speed and has
 * to come before UpdatePerFrame, which turns the time passed into a picture number.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Somebody in the audience, drawn in a few pictures that take turns.</summary>
public sealed class BattleStageAudienceBlock : Component, IPerFrameUpdatableComponent
{
    [Layout] SpriteRenderer? picture = null!;

    SpriteArrayAsset _sprites = null!;
    float _frameRate, _frame;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => picture == null;

    public void Setup(BattleStageAudience.AudienceData data, float frameRate, int sortingOrderBase)
    {
        (_sprites, _frameRate) = (data.sprites, frameRate);
        picture!.Sprite = _sprites[0];
        var height = BattleCameraController.GetBillboardVector(picture.Sprite!.Area.Height * data.scale);
        Placement.LocalPosition = BattleUtil.ToWorldPosition(data.x, data.y) + height * 0.5f;
        Placement.LocalAngles = new Vector3(BattleCameraController.DefaultAngleX, 0, 0);
        Placement.LocalScale = new Vector3(data.flipX ? -data.scale : data.scale, data.scale, 1);
        picture.Order = sortingOrderBase + (int)data.y + 2;
        picture.Color = data.color;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        // Setup leaves this count alone, so somebody who gets a new place goes on from where he
        // was. At 5.3 with 4 pictures, picture 1 shows.
        _frame += _frameRate * deltaTime;
        picture!.Sprite = _sprites.sprites[(int)_frame % _sprites.count];
    }

    public void Dispose() => picture = null;
}
