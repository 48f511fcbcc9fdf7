using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A step that teaches: the card as it will be.</summary>
public sealed class GrowthTreeNodeDetailSkillPanel : GrowthTreeNodeDetailPanel
{
    [Layout] SceneObject skillCardRoot = null!;
    [Layout] HalvoSkillCardBase skillCardTemplate = null!;

    HalvoSkillCardBase? skillCard;

    SkillData Skill => SkillData.Get(Step.data.skillId!.Value)!;

    SkillCardData? Owned => MyUserData.Instance!.skillCards.Find(card => card.skillId == Step.data.skillId);

    int AfterLevel => (Owned?.skillLevel ?? 0) + (Owned == null ? 1 : Step.LockedChain.Count(step => step.data.skillId == Step.data.skillId));

    [Layout]
    public void OnClickItem()
    {
        var (valueType, value) = FindValue();
        SkillCardDetailPopupScene.Open(sceneManager, new SkillCardDetailPopupScene.Param { skillData = Skill, skillLevel = AfterLevel, skillValueType = valueType, skillValue = value });
    }

    protected override string GetTitle() => Owned == null ? "キャラスキルの習得" : Step.isUnlocked ? "キャラスキル習得済み" : "キャラスキルLvアップ";

    protected override string GetUnlockText() => Owned is { } card
        ? $"ソウルを使用して\n{Skill.name}を\nLvアップできます。\n<color=#bd1b27>Lv{card.skillLevel}→Lv{AfterLevel}</color>"
        : $"ソウルを使用して\n<color=#bd1b27>{Skill.name}</color>を\n習得します";

    protected override void UpdateLabel()
    {
        if (skillCard == null)
        {
            skillCard = SceneObject.Instantiate(skillCardTemplate, skillCardRoot);
            (skillCard.Placement.LocalPosition, skillCard.Placement.LocalScale) = (Vector3.Zero, Vector3.One);
        }
        skillCard.UpdateLayout(Skill, rarityStarVisible: true);
        var (valueType, value) = FindValue();
        skillCard.UpdateSkillValue(valueType, value);
    }

    /// <summary>What the card will be worth.</summary>
    (Skill.ValueType Type, int? Value) FindValue()
    {
        if (SkillEffectMasterData.GetSortedDisplayDataList(Skill.id, AfterLevel)?.FirstOrDefault() is not { } effect) return (Models.Data.Skill.ValueType.None, null);
        var type = effect.labelMaster?.skillValueType ?? Models.Data.Skill.ValueType.None;
        return (type, SkillCardData.GetValueInHands(type, effect.value, Character.characterMaster!.healHpCorrectionRatio));
    }
}
