using System;
using System.Numerics;

namespace Halvo;

/// <summary>Fighters whom the player has to see, with their plates, where no bar, button or card lies.</summary>
public sealed partial class BattleCameraController
{
    /// <summary>A fighter takes so much of the board's room: from his feet, or at least his hips, to the top of his plate, and half his width.</summary>
    const float Feet = 0.15f, Hips = 0.6f, PlateTop = 2.5f, HalfWidth = 0.5f;

    const float Tolerance = 0.05f;

    /// <summary>Steps on the way back.</summary>
    const int Heights = 12;

    /// <summary>Between the bar and the buttons over the whole width, or beside the buttons down to the cards.</summary>
    static readonly (float up, float right, float down, float left)[] rooms = [(78, 70, 214, 70), (78, 160, 146, 70)];

    /// <summary>All are seen, from as near as possible, but not nearer than the player likes it. If they stand too far apart, these two are, and of the others as much as possible.</summary>
    /// <param name="min">The corners of the cells on which everybody stands.</param>
    public void FocusDuel(IntVector2 own, IntVector2 foe, IntVector2 min, IntVector2 max)
    {
        var middle = BattleUtil.ToWorldPosition((min.x + max.x) / 2f, (min.y + max.y) / 2f);
        ReadOnlySpan<IntVector2> all = [min, max, new IntVector2(min.x, max.y), new IntVector2(max.x, min.y)], two = [own, foe];
        if (!Frame(all, middle, _chosenHeight, Feet) && !Frame(all, middle, _chosenHeight, Hips) && !Frame(two, middle, float.MaxValue, Feet)) Frame(two, middle, _chosenHeight, Hips);
    }

    /// <summary>The view moves only as far as both need it.</summary>
    public void KeepDuel(IntVector2 own, IntVector2 foe) => Frame([own, foe], null, _goalState.position.Y, Hips);

    /// <param name="cells">Where they stand.</param>
    /// <param name="wish">Comes as near to the middle as they allow; without it the view stays as near to where it is.</param>
    /// <param name="nearest">The least height.</param>
    /// <param name="lowest">What of them no card may cover, above the ground.</param>
    /// <returns>Whether all fit. If not, each side lacks as much as the other.</returns>
    bool Frame(ReadOnlySpan<IntVector2> cells, Vector3? wish, float nearest, float lowest)
    {
        Span<Vector3> feet = stackalloc Vector3[cells.Length];
        for (var i = 0; i < cells.Length; i++) feet[i] = BattleUtil.ToWorldPosition(cells[i].x, cells[i].y);
        var (low, high) = _limits.GetHeights(_goalState.fieldOfViewY);
        low = Math.Clamp(nearest, low, high);
        var (margin, before, isSeen) = (_margin, _goalState.position, false);
        for (var i = 0; i <= Heights && !isSeen; i++)
            foreach (var room in rooms)
            {
                _margin = room;
                if (isSeen = TryFrame(feet, wish, before, low + (high - low) * i / Heights, lowest)) break;
            }
        _margin = margin;
        return isSeen;
    }

    bool TryFrame(ReadOnlySpan<Vector3> feet, Vector3? wish, Vector3 before, float height, float lowest)
    {
        var same = before + _unitForwardVector * ((height - before.Y) / _unitForwardVector.Y);
        GetFrustumTangents(_goalState, out var minTanX, out var maxTanX, out var minTanY, out var maxTanY);
        var (far, near) = (float.MinValue, float.MaxValue);
        foreach (var one in feet) (far, near) = (MathF.Max(far, Depth(one, PlateTop, maxTanY)), MathF.Min(near, Depth(one, lowest, minTanY)));
        var fits = Between(far, near, wish is { } row ? Depth(row, 1, (minTanY + maxTanY) / 2) : same.Z, out var z);
        z = _limits.Apply(new Vector3(0, height, z), _goalState.fieldOfViewY).Z;
        fits &= z >= far - Tolerance && z <= near + Tolerance;

        var (low, high) = (float.MinValue, float.MaxValue);
        foreach (var one in feet)
        {
            var distance = Distance(one);
            (low, high) = (MathF.Max(low, one.X + HalfWidth - maxTanX * distance), MathF.Min(high, one.X - HalfWidth - minTanX * distance));
        }
        fits &= Between(low, high, wish is { } column ? column.X - (minTanX + maxTanX) / 2 * Distance(column) : same.X, out var x);
        SetGoal(new Vector3(x, height, z));
        return fits && MathF.Abs(_goalState.position.X - x) < Tolerance;

        // Where the camera has to be for a point over these feet to lie on that ray.
        float Depth(Vector3 feet, float above, float tangent)
        {
            var (point, up) = (feet + GetBillboardVector(above), Vector3.Cross(_unitForwardVector, Vector3.UnitX));
            return point.Z - (point.Y - height) * (tangent * _unitForwardVector.Y - up.Y) / (up.Z - tangent * _unitForwardVector.Z);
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
