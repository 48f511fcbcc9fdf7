/*
 * Checks the effects of one skill action for values that contradict each other. Validate runs all
 * checks on each effect and gathers the messages, so one log entry shows everything they found
 * along with the data. The builder is made for the first message; if it is still null at the end,
 * the action has passed.
 */
using System.Linq;
using System.Text;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Finds results of the server that no performance can show. For developers.</summary>
public static class SkillMotionDataErrorHandler
{
    /// <summary>False when something was found; the log says what.</summary>
    public static bool Validate(SkillActionData actionData)
    {
        StringBuilder? sb = null;
        foreach (var effect in actionData.effects)
        {
            // A missing attacker becomes 0 here, so the check for normal attacks looks at
            // fromBattleCharacterId itself for null.
            var (performer, to, from) = (actionData.battleCharacterId, effect.toBattleCharacterId, effect.fromBattleCharacterId ?? 0);
            Check(new[] { effect.damage, effect.healHp, effect.gotBarrierAmount }.Count(amount => amount != null) >= 2, "バリア、回復、ダメージは一つのエフェクトに共存できない！\n");
            Check(effect.attackType != null && effect.damage == null, "攻撃なのにダメージ値はない！\n");
            Check(effect.attackType == null && effect.damage != null, "ダメージ値があるのに攻撃タイプはnull！\n");
            // A missing additionalDamage compares as false and passes; only a given value of 0 or
            // less is reported.
            Check(effect.additionalDamage <= 0, "追加ダメージがあるのに、ダメージはゼロ！\n");
            Check(effect is { attackType: Skill.AttackType.Normal, fromBattleCharacterId: not null } && from != performer, "通常ダメージの攻撃者は発動者ではない!\n");
            Check(effect.attackType == Skill.AttackType.Additional && from == performer, "発動者からの追撃が発生できない!\n");
            Check(effect is { attackType: Skill.AttackType.Counter, counterSkillId: null }, "カウンター攻撃なのに、カウンターSkillIdはnull!\n");
            Check(effect.counterSkillId != null && to != performer && to != from, "カウンターの対象は自分ではないし、発動でもないのでおかしい!\n");
            Check(effect.attackType == Skill.AttackType.Self && to != performer, "発動者以外の自傷できない\n");
        }
        if (sb == null) return true;
        Debug.LogErrorFormat("{0}\nサーバデータ：\n{1}", sb, actionData);
        return false;

        void Check(bool isWrong, string message)
        {
            if (!isWrong) return;
            TryStartError(ref sb, actionData.skillData?.name ?? "");
            sb!.Append(message);
        }
    }

    /// <summary>
    /// Writes the heading only if sb is still null, so later calls keep what was gathered.
    /// </summary>
    public static void TryStartError(ref StringBuilder? sb, string skillName) => sb ??= new StringBuilder($"技：{skillName}のSkillActionDataに解析できないデータが発見！！！\n ");
}
