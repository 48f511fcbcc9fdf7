using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour;

/// <summary>The mirror of a battle that no server leads: everybody does what the script of a stop says.</summary>
public sealed class RehearsalLogic : BattleLogic
{
    public const long Me = 1;

    readonly bool isOnline, isMirrored;

    /// <param name="isOnline">Between players; these can be mirrored, so that the own side always stands on the left.</param>
    public RehearsalLogic(int stageId = 1, int backgroundId = 1, bool isOnline = false, bool isMirrored = false, int enemies = 3)
        : base(Me, new Callbacks { onMove = _ => { }, onSkill = _ => { }, onBurst = _ => { } }, () => DateTime.UnixEpoch, hideNameAndGears: false)
    {
        (this.isOnline, this.isMirrored) = (isOnline, isMirrored);
        var ours = new[] { Ally(Me, Cast.Ren, "レン太", 3, 2), Ally(2, Cast.Momo, "もも缶", 2, 1), Ally(3, Cast.Gou, "ゴウ番長", 1, 3) };
        var theirs = new[] { Rival(4, Cast.Shizuku, "しずく氏", 6, 1), Rival(5, Cast.Gou, "てつお", 5, 2), Rival(6, Cast.Ren, "カイザー", 7, 3) };
        if (isMirrored)
            foreach (var one in ours.Concat(theirs)) one.position.x = 7 - one.position.x;
        Setup(10, stageId, backgroundId, new BattleTeam("われら", Battle.OrderSequence.First, 1, ours, false), new BattleTeam("かれら", Battle.OrderSequence.Second, 2, theirs.Take(enemies), false), null);
        myCharacter!.SetThemeColor(BattleCoreCharacter.ThemeColor.SelfYellow);
        var colour = BattleCoreCharacter.ThemeColor.AllyRed;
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

    public override void RequestBurst() { }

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

    public static BattleCharacterData Ally(long id, int character, string name, int x, int y) => new()
    {
        id = id, userId = id, characterMasterId = character, level = 30, name = name, status = BattleCharacter.Status.Active, isLeader = true,
        currentHp = 900 - (int)id * 60, maxHp = 1000, currentAp = 6, position = new PointData { x = x, y = y }, moveCoolTimeMs = 8000,
        skillEffects = [], passiveEffects = [], availableSkills = [],
    };

    static BattleCharacterData Rival(long id, int character, string name, int x, int y) => Ally(id, character, name, x, y);
}
