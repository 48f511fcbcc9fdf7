using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// A player's pin: it tells an ally where to go. It rests in its slot, lies on a cell, or hangs on a finger. In quests the player sends
/// computer players with pins; online everybody has a flag, and moves only his own.
/// </summary>
public sealed partial class BattleNaviIcon : Component, IPerFrameUpdatableComponent, IFocusable
{
    const float RaycastDisabledAlpha = 0.5f;
    const float Gray = 0.5f;

    [Layout] SpriteRenderer? picture = null!;
    [Layout] SpriteRenderer flash = null!;
    [Layout] BoxCollider touchArea = null!;
    [Layout] Sprite? redPinSprite = null, bluePinSprite = null, pinFlashSprite = null;
    [Layout] Sprite? redFlagSprite = null, blueFlagSprite = null, yellowFlagSprite = null, flagFlashSprite = null;

    IBattleNaviManager _manager = null!;
    Camera _camera2d = null!, _camera3d = null!;
    UiRect? _uiRectTransform;
    UiRect _homeRect = null!;
    BattleCoreCharacter? _owner, _target;
    Vector3 _originalColliderSize, _originalColliderCenter;
    State _state = State.Hide;
    float _uiPlaneDistance, _cameraEulerAngleX, _time, _endTime;
    int _x, _y;
    bool _controllable, _gray, _forTutorial, _isFlag;

    public enum State { Stage = 0, Home = 1, Drag = 2, Hide = 3 }

    public BattleCoreCharacter.ThemeColor themeColor { get; private set; }

    /// <summary>Tapped at home: the next tapped cell is its goal.</summary>
    public bool selected { get; private set; }

    public bool dragging => _state == State.Drag;

    /// <summary>The player has put it somewhere.</summary>
    public bool isPlaced => _controllable && _state == State.Stage;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => picture == null;

    public bool isFocusable => _state == State.Home;

    /// <param name="uiRectTransform">Its slot; null for a pin without a home.</param>
    /// <param name="uiPlaneDistance">From the board's camera, where a picture is as large as on the interface.</param>
    /// <param name="homeRect">All slots together: dropped there, a pin goes home.</param>
    public void Setup(
        Battle.Type battleType, BattleCoreCharacter.ThemeColor themeColor, Camera camera2d, Camera camera3d, UiRect? uiRectTransform,
        float uiPlaneDistance, IBattleNaviManager manager, UiRect homeRect, bool forTutorial)
    {
        (this.themeColor, _camera2d, _camera3d, _uiRectTransform, _uiPlaneDistance) = (themeColor, camera2d, camera3d, uiRectTransform, uiPlaneDistance);
        (_manager, _homeRect, _forTutorial, _isFlag) = (manager, homeRect, forTutorial, battleType == Battle.Type.Gvg);
        (_originalColliderSize, _originalColliderCenter) = (touchArea.Size, touchArea.Center);
        picture!.ReplaceSprite((_isFlag, themeColor) switch
        {
            (true, BattleCoreCharacter.ThemeColor.AllyRed) => redFlagSprite,
            (true, BattleCoreCharacter.ThemeColor.AllyBlue) => blueFlagSprite,
            (true, BattleCoreCharacter.ThemeColor.SelfYellow) => yellowFlagSprite,
            (false, BattleCoreCharacter.ThemeColor.AllyRed) => redPinSprite,
            (false, BattleCoreCharacter.ThemeColor.AllyBlue) => bluePinSprite,
            _ => null,
        });
        flash.ReplaceSprite(_isFlag ? flagFlashSprite : pinFlashSprite);
        _controllable = !forTutorial && (!_isFlag || themeColor == BattleCoreCharacter.ThemeColor.SelfYellow);
        Hide();
        UpdateRaycast();
    }

    public void UpdateBillboard(float cameraEulerAngleX)
    {
        _cameraEulerAngleX = cameraEulerAngleX;
        Placement.LocalAngles = new Vector3(cameraEulerAngleX, 0, 0);
    }

    /// <summary>Whom it sends. It stands at once where he has been sent already.</summary>
    public void SetOwner(BattleCoreCharacter owner, BattleLogic logic)
    {
        _owner = owner;
        if (!_isFlag && !owner.IsActive())
        {
            Hide();
            return;
        }
        owner.GetNaviTargetPosition(out var x, out var y, logic);
        if (_manager.IsInStage(x, y))
        {
            Put(x, y);
            UpdatePut(1);
        }
        else if (_controllable) Home(immediately: true);
        else Hide();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (_state == State.Stage && _time <= _endTime) UpdatePut(deltaTime);
        else if (_state == State.Drag) ProcessDrag();
        else if (_state == State.Home) UpdateHome(deltaTime);
    }

    public float GetFocusDiameter() => 150;

    public Vector3 GetFocusCenter() => _uiRectTransform == null ? default : MathUtil.GetWorldPositionInRect(_uiRectTransform, 0.7f, 1) + new Vector3(0, 0.2f, 0);

    public Vector2 GetScreenPoint() => _camera2d.WorldToScreen(GetFocusCenter()) is var point ? new Vector2(point.X, point.Y) : default;

    public void OnHighlight() => SetGray(false);

    /// <summary>The tutorial means something else: it takes no touch.</summary>
    public void OnUnhighlight() => SetGray(true);

    public void Dispose() => picture = null;

    /// <summary>It is no pin before it has a colour.</summary>
    protected override void OnCreate() => picture!.Enabled = flash.Enabled = touchArea.Enabled = false;

    void SetGray(bool value)
    {
        _gray = value;
        UpdateRaycast();
    }

    void SetState(State newState)
    {
        var isNew = _state != newState;
        _state = newState;
        flash.Color = Color.White with { A = 0 };
        if (!isNew) return;
        UpdateRaycast();
        _manager.OnIconStateChange(themeColor, newState);
        if (newState != State.Home) Unselect();
    }

    void UpdateRaycast()
    {
        touchArea.Enabled = _controllable && !_gray && _state != State.Hide;
        var light = _gray ? Gray : 1;
        picture!.Color = new Color(light, light, light, _forTutorial || _controllable && !touchArea.Enabled ? RaycastDisabledAlpha : 1);
    }

    void SetVisible(bool visible) => picture!.Enabled = flash.Enabled = visible;

    void SetOrder(int order) => (picture!.Order, flash.Order) = (order, order + 1);
}
