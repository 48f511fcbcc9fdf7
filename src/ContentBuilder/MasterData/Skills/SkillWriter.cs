using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// "skill 2001 attack/high-kick ap=3 range=near motion=kick on=Opponent : 回し蹴り" with its effects below. The picture's
/// folder is the card's class. Rules, texts and shown values of every level come from the same lines.
/// </summary>
public sealed class SkillWriter(Draft draft, EffectWords words)
{
    public const int Levels = 5;
    const int BonusPercent = 120;
    static readonly string[] Classes = ["attack", "guard", "trick"];

    public void Write(SourceLine source)
    {
        var skill = new SkillData { id = source.Int(1, "the number"), name = source.NeededText };
        var effects = source.Below.Select(line => new EffectLine(draft, words, line.Read())).ToList();
        if (effects.Count == 0)
            throw source.Fault("a skill needs an effect");

        SetOwner(skill, source);
        SetUse(skill, source, effects);
        SetLook(skill, source, effects);
        source.CheckOptions();
        draft.Add(draft.Document.skills, skill, source);
        draft.World.skills.Add(Rules(skill, effects));
        var isArea = skill.skillEffectRangeMasterId is { } range
            && draft.Document.skillEffectRangeMasters.Find(row => row.id == range) is { hasEffectArea: true };
        for (var level = 1; level <= Levels; level++)
            AddLevel(skill, isArea, effects, level, source);
    }

    /// <summary>The first digit of five is the job, none is everybody, and the next one the rarity.</summary>
    void SetOwner(SkillData skill, SourceLine source)
    {
        skill.rarity = skill.id / 1000 % 10;
        var job = skill.id / 10000;
        skill.usableType = Skill.UsableType.Common;
        if (source.Option("of") is { } character)
            (skill.usableType, skill.characterMasterId) = (Skill.UsableType.Character, draft.Id(character, source));
        else if (job is >= 1 and <= 4)
            (skill.usableType, skill.jobId) = (Skill.UsableType.Job, job);
        else if (job == 9 && source.Option("counter") is not null)
            skill.usableType = Skill.UsableType.Counter;
        if (source.Option("bonus") is not { } best) return;
        var holder = draft.Id(best, source);
        draft.Add(draft.Document.skillCharacterBonusMasters, new SkillCharacterBonusMasterData
        {
            id = draft.Document.skillCharacterBonusMasters.Count + 1,
            skillId = skill.id,
            characterMasterId = holder,
            percent = BonusPercent,
            displayText = $"{draft.Document.npcs.Find(npc => npc.id == holder)?.name}が使うと効果{BonusPercent - 100}%アップ",
        }, source);
    }

    void SetUse(SkillData skill, SourceLine source, List<EffectLine> effects)
    {
        skill.consumeAp = source.IntOption("ap") ?? throw source.Fault("\"ap=\" is missing");
        skill.skillEffectRangeMasterId = source.Option("range") is { } range ? draft.Id(range, source) : null;
        skill.targetType = Enum.TryParse(source.Option("on"), out Skill.TargetType on) ? on : throw source.Fault("\"on=\" needs a target type");
        // Without a range row only whole-board types and the performer itself can be aimed at
        if (skill.skillEffectRangeMasterId is null && (on is < Skill.TargetType.All or > Skill.TargetType.Counter))
            throw source.Fault("\"range=\" is missing");

        var others = effects.Where(effect => !effect.OnSelf).ToList();
        var main = others.Count > 0 ? others : effects;
        skill.effectTypes = main.Select(effect => effect.Word.Type).OfType<Skill.EffectType>().Distinct().ToList();
        skill.subTargetTypes = [];
        skill.subEffectTypes = effects.Except(main).Select(effect => effect.Word.Type).OfType<Skill.EffectType>().Distinct().ToList();
        skill.turnsOfDuration = effects.Max(effect => effect.Turns);
        skill.timesOfDuration = effects.Max(effect => effect.Uses);
        skill.ignoresBlocking = source.Option("over") is not null;
        skill.triggerType = source.Option("unmoved") is not null ? Skill.TriggerType.NotMovedYet : Skill.TriggerType.None;
        skill.triggerEffectType = (Skill.TriggerEffectType)(int)skill.triggerType;
        skill.triggerCardEffectType = (Skill.TriggerCardEffectType)(int)skill.triggerType;
        var hurts = effects.Any(effect => effect.Word.Word is "attack" or "counter" or "selfdamage");
        skill.attackCount = hurts ? effects.Max(effect => effect.Hits) ?? 1 : null;
        skill.types = [TypeOf(skill, effects)];
    }

