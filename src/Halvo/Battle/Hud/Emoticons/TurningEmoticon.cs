using Engine;

namespace Halvo;

/// <summary>A stamp whose ground points to the one who shows it.</summary>
public abstract class TurningEmoticon : EmoticonAnimation
{
    [Layout] SceneObject ground = null!;

    public override void SetDirection(bool isLeft) => ground.Placement.LocalScale = ground.Placement.LocalScale with { X = isLeft ? -1 : 1 };
}
