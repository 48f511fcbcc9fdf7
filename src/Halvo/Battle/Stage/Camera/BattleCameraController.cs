using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lets the camera of the board glide to what callers and fingers want to see, within limits.</summary>
public sealed partial class BattleCameraController : IPerFrameUpdatable
{
    public const float DefaultAngleX = 60;
    public const float DefaultFieldOfViewY = 28;
    public const float DefaultBillboardHeight = 1.8f;
    const float DefaultInterpolationSpeed = 4;
    const float Ln10 = 2.30259f;

    static State? _currentStateOnDispose;

    Camera? _camera;
    readonly Camera _stageCamera;
    readonly BattleStageCollider _collider;
    readonly IStageSizeProvider _stageSizeProvider;
    readonly Vector3 _unitForwardVector;
    BattleCameraLimits _limits;
    State _goalState, _currentState, _savedState;
    Vector2 _dragVelocity;

    /// <summary>Where two fingers have put the camera.</summary>
    float _chosenHeight;

    static BattleCameraController() => EngineHost.Reset += () => _currentStateOnDispose = null;

    public BattleCameraController(Camera camera, BattleStageCollider collider, IStageSizeProvider stageSizeProvider, Camera stageCamera)
    {
        (_camera, _collider, _stageSizeProvider, _stageCamera) = (camera, collider, stageSizeProvider, stageCamera);
        camera.FieldOfView = DefaultFieldOfViewY;
        UpdateStageSize();
        camera.Placement.Angles = new Vector3(DefaultAngleX, 0, 0);
        _unitForwardVector = Vector3.Normalize(camera.Placement.Forward);
        ResetStates();
    }

    /// <summary>Where the camera is, and its vertical angle in degrees.</summary>
    public record struct State(Vector3 position, float fieldOfViewY);

    /// <summary>Applied to every new goal.</summary>
    public bool limitEnabled { get; set; } = true;

    public bool userControlEnabled { get; set; } = true;

    /// <summary>In one second the way that is left shrinks by so many powers of ten.</summary>
    public float interpolationSpeed { get; set; } = DefaultInterpolationSpeed;

    public float defaultInterpolationSpeed { get; set; } = DefaultInterpolationSpeed;

    /// <summary>Taken where a caller gives a negative height.</summary>
    public float defaultBillboardHeight { get; set; } = DefaultBillboardHeight;

    public float cameraX => _currentState.position.X;

    public bool IsDisposed => _camera == null;

    public void ResetInterpolationSpeed() => interpolationSpeed = defaultInterpolationSpeed;

    /// <summary>The board has another size.</summary>
    public void UpdateStageSize() => _limits = new BattleCameraLimits(_stageSizeProvider.stageSizeX, _stageSizeProvider.stageSizeY);

    public void ResetStates()
    {
        _goalState.fieldOfViewY = _currentState.fieldOfViewY = DefaultFieldOfViewY;
        var (x, y) = (_stageSizeProvider.stageSizeX * 0.5f, _stageSizeProvider.stageSizeY * 0.5f);
        FocusBox(x - 1, x + 1, y - 1, y + 1);
    }

    public void Save() => _savedState = _currentState;

    /// <summary>Glides back to where it was at <see cref="Save"/>.</summary>
    public void Load() => _goalState = _savedState;

    public void FinishInterpolation() => _currentState = _goalState;

    /// <summary>The last battle's camera left its place to the next one.</summary>
    public static bool IsSavedOnDispose() => _currentStateOnDispose != null;

    public static void ClearSavedOnDispose() => _currentStateOnDispose = null;

    public void LoadSavedOnDispose()
    {
        _goalState = _currentState = _currentStateOnDispose!.Value;
        _currentStateOnDispose = null;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (userControlEnabled && !BattleTutorialManager.IsCameraScrollLocked) UpdateUserControl(deltaTime);
        UpdateInterpolation(deltaTime);
        var place = _camera!.Placement;
        (place.LocalPosition, _camera.FieldOfView) = (_currentState.position, _currentState.fieldOfViewY);
        // This one hangs on nothing that shakes.
        (_stageCamera.Placement.Position, _stageCamera.Placement.Rotation, _stageCamera.FieldOfView) = (place.LocalPosition, place.LocalRotation, _camera.FieldOfView);
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        _currentStateOnDispose = _currentState;
        _camera = null;
    }

    void UpdateInterpolation(float deltaTime)
    {
        var left = MathF.Exp(-interpolationSpeed * deltaTime * Ln10);
        _currentState = new State(
            _goalState.position - (_goalState.position - _currentState.position) * left,
            _goalState.fieldOfViewY - (_goalState.fieldOfViewY - _currentState.fieldOfViewY) * left);
    }

    /// <summary>What is no place at all leaves the goal as it is.</summary>
    void SetGoal(Vector3 position)
    {
        if (!float.IsFinite(position.X + position.Y + position.Z)) return;
        _goalState.position = limitEnabled ? _limits.Apply(position, _goalState.fieldOfViewY) : position;
    }
}
