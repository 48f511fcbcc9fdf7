/*
 * Owns a stage scene with its figures and shows skills, motions, effects and ranges on it. Create
 * has to end first, since the other methods find the figures by fixed numbers in _players.
 * PlayMotion, PlayEffect, Play and ShowRange begin with Arrange, which stops what is running and
 * puts everybody in place. Play then starts CoPlay, which dresses the performer, sets up a
 * ViewedSkillUnit and starts the routines of its blocks. These are kept in _parts, so that Stop
 * can end them and OnUpdate can see when one has failed.
 */
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The board of a battle with seven figures who show any skill: the performer, three targets, two helpers and one who covers.</summary>
public sealed partial class DebugSkillStage : Component
{
    /// <summary>
    /// Places in _players: the targets are 1 to 3, the helpers 4 and 5.
    /// </summary>
    const int Performer = 0, Target = 1, Helper = 4, Coverer = 6;
    const float CameraDistance = 13.5f;

    /// <summary>
    /// The length decides how many figures are loaded. The first entry is also the performer's
    /// build when neither a character nor a skill decides it.
    /// </summary>
    static readonly Character.AvatarType[] bodies = [Character.AvatarType.Medium, Character.AvatarType.Large, Character.AvatarType.Medium, Character.AvatarType.Girl,
        Character.AvatarType.Girl, Character.AvatarType.Medium, Character.AvatarType.Large];

    readonly List<DebugSkillGamePlayer> _players = [];
    readonly List<Routine> _parts = [];
    BattleStageScene _scene = null!;
    BattleEffectController _effects = null!;
    ViewedSkillUnit? _unit;
    BattleRangeView? _range;
    /// <summary>
    /// The effect that was last shown alone, kept so that Stop can end it.
    /// </summary>
    BattleEffectGroup? _shown;
    UiRect _flyingRoot = null!;

    /// <summary>Of a whole blow.</summary>
    public int damage { get; set; } = 999;

    /// <summary>What the skill does to its target besides.</summary>
    public List<BattleCharacter.SkillEffectType> skillEffects { get; set; } = [];

    /// <summary>
    /// Null until somebody has been chosen; the performer then has only a build.
    /// </summary>
    public DebugCharacterMasterData? chosenCharacter => _players[Performer].charaMasterData;

    /// <summary>
    /// Still false while the performer is being dressed, because the unit is made after that.
    /// </summary>
    public bool isPlaying => _unit != null;

    public IReadOnlyList<SkeletonMotion> motions => _players[Performer].avatarController.avatar?.skeletonAnimation?.Skeleton?.Data.Motions ?? [];

    /// <summary>The figures are there when the operation has ended.</summary>
    /// <param name="flyingRoot">Holds the numbers.</param>
    public Operation Create(UiRect flyingRoot)
    {
        _flyingRoot = flyingRoot;
        _scene = SceneObject.Instantiate<BattleStageScene>(Layouts.Get("Battle/Stage/BattleStageScene")!);
        _effects = _scene.CreateEffectController();
        StartRoutine(_scene.CoLoad(new BattleCoreStage(MasterData.stages.First(), MasterData.stagebackgrounds.First()), false));
        foreach (var camera in _scene.Object.GetAllBelow<Camera>())
        {
            camera.Placement.Angles = new Vector3(BattleCameraController.DefaultAngleX, 0, 0);
            // Goes back 13.5 from a point on the board, against the direction of view, so that
            // this point stays in the middle of the picture. The angles must be set before, as
            // Forward depends on them.
            camera.Placement.Position = BattleUtil.ToWorldPosition(3.5f, 1.2f) - Vector3.Normalize(camera.Placement.Forward) * CameraDistance;
        }
        return Operation.WaitAll(bodies.Select(body => (Operation)HalvoAvatarController.CreateAsync(new SkillPreviewCharacterRenderingData(body)).OnCompleted(Take)).ToList());
    }

    /// <summary>A motion of the performer alone.</summary>
    public void PlayMotion(string name, in DebugSkillDeformationData mode)
    {
        Arrange(mode);
        var figure = _players[Performer].avatarController;
        // He returns to idling when the motion has run once.
        figure.avatar?.PlayAnimationWithName(name, completedOneTime: () => figure.PlayIdleAnimation(true));
    }

    /// <summary>An effect of skills alone, on the target.</summary>
    public void PlayEffect(BattleSkillEffectData data, in DebugSkillDeformationData mode)
    {
        Arrange(mode);
        var group = _shown = new BattleEffectGroup();
        _effects.Obtain(data).OnCompleted(obtained =>
        {
            // By the time the effect is there, _shown may already hold another group. The captured
            // group is therefore asked, and an effect that it does not take is not played.
            if (obtained.Result is not { } effect || !group.Take(effect)) return;
            effect.WarmUp(data, _players[Target].avatarController, isFor3dStage: true);
            effect.Play(data, 0, isPlaySe: true);
        });
    }

