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
    const int Performer = 0, Target = 1, Helper = 4, Coverer = 6;
    const float CameraDistance = 13.5f;

    static readonly Character.AvatarType[] bodies = [Character.AvatarType.Medium, Character.AvatarType.Large, Character.AvatarType.Medium, Character.AvatarType.Girl,
        Character.AvatarType.Girl, Character.AvatarType.Medium, Character.AvatarType.Large];

    readonly List<DebugSkillGamePlayer> _players = [];
    readonly List<Routine> _parts = [];
    BattleStageScene _scene = null!;
    BattleEffectController _effects = null!;
    ViewedSkillUnit? _unit;

    public bool isPlaying => _unit != null;

    public IReadOnlyList<SkeletonMotion> motions => _players[Performer].avatarController.avatar?.skeletonAnimation?.Skeleton?.Data.Motions ?? [];

    /// <summary>The figures are there when the operation has ended.</summary>
    public Operation Create()
    {
        _scene = SceneObject.Instantiate<BattleStageScene>(Layouts.Get("Battle/Stage/BattleStageScene")!);
        _effects = _scene.CreateEffectController();
        StartRoutine(_scene.CoLoad(new BattleCoreStage(MasterData.stages.First(), MasterData.stagebackgrounds.First()), false));
        foreach (var camera in _scene.Object.GetAllBelow<Camera>())
        {
            camera.Placement.Angles = new Vector3(BattleCameraController.DefaultAngleX, 0, 0);
            camera.Placement.Position = BattleUtil.ToWorldPosition(3.5f, 1.2f) - Vector3.Normalize(camera.Placement.Forward) * CameraDistance;
        }
        return Operation.WaitAll(bodies.Select(body => (Operation)HalvoAvatarController.CreateAsync(new SkillPreviewCharacterRenderingData(body)).OnCompleted(Take)).ToList());
    }

    /// <summary>A motion of the performer alone.</summary>
    public void PlayMotion(string name, in DebugSkillDeformationData mode)
    {
        Arrange(mode);
        var figure = _players[Performer].avatarController;
        figure.avatar?.PlayAnimationWithName(name, completedOneTime: () => figure.PlayIdleAnimation(true));
    }

    public void Play(SkillData skill, DebugSkillDeformationData mode)
    {
        Arrange(mode);
        _parts.Add(StartRoutine(CoPlay(skill, mode)));
    }

    /// <summary>Everybody goes to his place, whatever he was doing.</summary>
    public void Arrange(in DebugSkillDeformationData mode)
    {
        Stop();
        var (from, to) = (mode.performerPosition, mode.targetablePosition);
        if (mode.nearToTarget) from = new IntVector2(to.x + 1, to.y);
        Place(Performer, from.x, from.y, to);
        Place(Target, to.x, to.y, from);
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
        _scene.stage?.UpdatePerFrame(Time.Delta, _scene.camera3d.Placement.Position.X);
        // A part that has broken down would keep all others waiting.
        if (_parts.Exists(static part => part.Error != null)) Stop();
    }

    protected override void OnDestroy()
    {
        Stop();
        foreach (var player in _players) HalvoAvatarController.Destroy(player.avatarController);
        _players.Clear();
        if (_scene.IsGone()) return;
        _effects.DestroyAll();
        _effects.Dispose();
        _scene.Object.Destroy();
    }

    void Take(Operation<HalvoAvatarController> made)
    {
        if (!made.Success) return;
        var figure = made.Result;
        if (this.IsGone())
        {
            HalvoAvatarController.Destroy(figure);
            return;
        }
        figure.Object.SetParent(_scene.Object);
        var player = figure.Object.Add<DebugSkillGamePlayer>();
        player.avatarController = figure;
        _players.Add(player);
        player.id = _players.Count;
    }

    void Place(int number, int x, int y, IntVector2 facing, bool isThere = true)
    {
        if (number >= _players.Count) return;
        var player = _players[number];
        var figure = player.avatarController;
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
        var unit = _unit;
        _unit = null;
        if (unit == null) return;
        unit.onSkillAnimationEnd = null;
        unit.Reset();
    }

    /// <summary>The performer has the build of those who own the skill.</summary>
    IEnumerator CoPlay(SkillData skill, DebugSkillDeformationData mode)
    {
        var performer = _players[Performer];
        var dressing = performer.avatarController.ApplyRenderingDataAsync(new SkillPreviewCharacterRenderingData(SkillPreviewCharacterRenderingData.TransferJobIdToAvatarType(skill)));
        while (!dressing.IsCompleted) yield return null;
        performer.SetPosition(performer.positionX, performer.positionY);
        var unit = _unit = new ViewedSkillUnit(_scene, mode.isCameraShake);
        unit.onSkillAnimationEnd = _ => _unit = null;
        var (type, value) = StrengthOf(mode.skillValueMode);
        var targets = TargetsOf(skill, mode);
        var helpers = mode.additionalAttack && targets.Length > 0 ? _players[Helper..Coverer] : [];
        var coverer = mode.cover && targets.Length > 0 ? _players[Coverer] : null;
        unit.Setup(performer, targets, helpers, coverer, skill, type, value, MakeEffects(skill, mode, performer, targets, helpers, coverer), _effects);
        foreach (var block in unit.blockDictionary.Values.ToArray())
            if (block.coStartEnumerator is { } part) _parts.Add(StartRoutine(part));
    }
}
