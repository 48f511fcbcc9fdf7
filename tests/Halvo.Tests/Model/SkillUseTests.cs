using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Model;

/// <summary>
/// Boards are drawn: P the performer, a an ally, e an opponent, the target in a capital. The skill reaches two cells to
/// either side.
/// </summary>
public sealed class SkillUseTests : HostTest
{
    const int Reach = 2;

    /// <summary>yes, or no for the target's sake (type), or because it is too far away or somebody stands between (out).</summary>
    const string Table = """
                             P     P.A   P.E   P..A  P..E  PeA   PeE   PaE
        Ally                 yes   yes   type  out   type  out   type  type
        AllyExceptSelf       type  yes   type  out   type  out   type  type
        Opponent             type  type  yes   type  out   type  out   yes
        All                  yes   yes   yes   out   out   out   out   yes
        AllExceptSelf        type  yes   yes   out   out   out   out   yes
        AllAllies            yes   yes   type  out   type  out   type  type
        AllAlliesExceptSelf  type  yes   type  out   type  out   type  type
        AllOpponents         type  type  yes   type  out   type  out   yes
        Self                 yes   type  type  type  type  type  type  type
        Counter              type  type  type  type  type  type  type  type
        Square               type  type  type  type  type  type  type  type
        """;

    [Fact]
    public void TypeRangeAndLineOfSightDecideWhoIsATarget()
    {
        var lines = Table.Split('\n').Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        foreach (var line in lines.Skip(1))
        {
            var skill = MakeSkill(Enum.Parse<Skill.TargetType>(line[0]));
            Assert.Equal(string.Join(' ', line), string.Join(' ', lines[0].Select(drawing => Judge(skill, new Board(drawing))).Prepend(line[0])));
        }

        static string Judge(SkillData skill, Board board)
        {
            if (skill.InspectTargettabilityTo(board.Performer, board.Target, board, out var reason)) return "yes";
            return reason == SkillData.UntargetableReason.TargetTypeUnfulfilled ? "type" : "out";
        }
    }

    [Theory]
    [InlineData(Skill.EffectType.Cover, "P.A", BattleCharacter.SkillEffectType.Covered, false)]
    [InlineData(Skill.EffectType.SwapPosition, "P.A", BattleCharacter.SkillEffectType.MoveForbidden, false)]
    [InlineData(Skill.EffectType.SwapPosition, "P.A", BattleCharacter.SkillEffectType.Covered, true)]
    [InlineData(Skill.EffectType.HealHp, "P.A", BattleCharacter.SkillEffectType.MoveForbidden, true)]
    public void EffectsOnTheTargetForbidSomeSkills(Skill.EffectType effect, string drawing, BattleCharacter.SkillEffectType on, bool usable)
    {
        var board = new Board(drawing);
        board.Target.skillEffects.Add(BattleCharacterSkillEffectData.Create(on));
        var result = MakeSkill(Skill.TargetType.AllyExceptSelf, effect).InspectTargettabilityToAny(board, board.Performer, out var reason);
        Assert.Equal((usable, usable ? SkillData.UntargetableReason.Unknown : SkillData.UntargetableReason.SkillEffectUnfulfilled), (result, reason));
    }

    [Theory]
    [InlineData("aaPe", BattleCharacter.SkillEffectType.AttackBuff, null, BattleCharacterSkillData.State.NoTarget)]
    [InlineData("aaPe.", BattleCharacter.SkillEffectType.AttackBuff, null, BattleCharacterSkillData.State.Invokable)]
    [InlineData("P.", BattleCharacter.SkillEffectType.MoveForbidden, null, BattleCharacterSkillData.State.SkillEffectUnfulfilled)]
    [InlineData("P.", BattleCharacter.SkillEffectType.MoveStopped, null, BattleCharacterSkillData.State.SkillEffectUnfulfilled)]
    [InlineData("P.", BattleCharacter.SkillEffectType.MoveStopped, true, BattleCharacterSkillData.State.Invokable)]
    public void MovingNeedsAFreeCellAndFreeFeet(string drawing, BattleCharacter.SkillEffectType held, bool? isExpired, BattleCharacterSkillData.State expected)
    {
        var board = new Board(drawing);
        board.Performer.skillEffects.Add(new BattleCharacterSkillEffectData { type = held, isExpirated = isExpired });
        Assert.Equal(expected, Card(MakeSkill(Skill.TargetType.Square, Skill.EffectType.Move)).InspectState(board, board.Performer));
    }

