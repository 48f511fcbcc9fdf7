using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What a quest battle brings when it is over. Paid once; the answer is kept with the battle.</summary>
sealed class QuestRewards(World world, Player player, Bout bout, DateTime now)
{
    const string Reason = "ストーリーで獲得";

    readonly Master master = world.Master;
    readonly Bank bank = new(world, player, now);

    public PveInfoResultResponse Pay()
    {
        Count();
        var quest = bout.Quest!;
        var result = new PveInfoResultResponse { challengesClearInfo = new(), gotDropItems = [] };
        if (quest.IsCleared == true)
        {
            var beaten = bout.Combatants.FindAll(enemy => enemy is { Enemy: not null, Status: BattleCharacter.Status.KnockedOut });
            (result.gotCoin, result.gotCommonSoul) = (beaten.Sum(enemy => enemy.Enemy!.Coins), beaten.Sum(enemy => enemy.Enemy!.Souls));
            if (result.gotCoin > 0) bank.Give(new Prize(Product.Type.Coin, result.gotCoin), Reason);
            GiveSouls(result.gotCommonSoul);
            result.gotDropItems = beaten.Select(Open).OfType<DroppedProductData>().ToList();
            (result.challengesClearInfo, result.isFirstClear) = Clear(quest);
        }
        new Ordeals(world, player, now).Refresh();
        result.ordealMissionInfo = new OrdealMissionInfoData { missions = new Ordeals(world, player, now).List(seen: true) };
        return result;
    }

    (ChallengesClearInfoData, bool) Clear(QuestRun quest)
    {
        var nobodyFell = !bout.Combatants.Exists(fighter => fighter is { Enemy: null, Status: BattleCharacter.Status.KnockedOut });
        var inTime = bout.Turn <= master.Quests[quest.QuestId].turnGoal;
        var news = new Stories(world, player, now).Clear(master.Scenarios.Find(quest.Kind, quest.ScenarioId)!, nobodyFell, inTime);
        var challenges = new ChallengesClearInfoData
        {
            firstChallenge = new(true, news.First), secondChallenge = new(nobodyFell, news.Second), thirdChallenge = new(inTime, news.Third),
        };
        return (challenges, news.First);
    }

    /// <summary>Common souls come mixed.</summary>
    void GiveSouls(int amount)
    {
        var kinds = master.Souls.All.Where(soul => soul.type == Soul.Type.Common).ToList();
        if (kinds.Count == 0) return;
        foreach (var kind in Enumerable.Range(0, amount).Select(_ => world.Dice.Pick(kinds).id).CountBy(id => id))
            bank.Give(new Prize(Product.Type.Soul, kind.Key, kind.Value), Reason);
    }

    DroppedProductData? Open(Combatant enemy)
    {
        if (enemy.Enemy!.Drop == Battle.DropItemType.None || new Spoils(master, world.Dice).Open(bout.Quest!.QuestId, enemy) is not { } product) return null;
        var given = bank.Give(product, Reason);
        return new DroppedProductData
        {
            productType = product.productType,
            productNumber = product.productNumber,
            productParameters = product.productParameters,
            amount = product.amount,
            dropItemType = enemy.Enemy.Drop,
            isOverflow = given.Gift != null,
            receivedAmount = given.Received,
            giftAmount = Bank.Quantity(product) - given.Received,
        };
    }

    void Count()
    {
        foreach (var tally in bout.Combatants.Where(fighter => fighter.Enemy == null).Select(fighter => fighter.Tally))
        {
            player.Record.Count(WorldCounter.SkillUsed, tally.Skills);
            player.Record.Count(WorldCounter.DamageDealt, tally.Damage);
            player.Record.Count(WorldCounter.HpHealed, tally.Healed);
            player.Record.Count(WorldCounter.EnemyKnockedOut, tally.KnockOuts);
            player.Record.Count(WorldCounter.AdditionalAttack, tally.AdditionalAttacks);
        }
        player.Record.Count(WorldCounter.ChainBurst, bout.First.Bursts);
    }
}
