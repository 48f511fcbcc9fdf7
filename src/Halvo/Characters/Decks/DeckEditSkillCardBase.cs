using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A card on the player's table: it can be lifted, flashes where something may happen to it, and lands with a little spring.</summary>
public abstract class DeckEditSkillCardBase : SkillCardListItemBase
{
    const double MoveSeconds = 0.2;

    [Layout] protected UiRect cardRoot = null!;

    /// <summary>White, in the shape of a card.</summary>
    [Layout] Image cardLight = null!;

    /// <summary>Gauge, holder and marks around the card.</summary>
    [Layout] CanvasGroup outCardUI = null!;

    Tween? scaling;
    Sequence? flashing;

    /// <summary>Where the card rests.</summary>
    [Layout] public float restScale { get; set; } = 1;

    public float cardScale
    {
        get => cardRoot.LocalScale.X;
        set
        {
            scaling?.Kill();
            cardRoot.LocalScale = new Vector3(value, value, 1);
        }
    }

    protected DeckEditController? Controller => field ??= Object.GetAbove<DeckEditController>();

    public void Tint(Color color) => SetColor(color);

    public Tween ShowUI() => outCardUI.FadeTo(1, MoveSeconds);

    public void HideUI(bool immediate)
    {
        Tweens.Kill(outCardUI);
        if (immediate) outCardUI.Alpha = 0;
        else outCardUI.FadeTo(0, MoveSeconds);
    }

    public void SetCardScale(float scale) => Scale(scale);

    public Tween CardScaleTo(float scale, double seconds) => cardRoot.ScaleTo(new Vector3(scale, scale, 1), seconds);

    public void ResetScale() => Scale(restScale);

    /// <summary>A drop would land here.</summary>
    public virtual void PlaySelectedFlash()
    {
        if (flashing is { IsOver: false }) return;
        cardLight.Object.Active = true;
        flashing = new Sequence().Append(cardLight.FadeTo(0.5f, MoveSeconds)).Append(cardLight.FadeTo(0, MoveSeconds)).Loops();
    }

    public virtual void StopSelectedFlash()
    {
        flashing?.Kill();
        flashing = null;
        cardLight.Color = Color.White.WithAlpha(0);
        cardLight.Object.Active = false;
    }

    public void FlashWhite()
    {
        StopSelectedFlash();
        cardLight.Object.Active = true;
        flashing = new Sequence().Append(cardLight.FadeTo(0.75f, 0.1)).Append(cardLight.FadeTo(0, 0.1)).OnComplete(StopSelectedFlash);
    }

    /// <summary>The card has come to its place.</summary>
    public virtual Sequence SetCardAnimationSequence(double duration)
    {
        scaling?.Kill();
        var landing = new Sequence()
            .Append(cardRoot.ScaleTo(new Vector3(0.8f * restScale, 0.8f * restScale, 1), duration / 2).Ease(Ease.OutBack)).Call(FlashWhite)
            .Append(cardRoot.ScaleTo(new Vector3(restScale, restScale, 1), duration / 2).Ease(Ease.OutBack)).Join(ShowUI());
        scaling = landing;
        return landing;
    }

    protected override bool IsDisplayCharacterThumbnail() => Controller is { } editor && param?.equippedCharacterId != editor.characterId;

    protected override void Format()
    {
        StopSelectedFlash();
        cardScale = restScale;
        base.Format();
    }

    void Scale(float scale)
    {
        scaling?.Kill();
        scaling = cardRoot.ScaleTo(new Vector3(scale, scale, 1), MoveSeconds);
    }
}
