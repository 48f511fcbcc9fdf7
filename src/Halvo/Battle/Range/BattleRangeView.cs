namespace Halvo;

public sealed partial class BattleRangeView
{
    public enum ShowType { None = 0, FadeIn = 1, Appear = 2 }
}
