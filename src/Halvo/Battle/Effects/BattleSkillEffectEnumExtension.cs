/*
 * Decides whether an effect's trigger fits a fighter's movement, and turns layers into drawing
 * orders. One ToSortingOrder measures against a cell and the other against a fighter's own order;
 * both get the effect's order from OrderOf, so they share one scale.
 */
using System;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

public static class BattleSkillEffectEnumExtension
{
    /// <summary>
    /// On the scale of OrderOf this matches a point of about 350, and AboveAllOrder one of about
    /// -199. Points between them keep the two fixed layers at the ends.
    /// </summary>
    const int GroundOrder = -25000;
    const int AboveAllOrder = 30000;
    const int NearOffset = 2;

    public static bool IsTriggered(this TriggerType self, bool isMoved) => self switch
    {
        TriggerType.Unrestricted => true,
        TriggerType.Moved => isMoved,
        TriggerType.NotMove => !isMoved,
        _ => throw new ArgumentOutOfRangeException(nameof(self), self, null),
    };

    /// <summary>The drawing order of an effect on a cell. The points are what tells near from far: z on the board, y on a screen.</summary>
    public static int ToSortingOrder(this LayerType layer, float squareWorldPositionControlPoint, float effectWorldPositionControlPoint)
    {
        var (square, effect) = (OrderOf(squareWorldPositionControlPoint), OrderOf(effectWorldPositionControlPoint));
        // With both points at 3 both orders are 9750, and Auto gives 9752 to break the tie. An
        // effect at 2.5 keeps its own 9800.
        return layer switch
        {
            LayerType.NearAbove => square + NearOffset,
            LayerType.NearUnder => square - NearOffset,
            LayerType.Ground => GroundOrder,
            LayerType.AboveAll => AboveAllOrder,
            LayerType.Auto => effect == square ? effect + NearOffset : effect,
            _ => throw new ArgumentOutOfRangeException(nameof(LayerType), layer, null),
        };
    }

    /// <summary>The drawing order of an effect on a fighter.</summary>
    public static int ToSortingOrder(this LayerType layer, int avatarSortingOrder, float effectOrderControllerPoint)
    {
        var effect = OrderOf(effectOrderControllerPoint);
        // Auto breaks a tie by 1 only, which stays below NearAbove. An unknown layer takes the
        // fighter's order here instead of throwing.
        return layer switch
        {
            LayerType.NearAbove => avatarSortingOrder + NearOffset,
            LayerType.NearUnder => avatarSortingOrder - NearOffset,
            LayerType.Ground => GroundOrder,
            LayerType.AboveAll => AboveAllOrder,
            LayerType.Auto => effect == avatarSortingOrder ? effect + 1 : effect,
            _ => avatarSortingOrder,
        };
    }

    /// <summary>
    /// A smaller point gives a higher order: 3 becomes 9750 and 2 becomes 9850. Fractions are cut
    /// off, so points closer than 0.01 can share an order.
    /// </summary>
    static int OrderOf(float point) => (int)((100 - point) * 100 + 50);
}
