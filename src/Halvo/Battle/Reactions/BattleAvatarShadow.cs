using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>What lies under a fighter's feet: whose he is, whether he can move, and that he joins an attack. A boss has a disk of his own.</summary>
public sealed class BattleAvatarShadow : Component, IPerFrameUpdatableComponent, IHighlightable
{
    const float RingSpeed = 300;
    const float FrameRate = 30;
    const float Grey = 0.4f;

    /// <summary>The disk of an ally, filled like a pie as far as he is ready to move.</summary>
    [Layout] SpriteRenderer disk = null!;

    [Layout] PacmanLikeSpriteMesh gauge = null!;

    /// <summary>Only under the player's own fighter.</summary>
    [Layout] SpriteRenderer ownDisk = null!;

    [Layout] SpriteRenderer shade = null!;
    [Layout] SpriteRenderer ground = null!;
    [Layout] SpriteRenderer ring = null!;
    [Layout] SpriteRenderer bossDisk = null!;
    [Layout] SpriteRenderer attackDisk = null!;
    [Layout] SpriteRenderer spark = null!;
    [Layout] Sprite? yellowSprite = null;
    [Layout] Sprite? blueSprite = null;
    [Layout] Sprite? redSprite = null;
    [Layout] Sprite? ringSprite = null;
    [Layout] Sprite? attackRingSprite = null;
    [Layout] Sprite[] sparkSprites = [];

    List<SpriteRenderer>? highlightables;
    Placement? avatarTransform;
    Color ringColor = Color.White;
    float time;
    float overrideScale = 1;
    bool isInvoking;
    static readonly AfterEffectsCurveFloat showScale = new([0, 3], [0, 1]);
    static readonly AfterEffectsCurveFloat hideScale = new([0, 3], [1, 0]);
    static readonly AfterEffectsCurveFloat invokingScale = new([0, 3], [1, 1.5f]);
    static readonly AfterEffectsCurveFloat invokingAlpha = new([0, 3], [1, 0]);
    static readonly AfterEffectsCurveFloat sparkRotation = new([0, 30, 60, 90], [0, -360, -720, -1080]);
    static readonly AfterEffectsCurveFloat sparkAlpha = new([0, 15, 30, 44, 45, 59], [1, 0.7f, 1, 1, 0, 0]);
    static readonly AfterEffectsCurveFloat bossScale = new([0, 15, 120], [0, 1, 1]);
    static readonly AfterEffectsCurveFloat bossAlpha = new([0, 30, 60], [0.4f, 0.6f, 0.4f]);
    static readonly AfterEffectsCurveFloat bossRotation = new([0, 180], [0, 360]);

    public enum RoleType { Unknown = 0, Enemy = 1, Ally = 2, Boss = 3 }

    public enum State { Inactive = 0, Active = 1, AdditionalAttack = 2 }

    public RoleType roleType { get; private set; }

    public State state { get; private set; }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => avatarTransform == null;

    public void Setup(Placement avatarTransform, int sortingOrder)
    {
        this.avatarTransform = avatarTransform;
        shade.Order = sortingOrder - 2;
        ground.Order = sortingOrder - 1;
        disk.Order = ownDisk.Order = bossDisk.Order = attackDisk.Order = sortingOrder;
        spark.Order = ring.Order = sortingOrder + 1;
        spark.Color = attackDisk.Color = Color.White.WithAlpha(0);
    }

    public void OnSetCharacter(BattleCoreCharacter.ThemeColor themeColor, bool isBoss)
    {
        (var sprite, ringColor) = themeColor switch
        {
            BattleCoreCharacter.ThemeColor.SelfYellow => (yellowSprite, HouseColours.Yellow),
            BattleCoreCharacter.ThemeColor.AllyBlue => (blueSprite, Color.Parse("#37B6FF")),
            BattleCoreCharacter.ThemeColor.AllyRed => (redSprite, Color.Parse("#FF4A78")),
            _ => (null, Color.White),
        };
        roleType = isBoss ? RoleType.Boss : sprite != null ? RoleType.Ally : RoleType.Enemy;
        disk.Object.Active = sprite != null;
        if (sprite != null) disk.Sprite = gauge.ChangeSprite(sprite);
        ownDisk.Object.Active = themeColor == BattleCoreCharacter.ThemeColor.SelfYellow;
        bossDisk.Object.Active = ring.Object.Active = false;
    }

    public void SetVisible(bool visible) => overrideScale = visible ? 1 : 0;

    /// <summary>How full the move gauge is, from 0 to 1.</summary>
    public void UpdateMoveState(float ratio) => gauge.ratio = ratio;

    public void SetBossMode()
    {
        state = State.Active;
        bossDisk.Object.Active = true;
        time = 0;
    }

    /// <summary>He will strike along with others.</summary>
    public void SetAdditionalAttackMode(bool isActive)
    {
        var next = isActive ? State.AdditionalAttack : State.Active;
        if (state != next) time = 0;
        state = next;
        (ring.Sprite, ring.Color) = isActive ? (attackRingSprite, Color.White) : (ringSprite, ringColor);
    }

    public void OnDidAdditionAttackInvoked() => (isInvoking, time) = (true, 0);

    /// <summary>It is the turn of the fighter's side.</summary>
    public void SetActiveState(bool isActive)
    {
        if (roleType == RoleType.Ally) ring.Object.Active = isActive;
    }

    public void SetGrayout(bool enabled)
    {
        highlightables ??= Object.GetAllBelow<SpriteRenderer>();
        var grey = enabled ? Grey : 1;
        foreach (var part in highlightables) part.RendererColor = new Color(grey, grey, grey);
    }

    public void OnHighlight() => SetGrayout(false);

    public void OnUnhighlight() => SetGrayout(true);

    public void Dispose()
    {
        if (!gauge.IsGone()) gauge.Dispose();
        (avatarTransform, highlightables) = (null, null);
    }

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
