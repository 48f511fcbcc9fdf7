/*
 * Holds the settings of the board's camera and the calls through which others steer it. Limits,
 * finger control, speed and billboard height are plain values that callers may change at any time.
 * The speed exists twice, as the current one and as the default to return to. GetBillboardVector
 * is pure geometry and needs no instance.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lets the camera of the board glide to what callers and fingers want to see, within limits.</summary>
public sealed partial class BattleCameraController : IPerFrameUpdatable
{
    /// <summary>
    /// A value type: a kept state is a copy that later movement cannot change, and two are equal
    /// when position and angle are.
    /// </summary>
    public record struct State(Vector3 position, float fieldOfViewY);

    public BattleCameraController(Camera camera, BattleStageCollider collider, IStageSizeProvider stageSizeProvider, Camera stageCamera) { }

    public bool limitEnabled { get; set; } = true;
    public bool userControlEnabled { get; set; } = true;
    public float interpolationSpeed { get; set; } = 4;
    /// <summary>
    /// Setting this leaves interpolationSpeed as it is until ResetInterpolationSpeed copies it
    /// over.
    /// </summary>
    public float defaultInterpolationSpeed { get; set; } = 4;
    public float defaultBillboardHeight { get; set; } = 1.8f;
    public float cameraX => 0;
    public bool IsDisposed { get; private set; }

    public void ResetInterpolationSpeed() => interpolationSpeed = defaultInterpolationSpeed;
    public void SetScreenMargin(float up, float right, float down, float left) { }
    public void ResetScreenMargin() { }
    public void UpdateStageSize() { }
    public void ResetStates() { }

    public void FocusBox(float minX, float maxX, float minY, float maxY, float billboardHeight = -1) { }
    public void Focus(IEnumerable<BattleCoreCharacter> characters) { }
    public void Focus(BattleCoreCharacter character, float billboardHeight = -1) { }
    public void FocusCharacter(int x, int y, float billboardHeight = -1) { }
    public void Look(Vector3 worldPosition) { }
    public void Look(BattleCoreCharacter character, float billboardHeight = -1) { }
    public void LookBillboard(float x, float y, float billboardHeight = -1) { }
    public void LookDefault(BattleCoreCharacter myCharacter, IEnumerable<BattleCoreCharacter> characters) { }
    public void PutSphereInSight(Vector3 centre, float radius) { }
    public void PutCharacterInSight(float x, float y, float radius) { }
    public void PutInSight(BattleCoreCharacter character, float radius) { }
    public void MoveX(float dx) { }

    public void Save() { }
    public void Load() { }
    public void FinishInterpolation() { }
    public static bool IsSavedOnDispose() => false;
    public static void ClearSavedOnDispose() { }
    public void LoadSavedOnDispose() { }

    /// <summary>
    /// From the foot of a billboard to its top. The factors are the sine and cosine of 30 degrees,
    /// so the vector is as long as the height and rises 30 degrees from the ground: 1.8 gives about
    /// (0, 0.9, 1.56). A height of -1 is not replaced by the default here but turns the vector
    /// round.
    /// </summary>
    public static Vector3 GetBillboardVector(float height) => new(0, height * 0.49999997f, height * 0.86602545f);
    public Vector3 GetBillboardCenter(float x, float y, float height = -1) => default;
    public Vector3 GetCharacterCenter(BattleCoreCharacter character, float height = -1) => default;
    public bool IsVisible(BattleCoreCharacter character, float height = -1) => true;
    public bool IsBillboardVisible(float x, float y, float height = -1) => true;
    public bool IsTotallyVisible(float minX, float maxX, float minY, float maxY, float height) => true;

    public void UpdatePerFrame(float deltaTime) { }
    /// <summary>
    /// Can be repeated; the flag never goes back to false.
    /// </summary>
    public void Dispose() => IsDisposed = true;
}
