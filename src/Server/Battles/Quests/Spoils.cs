using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What the enemies of a quest carry. It is decided when the battle begins, and shown over their heads.</summary>
sealed class Spoils(Master master, Dice dice)
{
    /// <summary>Each carries what its kind drops in this quest; the last one also what the quest itself brings.</summary>
    public void Hand(int questId, List<Combatant> enemies)
    {
        foreach (var enemy in enemies) Add(enemy.Enemy!, Of(questId, enemy.MasterId));
        if (enemies.FindLast(enemy => enemy.IsLeader) is { } leader) Add(leader.Enemy!, Quest(questId));
    }

    /// <summary>What is in the box of an enemy; null when that kind of box is empty here.</summary>
    public Product? Open(int questId, Combatant enemy)
    {
        var series = Series(Of(questId, enemy.MasterId), enemy.Enemy!.Drop) ?? Series(Quest(questId), enemy.Enemy.Drop);
        var products = master.Document.dropItemProducts.FindAll(row => row.productSeriesId == series);
        return products.Count > 0 ? dice.Pick(products) : null;
    }

    void Add(EnemyPart enemy, DropItemMaster? drops)
    {
        if (drops == null) return;
        enemy.Coins += Between(drops.dropCoinMin, drops.dropCoinMax);
        enemy.Souls += Between(drops.dropCommonSoulMin, drops.dropCommonSoulMax);
    }

    int Between(int least, int most) => least + dice.Roll(most - least + 1);

    DropItemMaster? Of(int questId, long masterId) =>
        master.Document.questEnemyDropItemMasters.FirstOrDefault(row => row.questId == questId && row.enemyMasterId == masterId);

    DropItemMaster? Quest(int questId) => master.Document.questDropItemMasters.FirstOrDefault(row => row.questId == questId);

    static int? Series(DropItemMaster? drops, Battle.DropItemType box) => box switch
    {
        Battle.DropItemType.Normal => drops?.dropItemNormalProductSeriesId,
        Battle.DropItemType.Rare => drops?.dropItemRareProductSeriesId,
        _ => null,
    };
}