    public void Play(SkillData skill, DebugSkillDeformationData mode)
    {
        Arrange(mode);
        // Has to follow Arrange, whose Stop would end the new routine at once.
        _parts.Add(StartRoutine(CoPlay(skill, mode)));
    }

    /// <summary>The performer becomes somebody else, in his own clothes.</summary>
    public void Choose(DebugCharacterMasterData who, in DebugSkillDeformationData mode)
    {
        var performer = _players[Performer];
        (performer.charaMasterData, performer.tops, performer.bottoms, performer.shoes, performer.glove) = (who, null, null, null, null);
        // The new character is already set here, so Dress finds him and needs no skill.
        Arrange(mode);
        Dress(null);
    }

    /// <summary>What does not fit makes him somebody whom it fits.</summary>
    public void Wear(BattleItemData item, in DebugSkillDeformationData mode)
    {
        // Choose takes off all four items, so it has to come before the new one is put on. Some
        // character must have the build of the item, as First throws otherwise.
        if (chosenCharacter?.avatarMaster?.avatarType != item.avatarType)
            Choose(new DebugCharacterMasterData(MasterData.charactermasters.First(character => character.avatarMaster?.avatarType == item.avatarType)), mode);
        var performer = _players[Performer];
        if (item.categoryType == BattleItem.CategoryType.Tops) performer.tops = item;
        else if (item.categoryType == BattleItem.CategoryType.Bottoms) performer.bottoms = item;
        else if (item.categoryType == BattleItem.CategoryType.Shoes) performer.shoes = item;
        else if (item.categoryType == BattleItem.CategoryType.Glove) performer.glove = item;
        Arrange(mode);
        Dress(null);
    }

    /// <summary>The cells that the performer can reach with it.</summary>
    public void ShowRange(SkillData skill, in DebugSkillDeformationData mode)
    {
        Arrange(mode);
        // Made at the first need and kept until OnDestroy. Stop only hides what it shows.
        _range ??= _scene.CreateRangeView(new ViewedSkillUnit(_scene, mode));
        _range.ShowAttackWarning(new Cell(_players[Performer]), skill, isMyOrder: false);
    }

    /// <summary>Everybody goes to his place, whatever he was doing.</summary>
    public void Arrange(in DebugSkillDeformationData mode)
    {
        // Comes first, or a running skill could go on moving figures that have just been placed.
        Stop();
        var (from, to) = (mode.performerPosition, mode.targetablePosition);
        // The performer's place is one to the right of the target, and the helpers follow, since
        // their places are counted from it.
        if (mode.nearToTarget) from = new IntVector2(to.x + 1, to.y);
        Place(Performer, from.x, from.y, to);
        Place(Target, to.x, to.y, from);
        // Those who are not needed get a place too, but are then put outside the screen. With the
        // performer at (4, 1) and the target at (3, 1), the other targets stand at (3, 0) and (3,
        // 2), the helpers at (5, 0) and (5, 2), and the one who covers at (2, 1).
        var isMany = mode.targetMode == DebugSkillDeformationData.TargetMode.Multiple;
        Place(Target + 1, to.x, to.y - 1, from, isMany);
        Place(Target + 2, to.x, to.y + 1, from, isMany);
        Place(Helper, from.x + 1, from.y - 1, to, mode.additionalAttack);
        Place(Helper + 1, from.x + 1, from.y + 1, to, mode.additionalAttack);
        Place(Coverer, to.x - 1, to.y, from, mode.cover);
    }

    protected override void OnUpdate()
    {
        if (_scene.IsGone()) return;
        _range?.UpdatePerFrame(Time.Delta);
        _scene.stage?.UpdatePerFrame(Time.Delta, _scene.camera3d.Placement.Position.X);
        // A part that has broken down would keep all others waiting.
        if (_parts.Exists(static part => part.Error != null)) Stop();
    }

    protected override void OnDestroy()
    {
        // Stop still uses the performer and the range view, so it runs before they are destroyed.
        Stop();
        _range?.Dispose();
        foreach (var player in _players) HalvoAvatarController.Destroy(player.avatarController);
        _players.Clear();
        if (_scene.IsGone()) return;
        _effects.DestroyAll();
        _effects.Dispose();
        _scene.Object.Destroy();
    }

