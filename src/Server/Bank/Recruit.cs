using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

static class Recruit
{
    /// <summary>A character comes with its initial gear, its exclusive card and its emblem part.</summary>
    /// <returns>False when the player has it already.</returns>
    public static bool Join(World world, Player player, int masterId, DateTime now)
    {
        if (player.Characters.Exists(fighter => fighter.MasterId == masterId)) return false;
        var master = world.Master;
        var fighter = new Fighter { Id = world.Meta.NextId(), MasterId = masterId, TiredAt = now };
        player.Characters.Add(fighter);
        foreach (var piece in master.Characters[masterId].initialBattleItems)
            Outfitter.Make(world, player, piece.battleItemId, 1, now).CharacterId = fighter.Id;
        foreach (var skill in master.Skills.All.Where(skill => skill.usableType == Skill.UsableType.Character && skill.characterMasterId == masterId))
        {
            new Cards(world, player, now).Add(skill.id, 1);
            player.Cards.Find(card => card.SkillId == skill.id)!.CharacterId = fighter.Id;
            break;
        }
        foreach (var part in master.Symbols.All)
            if (part.receiveContextType == UserSymbol.ReceiveContextType.CharacterReceive && part.receiveContextValue1 == masterId) player.Symbols.TryAdd(part.id, now);
        return true;
    }
}