    static Skill.Type TypeOf(SkillData skill, List<EffectLine> effects)
    {
        if (effects.Any(effect => effect.Word.Word == "attack"))
            return effects.Count > 1 ? Skill.Type.SpecialAttack
                : skill.targetType == Skill.TargetType.Opponent ? Skill.Type.UnitAttack : Skill.Type.MultipleAttack;
        return effects.Any(effect => effect.Word.Word is "heal" or "regen") ? Skill.Type.Heal : Skill.Type.Support;
    }

    void SetLook(SkillData skill, SourceLine source, List<EffectLine> effects)
    {
        var picture = source.Word(2, "the picture");
        skill.classType = Array.IndexOf(Classes, picture.Split('/')[0]) + 1;
        if (skill.classType == 0)
            throw source.Fault("the picture lies in attack/, guard/ or trick/");
        draft.Pictures.Add(("skill__all", $"skill_{skill.id}_icon", picture, source));
        skill.sortOrder = skill.id;
        skill.mainColorType = effects.Any(effect => effect.Word.Word is "heal" or "regen") ? Skill.MainColorType.GreenTone
            : skill.classType switch { 1 => Skill.MainColorType.RedTone, 2 => Skill.MainColorType.BlueTone, _ => Skill.MainColorType.PurpleTone };
        skill.cardAnimationType = (Skill.CardAnimationType)((int)skill.mainColorType switch { 1 => 2, 2 => 3, 3 => 1, _ => 4 });
        skill.motionPatternId = draft.Id(source.Option("motion") ?? throw source.Fault("\"motion=\" is missing"), source);
        skill.motionEffectSeriesIds = draft.Ids(source.Option("show") ?? throw source.Fault("\"show=\" is missing"), source);
        var hits = effects.Any(effect => effect.Word.Word == "attack");
        skill.lightSkillValueMotionEffectSets = hits ? draft.Ids("hit-light", source) : [];
        skill.middleSkillValueMotionEffectSets = hits ? draft.Ids("hit-middle", source) : [];
        skill.hardSkillValueMotionEffectSets = hits ? draft.Ids("hit-hard", source) : [];
        skill.cameraShakeStrength = hits ? skill.consumeAp switch { <= 3 => null, <= 5 => 1, _ => 3 } : null;
        skill.hitStopTime = hits ? 0.1f : null;
    }

    static SkillRules Rules(SkillData skill, List<EffectLine> effects)
    {
        var value = effects.Find(effect => effect.IsCardValue);
        return new SkillRules
        {
            skillId = skill.id,
            valueType = value is null ? Skill.ValueType.None
                : value.Word.Word == "heal" ? Skill.ValueType.Heal
                : value.ByTechnique ? Skill.ValueType.Technique : Skill.ValueType.Power,
            values = value?.Amounts ?? [],
            bonusValues = value?.Amounts.Select(amount => amount * BonusPercent / 100).ToList() ?? [],
            effects = effects.Select(effect => effect.Rule).ToList(),
        };
    }

    void AddLevel(SkillData skill, bool isArea, List<EffectLine> effects, int level, SourceLine source) =>
        draft.Add(draft.Document.skillEffectMasters, new SkillEffectMasterData
        {
            id = skill.id * 10 + level,
            skillId = skill.id,
            skillLevel = level,
            explanation = SkillTexts.Explain(skill, isArea, effects, level),
            skillEffectForDisplayList = effects.Where(effect => effect.Label is not null)
                .Select(effect => new SkillEffectForDisplayData { skillEffectLabelMasterId = effect.Label!.Value, value = effect.Amounts[level - 1] })
                .ToList(),
        }, source);
}
