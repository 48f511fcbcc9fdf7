using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Power around a card whose hour has come: a blaze behind it, sparks before it.</summary>
public sealed class BattleSkillCardTriggerAura : Component, IUiComponent
{
    [Layout] BattleSkillCardTriggerAuraBackAnimation backTemplate = null!;
    [Layout] BattleSkillCardTriggerAuraFrontAnimation frontTemplate = null!;

    BattleSkillCardTriggerAuraBackAnimation? _back;
    BattleSkillCardTriggerAuraFrontAnimation? _front;

    public bool isSetup => _back != null && _front != null;

    public void Setup(SceneObject frontLayer, SceneObject behindLayer)
    {
        _back ??= Make(backTemplate, behindLayer, 0.8f, 45);
        _front ??= Make(frontTemplate, frontLayer, 0.5f, 0);
    }

    public void PlayAnimation()
    {
        foreach (var aura in (AfterEffectsAnimation[])[_back!, _front!])
        {
            aura.Object.Active = true;
            if (!aura.isPlaying) aura.Play();
        }
    }

    public void StopAnimation() => _back!.Object.Active = _front!.Object.Active = false;

    static T Make<T>(T template, SceneObject layer, float scale, float y) where T : AfterEffectsAnimation
    {
        var made = SceneObject.Instantiate(template, layer);
        (made.Placement.LocalScale, made.Placement.LocalPosition) = (new Vector3(scale, scale, 1), new Vector3(0, y, 0));
        made.Object.Active = false;
        return made;
    }
}
