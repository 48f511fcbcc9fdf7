using System.Numerics;
using Engine;
using Halvo;

namespace Tour.Stops.Battle;

/// <summary>A board in its true shape for samples that need fighters, but no battle.</summary>
public sealed class Arena
{
    public const float CameraAngle = 60;

    readonly SceneObject ground;

    public Arena(Visitor visitor, int columns = 7, int rows = 4)
    {
        ground = visitor.Show("Battle/Arena");
        var template = ground.Find("cell")!;
        for (var i = 0; i < columns * rows; i++)
        {
            var (column, row) = (i % columns, i / columns);
            var cell = SceneObject.Instantiate(template, ground);
            cell.Placement.LocalPosition = At(column - (columns - 1) / 2f, row - (rows - 1) / 2f);
            cell.Get<SpriteRenderer>()!.Sprite = Assets.Load<Sprite>("Battle/Bars/cell_" + ((column + row) % 2 == 0 ? "a" : "b"));
            cell.Active = true;
        }
    }

    public Camera Eye => ground.GetBelow<Camera>()!;

    /// <summary>Cells to the right of the middle, and towards the viewer.</summary>
    public static Vector3 At(float column, float row) => new(column * BattleUtil.scaleX, 0, -row * BattleUtil.scaleY);

    public static HalvoAvatarController Add(Visitor visitor, int character, float column, float row)
    {
        var fighter = Cast.Add(visitor, Cast.Look(character), 0, 0, 1);
        fighter.Placement.LocalPosition = At(column, row);
        fighter.UpdateBillboard(CameraAngle);
        fighter.sortingOrder = BattleStage.CalcBillboardSortingOrder(fighter.Placement.LocalPosition.Z);
        return fighter;
    }
}
