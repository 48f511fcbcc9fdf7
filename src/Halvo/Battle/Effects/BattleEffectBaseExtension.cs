/*
 * Prepares an effect for its show, without starting it: looks, size, parent, place, turn and
 * sorting order. For a fighter, WarmUp goes to Follow, which hangs the effect on the avatar and
 * refreshes it in every frame, or to Place, which sets it once beside him; the other WarmUp sets
 * it on a cell. HeightOf, BonePoint and Mirror turn the description into positions. The size has
 * to be set here, because an effect that was handed back has none.
 */
using System;
using System.Numerics;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Puts effects where their descriptions say, and lets them fly.</summary>
public static partial class BattleEffectBaseExtension
{
    /// <summary>Seen from a fighter's feet.</summary>
    public static readonly Vector3 centerOfAvatar = new(0, BattleUtil.scaleX / 2, 0);

    public static readonly Vector3 topOfAvatar = new(0, BattleUtil.scaleX, 0);

    /// <summary>On a fighter, or following him.</summary>
    /// <param name="isFor3dStage">The board, where depth says what covers what; on screens height does.</param>
    public static void WarmUp(this BattleEffectBase? effect, BattleSkillEffectData data, HalvoAvatarController avatarController, bool isFor3dStage)
    {
        if (effect == null) return;
        TakeLooks(effect, data);
        // Drawn once, so that an effect that follows keeps the same shift and turn instead of
        // trembling.
        var shift = GenerateCircleRandomPositionWith(data.randomRadius);
        var turn = data.rotation + GenerateRandomDeltaRotationWith(data.randomRotation);
        if (data.isTracking) Follow(effect, data, avatarController, shift, turn, isFor3dStage);
        else Place(effect, data, avatarController, shift, turn, isFor3dStage);
    }

    /// <summary>On a cell.</summary>
    public static void WarmUp(this BattleEffectBase? self, BattleSkillEffectData data, SceneObject performer, SceneObject parentTranform, Vector3 squareWorldPosition, bool isFor3dStage)
    {
        if (self == null) return;
        TakeLooks(self, data);
        if (data.isTracking)
        {
            // Only the looks have been taken by now; size, parent and place stay as they were.
            Debug.LogError("範囲エフェクトの発生は追いつけの設定はできない");
            return;
        }
        self.scale = data.scale;
        self.Object.SetParent(parentTranform);
        self.rotation = performer.Placement.LocalAngles;
        self.RotateTo(data.rotation + GenerateRandomDeltaRotationWith(data.randomRotation));
        var place = self.Placement;
        place.Position = squareWorldPosition;
        // A position without a height, such as Bone, leaves the effect on the cell itself, with
        // neither diffPos nor random shift.
        if (HeightOf(data.spawnPos) is { } height) place.Move(data.diffPos + GenerateCircleRandomPositionWith(data.randomRadius) + height);
        self.sortingOrder = data.layer.ToSortingOrder(DepthOf(squareWorldPosition, isFor3dStage), DepthOf(place.Position, isFor3dStage));
    }

    /// <summary>On the circle, more often on its lower half.</summary>
    public static Vector3 GenerateCircleRandomPositionWith(float radius)
    {
        // x is drawn first and y follows from the circle: with radius 5 and x = 3 it is 4 or -4.
        // Max keeps rounding from putting a negative number under the root.
        var x = Rng.Range(-radius, radius);
        var side = Rng.Range(-1, 2) > 0 ? 1 : -1;
        return new Vector3(x, side * MathF.Sqrt(MathF.Max(0, radius * radius - x * x)), 0);
    }

    public static Vector3 GenerateRandomDeltaRotationWith(Vector3 randomRotation)
    {
        // A negative limit means the same as a positive one: -30 gives a range from -30 to 30.
        var most = Vector3.Abs(randomRotation);
        return new Vector3(Rng.Range(-most.X, most.X), Rng.Range(-most.Y, most.Y), Rng.Range(-most.Z, most.Z));
    }

    static void TakeLooks(BattleEffectBase effect, BattleSkillEffectData data)
    {
        (effect.animName, effect.speed) = (data.animName, data.spawnSpeed);
        // A description without a colour leaves the one the effect has.
        if (data.color is { } color) effect.color = color;
    }

