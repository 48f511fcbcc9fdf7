using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A star comes flying, hangs in the light, and shrinks into its place.</summary>
public sealed class StarGetAnimation : BaseScript
{
    const double Spf = Const.spf;

    [Layout] CanvasGroup group = null!;
    [Layout] Image background = null!;
    [Layout] UiRect animationRoot = null!;
    [Layout] Image mainStar = null!;
    [Layout] Image shine = null!;
    [Layout] SceneObject tail = null!;
    [Layout] Image whiteStar = null!;
    [Layout] BattleKnockOutHitEffect hitEffect = null!;

    /// <param name="starWorldPosition">Its place in the row.</param>
    public Sequence Play(Vector2 offset, Vector3 starWorldPosition, double starLandDelay, bool isBackgroundEnable, Action onStar)
    {
        var star = mainStar.Rect;
        var land = 23 * Spf + starLandDelay;
        return new Sequence()
            .Insert(0, () => Begin(offset, isBackgroundEnable))
            .Insert(0, group.FadeTo(1, 3 * Spf)).Insert(0, animationRoot.ScaleTo(0.9f, 3 * Spf)).Insert(3 * Spf, animationRoot.ScaleTo(1, 20 * Spf))
            .Insert(land, () => tail.Active = true)
            .Insert(land, star.ScaleTo(0.25f, 5 * Spf)).Insert(land, star.MoveWorldTo(starWorldPosition, 5 * Spf)).Insert(land, star.TurnBy(-360, 5 * Spf))
            .Insert(land, shine.FadeTo(0, 2 * Spf)).Insert(land, background.FadeTo(0, 5 * Spf))
            .Insert(land + 5 * Spf, () =>
            {
                onStar();
                tail.Active = false;
                hitEffect.Object.Active = true;
                hitEffect.Rect.Position = starWorldPosition;
                hitEffect.Play();
                BaseScene.PlaySe("se_limit_break_star");
                whiteStar.Enabled = true;
            })
            .Insert(land + 7 * Spf, () => whiteStar.Enabled = false)
            .Insert(land + 7 * Spf, star.ScaleTo(0.6f, 6 * Spf)).Insert(land + 7 * Spf, group.FadeTo(0, 6 * Spf));
    }

    /// <summary>When it flies, not before: the same star may come twice in one show.</summary>
    void Begin(Vector2 offset, bool isBackgroundEnable)
    {
        hitEffect.Object.Active = whiteStar.Enabled = false;
        group.Alpha = 0;
        background.Enabled = isBackgroundEnable;
        background.Color = Color.Black.WithAlpha(0.5f);
        shine.Color = shine.Color.WithAlpha(1);
        animationRoot.AnchoredPosition = offset;
        animationRoot.LocalScale = new Vector3(0.6f);
        mainStar.Rect.AnchoredPosition = Vector2.Zero;
        mainStar.Rect.LocalScale = Vector3.One;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        tail.Active = false;
    }
}
