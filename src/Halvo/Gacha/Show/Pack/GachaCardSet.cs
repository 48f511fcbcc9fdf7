/*
 * Fills and resets one card's place, and offers the manager the pieces from which it builds the
 * opening. Setup puts in the drawn card, then Init brings the animations, scales and covers to
 * their starting state before each run. A card of five stars has its conversion hidden by Setup
 * and shown by ShowConverted, once its special opening has got that far.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The place of one of the five cards: it lies there, turns over, and shows what it is and how many there are now.</summary>
public sealed class GachaCardSet : Component, IUiComponent
{
    const float GaugeWidth = 160;

    [Layout] Image openCard = null!;
    [Layout] Image openBackgroundEffect = null!;
    [Layout] SkillCardEnhanceGauge enhanceGauge = null!;
    [Layout] GachaSkillCardConvertedIcon convertedIcon = null!;
    [Layout] Text convertedReason = null!;
    [Layout] SceneObject newItemGet = null!;

    bool isConverted;

    [Layout] public AfterEffectsAnimation cardAnimation { get; private set; } = null!;

    [Layout] public HalvoSkillCardBase skillCard { get; private set; } = null!;

    [Layout] public Image whiteScreen { get; private set; } = null!;

    [Layout] public GachaSkillCardOpenShineAnimation openShine { get; private set; } = null!;

    [Layout] public AfterEffectsAnimation shiny { get; private set; } = null!;

    [Layout] public AfterEffectsAnimation backLight { get; private set; } = null!;

    [Layout] public UiRect gaugeRoot { get; private set; } = null!;

    public SkillCardData? data { get; private set; }

    public int rarity { get; private set; }

    /// <summary>
    /// Rests on the rarity that Setup stores, so it is of use only after Setup: 4 gives false, 5
    /// gives true.
    /// </summary>
    public bool isSpecialCard => rarity > 4;

    /// <param name="count">How many of it had been collected when this one came.</param>
    public void Setup(GachaResultData.Skill drawn, int count, bool isNew, bool isSuper)
    {
        (data, rarity) = (drawn.card, drawn.data.rarity);
        skillCard.UpdateLayout(drawn.data, rarityStarVisible: true);
        skillCard.UpdateSkillValue(drawn.card.skillValueType, drawn.card.skillValueBase);
        enhanceGauge.SetWidth(GaugeWidth);
        enhanceGauge.SetFontSize(18);
        enhanceGauge.Setup(drawn.card, SkillCardEnhanceGaugeBase.TextType.Progress, count);
        isConverted = drawn.isConverted;
        // Five stars are not to be known before they shine.
        convertedReason.Enabled = isConverted && !isSpecialCard;
        convertedIcon.SetEnable(isConverted && !isSpecialCard);
        // The icon is filled even where it stays hidden for now, so that ShowConverted only has to
        // enable and play it.
        if (isConverted)
        {
            convertedIcon.Prepare();
            convertedIcon.Setup(drawn.starPieceAmount, drawn.coinAmount);
        }
        newItemGet.Active = isNew && !isSpecialCard;
        openCard.ReplaceSprite(GachaCardBacks.GetCardSprite(GachaCardBacks.GetCardSkin(rarity), isSuper));
        openBackgroundEffect.ReplaceSprite(GachaCardBacks.GetOpenBackground(rarity));
    }

    public void Init()
    {
        cardAnimation.Play();
        skillCard.SetInformationActive(true);
        // A special opening shrinks the gauge to nothing and scales the card, and may have been
        // cut short in between.
        skillCard.Rect.LocalScale = gaugeRoot.LocalScale = new(1, 1, 1);
        openShine.Prepare();
        openShine.SetTarget(skillCard.Rect);
        openShine.Object.Active = false;
        whiteScreen.Enabled = false;
        shiny.Object.Active = backLight.Object.Active = false;
    }

    /// <summary>What a card of five stars became comes after its show.</summary>
    public void ShowConverted()
    {
        // The special opening calls this for converted cards and others alike.
        if (!isConverted) return;
        convertedReason.Enabled = true;
        convertedIcon.SetEnable(true);
        convertedIcon.Play();
    }

    /// <summary>
    /// The shine is switched on and its sound played at the call itself, not when the returned
    /// sequence gets its turn. The special opening appends the result to its own sequence, so the
    /// sound belongs to the moment that sequence is built.
    /// </summary>
    public Sequence PlaySpecialCardOpen()
    {
        openShine.Object.Active = true;
        SoundManager.Current?.PlaySe("se_arena_star");
        return openShine.Play();
    }

    /// <summary>
    /// Also called for ordinary cards and more than once for the same card, so it has to work when
    /// no shine is running.
    /// </summary>
    public void CompleteSpecialCardOpen()
    {
        openShine.Object.Active = false;
        openShine.Complete();
    }
}