    static void Follow(BattleEffectBase effect, BattleSkillEffectData data, HalvoAvatarController avatar, Vector3 shift, Vector3 turn, bool isFor3dStage)
    {
        // The fighter himself is mirrored when he looks to the left, and the effect with him.
        effect.scale = Mirror(data.scale, avatar.isLeft && data.fixedDirection);
        effect.Object.SetParent(avatar.Object);
        effect.RotateTo(turn);
        var offset = data.diffPos + shift;
        // A fixed height is set once, as the parent carries the effect along. Whatever is neither
        // a height nor a bone returns here, with no update and its sorting order untouched.
        if (HeightOf(data.spawnPos) is { } height) effect.Placement.LocalPosition = offset + height;
        else if (data.spawnPos != PositionType.Bone) return;
        var bone = data.spawnPos == PositionType.Bone ? data.bone : null;
        var layer = data.layer;
        effect.update = Update;
        // Called at once, so that place and order are right before the first frame.
        Update();

        void Update()
        {
            var place = effect.Placement;
            if (bone != null)
            {
                // A bone moves with the animation, so its point is looked up anew each time. The
                // offset must be added again after it, because the assignment overwrites the last
                // one.
                place.Position = BonePoint(avatar, bone);
                place.LocalPosition += offset;
            }
            effect.sortingOrder = layer.ToSortingOrder(avatar.sortingOrder, DepthOf(place.Position, isFor3dStage));
        }
    }

    static void Place(BattleEffectBase effect, BattleSkillEffectData data, HalvoAvatarController avatar, Vector3 shift, Vector3 turn, bool isFor3dStage)
    {
        // The effect becomes the avatar's sibling and does not inherit his mirroring, so it is
        // mirrored here unless the direction is fixed; in Follow it is the other way round.
        var (isMirrored, place, feet) = (avatar.isLeft && !data.fixedDirection, effect.Placement, avatar.Placement.LocalPosition);
        effect.scale = Mirror(data.scale, isMirrored);
        effect.Object.SetParent(avatar.Object.Parent);
        effect.rotation = avatar.Placement.LocalAngles;
        effect.RotateTo(turn);
        place.LocalPosition = data.isMoveRelativelySquare
            ? BattleUtil.GetRelativePosition(feet, avatar.isLeft, data.moveRelativeSquareX, data.moveRelativeSquareY)
            : feet;
        // diffPos changes sides with the fighter; the random shift does not.
        var offset = Mirror(data.diffPos, isMirrored) + shift;
        // Without a bone or a height the effect stays at the starting point chosen above, and the
        // offset is not used.
        if (data.spawnPos == PositionType.Bone)
        {
            place.Position = BonePoint(avatar, data.bone);
            place.Move(offset);
        }
        else if (HeightOf(data.spawnPos) is { } height) place.Move(offset + height);
        effect.sortingOrder = data.layer.ToSortingOrder(avatar.sortingOrder, DepthOf(place.Position, isFor3dStage));
    }

    /// <summary>The middle of a figure that has no such bone.</summary>
    static Vector3 BonePoint(HalvoAvatarController avatar, string name) =>
        avatar.avatar.OrNull() is { skeletonAnimation: { } skeleton } figure && figure.GetBone(name) is { } bone
            ? skeleton.Placement.ToWorld(new Vector3(bone.WorldX, bone.WorldY, 0))
            : avatar.Placement.Position + avatar.Placement.DirectionToWorld(centerOfAvatar);

    /// <summary>
    /// Null tells the caller that the position is no fixed height; Bone is left to Follow and
    /// Place.
    /// </summary>
    static Vector3? HeightOf(PositionType position) => position switch
    {
        PositionType.Top => topOfAvatar,
        PositionType.Center => centerOfAvatar,
        PositionType.Bottom => Vector3.Zero,
        _ => null,
    };

    static Vector3 Mirror(Vector3 value, bool isMirrored) => isMirrored ? value with { X = -value.X } : value;

    static float DepthOf(Vector3 position, bool isFor3dStage) => isFor3dStage ? position.Z : position.Y;
}
