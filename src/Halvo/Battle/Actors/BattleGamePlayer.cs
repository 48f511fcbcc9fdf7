#pragma warning disable CS0169, CS0414
using System;
using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The actor of one fighter on the board: his figure and all that hangs on it.</summary>
public sealed partial class BattleGamePlayer : Component, IHighlightable, IPerFrameUpdatableComponent
{
    /// <summary>The duration follows from the distance.</summary>
    public const float DefaultMoveDuration = float.MinValue;

    static readonly IntVector2 UnsetCell = new(BattleUtil.UnsetCell, BattleUtil.UnsetCell);

    [Layout] BattleAvatarShadow? avatarShadowTemplate;
    [Layout] BattleAvatarFire? avatarFireTemplate;

    readonly List<Color> _overwriteColors = [];
    readonly Dictionary<PassiveEffect.Type, int> _passiveEffectCountDict = [];
    IBattleGameMaster? _gameMaster;
    HalvoAvatarController _avatarController = null!;
    BattleGamePlayerMoveController _moveController = null!;
    BattleTopAvatarStatus? _topAvatarStatus;
    BattleInvokeButton? _invokeButton;
    BattleAvatarShadow? _avatarShadow;
    BattleAvatarFire? _avatarFire;
    BattleEffecter _battleEffecter = null!;
    UserCoroutineExecutor _coroutineExecutor = null!;
    IntVector2 _viewPosition = UnsetCell;
    bool _willBeKnockedOut;
    Sequence? _blendColorTween;
    Sequence? _flashWhiteSeq;
    bool _skillStateEffectShown;
    bool _moveStateEffectShown;
    AdditionalAttackState _additionalAttackToLeftState;
    AdditionalAttackState _additionalAttackToRightState;
    AdditionalAttackState _additionalAttackPerformerState;
    ExpirableState _expirableState;

    public enum AdditionalAttackState { Idle = 0, Ready = 1, Decided = 2 }

    public enum ExpirableState { None = 0, StopMoveSeconds = 1 }

    /// <summary>Null before the first <see cref="CoSetCharacter"/>; whoever finds the actor in a list finds somebody here.</summary>
    public BattleCoreCharacter character { get; private set; } = null!;

    public HalvoAvatarController avatarController => _avatarController;

    /// <summary>The cell on which the actor is shown, not always that of the character. Unset beside the board.</summary>
    public IntVector2 viewPosition => _viewPosition;

    public Vector3 worldPosition => _avatarController.Placement.Position;

    public bool isKnockedOutInView { get; private set; }

    /// <summary>False while the figure stands on a panel of the interface.</summary>
    public bool onStage { get; private set; }

    /// <summary>Of the own side only.</summary>
    public Sprite? faceSprite { get; private set; }

    /// <summary>The last move that was played has not been agreed to yet.</summary>
    public bool afterPreMove { get; set; }

    public IOverAvatarUiLocator emoticonLocator { get; private set; } = null!;

    public IOverAvatarUiLocator skillReadyAnimationLocator { get; private set; } = null!;

    public IOverAvatarUiLocator topAvatarStatusLocator { get; private set; } = null!;

    public IOverAvatarUiLocator invokeButtonLocator { get; private set; } = null!;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => _gameMaster == null;

    public void Setup(IBattleGameMaster gameMaster) => _gameMaster = gameMaster;

    public IEnumerator CoSetCharacter(BattleCoreCharacter newCharacter) { yield break; }

    public UserCoroutine StartUserCoroutine(IEnumerator enumerator) => _coroutineExecutor.Start(enumerator);

    public void StopUserCoroutine(UserCoroutine routine) => _coroutineExecutor.Stop(routine);

    public bool IsMoving() => false;

    public bool Validate() => true;

    public void Move(int toX, int toY, Action? onMoveDidFinish) { }

    public void Move(int toX, int toY, float duration, bool keepDirection, Action? onMoveDidFinish) { }

    public void MoveImmediately(int toX, int toY) { }

    public void MoveImmediately(IntVector2 to) => MoveImmediately(to.x, to.y);

    public void MoveForBattle(int toX, int toY, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish) { }

    public void Jump(int toX, int toY, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish) { }

    public void SetViewPosition(int x, int y) => _viewPosition = new IntVector2(x, y);

    public void SetViewPosition(IntVector2 position) => _viewPosition = position;

    public void ResetViewPosition() => _viewPosition = UnsetCell;

    public void SetAvatarOnUi(Vector3 screenPosition, float scale, int sortingOrder, bool directionIsLeft, bool clearAllAbnormalStatus) { }

    public void SetAvatarPositionOnUi(Vector3 screenPosition) { }

    public void SetAvatarOnStage() { }

    public void LookForward() { }

    public void LookCenter() { }

    public void LookClosestEnemy() { }

    public void OnHighlight() { }

    public void OnUnhighlight() { }

    public void ResetColor() { }

    public void Darken() { }

    public void SetTargetColorForRangeView() { }

    public void SetTargetColorForTutorial() { }

    public void StartBlendColorAnimation(float duration, params Color[] colors) { }

    public void StopBlendColorAnimation() { }

    public void SetAvatarShadowEnable(bool enabled) { }

    public void SetAvatarTopStatusCleanness(bool cleanness) { }

    public void SetAvatarTimeScale(float timeScale) { }

    public void ForbidAutoIndicator() { }

    public void SetRangeBlockBalloonEnabled(bool enabled) { }

    public void ShowInvokeButton(bool withGo, BattleInvokeButton.Label label) { }

    public void HideInvokeButton() { }

    public void OnInvokeButtonClick(Vector2 screenPosition) { }

    public bool IsInvokeButtonClickable() => false;

    public Vector3 GetInvokeButtonWorldPosition() => Vector3.Zero;

    public void PlaySkillReady(SkillData skill) { }

    public void UpdatePerFrame(float deltaTime) { }

    public void DisposeAvatarAccessories() { }

    public void Dispose() => _gameMaster = null;
}
