/*
 * Turns cells, characters and points into a camera position and hands it to SetGoal. The Focus
 * methods end in FocusWorldBox, which picks the distance at which a box fills the free part of the
 * screen. The Look methods end in Look, which keeps the goal's height and slides the view over a
 * point. PutSphereInSight moves only as far as something is cut off, and MoveX shifts the goal
 * sideways.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>What callers want to see. Each of these sets a goal within the limits.</summary>
public sealed partial class BattleCameraController
{
    /// <summary>Cells, edges included, with people of that height on them.</summary>
    public void FocusBox(float minX, float maxX, float minY, float maxY, float billboardHeight = -1)
    {
        GetWorldRect(out var left, out var right, out var near, out var far, minX, maxX, minY, maxY);
        FocusWorldBox(left, right, near, far, billboardHeight < 0 ? defaultBillboardHeight : billboardHeight);
    }

    /// <summary>All of them who are active; nobody changes nothing.</summary>
    public void Focus(IEnumerable<BattleCoreCharacter> characters)
    {
        GetBounding(out var minX, out var maxX, out var minY, out var maxY, characters);
        // A minimum above the maximum means that nobody was counted, and the goal stays as it is.
        if (minX <= maxX) FocusBox(minX, maxX, minY, maxY);
    }

    public void Focus(BattleCoreCharacter character, float billboardHeight = -1) => FocusCharacter(character.position.x, character.position.y, billboardHeight);

    /// <summary>More of the board's middle than of its edge.</summary>
    public void FocusCharacter(int x, int y, float billboardHeight = -1)
    {
        var lastRow = _stageSizeProvider.stageSizeY - 1;
        // The outer rows move inwards by one, so that the row on either side is still on the
        // board: with 5 rows, y = 4 becomes 3 and rows 2 to 4 are shown.
        if (y == 0) y = 1;
        else if (y == lastRow) y = lastRow - 1;
        var isLeft = x < _stageSizeProvider.stageSizeX / 2;
        // Four columns wide, with the longer part towards the middle: on 8 columns, x = 2 shows 1
        // to 5 and x = 6 shows 3 to 7.
        FocusBox(isLeft ? x - 1 : x - 3, isLeft ? x + 3 : x + 1, y - 1, y + 1, billboardHeight);
    }

    /// <summary>Brings a point to the middle of the free part of the screen; the height stays.</summary>
    public void Look(Vector3 worldPosition)
    {
        GetFrustumTangents(_goalState, out var minTanX, out var maxTanX, out var minTanY, out var maxTanY);
        var way = TransformVectorFromView(new Vector3((minTanX + maxTanX) / 2, (minTanY + maxTanY) / 2, 1));
        // Goes back from the point along the ray through the middle of the free part until the
        // goal's height is reached. From height 10 to a point at 0 with way.Y = -0.5 the factor is
        // -20, which raises the camera by 10.
        SetGoal(worldPosition + way * ((_goalState.position.Y - worldPosition.Y) / way.Y));
    }

    public void Look(BattleCoreCharacter character, float billboardHeight = -1) => LookBillboard(character.position.x, character.position.y, billboardHeight);

    public void LookBillboard(float x, float y, float billboardHeight = -1) => Look(GetBillboardCenter(
        BattleCameraLimits.Clamp(x, 0.5f, _stageSizeProvider.stageSizeX - 1.5f), BattleCameraLimits.Clamp(y, 0.5f, _stageSizeProvider.stageSizeY - 1.5f), billboardHeight));

    /// <summary>The middle of everybody, but not far from the player's own character.</summary>
    public void LookDefault(BattleCoreCharacter myCharacter, IEnumerable<BattleCoreCharacter> characters)
    {
        GetBounding(out var minX, out var maxX, out var minY, out var maxY, characters);
        var own = myCharacter.position.x;
        // Only x is tied to the own character: at column 1, with the others between 0 and 7, the
        // middle 3.5 becomes 3.
        LookBillboard(Math.Clamp((minX + maxX) * 0.5f, own - 2, own + 2), (minY + maxY) * 0.5f);
    }

    /// <summary>The shortest way sideways that brings a sphere into the free part of the screen.</summary>
    public void PutSphereInSight(Vector3 centre, float radius)
    {
        var seen = TransformToView(centre);
        GetFrustumTangents(_goalState, out var minTanX, out var maxTanX, out var minTanY, out var maxTanY);
        var shift = Vector3.Zero;
        // Each plane goes through the camera along one side of the free part, its normal pointing
        // inwards. What is missing on a side moves the camera towards that side.
        shift.X -= Missing(new Vector3(1, 0, -minTanX));
        shift.X += Missing(new Vector3(-1, 0, maxTanX));
        shift.Y -= Missing(new Vector3(0, 1, -minTanY));
        shift.Y += Missing(new Vector3(0, -1, maxTanY));
        // Starts from where the camera is now, not from its goal, so a movement still under way is
        // replaced. Y is cleared to keep the present height.
        SetGoal(_currentState.position + TransformVectorFromView(shift) with { Y = 0 });

        // How far the sphere sticks out: with radius 1, a centre 0.25 inside the plane gives 0.75,
        // one 0.5 outside gives 1.5, and one at least 1 inside gives 0.
        float Missing(Vector3 inwards) => MathF.Max(0, radius - GetSignedDistanceToPlane(seen, Vector3.Normalize(inwards), 0));
    }

    public void PutCharacterInSight(float x, float y, float radius) => PutSphereInSight(GetBillboardCenter(x, y), radius);

    public void PutInSight(BattleCoreCharacter character, float radius) => PutCharacterInSight(character.position.x, character.position.y, radius);

    public void MoveX(float dx) => SetGoal(_goalState.position with { X = _goalState.position.X + dx });

    /// <summary>The camera keeps its turn and goes as far back as the box needs, margins included.</summary>
    void FocusWorldBox(float left, float right, float near, float far, float billboardHeight)
    {
        // Only the rotation is undone, not the position, so the corners' extents can be compared
        // with the screen before a place for the camera is known.
        var toView = Quaternion.Inverse(Engine.Geometry.Looking(_unitForwardVector, Vector3.UnitY));
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        Span<Vector3> corners = stackalloc Vector3[8];
        GetCorners(corners, left, right, near, far, billboardHeight);
        foreach (var corner in corners)
        {
            var seen = Vector3.Transform(corner, toView);
            (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
        }
        var (free, box) = (new Vector2(_camera!.Aspect * ReferenceScreenHeight - _margin.left - _margin.right, ReferenceScreenHeight - _margin.up - _margin.down), max - min);
        // The side that is tighter sets the scale; a box without height would divide by zero and
        // counts as wide.
        var isWide = box.Y == 0 || box.X / box.Y > free.X / free.Y;
        // World units per reference pixel. A box of 10 by 4 in a free part of 1000 by 500 is wide:
        // the unit is 0.01, and 0.5 is left over above and below.
        var unit = isWide ? box.X / free.X : box.Y / free.Y;
        var (restX, restY) = isWide ? (0f, (free.Y * unit - box.Y) / 2) : ((free.X * unit - box.X) / 2, 0f);
        (min.X, max.X) = (min.X - restX - _margin.left * unit, max.X + restX + _margin.right * unit);
        (min.Y, max.Y) = (min.Y - restY - _margin.down * unit, max.Y + restY + _margin.up * unit);
        // The distance is measured from the nearest corner, where the view is narrowest; whatever
        // lies deeper then fits as well.
        var place = new Vector3((min.X + max.X) / 2, (min.Y + max.Y) / 2, min.Z - (max.Y - min.Y) / 2 / TangentOf(_goalState));
        SetGoal(Vector3.Transform(place, Quaternion.Inverse(toView)));
    }
}
