/*
 * Holds one drawn skill card on the result shelf. Setup fills the card face, gauge, converted icon
 * and light and leaves the object inactive. It is then revealed either by Show, which puts up the
 * finished state at once, or by ShowAndPlay, which turns the card over and ends in Complete. Both
 * ways meet in TurnedUp, which reads the flag that Setup kept. A tap opens the detail popup, and a
 * change made there runs Setup and Show again with the kept amounts.
 */
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A drawn card on the shelf, with what it adds to.</summary>
public sealed class GachaResultCard : BaseScript, IUiComponent
{
    const int _backOrder = 11;
    const int _frontOrder = 16;
    const float EffectScale = 0.75f;
    /// <summary>
    /// Zero in X squeezes a face to nothing, so whichever side is turned away holds this scale.
    /// </summary>
    static readonly Vector3 OnEdge = new(0, 1, 1);

    [Layout] UiRect effect = null!;
    [Layout] GachaRarityShine shine = null!;
    [Layout] UiRect skillCardRoot = null!;
    [Layout] HalvoSkillCardBase skillCard = null!;
    [Layout] UiRect cardBack = null!;
    [Layout] Canvas canvas = null!;
    [Layout] SceneObject newMark = null!;
    [Layout] SkillCardEnhanceGauge enhanceGauge = null!;
    [Layout] ButtonBase buttonBase = null!;
    [Layout] GachaSkillCardConvertedIcon convertedIcon = null!;

    bool _isNewItemGet;
    int _convertedAmount;
    int _convertedCoinAmount;
    int _currentAmount;

    public UiRect root => Rect;

    public SkillCardData? cardData { get; private set; }

    public void Setup(SkillCardData cardData, bool isNewItemGet, int convertedAmount, int convertedCoinAmount, int currentAmount)
    {
        // One amount above zero is enough to count as converted, and that rules out the new mark:
        // isNewItemGet true with 3 star pieces still stores false.
        var isConverted = convertedAmount > 0 || convertedCoinAmount > 0;
        (this.cardData, _isNewItemGet) = (cardData, isNewItemGet && !isConverted);
        (_convertedAmount, _convertedCoinAmount, _currentAmount) = (convertedAmount, convertedCoinAmount, currentAmount);
        var skill = cardData.skillMasterData!;
        skillCard.UpdateLayout(skill, rarityStarVisible: true);
        skillCard.UpdateSkillValue(cardData.skillValueType, cardData.skillValueBase);
        skillCard.Rect.LocalScale = OnEdge;
        cardBack.LocalScale = Vector3.One;
        // Complete takes an inactive effect as the sign that the light has yet to grow, so it must
        // be switched off here.
        Object.Active = effect.Object.Active = newMark.Active = false;
        shine.Setup(skill.rarity);
        enhanceGauge.Setup(cardData, SkillCardEnhanceGaugeBase.TextType.Progress, currentAmount);
        convertedIcon.SetEnable(isConverted);
        if (isConverted)
        {
            // Setup of the icon leaves its digits at 0; without UpdateAmount the card would show
            // 0.
            convertedIcon.Setup(convertedAmount, convertedCoinAmount);
            convertedIcon.UpdateAmount();
        }
        skillCardRoot.AnchoredPosition = isConverted ? new(-21, 44) : new(0, 20);
        skillCardRoot.LocalScale = new(isConverted ? 0.62f : 1);
    }

    public void Show()
    {
        Object.Active = effect.Object.Active = true;
        TurnedUp();
        // The growth started by Complete may still be running and would overwrite the scale set
        // below.
        Tweens.Kill(effect);
        effect.LocalScale = new(EffectScale);
    }

    /// <summary>The card turns over; its light grows after that.</summary>
    public Sequence ShowAndPlay()
    {
        // Only the front is put back on edge. The back has its full size from Setup, so Setup must
        // run before each turn.
        skillCard.Rect.LocalScale = OnEdge;
        return new Sequence()
            .Call(() => Object.Active = true)
            .Append(skillCard.Rect.ScaleXTo(1, 0.2)).Join(cardBack.ScaleXTo(0, 0.2))
            .OnComplete(Complete);
    }

    public void Complete()
    {
        TurnedUp();
        // A light that is on was set by Show or is already growing, so a second call does not
        // restart it from zero.
        if (effect.Object.Active) return;
        effect.Object.Active = true;
        effect.LocalScale = default;
        effect.ScaleTo(EffectScale, 0.4).Ease(Ease.InOutBack);
    }

    /// <summary>While somebody speaks about one card, it alone shines.</summary>
    public void SetSpokenOf(bool isSpokenOf, Color others)
    {
        buttonBase.isSpokenOf = isSpokenOf;
        buttonBase.SetTintColor(isSpokenOf ? Color.White : others);
        shine.SetColor(isSpokenOf ? Color.White : others);
    }

    public void SetShineAlpha(float alpha) => shine.SetAlpha(alpha);

    public void SetInteractable(bool isInteractable) => buttonBase.SetInteractable(isInteractable);

    public void CanvasSetFront() => canvas.Order = _frontOrder;

    public void CanvasSetBack() => canvas.Order = _backOrder;

    [Layout]
    public void OnClickItem()
    {
        if (cardData is not { } card) return;
        SkillCardDetailPopupScene.Open(sceneManager, new()
        {
            skillCardData = card,
            disableEnhance = true,
            showCharaBonusHighlight = false,
            onChange = () =>
            {
                // Looks the card up again by id to get its present state; if it is not found, the
                // shelf stays as it is.
                if (MyUserData.Instance?.skillCards.Find(owned => owned.id == card.id) is not { } changed) return;
                Setup(changed, _isNewItemGet, _convertedAmount, _convertedCoinAmount, _currentAmount);
                Show();
            },
        });
    }

    void TurnedUp()
    {
        skillCard.Rect.LocalScale = Vector3.One;
        cardBack.LocalScale = OnEdge;
        newMark.Active = _isNewItemGet;
    }
}
