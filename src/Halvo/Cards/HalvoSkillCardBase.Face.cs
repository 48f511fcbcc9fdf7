using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is handed on to the face. A card without one does nothing.</summary>
public partial class HalvoSkillCardBase
{
    SkillCardRenderTextureItemBase? Face => renderTextureItem.OrNull();

    /// <summary>The value of a battle card.</summary>
    public void UpdateSkillValue(BattleCharacterSkillData characterSkill, bool withAnimation) => Face?.UpdateSkillValue(characterSkill, withAnimation);

    /// <summary>Counts from the old value to the new one.</summary>
    public Sequence? UpdateSkillValue(Skill.ValueType valueType, int? oldSkillValue, int? skillValue) =>
        Face is { } face ? face.UpdateSkillValue(valueType, oldSkillValue, skillValue) : new Sequence().Call(static () => { });

    public void UpdateSkillValue(Skill.ValueType valueType, int? skillValue) => Face?.UpdateSkillValue(valueType, skillValue);

    public void PlayEffect(SkillData skill) => Face?.PlayEffect(skill);

    public void StopEffect() => Face?.StopEffect();

    public void SetInformationActive(bool active) => Face?.SetInformationActive(active);

    public virtual void SetApBaseEffectEnabled(bool enabled) => Face?.SetApBaseEffectEnabled(enabled);

    /// <summary>For cards in the shared texture.</summary>
    public void SetMaterial(Material? material) => _meshImage.Material = material;
}