    [Fact]
    public void CardNamesTheFirstOfItsHindrances()
    {
        var skill = MakeSkill(Skill.TargetType.Opponent);
        (skill.usableType, skill.consumeAp) = (Skill.UsableType.Character, 3);
        var card = Card(skill);
        (card.availableType, card.waitTurnNumber) = (Skill.AvailableType.Unavailable, 1);
        var board = new Board("P..E");

        Assert.Equal(BattleCharacterSkillData.State.NotInHand, State());
        card.availableType = Skill.AvailableType.Sealing;
        Assert.Equal(BattleCharacterSkillData.State.SkillSealed, State());
        card.availableType = Skill.AvailableType.UnavailableByTrigger;
        Assert.Equal(BattleCharacterSkillData.State.CharacterSkillUsed, State());
        card.waitTurnNumber = 0;
        Assert.Equal(BattleCharacterSkillData.State.UnavailableByTrigger, State());
        card.availableType = Skill.AvailableType.Available;
        Assert.Equal(BattleCharacterSkillData.State.ApShortage, State());
        board.Performer.ap = 3;
        Assert.Equal(BattleCharacterSkillData.State.NoTarget, State());
        board.Target.position = new IntVector2(1, 0);
        Assert.Equal(BattleCharacterSkillData.State.Invokable, State());

        BattleCharacterSkillData.State State() => card.InspectState(board, board.Performer);
    }

    static SkillData MakeSkill(Skill.TargetType type, Skill.EffectType effect = Skill.EffectType.Attack)
    {
        var skill = new SkillData { id = 1, targetType = type, effectTypes = [effect], skillEffectRangeMasterId = 1 };
        skill.SetEffectRangeMaster(new SkillEffectRangeMasterData
        {
            targetableRange = new TargetableRangeData { rangeInfo = [[.. Enumerable.Repeat(1, 2 * Reach + 1)]] },
            effectRanges = [EffectRangeData.Create(1, 1)],
        });
        return skill;
    }

    static BattleCharacterSkillData Card(SkillData skill)
    {
        new List<SkillData> { skill }.CreateTable();
        return new BattleCharacterSkillData { skillId = skill.id, availableType = Skill.AvailableType.Available };
    }

    sealed class Board : IBattleBoard
    {
        readonly List<Fighter> fighters = [];

        public Board(string drawing)
        {
            for (var x = 0; x < drawing.Length; x++)
                if (char.IsLetter(drawing[x]))
                    fighters.Add(new Fighter(drawing[x], new IntVector2(x, 0)));
            stageSizeX = drawing.Length;
            Performer = fighters.Find(fighter => fighter.Letter == 'P')!;
            Target = fighters.Find(fighter => fighter.Letter is 'A' or 'E') ?? Performer;
        }

        public Fighter Performer { get; }
        public Fighter Target { get; }
        public int stageSizeX { get; }
        public int stageSizeY => 1;
        public MovingRangeData? myMovingRange => null;

        public IBattleCharacterState? FindCharacterByPosition(int x, int y) => fighters.Find(fighter => fighter.position == new IntVector2(x, y));

        public IReadOnlyList<IBattleCharacterState> GetActiveCharacters() => fighters;

        public bool IsMovable(int x, int y) => true;
    }

    sealed class Fighter(char letter, IntVector2 place) : IBattleCharacterState
    {
        public char Letter => letter;
        public int ap { get; set; }
        public IntVector2 position { get; set; } = place;
        public long id { get; } = letter * 100 + place.x;
        public Battle.OrderSequence orderSequence => letter is 'e' or 'E' ? Battle.OrderSequence.Second : Battle.OrderSequence.First;
        public List<BattleCharacterSkillEffectData> skillEffects { get; } = [];
        public BattleCharacter.Status status => BattleCharacter.Status.Active;
    }
}
