using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using static Halvo.Models.Data.FactionData;

namespace Halvo;

/// <summary>The emblems of both sides, in the sizes that banners need, loaded once for a battle.</summary>
public sealed class BattleEmblemHolder : Component
{
    /// <summary>Opponents of a quest who belong to nobody.</summary>
    const int NeutralFoes = 100;

    [Layout] Sprite enemySprite = null!;
    [Layout] Sprite neutralFoesSprite = null!;
    [Layout] Sprite arenaSpriteFriendA = null!;
    [Layout] Sprite arenaSpriteFriendB = null!;
    [Layout] Sprite arenaSpriteEnemyA = null!;
    [Layout] Sprite arenaSpriteEnemyB = null!;

    public Sprite? friend110 { get; set; }
    public Sprite? friend200 { get; set; }
    public Sprite? friend500 { get; set; }
    public Sprite? enemy200 { get; set; }
    public Sprite? enemy500 { get; set; }

    /// <summary>Never fails; an emblem that does not come stays empty.</summary>
    public IEnumerator CoLoad(Battle.Type battleType, int friendFactionId, int enemyFactionId, BattleTeam.ArenaTeam friendArenaTeam)
    {
        var loads = new List<Operation>();
        if (battleType == Battle.Type.Pve)
        {
            if (TutorialUtil.GetIsFactionDecided()) Load(friendFactionId, FactionEmblemType.Size200x200, sprite => friend200 = sprite);
            if (IsValidId(enemyFactionId)) LoadEnemy();
            else enemy200 = enemy500 = enemyFactionId == NeutralFoes ? neutralFoesSprite : enemySprite;
        }
        else if (friendArenaTeam == BattleTeam.ArenaTeam.None)
        {
            Load(friendFactionId, FactionEmblemType.Size110x110, sprite => friend110 = sprite);
            Load(friendFactionId, FactionEmblemType.Size200x200, sprite => friend200 = sprite);
            Load(friendFactionId, FactionEmblemType.Size500x500, sprite => friend500 = sprite);
            LoadEnemy();
        }
        else
        {
            var isA = friendArenaTeam == BattleTeam.ArenaTeam.A;
            friend200 = friend500 = isA ? arenaSpriteFriendA : arenaSpriteFriendB;
            enemy200 = enemy500 = isA ? arenaSpriteEnemyB : arenaSpriteEnemyA;
        }
        yield return CoWaitAll(loads);
        friend110 ??= friend200;

        void LoadEnemy()
        {
            Load(enemyFactionId, FactionEmblemType.Size200x200, sprite => enemy200 = sprite);
            Load(enemyFactionId, FactionEmblemType.Size500x500, sprite => enemy500 = sprite);
        }

        void Load(int factionId, FactionEmblemType size, Action<Sprite> set) => loads.Add(FactionData.LoadFactionEmblemAsync(Object, factionId, size).OnCompleted(load =>
        {
            if (load is { Success: true, Result.AssetObject: { } sprite }) set(sprite);
        }));
    }

    public static IEnumerator CoWaitAll(IReadOnlyList<Operation> operations)
    {
        for (var i = 0; i < operations.Count; i++)
            while (!operations[i].IsCompleted) yield return null;
    }
}
