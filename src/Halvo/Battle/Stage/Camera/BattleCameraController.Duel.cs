using System;
using System.Numerics;

namespace Halvo;

/// <summary>Two fighters whom the player has to see, with their plates, where no bar, button or card lies.</summary>
public sealed partial class BattleCameraController
{
    /// <summary>A fighter takes so much of the board's room: from his knees to the top of his plate, and half his width.</summary>
    const float Knees = 0.35f, PlateTop = 2.5f, HalfWidth = 0.5f;

    const float Tolerance = 0.05f;

    /// <summary>Steps on the way back.</summary>
    const int Heights = 12;

    /// <summary>Between the bar and the buttons over the whole width, or beside the buttons down to the cards.</summary>
    static readonly (float up, float right, float down, float left)[] rooms = [(78, 36, 214, 36), (78, 156, 146, 46)];

    /// <summary>Both are seen, from as near as possible, but not nearer than the player likes it.</summary>
    /// <param name="wishX">This cell comes as near to the middle as they allow.</param>
    public void FocusDuel(IntVector2 own, IntVector2 foe, float wishX, float wishY) => Frame(own, foe, BattleUtil.ToWorldPosition(wishX, wishY), _chosenHeight);

    /// <summary>The view moves only as far as both need it.</summary>
    public void KeepDuel(IntVector2 own, IntVector2 foe) => Frame(own, foe, null, _goalState.position.Y);

    void Frame(IntVector2 own, IntVector2 foe, Vector3? wish, float nearest)
    {
        var (a, b, before) = (BattleUtil.ToWorldPosition(own.x, own.y), BattleUtil.ToWorldPosition(foe.x, foe.y), _goalState.position);
        var (lowest, highest) = _limits.GetHeights(_goalState.fieldOfViewY);
        lowest = Math.Clamp(nearest, lowest, highest);
        var (margin, isSeen) = (_margin, false);
        for (var i = 0; i <= Heights && !isSeen; i++)
            foreach (var room in rooms)
            {
                _margin = room;
                if (isSeen = TryFrame(a, b, wish, before, lowest + (highest - lowest) * i / Heights)) break;
            }
        _margin = margin;
    }

    /// <returns>Whether both fit. If not, each of them lacks as much as the other.</returns>
    bool TryFrame(Vector3 a, Vector3 b, Vector3? wish, Vector3 before, float height)
    {
        var same = before + _unitForwardVector * ((height - before.Y) / _unitForwardVector.Y);
        GetFrustumTangents(_goalState, out var minTanX, out var maxTanX, out var minTanY, out var maxTanY);
        var (nearA, farA) = (Depth(a, Knees, minTanY), Depth(a, PlateTop, maxTanY));
        var (nearB, farB) = (Depth(b, Knees, minTanY), Depth(b, PlateTop, maxTanY));
        var fitsY = Between(MathF.Max(farA, farB), MathF.Min(nearA, nearB), wish is { } row ? Depth(row, 1, (minTanY + maxTanY) / 2) : same.Z, out var z);
        z = _limits.Apply(new Vector3(0, height, z), _goalState.fieldOfViewY).Z;
        fitsY &= z >= MathF.Max(farA, farB) - Tolerance && z <= MathF.Min(nearA, nearB) + Tolerance;

        var (distanceA, distanceB) = (Distance(a), Distance(b));
        var low = MathF.Max(a.X + HalfWidth - maxTanX * distanceA, b.X + HalfWidth - maxTanX * distanceB);
        var high = MathF.Min(a.X - HalfWidth - minTanX * distanceA, b.X - HalfWidth - minTanX * distanceB);
        var fitsX = Between(low, high, wish is { } column ? column.X - (minTanX + maxTanX) / 2 * Distance(column) : same.X, out var x);
        SetGoal(new Vector3(x, height, z));
        return fitsX && fitsY && MathF.Abs(_goalState.position.X - x) < Tolerance;

        // Where the camera has to be for a point over these feet to lie on that ray.
        float Depth(Vector3 feet, float above, float tangent)
        {
            var (point, up) = (feet + GetBillboardVector(above), Vector3.Cross(_unitForwardVector, Vector3.UnitX));
            var down = point.Y - height;
            return point.Z - down * (tangent * _unitForwardVector.Y - up.Y) / (up.Z - tangent * _unitForwardVector.Z);
        }

        float Distance(Vector3 feet) => Vector3.Dot(feet + GetBillboardVector(1) - new Vector3(feet.X, height, z), _unitForwardVector);
    }

    /// <returns>Whether there is anything between the bounds; the value is their middle if not.</returns>
    static bool Between(float low, float high, float wish, out float value)
    {
        value = low <= high ? Math.Clamp(wish, low, high) : (low + high) / 2;
        return low <= high;
    }
}
