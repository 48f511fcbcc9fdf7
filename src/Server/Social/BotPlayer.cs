using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>A computer player with everything that a player has, built by the same rules. Its strength decides the levels.</summary>
static class BotPlayer
{
    const int NodesByStrength = 4;

    public static Player Of(Master master, Bot bot)
    {
        var player = new Player { Id = bot.id, Name = bot.name, FactionId = bot.factionId, Symbol = bot.symbol };
        foreach (var character in bot.characters) Add(master, player, character, bot.strength * NodesByStrength, bot.strength);
        return player;
    }

    public static void Add(Master master, Player player, BotCharacter character, int nodes, int strength)
    {
        // Ids are the same every time, and no player's thing has one as low.
        long Next() => player.Id * 100 + player.Characters.Count + player.Gear.Count + player.Cards.Count;
        var fighter = new Fighter { Id = Next(), MasterId = character.characterMasterId };
        player.Characters.Add(fighter);
        while (fighter.Nodes.Count < nodes && Growth.Open(master, fighter, fighter.Nodes).FirstOrDefault() is { } node) fighter.Nodes.Add(node.id);
        foreach (var piece in master.Characters[fighter.MasterId].initialBattleItems)
        {
            var most = master.Grades[master.Gear[piece.battleItemId].gradeId].maxLevel;
            player.Gear.Add(new Gear { Id = Next(), MasterId = piece.battleItemId, Level = Math.Min(strength, most), CharacterId = fighter.Id });
        }
        fighter.Look = Look(master, player, fighter);
        foreach (var skillId in character.skillIds)
        {
            var level = (strength + 2) / 3;
            while (level > 1 && master.Level(master.Skills[skillId], level) == null) level--;
            player.Cards.Add(new Card { Id = Next(), SkillId = skillId, Level = level, CharacterId = fighter.Id });
        }
    }

    /// <summary>Everybody dresses in his own way, and always in the same.</summary>
    static EquippedVisualBattleItemData Look(Master master, Player player, Fighter fighter)
    {
        var kind = master.Characters[fighter.MasterId];
        var body = master.Document.avatarMasters.Find(avatar => avatar.id == kind.avatarMasterId)?.avatarType;
        // Players of one strength have every tenth number, and still not the same clothes.
        var taste = player.Id + player.Id / 10;
        return new EquippedVisualBattleItemData(Pick(BattleItem.CategoryType.Glove, 3), Pick(BattleItem.CategoryType.Tops, 1), Pick(BattleItem.CategoryType.Bottoms, 5), Pick(BattleItem.CategoryType.Shoes, 7));

        int? Pick(BattleItem.CategoryType category, int step)
        {
            if (!kind.canChangeVisuals.Exists(slot => slot.categoryType == category && slot.canChange)) return null;
            var fitting = master.Gear.All.Where(gear => gear.categoryType == category && gear.avatarType == body && gear.canEquipCharacterMasterId == 0).ToList();
            return fitting.Count == 0 ? null : fitting[(int)(taste * step % fitting.Count)].id;
        }
    }
}
