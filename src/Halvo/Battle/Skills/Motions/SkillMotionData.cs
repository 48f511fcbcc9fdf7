using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One happening of a skill between two characters, worked out for its performance. Shared by all whom it concerns.</summary>
public abstract class SkillMotionData(SkillMotionPhase phase, SkillData skill, long fromCharacterId, long toCharacterId, IntVector2 distance, bool isAllyBetween)
{
    public enum BarrierStatus { None = 0, Invoke = 1, Broke = 2 }

    public SkillMotionPhase phase { get; } = phase;

    public long fromCharacterId { get; } = fromCharacterId;

    /// <summary>Whoever it happens to; of a covered hit the one who steps in.</summary>
    public long toCharacterId { get; } = toCharacterId;

    public bool isKnockedOut { get; protected init; }

    public bool isAllyBetween { get; } = isAllyBetween;

    /// <summary>Passive effects of the target that show along with it.</summary>
    public List<PassiveEffect.Type> toCharacterPassiveEffectTypes { get; } = [];

    /// <summary>Columns and rows between the two.</summary>
    public IntVector2 distanceBetween { get; } = distance;

    /// <summary>The skill whose motion plays; for a counter the counter's own.</summary>
    public SkillData relatedSkill { get; } = skill;

    public bool isCounter { get; protected set; }

    public bool hasPassiveEffect => toCharacterPassiveEffectTypes.Count > 0;

    public bool IsDuplicated(SkillMotionPhase phase, long fromCharacterId, long toCharacterId) =>
        phase == this.phase && fromCharacterId == this.fromCharacterId && toCharacterId == this.toCharacterId;

    /// <summary>Whose parts need to know of it.</summary>
    public virtual IEnumerable<long> RelatedCharacterIds()
    {
        yield return fromCharacterId;
        if (toCharacterId != fromCharacterId) yield return toCharacterId;
    }

    public override string ToString() => Json.Write(GetType().GetProperties().ToDictionary(static property => property.Name, property => Say(property.GetValue(this))), indented: true);

    static object? Say(object? value) => value switch
    {
        null or bool or int or long => value,
        SkillData skill => $"{skill.id} {skill.name}",
        IEnumerable<PassiveEffect.Type> types => string.Join(' ', types),
        _ => value.ToString(),
    };

    /// <summary>Keeps those of the found types that this happening can show, each once.</summary>
    protected void KeepPassives(IEnumerable<PassiveEffect.Type>? found, params IReadOnlyCollection<PassiveEffect.Type> shown)
    {
        foreach (var type in found ?? [])
            if (shown.Contains(type) && !toCharacterPassiveEffectTypes.Contains(type)) toCharacterPassiveEffectTypes.Add(type);
    }

    /// <summary>Hit points behind a barrier, which takes damage first. Tells what became of the barrier.</summary>
    public struct HitPoint(int hp, int barrier)
    {
        public int hp = hp;
        public int barrier = barrier;
        public BarrierStatus barrierStatus = barrier > 0 ? BarrierStatus.Invoke : BarrierStatus.None;

        public HitPoint Damage(int deltaDamage, bool isEndured)
        {
            var hadBarrier = barrier > 0;
            barrier -= Math.Abs(deltaDamage);
            if (barrier < 0)
            {
                hp = Math.Max(hp + barrier, isEndured ? 1 : 0);
                barrier = 0;
            }
            barrierStatus = !hadBarrier ? BarrierStatus.None : barrier > 0 ? BarrierStatus.Invoke : BarrierStatus.Broke;
            return this;
        }

        public HitPoint Heal(int gotHp)
        {
            hp += gotHp;
            return this;
        }

        public HitPoint GotBarrier(int gotBarrier)
        {
            barrier += gotBarrier;
            if (barrier >= 1) barrierStatus = BarrierStatus.Invoke;
            return this;
        }
    }
}
