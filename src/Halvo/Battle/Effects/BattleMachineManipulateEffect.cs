using Engine;

namespace Halvo;

/// <summary>A machine or a field: compositions that play as long as they are there. Whoever shows it ends it.</summary>
public sealed class BattleMachineManipulateEffect : BattleEffectBase
{
    [Layout] Canvas canvas = null!;

    public override int sortingOrder
    {
        get => canvas.Order;
        set => canvas.Order = value;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        initialized = true;
    }
}
