using System;
using System.Collections.Generic;
using System.Linq;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class CardTests
{
    static readonly Master Master = Library.Read(ShippedContent.Folder, new DateTime(2024, 1, 1));

    /// <summary>What a kind of effect leaves behind, on the one who plays the card or on the one whom it strikes. A new kind needs its line.</summary>
    static readonly Dictionary<SkillRuleKind, Func<Scene, bool>> Promises = new()
    {
        [SkillRuleKind.Attack] = scene => scene.Other.Hp < scene.OtherHp,
        [SkillRuleKind.Heal] = scene => scene.Other.Hp > scene.OtherHp || scene.Me.Hp > scene.MyHp,
        [SkillRuleKind.Barrier] = scene => scene.Other.Barrier + scene.Me.Barrier > 0,
        [SkillRuleKind.Status] = scene => scene.Everybody.Any(who => who.Conditions.Count > 0),
        [SkillRuleKind.Neutralize] = scene => scene.Everybody.Any(who => who.Conditions.Count == 0),
        [SkillRuleKind.SelfDamage] = scene => scene.Me.Hp < scene.MyHp,
        [SkillRuleKind.Push] = scene => Board.Distance(scene.Other.Cell, scene.MyCell) > Board.Distance(scene.OtherCell, scene.MyCell),
        [SkillRuleKind.Pull] = scene => Board.Distance(scene.Other.Cell, scene.MyCell) < Board.Distance(scene.OtherCell, scene.MyCell),
        [SkillRuleKind.Swap] = scene => scene.Other.Cell == scene.MyCell && scene.Me.Cell == scene.OtherCell,
        [SkillRuleKind.Move] = scene => scene.Me.Cell != scene.MyCell,
        [SkillRuleKind.Cover] = scene => scene.Other.Conditions.Exists(condition => condition.Partner == scene.Me.Id),
        [SkillRuleKind.Counter] = scene => scene.Everybody.Any(who => who.Conditions.Count > 0),
        [SkillRuleKind.Drain] = scene => scene.Me.Hp > scene.MyHp,
        [SkillRuleKind.AbsorbAp] = scene => scene.Other.Ap < Ap,
        [SkillRuleKind.Seal] = scene => scene.Other.Cards.Exists(card => card.Sealed > 0),
        [SkillRuleKind.Warning] = scene => scene.Me.Enemy!.Warned != null,
    };

    const int Ap = 4;

    public static TheoryData<SkillRuleKind> Kinds => [.. Enum.GetValues<SkillRuleKind>()];

    /// <summary>Somewhere on the board the first card of each kind does what its sentence says.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_card_does_what_it_promises(SkillRuleKind kind)
    {
        var rules = Master.World.skills.First(skill => skill.effects.Exists(effect => effect.kind == kind));
        var skill = Master.Skills[rules.skillId];
        var places = from x in Enumerable.Range(1, 4) from y in Enumerable.Range(1, 2) from dx in Enumerable.Range(-3, 7) from dy in Enumerable.Range(-1, 3) where (dx, dy) != (0, 0) select (new IntVector2(x, y), new IntVector2(x + dx, y + dy));
        Assert.True(places.Any(place => new Scene(kind, skill, place.Item1, place.Item2) is { IsPlayed: true } scene && Promises[kind](scene)), $"{skill.name} ({skill.id})");
    }

    /// <summary>Only the fighters of a lesson begin with certain cards.</summary>
    [Theory]
    [InlineData(201, 8)]
    [InlineData(101, 4)]
    public void Every_card_of_a_deck_can_be_in_the_first_hand(int questId, int cards)
    {
        var sparring = new Sparring(Master, 1);
        var player = sparring.Party(1, 11001, 23001, 32001);
        var leaders = Enumerable.Range(0, 50).Select(_ => new QuestMaker(Master, sparring.Dice).Make(Master.Quests[questId], player, player.Characters).Combatants[0]);
        Assert.Equal(cards, leaders.SelectMany(leader => leader.Cards.Where(card => Hand.Holds(leader, card))).DistinctBy(card => card.SkillId).Count());
    }

    [Fact]
    public void A_card_is_as_strong_in_a_fight_as_in_the_deck()
    {
        var sparring = new Sparring(Master, 1);
        var player = sparring.Party(1, 11001, 23001, 42001);
        var bout = new QuestMaker(Master, sparring.Dice).Make(Master.Quests[201], player, player.Characters);
        foreach (var (hero, card) in new BoutView(Master, bout).Fighters(Battle.OrderSequence.First).SelectMany(hero => hero.availableSkills.Select(card => (hero.characterMasterId, card))))
        {
            var shown = CardView.Of(Master, player, player.Cards.Find(own => own.SkillId == card.skillId)!);
            var suits = Master.Document.skillCharacterBonusMasters.Find(row => row.skillId == card.skillId)?.characterMasterId == hero;
            var ratio = card.skillValueType == Skill.ValueType.Heal ? Master.Document.characterMasters.Find(row => row.id == hero)!.healHpCorrectionRatio : 1;
            var strength = (suits ? shown.skillValue : shown.skillValueBase) is { } value ? (int?)MathF.Round(value * ratio) : null;
            Assert.Equal((card.skillId, strength), (card.skillId, card.skillValue));
        }
    }

    [Fact]
    public void A_card_is_offered_as_strong_as_it_comes() =>
        Assert.All(Master.Document.collectionCards, card => Assert.Equal(CardView.Value(Master.SkillValues[card.skillId], card.skillLevel), card.skillValue));

    /// <summary>Two of a quest, wounded, and one card.</summary>
    sealed class Scene
    {
        public Scene(SkillRuleKind kind, SkillData skill, IntVector2 mine, IntVector2 other)
        {
            var sparring = new Sparring(Master, 1);
            var player = sparring.Party(3, 11001, 23001, 32001);
            var bout = new QuestMaker(Master, sparring.Dice).Make(Master.Quests[204], player, player.Characters);
            var referee = new Referee(Master, sparring.Dice, bout, new DateTime(2024, 1, 3));
            var isFriendly = skill.targetType is Skill.TargetType.Ally or Skill.TargetType.AllyExceptSelf or Skill.TargetType.AllAllies or Skill.TargetType.AllAlliesExceptSelf;
            var (heroes, foes) = (bout.Combatants.FindAll(who => who.Enemy == null), bout.Combatants.FindAll(who => who.Enemy != null));
            (Me, Other) = kind == SkillRuleKind.Warning ? (foes[0], heroes[0]) : (heroes[0], isFriendly ? heroes[1] : foes[0]);
            foreach (var who in bout.Combatants) who.Status = who == Me || who == Other ? BattleCharacter.Status.Active : BattleCharacter.Status.Waiting;
            if (!referee.Board.IsUsable(mine) || !referee.Board.IsUsable(other)) return;
            Me.Stand(mine);
            Other.Stand(other);
            foreach (var who in Everybody)
            {
                (who.Hp, who.Ap) = (who.MaxHp / 2, who == Me ? 10 - Ap + skill.consumeAp : Ap);
                if (kind == SkillRuleKind.Neutralize) who.Conditions.Add(new Condition { Type = BattleCharacter.SkillEffectType.PowerDebuff, Amount = 1, Turns = 2 });
            }
            (MyHp, OtherHp, MyCell, OtherCell) = (Me.Hp, Other.Hp, mine, other);
            var card = new Muster(Master).Card(999, skill.id, 1);
            Me.Cards.Insert(0, card);
            var aim = skill.targetType is Skill.TargetType.Self ? mine : other;
            if (kind == SkillRuleKind.Move) aim = new IntVector2(mine.x + 1, mine.y);
            if (kind == SkillRuleKind.Move && !referee.Board.IsFree(aim)) return;
            referee.Perform(Me, card, aim, 0, false);
            IsPlayed = true;
        }

        public bool IsPlayed { get; }
        public Combatant Me { get; }
        public Combatant Other { get; }
        public Combatant[] Everybody => [Me, Other];
        public int MyHp { get; }
        public int OtherHp { get; }
        public IntVector2 MyCell { get; }
        public IntVector2 OtherCell { get; }
    }
}
