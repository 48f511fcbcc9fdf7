using System;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed partial class BattleAvatarShadow
{
    static readonly AfterEffectsCurveFloat showScale = new([0, 3], [0, 1]);
    static readonly AfterEffectsCurveFloat hideScale = new([0, 3], [1, 0]);
    static readonly AfterEffectsCurveFloat invokingScale = new([0, 3], [1, 1.5f]);
    static readonly AfterEffectsCurveFloat invokingAlpha = new([0, 3], [1, 0]);
    static readonly AfterEffectsCurveFloat sparkRotation = new([0, 30, 60, 90], [0, -360, -720, -1080]);
    static readonly AfterEffectsCurveFloat sparkAlpha = new([0, 15, 30, 44, 45, 59], [1, 0.7f, 1, 1, 0, 0]);
    static readonly AfterEffectsCurveFloat bossScale = new([0, 15, 120], [0, 1, 1]);
    static readonly AfterEffectsCurveFloat bossAlpha = new([0, 30, 60], [0.4f, 0.6f, 0.4f]);
    static readonly AfterEffectsCurveFloat bossRotation = new([0, 180], [0, 360]);

    public void UpdatePerFrame(float deltaTime)
    {
        if (avatarTransform.IsGone()) return;
        time += deltaTime;
        var frame = time * FrameRate;
        Placement.LocalPosition = avatarTransform.LocalPosition with { Y = 0 };
        if (isInvoking) ShowInvoking(frame);
        else if (state == State.AdditionalAttack) ShowAttack(frame);
        else if (state == State.Active) ShowActive(frame);
    }

    void ShowInvoking(float frame)
    {
        isInvoking = frame <= invokingScale.duration;
        if (!isInvoking) return;
        attackDisk.Placement.LocalScale = new Vector3(invokingScale.Get(frame));
        attackDisk.Color = Color.White.WithAlpha(invokingAlpha.Get(frame));
    }

    void ShowActive(float frame)
    {
        Size(attackDisk, hideScale, frame);
        Size(spark, hideScale, frame);
        if (roleType == RoleType.Boss)
        {
            bossDisk.Placement.LocalScale = new Vector3(bossScale.Get(frame));
            bossDisk.Color = Color.White.WithAlpha(bossAlpha.GetLooped(frame));
            Turn(bossDisk, bossRotation.GetLooped(frame));
        }
        else if (roleType == RoleType.Ally)
        {
            Size(disk, showScale, frame);
            Turn(ring, time * RingSpeed);
        }
        Placement.LocalScale = new Vector3(overrideScale);
    }

    void ShowAttack(float frame)
    {
        if (roleType == RoleType.Boss) Size(bossDisk, hideScale, frame);
        else if (roleType == RoleType.Ally) Size(disk, hideScale, frame);
        Size(attackDisk, showScale, frame);
        Size(spark, showScale, frame);
        Turn(ring, time * RingSpeed);
        attackDisk.Color = Color.White;
        spark.Color = Color.White.WithAlpha(sparkAlpha.GetLooped(frame));
        Turn(spark, sparkRotation.GetLooped(frame));
        if (sparkSprites.Length > 0) spark.Sprite = sparkSprites[(int)frame % Math.Min(3, sparkSprites.Length)];
    }

    static void Size(SpriteRenderer part, in AfterEffectsCurveFloat curve, float frame) => part.Placement.LocalScale = new Vector3(curve.Get(frame));

    static void Turn(SpriteRenderer part, float degrees) => part.Placement.LocalAngles = new Vector3(0, 0, degrees);
}
