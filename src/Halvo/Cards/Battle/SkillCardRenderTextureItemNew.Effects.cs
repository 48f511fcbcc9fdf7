using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;
using static Halvo.Models.Data.Skill;

namespace Halvo;

public sealed partial class SkillCardRenderTextureItemNew
{
    static readonly Color _effectColorRed = new(1, 228 / 255f, 0);
    static readonly Color _effectColorGreen = new(128 / 255f, 1, 0);

    readonly Dictionary<CardAnimationType, SkillCardEffectHelper> _animationDict = [];

    public override void PlayEffect(SkillData skill)
    {
        if (_valueAnimationSeq != null) FinishValueChange();
        PlayEffect(skill.cardAnimationType, GetEffectColor(skill.cardAnimationType, skill.effectTypes), withSpark: skill.rarity >= 4);
    }

    public void PlayEffect(CardAnimationType type, Color color, bool withSpark)
    {
        if (!_animationDict.ContainsKey(type) && FindPrefab(type) is { } prefab) _animationDict[type] = SceneObject.Instantiate(prefab, _effectRoot.Object);
        foreach (var (kind, effect) in _animationDict)
        {
            effect.Object.Active = kind == type;
            if (kind == type) effect.SetColor(color);
        }
        _sparkRoot.Active = withSpark;
        _animator.Play(CLIP_NAME_APPEAR);
    }

    public override void StopEffect()
    {
        foreach (var effect in _animationDict.Values) effect.Object.Active = false;
        _sparkRoot.Active = false;
        if (_animator.State is not (CLIP_NAME_BUFF or CLIP_NAME_DEBUFF)) _animator.Play(CLIP_NAME_DEFAULT);
    }

    /// <summary>What harms burns black; else fire and aura tell attacks from help.</summary>
    public static Color GetEffectColor(CardAnimationType type, List<EffectType> effectTypes)
    {
        if (effectTypes.Exists(static effect => effect is EffectType.Debuff or EffectType.DamageOverTime or EffectType.ForbidMove or EffectType.StopMove)) return Color.Black;
        if (type is not (CardAnimationType.Aura or CardAnimationType.Fire)) return Color.White;
        return effectTypes.Count == 0 ? Color.Black : effectTypes[0] switch
        {
            EffectType.Attack => _effectColorRed,
            EffectType.HealHp or EffectType.Barrier or EffectType.Buff or EffectType.Neutralize or EffectType.SwapPosition or EffectType.Counter or EffectType.Cover or EffectType.HealOverTime => _effectColorGreen,
            _ => Color.Black,
        };
    }

    SkillCardEffectHelper? FindPrefab(CardAnimationType type) => type switch
    {
        CardAnimationType.Aura => _auraPrefab,
        CardAnimationType.Fire => _firePrefab,
        CardAnimationType.Halo => _backShinePrefab,
        CardAnimationType.Spiral => _spiralPrefab,
        _ => null,
    };
}
