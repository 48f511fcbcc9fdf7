using System;
using System.Collections.Generic;
using System.Numerics;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>What is in the free part of the screen, that no bar and no card covers.</summary>
public sealed partial class BattleCameraController
{
    const float ReferenceScreenHeight = 640;

    static readonly (float up, float right, float down, float left) defaultMargin = (0, 0, 135, 0);

    (float up, float right, float down, float left) _margin = defaultMargin;

    /// <summary>Strips along the edges that stay free, on a screen that is 640 high.</summary>
    public void SetScreenMargin(float up, float right, float down, float left) => _margin = (up, right, down, left);

    public void ResetScreenMargin() => _margin = defaultMargin;

    /// <summary>From the feet to the head of whoever stands on the board: he leans back, towards the camera.</summary>
    public static Vector3 GetBillboardVector(float height) => new(0, height * 0.49999997f, height * 0.86602545f);

    public Vector3 GetBillboardCenter(float x, float y, float height = -1) =>
        BattleUtil.ToWorldPosition(x, y) + GetBillboardVector(height < 0 ? defaultBillboardHeight : height) * 0.5f;

    public Vector3 GetCharacterCenter(BattleCoreCharacter character, float height = -1) => GetBillboardCenter(character.position.x, character.position.y, height);

    public bool IsVisible(BattleCoreCharacter character, float height = -1) => IsVisible(_currentState, GetCharacterCenter(character, height));

    public bool IsBillboardVisible(float x, float y, float height = -1) => IsVisible(_currentState, GetBillboardCenter(x, y, height));

    public bool IsVisible(State state, float worldX, float worldZ) => IsVisible(state, new Vector3(worldX, 0, worldZ));

    public bool IsVisible(State state, Vector3 position)
    {
        GetFrustumTangents(state, out var minTanX, out var maxTanX, out var minTanY, out var maxTanY);
        return IsInView(TransformToView(position), minTanX, maxTanX, minTanY, maxTanY);
    }

    public bool IsTotallyVisible(float minX, float maxX, float minY, float maxY, float height)
    {
        GetWorldRect(out var left, out var right, out var near, out var far, minX, maxX, minY, maxY);
        return IsTotallyVisible(_currentState, left, right, near, far, height);
    }

    public bool IsTotallyVisible(State state, float minWorldX, float maxWorldX, float minWorldZ, float maxWorldZ, float height)
    {
        Span<Vector3> corners = stackalloc Vector3[8];
        GetCorners(corners, minWorldX, maxWorldX, minWorldZ, maxWorldZ, height);
        foreach (var corner in corners)
            if (!IsVisible(state, corner)) return false;
        return true;
    }

    public void GetFrustumTangents(State state, out float minTanX, out float maxTanX, out float minTanY, out float maxTanY)
    {
        var (tangent, aspect) = (TangentOf(state), _camera!.Aspect);
        var (halfX, halfY) = (aspect * ReferenceScreenHeight / 2, ReferenceScreenHeight / 2);
        (minTanX, maxTanX) = (-tangent * aspect * (halfX - _margin.left) / halfX, tangent * aspect * (halfX - _margin.right) / halfX);
        (minTanY, maxTanY) = (-tangent * (halfY - _margin.down) / halfY, tangent * (halfY - _margin.up) / halfY);
    }

    /// <summary>x right, y up, z away from the camera.</summary>
    public Vector3 TransformToView(Vector3 point) => Vector3.Transform(point, _camera!.ViewMatrix) * new Vector3(1, 1, -1);

    public Vector3 TransformVectorFromView(Vector3 vector) => _camera!.Placement.DirectionToWorld(vector);

    public static bool IsInView(Vector3 seen, float minTanX, float maxTanX, float minTanY, float maxTanY) =>
        seen.Z > 0 && seen.X >= minTanX * seen.Z && seen.X <= maxTanX * seen.Z && seen.Y >= minTanY * seen.Z && seen.Y <= maxTanY * seen.Z;

    public static float GetSignedDistanceToPlane(Vector3 point, Vector3 normal, float distance) => Vector3.Dot(point, normal) - distance;

    /// <summary>What cells cover, whichever way the board lies.</summary>
    public static void GetWorldRect(out float minX, out float maxX, out float minZ, out float maxZ, float minStageX, float maxStageX, float minStageY, float maxStageY)
    {
        var (a, b) = (BattleUtil.ToWorldX(minStageX - 0.5f), BattleUtil.ToWorldX(maxStageX + 0.5f));
        (minX, maxX) = (MathF.Min(a, b), MathF.Max(a, b));
        (minZ, maxZ) = (BattleUtil.ToWorldZ(maxStageY + 0.5f), BattleUtil.ToWorldZ(minStageY - 0.5f));
    }

    /// <summary>Of the active ones. Without any the least values are above the greatest.</summary>
    public static void GetBounding(out int minX, out int maxX, out int minY, out int maxY, IEnumerable<BattleCoreCharacter> characters)
    {
        (minX, maxX, minY, maxY) = (int.MaxValue, -int.MaxValue, int.MaxValue, -int.MaxValue);
        foreach (var character in characters)
        {
            if (!character.IsActive()) continue;
            var (x, y) = (character.position.x, character.position.y);
            (minX, maxX, minY, maxY) = (Math.Min(minX, x), Math.Max(maxX, x), Math.Min(minY, y), Math.Max(maxY, y));
        }
    }

    /// <summary>Four on the ground, and the same at the height of the heads.</summary>
    static void GetCorners(Span<Vector3> corners, float minX, float maxX, float minZ, float maxZ, float height)
    {
        (corners[0], corners[1], corners[2], corners[3]) = (new(minX, 0, minZ), new(maxX, 0, minZ), new(minX, 0, maxZ), new(maxX, 0, maxZ));
        for (var i = 0; i < 4; i++) corners[i + 4] = corners[i] + GetBillboardVector(height);
    }
}
