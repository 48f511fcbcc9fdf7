/*
 * Stands in for the server side of a battle by overriding the request methods of BattleLogic. Each
 * wish for a move, skill, entry, burst or talk is written to Asked; moves, skills and entries are
 * then granted or refused by Refuses after the delay in AnswersAfter. The constructor fills both
 * teams, the turn and the moving range from master data, so that data must be loaded first. Turns
 * change only when SetTurn is called.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour.Battles;

/// <summary>
/// A battle without a server: three friends against three, whose turn it is as one says, and wishes are granted or refused as one says.
/// It keeps a list of what it was asked.
/// </summary>
public sealed class SampleBattle : BattleLogic
{
    /// <summary>
    /// The user id given to the base class as the player's own. Fighter 1 carries it, and so do the
    /// two waiting characters.
    /// </summary>
    const long Me = 1;
    const int Stage = 1;

    /// <summary>
    /// Skill ids that Card turns into cards. Their values come out as 340, 120, 90 and, for the
    /// last one by the default branch, 160.
    /// </summary>
    public static readonly int[] Hand = [15101, 1002, 2004, 34002];

    bool hasOrder = true;

    public SampleBattle(Callbacks callbacks, Battle.Type type = Battle.Type.Gvg) : base(Me, callbacks, () => DateTime.UtcNow, hideNameAndGears: false)
    {
        battleType = type;
        var (ours, theirs) = (Battle.OrderSequence.First, Battle.OrderSequence.Second);
        var friends = new BattleTeam("夕焼け組", ours, 1,
        [
            Fighter(1, Me, "レン太", 11001, 3, 2, 6, Hand), Fighter(2, 2, "もも缶", 32001, 2, 1, 4, [1001]), Fighter(3, 3, "ゴウ番長", 23001, 1, 3, 7, [1001]),
            Waiting(7, "レン太", 42001), Waiting(8, "レン太", 32001),
        ], hideGears: false);
        var enemies = new BattleTeam("川向こう", theirs, 2,
        [
            Fighter(4, 4, "しずく氏", 42001, 6, 1, 3, [1001]), Fighter(5, 5, "てつお", 23001, 5, 2, 3, [1001]), Fighter(6, 6, "カイザー", 11001, 7, 3, 3, [1001]),
        ], hideGears: false);
        // Both teams go in here before the turn, the moving range and the colours are set, since
        // the colours are read back from friendTeam.
        Setup(10, Stage, MasterData.stagebackgrounds.First().id, friends, enemies, null);
        UpdateTurn(3, ours);
        UpdateMyMovingRange(MasterData.movingranges.First());
        var colours = new[] { BattleCoreCharacter.ThemeColor.SelfYellow, BattleCoreCharacter.ThemeColor.AllyRed, BattleCoreCharacter.ThemeColor.AllyBlue };
        // Zip ends with the shorter list, so at most three characters get a colour although the
        // team is built from five.
        foreach (var (character, colour) in friendTeam!.GetCharacters().Zip(colours)) character.SetThemeColor(colour);
        // This hook is static and holds on to this battle: a later battle replaces it, and
        // SampleGame.Dispose clears it.
        BattleUtil.StageSizeX = () => stageSizeX;
    }

    public List<string> Asked { get; } = [];

    /// <summary>What the server says to the next wishes.</summary>
    public bool Refuses { get; set; }

    /// <summary>Seconds that the server takes.</summary>
    public double AnswersAfter { get; set; }

    /// <summary>
    /// Does not run by itself: the turn stays at this second until somebody assigns another.
    /// </summary>
    public float Seconds { get; set; } = 12;

    public override Battle.Type battleType { get; }

    public override int scoreTotal => 2460;

    public override bool isArena => false;

    public override bool isChallenge => false;

    public override float secondsSinceOrderStart => Seconds;

    /// <summary>
    /// Counts down from a turn of 30 seconds, so the starting value of 12 leaves 18.
    /// </summary>
    public override float secondsUntilOrderEnd => hasOrder ? 30 - Seconds : 0;

    public void SetTurn(bool ours) => UpdateTurn(3, ours ? Battle.OrderSequence.First : Battle.OrderSequence.Second);

    public override void RequestBurst() => Asked.Add("burst");

    /// <summary>
    /// A target's name wins over the square, and without either the entry is "talk nothing". With
    /// no target and the square 2,3 it is "talk 2,3".
    /// </summary>
    public override void SendTalk(BattleCoreCharacter? target, int? x, int? y) => Asked.Add($"talk {target?.name ?? (x == null ? "nothing" : $"{x},{y}")}");

    public override Ardun.Operation SendEmoticonPublic(int publicEmoticonId) => Ardun.Operation.Completed;

    public override Ardun.Operation ToActiveSyncSelection(BattleCoreCharacter character) => Ardun.Operation.Completed;

    public override Ardun.Operation ToActive(BattleCoreCharacter character, int x, int y)
    {
        Asked.Add($"{character.name} enters at {x},{y}");
        var answer = new Ardun.OperationCompletionSource();
        // Waits at least 0.1 seconds even if AnswersAfter is 0, so the caller gets the operation
        // before it is settled. Refuses is read when the delay ends, so a change made meanwhile
        // still counts.
        Engine.Tweens.Delay(System.Math.Max(AnswersAfter, 0.1), () =>
        {
            if (Refuses) answer.SetException(new System.InvalidOperationException("refused"));
            else answer.SetCompleted();
        });
        return answer.Operation;
    }

    public override IEnumerable<IntVector2> GetReturnPositions(bool forAlly) => [new(0, 1), new(0, 2), new(0, 3), new(0, 4), new(1, 1)];

    protected override IEnumerator CoRequestMoveInternal(RetVal ret, int x, int y) => CoAnswer(ret, $"move {x},{y}");

    protected override IEnumerator CoRequestSkillInternal(RetVal ret, BattleCharacterSkillData battleCharacterSkill, int targetSquareX, int targetSquareY) =>
        CoAnswer(ret, $"{battleCharacterSkill.skill!.name} {targetSquareX},{targetSquareY}");

    /// <summary>
    /// As an iterator it writes the wish down at the first MoveNext, not when it is called. With
    /// AnswersAfter at 0 it answers in that same step; otherwise it reads Refuses only after the
    /// wait.
    /// </summary>
    IEnumerator CoAnswer(RetVal ret, string wish)
    {
        Asked.Add(wish);
        if (AnswersAfter > 0) yield return new Engine.WaitSeconds((float)AnswersAfter);
        if (Refuses) ret.Fail();
        else ret.Succeed();
    }

    static BattleCharacterData Fighter(long id, long user, string name, int character, int x, int y, int ap, int[] hand) => new()
    {
        id = id, userId = user, characterMasterId = character, level = 42, name = name, status = BattleCharacter.Status.Active,
        currentHp = 880, maxHp = 1000, currentAp = ap, position = new PointData { x = x, y = y }, skillEffects = [], passiveEffects = [],
        moveCoolTimeMs = 10000, initialMoveCoolTimeMs = 0, isLeader = true, availableSkills = [.. hand.Select(Card)],
    };

    static BattleCharacterData Waiting(long id, string name, int character)
    {
        // Starts from an active fighter of the player at 0,0 without action points, then takes
        // back the two values that differ for somebody in reserve.
        var data = Fighter(id, Me, name, character, 0, 0, 0, Hand);
        (data.status, data.isLeader) = (BattleCharacter.Status.Waiting, false);
        return data;
    }

    /// <summary>
    /// The skill must exist in the master data, as its entry is read here. Character skills count
    /// as Power; of the others 2004 is Heal, 34002 is Technique and the rest are Power.
    /// </summary>
    static BattleCharacterSkillData Card(int skill) => new()
    {
        id = skill, skillId = skill, skillLevel = 3, availableType = Skill.AvailableType.Available,
        skillValueType = SkillData.Get(skill)!.isCharacterSkill ? Skill.ValueType.Power : skill == 2004 ? Skill.ValueType.Heal : skill == 34002 ? Skill.ValueType.Technique : Skill.ValueType.Power,
        skillValue = skill switch { 15101 => 340, 1002 => 120, 2004 => 90, _ => 160 },
    };
}
