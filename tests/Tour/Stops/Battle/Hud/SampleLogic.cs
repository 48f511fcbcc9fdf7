using System;
using System.Collections;
using System.Linq;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour.Stops.Battle.Hud;

using Battle = Halvo.Models.Data.Battle;

/// <summary>A battle that nobody decides: people, clocks and turns are what a sample says.</summary>
public sealed class SampleLogic : BattleLogic
{
    const int Street = 1;

    readonly bool arena;

    public SampleLogic(Battle.Type type, BattleTeam friends, BattleTeam enemies, bool arena = false) : base(1, new Callbacks { onMove = _ => { }, onSkill = _ => { }, onBurst = _ => { } }, () => DateTime.Now, arena)
    {
        (battleType, this.arena) = (type, arena);
        Setup(type == Battle.Type.Gvg ? 10 : null, Street, Street, friends, enemies, null);
        UpdateTurn(3, Battle.OrderSequence.First);
        UpdateMyMovingRange(CharacterMasterData.Get(Cast.Ren)!.movingRange);
        foreach (var (character, i) in friendTeam!.GetCharacters().Select((character, i) => (character, i)))
            character.SetThemeColor(IsSelf(character) ? BattleCoreCharacter.ThemeColor.SelfYellow : (BattleCoreCharacter.ThemeColor)(i % 2));
    }

    public override Battle.Type battleType { get; }
    public override bool isArena => arena;
    public override bool isChallenge => false;
    public override int questId => battleType == Battle.Type.Pve ? Quest : base.questId;
    public int Quest { get; init; } = 201;
    public override int scoreTotal => 2460;
    public override QuestBattleStartDisplayData? questBattleStartDisplayData => battleType == Battle.Type.Pve ? new() { factionId = 5, npcId = 8001, enemyDescription = "紫月衆の門番・\n鬼塚剛" } : null;
    public override int currentWaveNumber => 3;
    public override int? finalWaveNumber => 3;
    public override Battle.WinningRequirementType winningRequirementType => Battle.WinningRequirementType.KnockOutLeader;
    public override float secondsUntilOrderEnd => SecondsLeft;
    public override float secondsSinceOrderStart => 40 - SecondsLeft;
    public float SecondsLeft { get; set; } = 18.5f;
    public bool Paused { get; private set; }

    public override void TrySetPause(bool paused) => Paused = paused;

    public override bool IsPaused() => Paused;

    public override void RequestBurst() { }

    public override void EndOrder() { }

    public override void Retire() => isSettled = true;

    protected override IEnumerator CoRequestMoveInternal(RetVal ret, int x, int y) { yield break; }

    protected override IEnumerator CoRequestSkillInternal(RetVal ret, BattleCharacterSkillData battleCharacterSkill, int targetSquareX, int targetSquareY) { yield break; }

    public static BattleTeam Team(string name, Battle.OrderSequence order, int faction, params BattleCharacterData[] people) => new(name, order, faction, people, false);

    public static BattleTeam Foes(params QuestEnemyData[] foes) => new("", Battle.OrderSequence.Second, 100, foes);

    public static BattleCharacterData Player(long user, int master, string name, int x, int y, int hp, int max, int barrier = 0, bool isAi = false) => new()
    {
        id = user, userId = user, characterMasterId = master, level = 20, name = name, status = BattleCharacter.Status.Active, position = new PointData(x, y),
        currentHp = hp, maxHp = max, currentBarrier = barrier, currentAp = 6, isAIModeOn = isAi, isLeader = true, skillEffects = [], passiveEffects = [], availableSkills = [], moveCoolTimeMs = 9000,
    };

    public static QuestEnemyData Foe(long id, int master, int x, int y, int hp, int max, bool isBoss = false) => new()
    {
        id = 100 + id, enemyMasterId = master, status = BattleCharacter.Status.Active, position = new PointData(x, y), currentHp = hp, maxHp = max, isLeader = isBoss, skillEffects = [], passiveEffects = [],
        dropCoin = isBoss ? 1000 : 120, dropCommonSoul = 2, dropItemType = isBoss ? Battle.DropItemType.Rare : Battle.DropItemType.Normal, moveCoolTimeMs = 9000,
    };
}
