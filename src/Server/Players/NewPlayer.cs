using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What an account begins with.</summary>
sealed class NewPlayer(World world, DateTime now)
{
    const int Factions = 5, DoneProgress = 9000, OpenLevel = 10;

    public Player Create(Account account, bool open)
    {
        var (master, starter) = (world.Master, world.Master.World.starter);
        var player = new Player
        {
            Id = account.Id,
            UserCode = account.UserCode,
            Name = "プレイヤー",
            Comment = starter?.comment ?? "",
            FactionId = SmallestFaction(),
            Symbol = starter?.symbol ?? new(),
            CreatedAt = now,
            LastAccessedAt = now,
        };
        world.AddPlayer(player);
        foreach (var part in master.Symbols.All.Where(part => part.receiveContextType == UserSymbol.ReceiveContextType.InitialGrant)) player.Symbols[part.id] = now;
        if (starter != null) Give(player, starter);
        if (open) Open(player);
        new Friends(world, now).Welcome(player);
        Mails.Welcome(world, player, now);
        return player;
    }

    void Give(Player player, StarterRules starter)
    {
        var bank = new Bank(world, player, now);
        var cards = new Cards(world, player, now);
        GiveCharacters(player, starter);
        foreach (var skillId in starter.spareSkillIds ?? []) cards.Add(skillId, 1);
        foreach (var gearId in starter.spareBattleItemIds ?? []) Outfitter.Make(world, player, gearId, 1, now);
        foreach (var holding in starter.holdings ?? []) bank.Give(holding, "ゲーム開始");
        foreach (var gift in starter.gifts ?? []) Gifts.Add(world, player.Id, gift, gift.explanation, now);
    }

    /// <summary>With their decks. What the player has of it stays as it is.</summary>
    public void GiveCharacters(Player player, StarterRules starter)
    {
        var cards = new Cards(world, player, now);
        foreach (var character in starter.characters ?? [])
        {
            Recruit.Join(world, player, character.characterMasterId, now);
            var fighter = player.Characters.Find(fighter => fighter.MasterId == character.characterMasterId)!;
            foreach (var skillId in character.skillIds)
            {
                if (player.Cards.Exists(card => card.SkillId == skillId)) continue;
                var hasRoom = player.Cards.Count(card => card.CharacterId == fighter.Id) < character.skillIds.Count;
                cards.Add(skillId, 1);
                if (hasRoom) player.Cards[^1].CharacterId = fighter.Id;
            }
        }
    }

    /// <summary>As if the tutorial were behind the player, with every screen unlocked.</summary>
    void Open(Player player)
    {
        var master = world.Master;
        player.TutorialProgress = DoneProgress;
        if (master.World.openStart is { } more) Give(player, more);
        if (master.Skills.Find(master.Constant("tutorial_skill_id")) is { } taught) new Cards(world, player, now).Add(taught.id, 1);
        foreach (var fighter in player.Characters)
        {
            var growth = new Growth(world, player, fighter);
            while (fighter.Level < OpenLevel && Growth.Open(master, fighter, fighter.Nodes).FirstOrDefault() is { } node) growth.Unlock(node, now);
        }
        new Stories(world, player, now).ClearFirstEpisode();
        player.Ranks.Battles = player.Ranks.Wins = 1;
        player.Ranks.Arena = new ArenaStanding { Code = User.ArenaRankCode.RankD, StartCode = User.ArenaRankCode.RankD };
        (player.Ranks.HighestCode, player.Ranks.HighestNo) = (User.ArenaRankCode.RankD, 5);
        world.Society.JoinPublicTeam(player, now);
    }

    int SmallestFaction()
    {
        var humans = world.Database.List("SELECT json_extract(state, '$.FactionId'), count(*) FROM player GROUP BY 1",
            row => (Faction: row.GetInt32(0), Count: row.GetInt32(1))).ToDictionary(row => row.Faction, row => row.Count);
        return Enumerable.Range(1, Factions).MinBy(faction => (humans.GetValueOrDefault(faction), faction));
    }
}
