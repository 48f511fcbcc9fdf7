using System;
using System.Numerics;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>
/// What the player decides on has to lie where no bar, button or card does: every row of the board, and everybody with his plate.
/// There is room for people in every row, also where nobody stands: the board must not move under the player's hand when somebody steps there.
/// </summary>
public sealed partial class BattleCameraController
{
    /// <summary>Of the lowest row this much may be covered; people take the room up to the top of their plates, and half their width.</summary>
    const float CoveredRow = 0.25f, PlateTop = 2.4f, HalfWidth = 0.5f;

    /// <summary>So many columns beside him a fighter can go.</summary>
    const int Reach = 2;

    const float Tolerance = 0.05f;

    /// <summary>Steps on the way back.</summary>
    const int Heights = 12;

    /// <summary>Below the bar, above the cards and beside the buttons.</summary>
    static readonly (float up, float right, float down, float left) turnMargin = (66, 160, 146, 70);

    /// <summary>A turn begins: as much of the board as can be seen from as near as possible, but not nearer than the player likes it.</summary>
    public void FocusTurn(BattleLogic logic) => FrameTurn(logic, isCentred: true, _chosenHeight);

    /// <summary>The turn goes on: the view moves only as far as it must.</summary>
    public void KeepTurn(BattleLogic logic) => FrameTurn(logic, isCentred: false, _goalState.position.Y);

    void FrameTurn(BattleLogic logic, bool isCentred, float nearest)
    {
        GetBounding(out var minX, out var maxX, out _, out _, logic.GetActiveCharacters());
        if (minX > maxX) return;
        if (logic.myCharacter is { } me && me.IsActive())
            (minX, maxX) = (Math.Max(0, Math.Min(minX, me.position.x - Reach)), Math.Min(_stageSizeProvider.stageSizeX - 1, Math.Max(maxX, me.position.x + Reach)));
        var (low, high) = _limits.GetHeights(_goalState.fieldOfViewY);
        low = Math.Clamp(nearest, low, high);
        var (margin, before) = (_margin, _goalState.position);
        _margin = turnMargin;
        for (var i = 0; i <= Heights && !TryFrame(minX, maxX, isCentred, before, low + (high - low) * i / Heights); i++) { }
        _margin = margin;
    }

    /// <returns>Whether all of it fits. If not, each side lacks as much as the other.</returns>
    bool TryFrame(int minX, int maxX, bool isCentred, Vector3 before, float height)
    {
        var lowest = _stageSizeProvider.stageSizeY - 0.5f - CoveredRow;
        GetFrustumTangents(_goalState, out var minTanX, out var maxTanX, out var minTanY, out var maxTanY);
        var (left, right) = (BattleUtil.ToWorldPosition(minX, lowest), BattleUtil.ToWorldPosition(maxX, lowest));
        if (left.X > right.X) (left, right) = (right, left);
        var same = before + _unitForwardVector * ((height - before.Y) / _unitForwardVector.Y);
        var (far, near) = (Depth(BattleUtil.ToWorldPosition(minX, 0) + GetBillboardVector(PlateTop), maxTanY), Depth(left, minTanY));
        var fits = Between(far, near, isCentred ? (far + near) / 2 : same.Z, out var z);
        z = _limits.Apply(new Vector3(0, height, z), _goalState.fieldOfViewY).Z;
        fits &= z >= far - Tolerance && z <= near + Tolerance;

        // The lowest row is the widest one on the screen.
        var distance = Vector3.Dot(left - new Vector3(left.X, height, z), _unitForwardVector);
        var (low, high) = (right.X + HalfWidth - maxTanX * distance, left.X - HalfWidth - minTanX * distance);
        fits &= Between(low, high, isCentred ? BattleUtil.ToWorldX((_stageSizeProvider.stageSizeX - 1) / 2f) - (minTanX + maxTanX) / 2 * distance : same.X, out var x);
        SetGoal(new Vector3(x, height, z));
        return fits && MathF.Abs(_goalState.position.X - x) < Tolerance;

        // Where the camera has to be for a point to lie on that ray.
        float Depth(Vector3 point, float tangent)
        {
            var up = Vector3.Cross(_unitForwardVector, Vector3.UnitX);
            return point.Z - (point.Y - height) * (tangent * _unitForwardVector.Y - up.Y) / (up.Z - tangent * _unitForwardVector.Z);
        }
    }

    /// <returns>Whether there is anything between the bounds; the value is their middle if not.</returns>
    static bool Between(float low, float high, float wish, out float value)
    {
        value = low <= high ? Math.Clamp(wish, low, high) : (low + high) / 2;
        return low <= high;
    }
}
