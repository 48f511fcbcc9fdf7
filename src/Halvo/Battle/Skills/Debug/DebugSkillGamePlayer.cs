/*
 * Holds a figure's id, cell, character and clothes for a skill shown outside a battle, and keeps
 * its flying object at its head. SetPosition places the avatar and sorts it; OnLateUpdate then
 * carries the head's place from the stage camera's picture over to the UI. avatarController has to
 * be set before SetPosition is called, whereas OnLateUpdate does nothing until avatar, camera and
 * flying object are all there.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody who takes part in a skill without being in a battle.</summary>
public sealed class DebugSkillGamePlayer : Component
{
    Camera? _stageCamera;
    BattleItemData? _tops, _bottoms, _shoes, _glove;

    public long id { get; set; }

    public int positionX { get; private set; }

    public int positionY { get; private set; }

    public HalvoAvatarController avatarController { get; set; } = null!;

    /// <summary>Who it is, if he has been chosen.</summary>
    public DebugCharacterMasterData? charaMasterData { get; set; }

    /// <summary>Follows the figure.</summary>
    public BattleFlyingObjectController? flyingObjController { get; set; }

    /// <summary>What was put on him; else his own.</summary>
    public BattleItemData? tops
    {
        get => _tops ?? GetInitBattleItem(BattleItem.CategoryType.Tops);
        // Null takes the chosen item off again and brings back the one of charaMasterData.
        set => _tops = value;
    }

    public BattleItemData? bottoms
    {
        get => _bottoms ?? GetInitBattleItem(BattleItem.CategoryType.Bottoms);
        set => _bottoms = value;
    }

    public BattleItemData? shoes
    {
        get => _shoes ?? GetInitBattleItem(BattleItem.CategoryType.Shoes);
        set => _shoes = value;
    }

    public BattleItemData? glove
    {
        get => _glove ?? GetInitBattleItem(BattleItem.CategoryType.Glove);
        set => _glove = value;
    }

    /// <summary>Only what was put on him.</summary>
    public IEnumerable<BattleItemData?> chosenItems => [_tops, _bottoms, _shoes, _glove];

    /// <summary>
    /// Get is asked with null when nobody has been chosen or he has no item of that category.
    /// </summary>
    public BattleItemData? GetInitBattleItem(BattleItem.CategoryType cateType) =>
        BattleItemData.Get(charaMasterData?.battleItems.Find(item => item.categoryType == cateType)?.battleItemId);

    public void SetPosition(int x, int y)
    {
        (positionX, positionY) = (x, y);
        avatarController.Placement.LocalPosition = BattleUtil.ToWorldPosition(x, y);
        // Reads the world Z that the line before has just changed, so it has to come second.
        avatarController.sortingOrder = BattleStage.CalcBillboardSortingOrder(avatarController.Placement.Position.Z);
    }

    protected override void OnLateUpdate()
    {
        // Looked up only when there is no live camera, so a new stage scene is picked up by
        // itself.
        if (_stageCamera.IsGone()) _stageCamera = World.Find<BattleStageScene>()?.camera3d;
        if (avatarController.IsGone() || _stageCamera.IsGone() || flyingObjController.IsGone() || flyingObjController.Object.Parent is not { HasRect: true } parent) return;
        var head = avatarController.Placement.ToWorld(new Vector3(0, BattleUtil.scaleX, 0));
        flyingObjController.Rect.LocalPosition = new Vector3(MathUtil.GetUiLocalPositionFromWorldPosition(Camera.Main!, _stageCamera, head, parent.Rect), 0);
    }
}
