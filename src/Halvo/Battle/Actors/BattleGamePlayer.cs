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
    static readonly IntVector2 UnsetCell = new(BattleUtil.UnsetCell, BattleUtil.UnsetCell);
    static readonly Vector3 defaultScale = Vector3.One;

    [Layout] BattleAvatarShadow? avatarShadowTemplate = null;
    [Layout] BattleAvatarFire? avatarFireTemplate = null;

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
    bool _skillStateEffectShown;
    bool _moveStateEffectShown;
    AdditionalAttackState _additionalAttackToLeftState;
    AdditionalAttackState _additionalAttackToRightState;
    AdditionalAttackState _additionalAttackPerformerState;
    ExpirableState _expirableState;

    public enum AdditionalAttackState { Idle = 0, Ready = 1, Decided = 2 }

    public enum ExpirableState { None = 0, StopMoveSeconds = 1 }

    /// <summary>Whoever finds the actor among the players finds somebody here.</summary>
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

    public void Setup(IBattleGameMaster gameMaster)
    {
        Debug.Assert(_gameMaster == null, "An actor is set up once.");
        onStage = true;
        _gameMaster = gameMaster;
        _coroutineExecutor = new UserCoroutineExecutor();
        _avatarController = HalvoAvatarController.Create();
        _avatarController.isDistant = true;
        _avatarController.Object.SetParent(Object);
        _avatarController.PutOutsideScreen();
        _avatarController.Placement.LocalScale = defaultScale;
        _moveController = new BattleGamePlayerMoveController(_avatarController, this, null);
        _avatarShadow = SceneObject.Instantiate(avatarShadowTemplate!, Object);
        _avatarShadow.Setup(_avatarController.Placement, BattleStage.SortingOrder.AvatarShadow);
        _battleEffecter = new BattleEffecter(gameMaster.effectController, _avatarController);
        emoticonLocator = new UiLocator(this, offsetX: 1, offsetY: 1.75f);
        skillReadyAnimationLocator = new UiLocator(this, offsetY: 1, stayAtFirstPosition: true);
        topAvatarStatusLocator = new UiLocator(this, offsetX: 1, offsetY: 1.72f);
        invokeButtonLocator = new UiLocator(this, offsetY: 2.12f, isCellRelative: true);
    }

    /// <summary>Actions run their routines on the actor that they are about.</summary>
    public UserCoroutine StartUserCoroutine(IEnumerator enumerator) => _coroutineExecutor.Start(enumerator);

    public void StopUserCoroutine(UserCoroutine routine) => _coroutineExecutor.Stop(routine);

    public Texture? GetAvatarTexture() => _avatarController.GetAvatarTexture();

    /// <summary>Gives back and removes all but the figure itself.</summary>
    public void DisposeAvatarAccessories()
    {
        if (_topAvatarStatus != null) _gameMaster?.overAvatarUiManager?.Release(topAvatarStatusLocator, _topAvatarStatus);
        _topAvatarStatus = null;
        HideInvokeButton();
        _avatarShadow?.Dispose();
        _avatarShadow?.Object.Destroy();
        _avatarFire?.Dispose();
        _avatarFire?.Object.Destroy();
        (_avatarShadow, _avatarFire) = (null, null);
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        StopBlendColorAnimation();
        _moveController.Dispose();
        DisposeAvatarAccessories();
        _battleEffecter.Dispose();
        HalvoAvatarController.Destroy(_avatarController);
        _coroutineExecutor.Dispose();
        (avatarShadowTemplate, avatarFireTemplate, character, _gameMaster) = (null, null, null!, null);
    }
}
