/*
 * Gives the defaults for abilities that a face may lack. The overloads for battle skills and for
 * animated values assert, because a face must override them before they are called. The other
 * defaults do nothing or answer false, so they can be called without knowing the kind of face.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What only some faces can do.</summary>
public abstract partial class SkillCardRenderTextureItemBase
{
    public virtual void UpdateSkillValue(BattleCharacterSkillData characterSkill, bool withAnimation) =>
        Debug.Assert(false, "invalid call. only SkillCardRenderTextureItemNew has valid implementation.");

    public virtual Sequence? UpdateSkillValue(Skill.ValueType valueType, int? oldSkillValue, int? skillValue)
    {
        Debug.Assert(false, "invalid call. only SkillCardRenderTextureItem has valid implementation.");
        // The caller gets null here, not an empty sequence, so the result needs a check before it
        // is chained.
        return null;
    }

    public virtual void UpdateSkillValue(Skill.ValueType valueType, int? skillValue) { }

    public virtual void PlayEffect(SkillData skill) { }

    public virtual void StopEffect() { }

    public virtual bool IsShowSkillValue() => false;

    public virtual void SetApBaseEffectEnabled(bool enabled) { }

    public virtual void SetInformationActive(bool active) { }

    /// <summary>The four backgrounds of one colour.</summary>
    public sealed class BackgroundColorType
    {
        [Layout] Sprite _character = null!;
        [Layout] Sprite _defaultA = null!;
        [Layout] Sprite _defaultB = null!;
        [Layout] Sprite _defaultC = null!;

        /// <summary>
        /// The usable type goes before the rarity, so a character skill of rarity 5 still gets
        /// _character. For the others, rarity 3 and below gives _defaultA, 4 gives _defaultB, and 5
        /// and above gives _defaultC.
        /// </summary>
        public Sprite GetSprite(Skill.UsableType usableType, int rarity) => usableType == Skill.UsableType.Character ? _character
            : rarity <= 3 ? _defaultA
            : rarity == 4 ? _defaultB
            : _defaultC;
    }
}
