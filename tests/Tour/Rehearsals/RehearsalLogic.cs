/*
 * Sets up a battle of three against three with fixed fighters, places and gauges, and answers the
 * questions the stage asks of its logic. The constructor does all the work: it builds the teams,
 * mirrors places if asked, gives out colours and begins turn 3. Its clock stands at the Unix
 * epoch, so time within the order moves only when a script sets Seconds. It also writes to static
 * members of BattleUtil, which Rehearsal.Dispose resets, so two of these cannot be used side by
 * side.
 */
using System;
using System.Collections;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour;

/// <summary>The mirror of a battle that no server leads: everybody does what the script of a stop says.</summary>
public sealed class RehearsalLogic : BattleLogic
{
    public const long Me = 1;

    const int Ren = 11001, Gou = 23001, Momo = 32001, Shizuku = 42001;

    readonly bool isOnline, isMirrored;

    /// <param name="isOnline">Between players; these can be mirrored, so that the own side always stands on the left.</param>
    public RehearsalLogic(int stageId = 1, int backgroundId = 1, bool isOnline = false, bool isMirrored = false)
        : base(Me, new Callbacks { onMove = _ => { }, onSkill = _ => { }, onBurst = _ => { } }, () => DateTime.UnixEpoch, hideNameAndGears: false)
    {
        (this.isOnline, this.isMirrored) = (isOnline, isMirrored);
        var ours = new[] { Ally(Me, Ren, "レン太", 3, 2), Ally(2, Momo, "もも缶", 2, 1), Ally(3, Gou, "ゴウ番長", 1, 3) };
        // Online the rivals are player characters like the own team, otherwise quest enemies. Both
        // use ids 4 to 6 on the same squares, so a script can address them alike.
        var theirs = isOnline ? new BattleTeam("かれら", Battle.OrderSequence.Second, 2, [Ally(4, Shizuku, "しずく氏", 6, 1), Ally(5, Gou, "てつお", 5, 2), Ally(6, Ren, "カイザー", 7, 3)], false)
            : new BattleTeam("かれら", Battle.OrderSequence.Second, 2, [Foe(4, 901002, 6, 1), Foe(5, 901003, 5, 2), Foe(6, 910000104, 7, 3)]);
        Setup(10, stageId, backgroundId, new BattleTeam("われら", Battle.OrderSequence.First, 1, ours, false), theirs, null);
        // Swaps the sides by reflecting x about 3.5: 3 becomes 4 and 6 becomes 1, while y stays.
        // Must come after Setup, which provides the characters.
        if (isMirrored)
            foreach (var one in characters) one.SetPosition(7 - one.position.x, one.position.y);
        myCharacter!.SetThemeColor(BattleCoreCharacter.ThemeColor.SelfYellow);
        var colour = BattleCoreCharacter.ThemeColor.AllyRed;
        // Friends take consecutive values of the enum from AllyRed on, in the order in which they
        // are returned.
        foreach (var friend in GetFriendsExceptMe()) friend.SetThemeColor(colour++);
        UpdateTurn(3, Battle.OrderSequence.First);
        BattleUtil.StageSizeX = () => stageSizeX;
        BattleUtil.isXInverted = isMirrored;
    }

    public override Battle.Type battleType => isOnline ? Battle.Type.Gvg : Battle.Type.Pve;

    public override bool isArena => false;

    public override bool isChallenge => false;

    public override bool isXFlipNeeded => isMirrored;

    public override float secondsUntilOrderEnd => 30;

    public override float secondsSinceOrderStart => Seconds;

    public override int questId => 1000;

    /// <summary>Of the running order.</summary>
    public float Seconds { get; set; } = 10;

    /// <summary>In a quest: all enemies have fallen, and three others are there.</summary>
    public void BringNextWave(long firstId) =>
        enemyTeam!.SetCharacters([Foe(firstId, 901001, 5, 0), Foe(firstId + 1, 901004, 6, 1), Foe(firstId + 2, 910000303, 7, 2)]);

    public override void RequestBurst() { }

    /// <summary>
    /// Grants the move at once and moves nobody; a script that wants the fighter elsewhere has to
    /// do that itself.
    /// </summary>
    protected override IEnumerator CoRequestMoveInternal(RetVal ret, int x, int y)
    {
        ret.Succeed();
        yield break;
    }

    protected override IEnumerator CoRequestSkillInternal(RetVal ret, BattleCharacterSkillData battleCharacterSkill, int targetSquareX, int targetSquareY)
    {
        ret.Succeed();
        yield break;
    }

    /// <summary>
    /// Health falls with the id so that the gauges differ: id 1 has 840 of 1000, id 3 has 720. From
    /// id 15 on it would no longer be above zero.
    /// </summary>
    public static BattleCharacterData Ally(long id, int character, string name, int x, int y) => new()
    {
        id = id, userId = id, characterMasterId = character, level = 30, name = name, status = BattleCharacter.Status.Active, isLeader = true,
        currentHp = 900 - (int)id * 60, maxHp = 1000, currentAp = 6, position = new PointData { x = x, y = y }, moveCoolTimeMs = 8000,
        skillEffects = [], passiveEffects = [], availableSkills = [],
    };

    /// <summary>
    /// Only the last digit of the id lowers the health, so later waves may have high ids: 4 and 14
    /// both get 660.
    /// </summary>
    static QuestEnemyData Foe(long id, long master, int x, int y) => new()
    {
        id = id, enemyMasterId = master, status = BattleCharacter.Status.Active, isLeader = master == 910000303, currentHp = 900 - (int)id % 10 * 60, maxHp = 1000, currentAp = 6,
        position = new PointData { x = x, y = y }, moveCoolTimeMs = 8000, skillEffects = [], passiveEffects = [],
    };
}
