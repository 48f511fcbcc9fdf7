/*
 * Slides a panel from y -300 up to 0 and marks the cells where a character of the own side may
 * return. Setup has to come first, as it stores the game master and puts the panel at its hidden
 * place. Show and Hide only choose the direction; UpdatePerFrame does the moving and settles the
 * state in Shown or Hided.
 */
using System;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Asks where the next character enters, and lets exactly those cells be tapped.</summary>
public sealed class BattleReservedCharacterLocating : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float HidedY = -300;
    /// <summary>
    /// Units per second: the 300 units of the way take about 0.3 seconds.
    /// </summary>
    const float YSpeed = 999.99994f;

    [Layout] UiRect panel = null!;

    IBattleControlsMaster? _gameMaster;
    State _state;
    float _y;

    public enum State { Hided = 0, Showing = 1, Shown = 2, Hiding = 3 }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => _gameMaster == null;

    public bool shown => _state is State.Showing or State.Shown;

    public void Setup(BattleSelectReservedWindow window, IBattleControlsMaster gameMaster)
    {
        (_gameMaster, _state) = (gameMaster, State.Hided);
        MoveTo(HidedY);
        panel.Object.Active = false;
    }

    public void Show()
    {
        panel.Object.Active = true;
        // Panel and state have to be set before UpdateTiles, which gives up unless the panel is
        // active and showing.
        _state = State.Showing;
        UpdateTiles();
        var (camera, cells) = (_gameMaster!.stageScene.cameraController, _gameMaster.logic.GetReturnPositions(forAlly: true).ToList());
        // The camera moves only if at least one cell is out of sight, and then to the mean of them
        // all: (2, 1) and (4, 3) give (3, 2). Without cells Exists is false, so Average, which
        // throws on an empty sequence, is not reached.
        if (cells.Exists(cell => !camera.IsBillboardVisible(cell.x, cell.y)))
            camera.LookBillboard((float)cells.Average(cell => cell.x), (float)cells.Average(cell => cell.y), float.MinValue);
    }

    public void UpdateTiles()
    {
        if (!panel.Object.Active || !shown) return;
        var window = _gameMaster!.actionButtonWindow;
        window.SetupSelectionMovingRange(_gameMaster.logic.GetReturnPositions(forAlly: true));
        window.ShowMoveRange(moveCamera: true);
    }

    /// <summary>
    /// The panel stays active until UpdatePerFrame has brought it down. If it is down already, the
    /// next frame ends in Hided at once.
    /// </summary>
    public void Hide() => _state = State.Hiding;

    public void UpdatePerFrame(float deltaTime)
    {
        if (_state == State.Showing)
        {
            // Arrival is tested before moving, so Shown comes one frame after y has reached 0.
            if (_y >= 0) _state = State.Shown;
            else MoveTo(Math.Min(0, _y + YSpeed * deltaTime));
        }
        else if (_state == State.Hiding)
        {
            if (_y > HidedY)
            {
                MoveTo(Math.Max(HidedY, _y - YSpeed * deltaTime));
                return;
            }
            _state = State.Hided;
            panel.Object.Active = false;
        }
    }

    public void Dispose() => _gameMaster = null;

    void MoveTo(float y)
    {
        _y = y;
        panel.SetAnchoredPositionY(y);
    }
}
