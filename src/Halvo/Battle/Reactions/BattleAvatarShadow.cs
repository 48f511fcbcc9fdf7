using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>What lies under a fighter's feet: whose he is, whether he can move, and that he joins an attack. A boss has a disk of his own.</summary>
public sealed partial class BattleAvatarShadow : Component, IPerFrameUpdatableComponent, IHighlightable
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
        var (sprite, color) = themeColor switch
        {
            BattleCoreCharacter.ThemeColor.SelfYellow => (yellowSprite, "#FFD21F"),
            BattleCoreCharacter.ThemeColor.AllyBlue => (blueSprite, "#37B6FF"),
            BattleCoreCharacter.ThemeColor.AllyRed => (redSprite, "#FF4A78"),
            _ => (null, "#FFFFFF"),
        };
        roleType = isBoss ? RoleType.Boss : sprite != null ? RoleType.Ally : RoleType.Enemy;
        disk.Object.Active = sprite != null;
        if (sprite != null) disk.Sprite = gauge.ChangeSprite(sprite);
        ownDisk.Object.Active = themeColor == BattleCoreCharacter.ThemeColor.SelfYellow;
        ringColor = Color.Parse(color);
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
}
