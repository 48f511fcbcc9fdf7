namespace Halvo;

public sealed partial class BattleStage
{
    /// <summary>Bands of what is drawn in a battle; higher ones cover lower ones.</summary>
    public static class SortingOrder
    {
        public const int StageMesh = -30000;
        public const int Obstacle = -29000;
        public const int Squares = -28000;
        public const int UnderRangeView = -27000;
        public const int RangeView = -26000;
        public const int OverRangeView = -25000;
        public const int UnderAvatarShadow = -24000;
        public const int AvatarShadow = -23000;
        public const int OverAvatarShadow = -22000;
        public const int RangeTileFlame = -21000;
        public const int Billboards = 50;
        public const int SpotLight = 29000;
        public const int AboveAll = 30000;
        public const int UnderUi = 31000;
    }

    /// <summary>Added to the order of the fighter that something belongs to.</summary>
    public static class SortingOrderOffset
    {
        public const int AvatarFire = -3;
        public const int SkillEffectNearUnder = -2;
        public const int None = 0;
        public const int SkillPerformer = 1;
        public const int SkillEffectNearAbove = 2;
        public const int DropItem = 3;
        public const int DropCoinAndSoul = 4;
    }

    /// <summary>The order of what stands upright on the board: the nearer covers the farther.</summary>
    public static int CalcBillboardSortingOrder(float worldPositionZ, int offset = SortingOrderOffset.None) =>
        offset + (int)((100 - worldPositionZ) * 100 + SortingOrder.Billboards);
}
