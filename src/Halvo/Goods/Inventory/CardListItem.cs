/*
 * Shows one place of a card list: a card with gauge, wearer and mark for new ones, or an empty
 * place when there is no param. Setup stores the param and sets all parts by it; the properties
 * and the later updates read from the same param. SetColor darkens a used card together with what
 * surrounds it. OnUpdate lets the marks pulse by a factor found in Init, which cards of one list
 * share. CardListController changes the gauge's text from outside.
 */
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card of the player with its gauge, whoever holds it, and the mark of new ones.</summary>
public class CardListItem : BaseScript, IUiComponent
{
    const double FadeSeconds = 0.2;

    static readonly Color used = new(0.5f, 0.5f, 0.5f);

    [Layout] SceneObject skillCardRoot = null!;
    [Layout] HalvoSkillCardBase skillCardPrefab = null!;
    [Layout] ColorTintGroup colorTint = null!;
    [Layout] Image emptyImage = null!;
    [Layout] SkillCardEnhanceGauge enhanceGauge = null!;
    [Layout] SceneObject equipRoot = null!;
    [Layout] SceneObject characterThumbnailRoot = null!;
    [Layout] bool alwaysShowEmptyBackground = false;
    [Layout] CanvasGroup equipCanvasGroup = null!;
    [Layout("new")] CanvasGroup newMark = null!;

    /// <summary>What stands around the card.</summary>
    [Layout] ColorTintGroup outCardUI = null!;

    HalvoSkillCardBase? skillCard;
    CharacterThumbnail? characterThumbnail;
    AnimationGuideFactor? guideFactor;

    public SkillCardListItemParam? param { get; private set; }

    /// <summary>
    /// -1 for an empty place.
    /// </summary>
    public int id => param?.skillId ?? -1;

    public SkillCardData? cardData => param?.cardData;

    public SkillData? skillMasterData => param?.skillMasterData;

    public bool isDisable => isUse;

    public bool isUse
    {
        get => param is { isUse: true };
        set
        {
            // Kept in the param and not in this object, so the mark is still there when Setup
            // shows the same param again. An empty place has nothing to store and only changes
            // colour.
            if (param != null) param.isUse = value;
            SetColor(value ? used : Color.White);
        }
    }

    public void Setup(SkillCardListItemParam? itemParam, int delayFrameCount)
    {
        // The call may come after the object has been destroyed.
        if (this.IsGone()) return;
        param = itemParam;
        // One card object is made for this place and reused for each later param.
        skillCard ??= SceneObject.Instantiate(skillCardPrefab, skillCardRoot);
        skillCardRoot.Active = param != null;
        emptyImage.Object.Active = param == null || alwaysShowEmptyBackground;
        // Cards usable as Character have no gauge; ChangeTextType leaves them out too.
        var hasGauge = param != null && skillMasterData?.usableType != Skill.UsableType.Character;
        enhanceGauge.Object.Active = hasGauge;
        if (param != null && skillMasterData is { } skill)
        {
            skillCard.UpdateLayoutLater(skill, delayFrameCount);
            skillCard.UpdateSkillValue(param.cardData.skillValueType, param.cardData.skillValueBase);
            UpdateCharacterThumbnail();
            if (hasGauge) enhanceGauge.Setup(param.cardData, SkillCardEnhanceGaugeBase.TextType.Progress, 0);
        }
        else ResetCharacterThumbnail();
        // Comes after the parts are switched on or off, because SetColor gathers only active
        // graphics.
        SetColor(isUse ? used : Color.White);
        newMark.Object.Active = param?.IsNew(DateTimeUtil.Now) == true;
    }

    public virtual void SetColor(Color color)
    {
        // Gathers the graphics first, since the card or the thumbnail may have been made since the
        // last time.
        colorTint.UpdateGraphics(includeInactive: false);
        colorTint.tintColor = color;
        if (skillCard != null) skillCard.color = color;
        // Keeps the present alpha, so that a new colour does not bring back what HideUI has faded
        // out.
        outCardUI.tintColor = color.WithAlpha(outCardUI.alpha);
    }

    public void ChangeTextType(SkillCardEnhanceGaugeBase.TextType textType)
    {
        if (skillMasterData is { } skill && skill.usableType != Skill.UsableType.Character) enhanceGauge.ChangeTextType(textType);
    }

    public void ShowUI() => FadeUI(1);

    public void HideUI() => FadeUI(0);

    public void UpdateCharacterThumbnail()
    {
        // False without a param and for the id 0, which means no wearer. A derived class can also
        // refuse through IsDisplayCharacterThumbnail.
        equipRoot.Active = param?.equippedCharacterId > 0 && IsDisplayCharacterThumbnail();
        if (!equipRoot.Active) return;
        characterThumbnail ??= CharacterThumbnail.CreateMediumThumbnail(characterThumbnailRoot);
        characterThumbnail.SetData(MyUserData.Instance!.GetCharacterFromId(param!.equippedCharacterId));
    }

    public void ResetCharacterThumbnail()
    {
        colorTint.UpdateGraphics(includeInactive: false);
        equipRoot.Active = false;
    }

    protected virtual bool IsDisplayCharacterThumbnail() => true;

    protected override void Init()
    {
        base.Init();
        // Takes the factor of the list this card stands in; outside a list, or if the list has
        // none, the shared one.
        guideFactor = Object.GetAbove<CardListController>()?.Get<AnimationGuideFactor>() ?? AnimationGuideFactor.instance;
    }

    protected override void Format()
    {
        ResetCharacterThumbnail();
        base.Format();
    }

    protected override void OnUpdate()
    {
        if (guideFactor == null) return;
        var breath = guideFactor.animationGuideFactor;
        // While the factor goes from 0 to 1, this mark fades from 1 to 0.2 and the wearer below
        // rises from 0.2 to 1, so one is clear when the other is faint. At 0.5 both stand at 0.6.
        if (param != null && newMark.Object.Active) newMark.Alpha = 1 - 0.8f * breath;
        equipCanvasGroup.Alpha = 0.2f + 0.8f * breath;
    }

    /// <summary>
    /// Fades only what surrounds the card; the card itself stays visible.
    /// </summary>
    void FadeUI(float alpha) => outCardUI.TweenTo(static group => group.alpha, static (group, value) => group.alpha = value, alpha, FadeSeconds);
}
