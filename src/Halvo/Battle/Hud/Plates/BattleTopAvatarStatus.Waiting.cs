using Engine;

namespace Halvo;

/// <summary>Marks of moves and skills of the own side that wait to be played. Rivals show nothing of theirs.</summary>
public sealed partial class BattleTopAvatarStatus
{
    BattleActionStateEffect? moveStateEffect;
    BattleActionStateEffect? skillStateEffect;
    BattleActionStateEffect? actionStateEffect;
    BattleActionCancelEffect? actionCancelEffect;

    BattleActionStateEffect? MoveEffect => isSelf ? moveStateEffect : isAlly ? actionStateEffect : null;

    BattleActionStateEffect? SkillEffect => isSelf ? skillStateEffect : isAlly ? actionStateEffect : null;

    public void BeginMoveStateEffect() => Begin(MoveEffect);

    public void BeginSkillStateEffect() => Begin(SkillEffect);

    public void EndMoveStateEffect(bool succeeded)
    {
        if (MoveEffect is { Object.Active: true } effect && effect.currentCutName != "end") effect.Play("end", () => effect.Object.Active = false);
        if (!succeeded) PlayActionCancelEffect();
    }

    public void EndSkillStateEffect(bool succeeded)
    {
        if (SkillEffect is { } effect) effect.Object.Active = false;
        if (!succeeded) PlayActionCancelEffect();
    }

    public void PlayActionCancelEffect()
    {
        if (!isSelf || actionCancelEffect is not { } effect) return;
        effect.Object.Active = true;
        effect.Play(() => effect.Object.Active = false);
    }

    void PrepareStateEffects()
    {
        if (isSelf)
        {
            moveStateEffect ??= Make(moveStateEffectTemplate);
            skillStateEffect ??= Make(skillStateEffectTemplate);
            actionCancelEffect ??= Make(actionCancelEffectTemplate);
        }
        else if (isAlly) actionStateEffect ??= Make(actionStateEffectTemplate);
        foreach (var effect in (AfterEffectsAnimation?[])[moveStateEffect, skillStateEffect, actionStateEffect, actionCancelEffect])
            if (effect != null) effect.Object.Active = false;
    }

    T Make<T>(T template) where T : AfterEffectsAnimation
    {
        var effect = SceneObject.Instantiate(template, actionStateEffectRoot);
        effect.Initialize();
        return effect;
    }

    static void Begin(BattleActionStateEffect? effect)
    {
        if (effect == null || effect is { Object.Active: true, isPlaying: true, currentCutName: "begin" or "loop" }) return;
        effect.Object.Active = true;
        effect.Play("begin");
    }
}
