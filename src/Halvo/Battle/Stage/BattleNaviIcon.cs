using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A player's pin: it tells an ally where to go. It rests in its slot, lies on a cell, or hangs on a finger.</summary>
public sealed partial class BattleNaviIcon : Component, IPerFrameUpdatableComponent, IFocusable, IPointerDown, IPointerUp, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    public enum State { Stage = 0, Home = 1, Drag = 2, Hide = 3 }

    public BattleCoreCharacter.ThemeColor themeColor { get; set; }
    public bool selected { get; set; }
    public bool dragging => false;
    public bool isFocusable => false;
    public SceneObject sceneObject => Object;
    public bool IsDisposed { get; private set; }

    public void Setup(Battle.Type battleType, BattleCoreCharacter.ThemeColor themeColor, Camera camera2d, Camera camera3d, UiRect? uiRectTransform, float uiPlaneDistance, IBattleNaviManager manager, UiRect homeRect, bool forTutorial) => this.themeColor = themeColor;
    public void UpdateBillboard(float cameraEulerAngleX) { }
    public void SetOwner(BattleCoreCharacter owner, BattleLogic logic) { }

    public void Put(int x, int y) { }
    public void Home(bool immediately) { }
    public void Hide() { }
    public void TrackTarget() { }
    public void OnKnockOut(BattleCoreCharacter knockedOut) { }
    public void OnReceive(BattleCoreCharacter sender, int? x, int? y) { }
    public void SetPosition(int x, int y) { }
    public void Unselect() { }
    public void DisableTapOnStage(int x, int y) { }
    public void EnableTapOnStage() { }

    public void OnPointerDown(Pointer pointer) { }
    public void OnPointerUp(Pointer pointer) { }
    public void OnPointerExit(Pointer pointer) { }
    /// <summary>Also called for a drag that began on the slot; it may have no pointer.</summary>
    public void OnBeginDrag(Pointer? pointer) { }
    public void OnDrag(Pointer pointer) { }
    public void OnEndDrag(Pointer? pointer) { }

    public float GetFocusDiameter() => 150;
    public Vector3 GetFocusCenter() => default;
    public Vector2 GetScreenPoint() => default;
    public void OnHighlight() { }
    public void OnUnhighlight() { }

    public void UpdatePerFrame(float deltaTime) { }
    public void Dispose() => IsDisposed = true;
}
