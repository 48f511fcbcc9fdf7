/*
 * Turns the type and the visibility flags of a range tile into sprites, colours and pulses of its
 * layers. RefreshBase handles the ground and the overlay, RefreshHighlight the two highlights,
 * RefreshMoveSelection the cursor and outline. The first two end in ApplyAlpha, which combines the
 * tile's current fade with the opacity remembered for each layer. They must run again when the
 * type or a flag they read has changed.
 */
using Engine;

namespace Halvo;

/// <summary>What each type looks like.</summary>
public sealed partial class BattleRangeTile
{
    public static readonly Color SkillTileEffectBuffFamilyColor = new Color32(0, 154, 172, 255);
    public static readonly Color SkillTileEffectDebuffFamilyColor = new Color32(219, 38, 144, 255);
    public static readonly Color SkillTileEffectRecoveryFamilyColor = new Color32(4, 191, 0, 255);
    public static readonly Color SkillTileEffectAttackFamilyColor = new Color32(255, 126, 0, 255);
    public static readonly Color SkillTileEffectWarningColor = new Color32(229, 3, 24, 255);
    /// <summary>
    /// White, so that multiplying by it keeps the family's hue and lowers only the opacity.
    /// </summary>
    static readonly Color SkillHighlightSpriteRendererColor = new(1, 1, 1, 0.2f);
    static readonly Color softWarning = new Color32(236, 16, 36, 235);
    static readonly Color hardWarning = new Color32(97, 0, 0, 128);

    /// <summary>
    /// The opacity of each layer at full fade. The renderers cannot serve as the source, because
    /// ApplyAlpha overwrites theirs.
    /// </summary>
    float _groundAlpha = 1, _skillHighlightAlpha = 1, _moveHighlightAlpha, _overlayAlpha, _outlineAlpha;

    /// <summary>Of the skill whose cells are only previewed.</summary>
    public Color previewColor { get; set; } = Color.White;

    /// <summary>
    /// Taken from the layout before any fade has changed it; ground and skill highlight get theirs
    /// from the type instead.
    /// </summary>
    protected override void OnCreate() => (_moveHighlightAlpha, _overlayAlpha, _outlineAlpha) = (moveHighlight.Color.A, overlay.Color.A, outline.Color.A);

    /// <summary>Of the skill's family; white for other cells.</summary>
    static Color FamilyColorOf(Type type) => type switch
    {
        Type.SkillAttackTargetable or Type.SkillAttackEffectReachable => SkillTileEffectAttackFamilyColor,
        Type.SkillRecoveryTargetable or Type.SkillRecoveryEffectReachable => SkillTileEffectRecoveryFamilyColor,
        Type.SkillBuffTargetable or Type.SkillBuffEffectReachable => SkillTileEffectBuffFamilyColor,
        Type.SkillDebuffTargetable or Type.SkillDebuffEffectReachable => SkillTileEffectDebuffFamilyColor,
        _ => Color.White,
    };

    (Sprite? Sprite, Color Color) BaseOf(Type type) => type switch
    {
        Type.Movable => (moveSelectionVisible ? moveSelectionBaseSprite : moveBaseSprite, Color.White),
        Type.Unmovable => (moveBaseSprite, unmovableBaseColor),
        >= Type.SkillAttackTargetable and <= Type.SkillDebuffTargetable => (reachSprite, FamilyColorOf(type)),
        >= Type.SkillAttackEffectReachable and <= Type.SkillDebuffEffectReachable => (hitSprite, FamilyColorOf(type)),
        Type.SkillPreview => (reachSprite, previewColor with { A = 0.7f }),
        Type.SkillInvokingHit => (hitSprite, previewColor),
        Type.SkillInvokingVacant => (whiteSprite, previewColor with { A = 0.2f }),
        Type.WarningSoft => (perilSprite, softWarning),
        Type.WarningHard => (whiteSprite, hardWarning),
        _ => (null, Color.White),
    };

    void RefreshBase()
    {
        groundPulse.Speed = 0;
        overlay.Enabled = false;
        if (!baseVisible) return;
        // A type without a look yields a null sprite, which disables the ground.
        var (sprite, color) = BaseOf(type);
        (ground.Sprite, ground.Enabled, ground.Color, _groundAlpha) = (sprite, sprite != null, color, color.A);
        overlay.Enabled = type == Type.Movable;
        // A cell being hit pulses four times as fast as a previewed one; the others stand still.
        groundPulse.Speed = type switch { Type.SkillPreview => 1, Type.SkillInvokingHit => 4, _ => 0 };
        // The colour just assigned has its full opacity, so a fade under way must be applied
        // again: a preview of 0.7 at fade 0.5 becomes 0.35.
        ApplyAlpha(_fadeAlpha);
    }

    void RefreshHighlight()
    {
        highlightPulse.Speed = 0;
        // Both go off first, so a tile that changes from movable to skill does not keep the old
        // highlight.
        moveHighlight.Enabled = skillHighlight.Enabled = false;
        if (!highlightVisible) return;
        // The skill branch below tests a range of enum values, so it depends on the order in which
        // Type declares them.
        if (type == Type.Movable) (moveHighlight.Enabled, highlightPulse.Speed) = (true, 1);
        else if (type is >= Type.SkillAttackTargetable and <= Type.SkillDebuffEffectReachable)
        {
            skillHighlight.Enabled = true;
            // An opaque family colour comes out with opacity 1 * 0.2 = 0.2.
            skillHighlight.Color = FamilyColorOf(type) * SkillHighlightSpriteRendererColor;
            _skillHighlightAlpha = skillHighlight.Color.A;
        }
        ApplyAlpha(_fadeAlpha);
    }

    /// <summary>
    /// The sprite of a movable cell depends on the same flag but is chosen in RefreshBase, so a
    /// change of the flag needs both.
    /// </summary>
    void RefreshMoveSelection() => moveSelectionCursor.Active = outline.Enabled = moveSelectionVisible;

    /// <summary>
    /// Leaves the visibility flags alone, so the refresh methods can bring the layers back from
    /// them.
    /// </summary>
    void SwitchOff()
    {
        ground.Enabled = skillHighlight.Enabled = moveHighlight.Enabled = overlay.Enabled = outline.Enabled = moveSelectionCursor.Active = false;
        groundPulse.Speed = highlightPulse.Speed = 0;
    }

    /// <summary>
    /// The highlights can share an order because RefreshHighlight enables at most one of them.
    /// </summary>
    void SetOrders(int value) => (ground.Order, skillHighlight.Order, moveHighlight.Order) = (value, value + 1, value + 1);

    /// <summary>
    /// Multiplies the remembered opacities, not the current ones, so repeated calls do not add up:
    /// 0.5 applied twice is still half.
    /// </summary>
    void ApplyAlpha(float alpha)
    {
        Apply(ground, alpha * _groundAlpha);
        Apply(skillHighlight, alpha * _skillHighlightAlpha);
        Apply(moveHighlight, alpha * _moveHighlightAlpha);
        Apply(overlay, alpha * _overlayAlpha);
        Apply(outline, alpha * _outlineAlpha);

        static void Apply(SpriteRenderer layer, float alpha) => layer.Color = layer.Color with { A = alpha };
    }
}