    void Take(Operation<HalvoAvatarController> made)
    {
        // A failed load adds no figure, and Place passes over numbers that do not exist.
        if (!made.Success) return;
        var figure = made.Result;
        // A load can outlast the stage. Nobody would then own the figure, so it is destroyed here.
        if (this.IsGone())
        {
            HalvoAvatarController.Destroy(figure);
            return;
        }
        figure.Object.SetParent(_scene.Object);
        var player = figure.Object.Add<DebugSkillGamePlayer>();
        player.avatarController = figure;
        player.flyingObjController = SceneObject.Instantiate(Layouts.Get("Battle/BattleFlyingObjectController")!, _flyingRoot.Object).Get<BattleFlyingObjectController>();
        _players.Add(player);
        // Counted after the figure has been added, so ids begin at 1 and are one more than the
        // place in the list.
        player.id = _players.Count;
    }

    void Place(int number, int x, int y, IntVector2 facing, bool isThere = true)
    {
        if (number >= _players.Count) return;
        var player = _players[number];
        var figure = player.avatarController;
        // A skill may have left the figure hidden, dying, coloured or turned, so all of this is
        // set back before it is placed.
        figure.Object.Active = true;
        figure.isDying = false;
        figure.SetOverwriteColor(null);
        figure.UpdateBillboard(BattleCameraController.DefaultAngleX);
        player.SetPosition(x, y);
        figure.LookAt(BattleUtil.ToWorldPosition(facing.x, facing.y));
        figure.PlayIdleAnimation(true);
        if (!isThere) figure.PutOutsideScreen();
    }

    void Stop()
    {
        foreach (var part in _parts) part.Stop();
        _parts.Clear();
        _shown?.End();
        // OnDestroy can come before a figure has been loaded, and without a performer there is no
        // cell to name.
        if (_players.Count > 0) _range?.HideAttackWarning(new Cell(_players[Performer]));
        var unit = _unit;
        _unit = null;
        if (unit == null) return;
        // The callback sets _unit to null. It is taken off before Reset, so that an old unit can
        // never clear the one that comes after it.
        unit.onSkillAnimationEnd = null;
        unit.Reset();
    }

    /// <summary>Without a choice the performer has the build of those who own the skill.</summary>
    Operation Dress(SkillData? skill)
    {
        var performer = _players[Performer];
        // A chosen character decides alone, together with the items he wears. The skill counts
        // only while charaMasterData is null.
        return performer.avatarController.ApplyRenderingDataAsync(performer.charaMasterData is { } who ? new DebugCharacterRenderingData(who, performer.chosenItems)
            : new SkillPreviewCharacterRenderingData(skill == null ? bodies[Performer] : SkillPreviewCharacterRenderingData.TransferJobIdToAvatarType(skill)));
    }

    IEnumerator CoPlay(SkillData skill, DebugSkillDeformationData mode)
    {
        var performer = _players[Performer];
        // The unit is set up only when the new looks are complete. A Stop during this wait ends
        // the routine before any unit exists.
        var dressing = Dress(skill);
        while (!dressing.IsCompleted) yield return null;
        performer.SetPosition(performer.positionX, performer.positionY);
        var unit = _unit = new ViewedSkillUnit(_scene, mode);
        unit.onSkillAnimationEnd = _ => _unit = null;
        var (type, value) = StrengthOf(mode.skillValueMode);
        var targets = TargetsOf(skill, mode);
        // The end of a range is left out, so this gives figures 4 and 5. Without targets there are
        // neither helpers nor anybody who covers, whatever the conditions say.
        var helpers = mode.additionalAttack && targets.Length > 0 ? _players[Helper..Coverer] : [];
        var coverer = mode.cover && targets.Length > 0 ? _players[Coverer] : null;
        unit.Setup(performer, targets, helpers, coverer, skill, type, value, MakeEffects(skill, mode, performer, targets, helpers, coverer), _effects);
        // Runs over a copy, because a block added to the dictionary while the routines start would
        // break the loop. Blocks without a routine are passed over.
        foreach (var block in unit.blockDictionary.Values.ToArray())
            if (block.coStartEnumerator is { } part) _parts.Add(StartRoutine(part));
    }

    /// <summary>Somebody as the marks on the board know him.</summary>
    sealed class Cell(DebugSkillGamePlayer player) : IBattleCharacterState
    {
        public int ap => 0;

        /// <summary>
        /// Read from the figure at each call, so it follows him when he moves.
        /// </summary>
        public IntVector2 position => new(player.positionX, player.positionY);

        public long id => player.id;

        public Battle.OrderSequence orderSequence => Battle.OrderSequence.First;

        public List<BattleCharacterSkillEffectData> skillEffects { get; } = [];

        public BattleCharacter.Status status => BattleCharacter.Status.Active;
    }
}
