using Engine;

namespace Halvo;

public sealed partial class BattleInvokeButton : Component
{
    public enum Label { Attack = 0, Support = 1 }
}
