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
        for (var i = 0; i < effects.Count; i++)
        {
            var effect = effects[i];
            var isFirst = i == 0;
            var who = effect.OnSelf || skill.targetType == Skill.TargetType.Self ? "自分"
                : isFirst ? Target(skill.targetType, isArea) : Same(skill.targetType, isArea);
            text.Append(effect.Word.Sentence
                .Replace("{who}", who)
                .Replace("{hits}", effect.Hits is { } hits ? $"{hits}連続、合計" : "")
                .Replace("{n}", effect.Amounts[level - 1].ToString())).Append(Duration(effect)).Append('。');
        }
        return text.Append(skill.ignoresBlocking ? "間に敵がいても届く。" : "").ToString();
    }

    static string Duration(EffectLine effect) => (effect.Turns, effect.Uses) switch
    {
        ({ } turns, { } uses) => $"（{turns}ターン、{uses}回まで）",
        ({ } turns, null) => $"（{turns}ターン）",
        (null, { } uses) => $"（{uses}回まで）",
        _ => "",
    };

    /// <summary>How those are called whom an earlier sentence has named.</summary>
    static string Same(Skill.TargetType type, bool isArea) => type switch
    {
        Skill.TargetType.Opponent or Skill.TargetType.AllOpponents => "相手",
        Skill.TargetType.Ally or Skill.TargetType.AllyExceptSelf when !isArea => "その味方",
        _ => "全員",
    };

    static string Target(Skill.TargetType type, bool isArea) => type switch
    {
        Skill.TargetType.Ally => isArea ? "範囲内の味方" : "味方1体",
        Skill.TargetType.AllyExceptSelf => isArea ? "範囲内の自分以外の味方" : "自分以外の味方1体",
        Skill.TargetType.Opponent => isArea ? "範囲内の敵" : "敵1体",
        Skill.TargetType.All => "敵味方全員",
        Skill.TargetType.AllExceptSelf => "自分以外の全員",
        Skill.TargetType.AllAllies => "味方全員",
        Skill.TargetType.AllAlliesExceptSelf => "自分以外の味方全員",
        Skill.TargetType.AllOpponents => "敵全員",
        _ => "自分",
    };
}
