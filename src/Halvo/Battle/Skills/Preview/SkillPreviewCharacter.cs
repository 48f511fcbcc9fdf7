/*
 * Holds one preview figure: its id, its cell, its avatar and the character data from which its
 * initial clothes are looked up. Setup takes over a finished avatar, and SetPosition then moves it
 * on the stage. Without an avatar, SetPosition merely records the cell.
 */
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One of the figures who show skills.</summary>
public sealed class SkillPreviewCharacter : Component
{
    public long id { get; private set; }

    public int positionX { get; private set; }

    public int positionY { get; private set; }

    public HalvoAvatarController? avatarController { get; private set; }

    public CharacterMasterData? charaMasterData { get; set; }

    public BattleItemData? tops => FindInitial(BattleItem.CategoryType.Tops);

    public BattleItemData? bottoms => FindInitial(BattleItem.CategoryType.Bottoms);

    public BattleItemData? shoes => FindInitial(BattleItem.CategoryType.Shoes);

    public BattleItemData? glove => FindInitial(BattleItem.CategoryType.Glove);

    /// <summary>
    /// Resets scale and rotation under the new parent but not the position, so a call of
    /// SetPosition has to follow.
    /// </summary>
    public void Setup(long id, HalvoAvatarController avatarController)
    {
        (this.id, this.avatarController) = (id, avatarController);
        avatarController.Object.SetParent(Object);
        avatarController.Placement.LocalScale = Vector3.One;
        avatarController.Placement.LocalRotation = Quaternion.Identity;
    }

    public void SetPosition(int x, int y = 0)
    {
        (positionX, positionY) = (x, y);
        if (avatarController.IsGone()) return;
        avatarController.Placement.LocalPosition = SkillPreviewUtil.ToLocalPosition(x, y);
        // Read after the move, because the order comes from the world height that the new local
        // position produces.
        avatarController.sortingOrder = BattleStage.CalcBillboardSortingOrder(avatarController.Placement.Position.Y);
    }

    BattleItemData? FindInitial(BattleItem.CategoryType category) =>
        BattleItemData.Get(charaMasterData?.initialBattleItems?.FirstOrDefault(item => item.categoryType == category)?.battleItemId);
}
