using Engine;

namespace Halvo;

/// <summary>Somebody who takes part in a skill without being in a battle.</summary>
public sealed class DebugSkillGamePlayer : Component
{
    public long id { get; set; }

    public int positionX { get; private set; }

    public int positionY { get; private set; }

    public HalvoAvatarController avatarController { get; set; } = null!;

    public void SetPosition(int x, int y)
    {
        (positionX, positionY) = (x, y);
        avatarController.Placement.LocalPosition = BattleUtil.ToWorldPosition(x, y);
        avatarController.sortingOrder = BattleStage.CalcBillboardSortingOrder(avatarController.Placement.Position.Z);
    }
}
