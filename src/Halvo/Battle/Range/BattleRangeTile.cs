using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One coloured cell: where somebody can go, what a skill reaches, what an enemy threatens.</summary>
public sealed partial class BattleRangeTile : BattleTile, IHighlightable
{
    const float FadeInDuration = 0.1f, FadeOutDuration = 0.1f;

    /// <summary>Above the shade of the tutorial.</summary>
    const int HighlightedOrder = BattleStage.SortingOrder.Billboards;

    [Layout] SceneObject? root = null!;
    [Layout] SpriteRenderer ground = null!;
    [Layout] SpriteRenderer skillHighlight = null!;
    [Layout] SpriteRenderer moveHighlight = null!;

    /// <summary>On a cell to which somebody can go.</summary>
    [Layout] SpriteRenderer overlay = null!;

    /// <summary>Around the cell that was chosen, with the cursor.</summary>
    [Layout] SpriteRenderer outline = null!;
    [Layout] SceneObject moveSelectionCursor = null!;
    [Layout] TilePulse groundPulse = null!;
    [Layout] TilePulse highlightPulse = null!;
    [Layout] Sprite? moveBaseSprite = null;
    [Layout] Sprite? moveSelectionBaseSprite = null;

    /// <summary>Where a skill can be aimed, and what it hits; both take the colour of the skill.</summary>
    [Layout] Sprite? reachSprite = null;
    [Layout] Sprite? hitSprite = null;
    [Layout] Sprite? whiteSprite = null;

    /// <summary>Where the player can still go, but had better not.</summary>
    [Layout] Sprite? perilSprite = null;
    [Layout] Color unmovableBaseColor = Color.White;

    FadeState _fadeState = FadeState.None;
    float _fadeAlpha;
    int _savedSortingOrderBase;

    public enum Type
    {
        None = 0,
        Movable = 1,
        Unmovable = 2,
        SkillAttackTargetable = 3,
        SkillRecoveryTargetable = 4,
        SkillBuffTargetable = 5,
        SkillDebuffTargetable = 6,
        SkillAttackEffectReachable = 7,
        SkillRecoveryEffectReachable = 8,
        SkillBuffEffectReachable = 9,
        SkillDebuffEffectReachable = 10,
        SkillPreview = 11,
        SkillInvokingHit = 12,
        SkillInvokingVacant = 13,
        WarningHard = 14,
        WarningSoft = 15,
    }

    public enum FadeState { In = 0, Out = 1, None = 2 }

    public Type type { get; private set; }

    public bool baseVisible { get; private set; }

    public bool highlightVisible { get; private set; }

    /// <summary>The player has chosen to go here.</summary>
    public bool moveSelectionVisible { get; private set; }

    /// <summary>Absent for the player's own ranges.</summary>
    public IBattleCharacterState? owner { get; private set; }

    public bool isFadingOut => _fadeState == FadeState.Out;

    public override bool IsDisposed => root == null;

    public override void Setup() => Hide();

    /// <summary>How opaque it is, the caller says.</summary>
    public void Show(IBattleCharacterState? owner, Type type, bool baseVisible, bool highlightVisible)
    {
        (shown, this.owner, this.type, this.baseVisible, this.highlightVisible, moveSelectionVisible) = (true, owner, type, baseVisible, highlightVisible, false);
        RefreshBase();
        RefreshHighlight();
        RefreshMoveSelection();
    }

    /// <summary>The only way back to those that can be used again.</summary>
    public void Hide()
    {
        (shown, owner, type, baseVisible, highlightVisible, moveSelectionVisible) = (false, null, Type.None, false, false, false);
        Tweens.Kill(root!);
        root!.Placement.LocalScale = Vector3.One;
        SwitchOff();
        FadeImmediately(false);
    }

    public override void SetSortingOrder(int value) => SetOrders(_savedSortingOrderBase = value);

    public void OnHighlight() => SetOrders(HighlightedOrder);

    public void OnUnhighlight() => SetOrders(_savedSortingOrderBase);

    public void ChangeType(Type type)
    {
        this.type = type;
        RefreshBase();
    }

    public void SetHighlightVisible(bool visible)
    {
        highlightVisible = visible;
        RefreshHighlight();
    }

    public void SetMoveSelectionVisible(bool visible)
    {
        moveSelectionVisible = visible;
        RefreshBase();
        RefreshMoveSelection();
    }

    public void FadeIn() => _fadeState = FadeState.In;

    public void FadeOut() => _fadeState = FadeState.Out;

    public void FadeImmediately(bool isVisible)
    {
        (_fadeState, _fadeAlpha) = (FadeState.None, isVisible ? 1 : 0);
        ApplyAlpha(_fadeAlpha);
    }

    /// <summary>Grows out of nothing.</summary>
    public void PlayAppear()
    {
        Tweens.Kill(root!);
        FadeImmediately(true);
        root!.Placement.LocalScale = Vector3.Zero;
        root.Placement.ScaleTo(1, 0.25).Ease(Ease.InCirc);
    }

    public override void UpdatePerFrame(float deltaTime)
    {
        if (_fadeState == FadeState.Out && (_fadeAlpha -= deltaTime / FadeOutDuration) <= 0)
        {
            Hide();
            return;
        }
        if (_fadeState == FadeState.In && (_fadeAlpha += deltaTime / FadeInDuration) >= 1) (_fadeState, _fadeAlpha) = (FadeState.None, 1);
        ApplyAlpha(_fadeAlpha);
    }

    public override void Dispose() => (root, owner) = (null, null);
}
