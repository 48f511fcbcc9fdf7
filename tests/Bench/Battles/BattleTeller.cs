using System.IO;
using System.Linq;
using System.Text;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Server;
using Server.Tests;

namespace Bench;

/// <summary>A battle in words and letters, to see whether it is fun.</summary>
sealed class BattleTeller(Master master, TextWriter output)
{
    public void Tell(QuestRules quest, int seed)
    {
        output.WriteLine($"{quest.name}: {quest.startDisplayData.enemyDescription}");
        var sparring = new Sparring(master, seed);
        sparring.OnActions = Tell;
        sparring.OnOrder = (bout, order) =>
        {
            output.WriteLine("  -- 敵");
            Tell(bout, order.Actions);
            Draw(bout);
        };
        var result = sparring.Fight(quest, sparring.Party(System.Math.Clamp(quest.id / 100 * 2 - 2, 1, 10), 11001, 23001, 32001));
        output.WriteLine(result.Quest!.IsCleared == true ? $"勝ち ({result.Turn})" : "負け");
    }

    void Tell(Bout bout, Batch batch)
    {
        if (batch.Count == 0) return;
        string Name(long id) => bout.Find(id)!.Name + id;
        foreach (var move in batch.Moves) output.WriteLine($"  {move.actionNumber,3} {Name(move.battleCharacterId)} {move.moveFrom} > {move.moveTo}");
        foreach (var skill in batch.Skills)
        {
            var text = new StringBuilder($"  {skill.actionNumber,3} {Name(skill.battleCharacterId)}「{master.Skills[skill.skillId].name}」");
            foreach (var effect in skill.effects)
            {
                text.Append($" {Name(effect.toBattleCharacterId)}:");
                if (effect.attackType is { } type) text.Append($"{(type == Skill.AttackType.Normal ? "" : type)}-{effect.damage}{(effect.isCritical == true ? "!" : "")}");
                if (effect.healHp is { } healed) text.Append($"+{healed}");
                if (effect.gotBarrierAmount is { } barrier) text.Append($"[{barrier}]");
                if (effect.skillEffectType is { } status) text.Append(status);
                if (effect.isKnockedOut == true) text.Append(" KO");
            }
            output.WriteLine(text);
        }
    }

    void Draw(Bout bout)
    {
        var squares = master.Stages[bout.StageId].GetStageSquares();
        for (var y = squares.GetLength(1) - 1; y >= 0; y--)
            output.WriteLine("      " + string.Join(' ', Enumerable.Range(0, squares.GetLength(0)).Select(x =>
                bout.Combatants.Find(who => who.IsActive && who.X == x && who.Y == y) is { } who ? $"{who.Id,2}" : squares[x, y] ? " ." : " #")));
        output.WriteLine("  " + string.Join("  ", bout.Combatants.Where(who => who.Status != BattleCharacter.Status.Waiting).Select(who => $"{who.Id}:{who.Hp}/{who.MaxHp}")));
        output.WriteLine($"== {bout.Turn}  gauge {bout.First.Gauge}");
    }
}
