using Engine;

namespace Halvo;

/// <summary>Calls for a chain burst, on fire. It always stands at the right.</summary>
public sealed class EmoticonAnimationBurst : EmoticonAnimation
{
    [Layout] MonochromeFire fireTemplate = null!;
    [Layout("layer3_fire")] SceneObject firePlace = null!;

    MonochromeFire? fire;

    public override bool leftAllowed => false;

    protected override void OnPlay()
    {
        fire ??= SceneObject.Instantiate(fireTemplate, firePlace);
        fire.Object.Active = true;
        fire.Play(new Color(1, 0, 0, 1));
    }
}
