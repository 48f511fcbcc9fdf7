using System.Collections.Generic;
using System.Text;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>Tells a skill in Japanese, sentence by sentence, from the same lines that the server plays it by.</summary>
public static class SkillTexts
{
    public static string Explain(SkillData skill, bool isArea, IReadOnlyList<EffectLine> effects, int level)
    {
        var text = new StringBuilder();
        for (int i = 0; i < effects.Count; i++)
        {
            var effect = effects[i];
            bool isFirst = i == 0;
            string who = effect.OnSelf || skill.targetType == Skill.TargetType.Self ? "自分"
                : isFirst ? Target(skill.targetType, isArea)
                : skill.targetType is Skill.TargetType.Opponent or Skill.TargetType.AllOpponents ? "相手" : "対象";
            text.Append(i switch { 0 => "", 1 => "さらに", _ => "そして" }).Append(Duration(effect)).Append(effect.Word.Sentence
                .Replace("{who}", who)
                .Replace("{hits}", effect.Hits is { } hits ? $"{hits}連続" : "")
                .Replace("{n}", effect.Amounts[level - 1].ToString())).Append('。');
        }
        return text.Append(skill.ignoresBlocking ? "間に人がいても届く。" : "").ToString();
    }

    static string Duration(EffectLine effect) => (effect.Turns, effect.Uses) switch
    {
        ({ } turns, { } uses) => $"{turns}ターンの間{uses}回まで、",
        ({ } turns, null) => $"{turns}ターンの間、",
        (null, { } uses) => $"{uses}回まで、",
        _ => "",
    };

    static string Target(Skill.TargetType type, bool isArea) => type switch
    {
        Skill.TargetType.Ally => isArea ? "範囲内の味方" : "味方1体",
        Skill.TargetType.AllyExceptSelf => isArea ? "範囲内の仲間" : "自分以外の味方1体",
        Skill.TargetType.Opponent => isArea ? "範囲内の敵" : "敵1体",
        Skill.TargetType.All => "敵味方全員",
        Skill.TargetType.AllExceptSelf => "自分以外の全員",
        Skill.TargetType.AllAllies => "味方全員",
        Skill.TargetType.AllAlliesExceptSelf => "自分以外の味方全員",
        Skill.TargetType.AllOpponents => "敵全員",
        _ => "自分",
    };
}
