using System;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the arena still knows of the last ranked fight when the player comes back from it.</summary>
public sealed class ArenaFight : StateBase
{
    public Battle.ResultType result { get; init; }

    /// <summary>Whom the player led himself; null if he was borrowed.</summary>
    public CharacterLargeData? hero { get; init; }

    /// <summary>How far the rivals were ahead.</summary>
    public double levelsBehind { get; init; }

    /// <summary>Action points that could have been one more blow; 0 when it was over before the last turn.</summary>
    public int unusedAp { get; init; }

    public static ArenaFight Of(BattleLogic logic, ArenaBattlePostInfoResponse info)
    {
        var (own, rivals, me) = (logic.friendTeam!, logic.enemyTeam!, MyUserData.Instance!);
        var wentToTheEnd = Math.Max(own.knockOutCount, rivals.knockOutCount) < BattleDecision.KnockOutsNeeded;
        var heroId = info.arenaRoomUsers.Find(user => user.user.id == me.user.id)?.mainCharacter?.id;
        return new ArenaFight
        {
            result = info.resultType,
            hero = me.characters.Find(character => character.id == heroId),
            levelsBehind = Level(rivals, static _ => true) - Level(own, character => character.userId == me.user.id),
            unusedAp = wentToTheEnd && logic.myCharacter is { status: BattleCharacter.Status.Active } last ? last.ap : 0,
        };
    }

    public override void Dispose() { }

    static double Level(BattleTeam team, Func<BattleCoreCharacter, bool> isMeant) => team.GetCharacters().Where(isMeant).Select(static character => (double)character.level).DefaultIfEmpty().Average();
}
