using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The page of a card that is being held: what it does, for whom, and how far it reaches.</summary>
public sealed class BattleSkillDetail : Component, IUiComponent, IDisposable
{
    static readonly Color red = Color.Parse("#e8440c"), green = Color.Parse("#1eae01"), purple = Color.Parse("#a824bd"), other = Color.Parse("#e71858");

    [Layout] Image? headerPattern = null;
    [Layout] Image headerBg = null!;
    [Layout] AutoNarrowText skillName = null!;
    [Layout] Text level = null!;
    [Layout] Text explanation = null!;
    [Layout] StarRow rarity = null!;
    [Layout] Text rangeType = null!;
    [Layout] Image baseStatusBackground = null!;

    /// <summary>Green, purple, red.</summary>
    [Layout] Sprite[] baseStatusBackgroundSprites = [];

    [Layout] SkillCardDetailEffect[] detailEffects = [];
    [Layout] HalvoSkillCardBase cardTemplate = null!;
    [Layout] SceneObject cardRoot = null!;
    [Layout] SceneObject charaBonusRoot = null!;
    [Layout] Text charaBonusText = null!;
    [Layout] SkillCardDetailRangeArea rangeArea = null!;

    HalvoSkillCardBase _card = null!;

    public bool IsDisposed => headerPattern == null;

    public void Setup()
    {
        _card = SceneObject.Instantiate(cardTemplate, cardRoot);
        _card.Object.Active = true;
    }

    /// <param name="skillValue">What the card is worth in this battle.</param>
    public void SetSkill(SkillData skill, int skillLevel, Skill.ValueType skillValueType, int? skillValue)
    {
        _card.UpdateLayout(skill, rarityStarVisible: true);
        _card.UpdateSkillValue(skillValueType, skillValue);
        skillName.Value = skill.name;
        level.Value = $"Lv.{skillLevel}";
        rarity.number = skill.rarity;
        rangeType.Value = skill.targetTypeLabel;
        var bonus = SkillCharacterBonusMasterData.Get(skill.id);
        charaBonusRoot.Active = bonus != null;
        charaBonusText.Value = bonus?.displayText ?? "";
        rangeArea.Initialize(skill);
        SetColour(skill.mainColorType);
        var effect = SkillEffectMasterData.Find(skill.id, skillLevel);
        explanation.Value = effect?.explanation ?? "";
        ShowEffects(effect, skillValueType, skillValue);
    }

    public void Dispose() => headerPattern = null;

    void ShowEffects(SkillEffectMasterData? effect, Skill.ValueType skillValueType, int? skillValue)
    {
        var lines = (effect?.skillEffectForDisplayList ?? []).Select(static data => new SkillCardDetailEffect.Param(data, isLearn: false)).OrderBy(static line => line.sortOrder).ToList();
        foreach (var line in lines)
        {
            if (skillValueType == Skill.ValueType.None || line.valueType != skillValueType || skillValue is not { } value) continue;
            var general = line.title + line.value;
            line.UpdateValue(value);
            // The sentence names the value that the skill has for everybody.
            explanation.Value = explanation.Value.Replace(general, line.title + line.value);
        }
        for (var i = 0; i < detailEffects.Length; i++)
        {
            detailEffects[i].Object.Active = i < lines.Count;
            if (i < lines.Count) detailEffects[i].Setup(lines[i]);
        }
    }

    void SetColour(Skill.MainColorType type)
    {
        var (colour, index) = type switch
        {
            Skill.MainColorType.RedTone => (red, 2),
            Skill.MainColorType.GreenTone or Skill.MainColorType.BlueTone => (green, 0),
            Skill.MainColorType.PurpleTone => (purple, 1),
            _ => (other, 0),
        };
        headerBg.Color = headerPattern!.Color = colour;
        baseStatusBackground.Sprite = baseStatusBackgroundSprites[index];
    }
}
