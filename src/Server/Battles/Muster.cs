using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Makes the people of a battle, from the characters of players and from the enemies of quests.</summary>
sealed class Muster(Master master)
{
    public const int StartAp = 5;

    /// <summary>Cards are numbered by their holder: no two in a battle have the same id.</summary>
    const int MostCards = 100;

    public Combatant Fighter(long id, Player owner, Fighter fighter, Battle.OrderSequence side, IntVector2 cell)
    {
        var (values, kind) = (FighterView.Of(master, owner, fighter), master.Characters[fighter.MasterId]);
        var combatant = new Combatant
        {
            Id = id,
            Side = side,
            Name = NameOf(kind.npcId),
            UserId = owner.Id,
            MasterId = fighter.MasterId,
            Ap = StartAp,
            DamageRatio = kind.giveDamageCorrectionRatio,
            HealRatio = kind.healHpCorrectionRatio,
            MovingRangeId = kind.movingRangeId,
            Pace = kind.moveCoolTimeMs,
            Traits = Traits(owner.Gear.FindAll(gear => gear.CharacterId == fighter.Id)),
            Cards = Deck(id, owner, fighter),
            Player = new PlayerPart
            {
                CharacterId = fighter.Id, Level = fighter.Level, Outfit = values.equippedBattleItem, Look = values.equippedVisualBattleItem,
            },
        };
        int Raised(int value, PassiveEffect.Type by) => value * (100 + (combatant.Has(by)?.Amount ?? 0)) / 100;
        Strengthen(combatant, Raised(values.hp, PassiveEffect.Type.RaiseHp), Raised(values.power, PassiveEffect.Type.RaisePower),
            Raised(values.technique, PassiveEffect.Type.RaiseTechnique), Raised(values.defense, PassiveEffect.Type.RaiseDefense));
        combatant.Barrier = combatant.MaxHp * (combatant.Has(PassiveEffect.Type.Barrier)?.Amount ?? 0) / 100;
        combatant.Stand(cell);
        return combatant;
    }

    /// <summary>A character that a quest lends, with the gear it has from birth.</summary>
    public Combatant Lent(long id, long userId, QuestFighter lent, IntVector2 cell)
    {
        var owner = new Player { Id = userId };
        var fighter = new Fighter { Id = id, MasterId = lent.characterMasterId };
        owner.Characters.Add(fighter);
        while (fighter.Level < lent.level && Growth.Open(master, fighter, fighter.Nodes).FirstOrDefault() is { } node) fighter.Nodes.Add(node.id);
        foreach (var piece in master.Characters[fighter.MasterId].initialBattleItems)
            owner.Gear.Add(new Gear { Id = owner.Gear.Count + 1, MasterId = piece.battleItemId, CharacterId = id });
        foreach (var skillId in lent.skillIds) owner.Cards.Add(new Card { SkillId = skillId, CharacterId = id });
        return Fighter(id, owner, fighter, Battle.OrderSequence.First, cell);
    }

    public Combatant Enemy(long id, QuestEnemy enemy, int wave)
    {
        var (kind, rules) = (master.Enemies[(int)enemy.enemyMasterId], master.EnemyValues[(int)enemy.enemyMasterId]);
        var combatant = new Combatant
        {
            Id = id,
            Side = Battle.OrderSequence.Second,
            Status = wave == 1 && !enemy.isReinforcement ? BattleCharacter.Status.Active : BattleCharacter.Status.Waiting,
            Name = kind.name,
            IsLeader = enemy.isLeader,
            MasterId = enemy.enemyMasterId,
            Ap = StartAp,
            DamageRatio = kind.giveDamageCorrectionRatio,
            HealRatio = kind.healHpCorrectionRatio,
            MovingRangeId = kind.movingRangeId,
            Pace = rules.moveCoolTimeMs,
            Cards = rules.skillIds.Select((skillId, place) => Card(id * MostCards + place, skillId, 1)).ToList(),
            Enemy = new EnemyPart
            {
                Wave = wave, IsReinforcement = enemy.isReinforcement, Calls = rules.callsReinforcements, Actions = Math.Max(1, rules.actions),
                Rages = rules.rages, Drop = enemy.dropItemType,
            },
        };
        int Strong(int value) => Math.Max(1, value * enemy.strength / 100);
        Strengthen(combatant, Strong(rules.hp), Strong(rules.power), Strong(rules.technique), rules.defense);
        combatant.Stand(new IntVector2(enemy.x, enemy.y));
        return combatant;
    }

    /// <summary>A card is stronger in the hands of the character it suits, and of nobody else.</summary>
    public HandCard Card(long id, int skillId, int level, int? holder = null)
    {
        var rules = master.SkillValues[skillId];
        return new HandCard
        {
            Id = id,
            SkillId = skillId,
            Level = level,
            IsExclusive = master.Skills[skillId].isCharacterSkill,
            ValueType = rules.valueType,
            Value = CardView.Value(rules, level, master.Document.skillCharacterBonusMasters.Exists(row => row.skillId == skillId && row.characterMasterId == holder)),
        };
    }

    static void Strengthen(Combatant combatant, int hp, int power, int technique, int defense)
    {
        (combatant.MaxHp, combatant.Hp) = (hp, hp);
        (combatant.Power, combatant.Technique, combatant.Defense) = (power, technique, defense);
    }

    /// <summary>The exclusive card first.</summary>
    List<HandCard> Deck(long id, Player owner, Fighter fighter) => owner.Cards.Where(card => card.CharacterId == fighter.Id)
        .OrderByDescending(card => master.Skills[card.SkillId].isCharacterSkill).Select((card, place) => Card(id * MostCards + place, card.SkillId, card.Level, fighter.MasterId)).ToList();

    /// <summary>The passive effects of worn gear; equal ones add up.</summary>
    List<Trait> Traits(List<Gear> worn)
    {
        var traits = new List<Trait>();
        foreach (var gear in worn)
            for (var slot = 1; slot <= 3; slot++)
            {
                if (master.Curves.Passive(master.Gear[gear.MasterId], gear.Id, gear.Level, slot) is not (> 0 and var level)) continue;
                var rules = master.Passives[level];
                var trait = traits.Find(trait => trait.Type == rules.type);
                if (trait == null) traits.Add(trait = new Trait { Type = rules.type });
                trait.Amount += rules.amount;
                // Those that keep something away, or keep somebody on his feet, do so a number of times.
                if (rules.type is >= PassiveEffect.Type.NullifyPowerDebuff and < PassiveEffect.Type.HpAbsorb or PassiveEffect.Type.Endure) trait.Count = trait.Amount;
            }
        return traits;
    }

    string NameOf(int npcId) => master.Document.npcs.Find(npc => npc.id == npcId)?.name ?? "";
}
