/*
 * Loads a page template from a bundle or from the program's resources and places it below its own
 * object. A page from a bundle goes through Process: canvases are fitted first, then each block
 * gets its placeholders filled and is passed to SetUp, which chooses the work by the block's type.
 * Pictures load separately and arrive later. Button presses reach
 * HandleEventByButtonBaseSupporter, which a derived class implements. Call Setup before LoadPage,
 * because the blocks use the replacer once the load completes, and Clear before loading another
 * page, because loading only overwrites the page reference.
 */
using System;
using System.Collections;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo.EventPage;

/// <summary>Brings a delivered page to life: loads it, fills its texts, sets up its blocks, and does what its buttons ask for.</summary>
public abstract class EventPageContainerBase : BaseScript, IUiComponent
{
    [Layout] HalvoSkillCardBase skillCard = null!;
    /// <summary>
    /// When a font is null, the texts meant for it keep the one they have.
    /// </summary>
    [Layout] Font? firstFont = null;
    [Layout] Font? secondFont = null;

    /// <summary>What a button does. The numbers stand in delivered pages.</summary>
    public enum ButtonBaseSupportActionType
    {
        None = 0,
        ChangeScene = 1,
        PopupExplanation = 2,
        PopupSkillDetail = 3,
        PopupText = 4,
        PopupTemplate = 5,
    }

    /// <summary>Null while none is there.</summary>
    public Page? page { get; private set; }

    /// <summary>
    /// Starts as a fresh replacer, so it is not null even if Setup is never called.
    /// </summary>
    protected EventPageSourceReplacer replacer { get; private set; } = new();

    public void Setup(EventPageSourceReplacer replacer) => this.replacer = replacer;

    /// <summary>When the operation has ended, the page is ready, or there is none.</summary>
    public Operation LoadPage(string pageName, string assetName, CancellationToken ct)
    {
        var bundles = HalvoAssetBundleManifest.Instance;
        // A page that the manifest does not list fails at once, without a load being started.
        if (!bundles.Contains(pageName + AssetBundleSuffix.Value)) return Operation.Faulted;
        var loading = AssetManager.Default.LoadAssetAsync<Template>(bundles.GenerateAssetBundleUri(pageName, assetName), ct);
        return loading.OnCompleted(load =>
        {
            // The load ends later, when this container may already be destroyed; then nothing is
            // created.
            if (!load.Success || this.IsGone()) return;
            HalvoAssetManager.instance.LoadedAsset(Object, loading.Result);
            page = SceneObject.Instantiate(loading.Result.AssetObject, Object).Get<Page>();
            // Stays null when the template's object has no Page, and then no block is set up.
            if (page != null) Guard.Run(() => Process(ct));
        });
    }

    /// <summary>A page that comes with the program. Its blocks stay as they were written.</summary>
    public IEnumerator CoLoadPageFromResources(string path, Action onComplete)
    {
        // If the template is missing, page keeps its former value, and onComplete is called all
        // the same.
        if (Engine.Assets.Load<Template>(path) is { } template) page = SceneObject.Instantiate(template, Object).Get<Page>();
        // Waits one step, so onComplete does not run within the first step of the routine.
        yield return null;
        onComplete();
    }

    /// <summary>Takes the page away.</summary>
    public void Clear()
    {
        // The page may have been destroyed already, for instance with its parent; the reference is
        // dropped in either case.
        if (!page.IsGone()) page.Object.Destroy();
        page = null;
    }

    /// <summary>
    /// Called for clicks and long presses alike, each with its own action number and filled
    /// parameter.
    /// </summary>
    protected abstract void HandleEventByButtonBaseSupporter(ButtonBaseSupporter supporter, int actionType, string param);

    /// <summary>Tells what a skill is, with the value of its first level; its highest one can be looked at, too.</summary>
    protected static SkillCardDetailPopupScene.Param? Describe(int skillId)
    {
        // Null when the skill is unknown or has no effect to display at level 1; callers must
        // expect that.
        if (SkillData.Get(skillId) is not { } skill || SkillEffectMasterData.GetSortedDisplayDataList(skillId, 1)?.FirstOrDefault() is not { } effect) return null;
        return new SkillCardDetailPopupScene.Param { skillData = skill, skillLevel = 1, skillValueType = effect.labelMaster?.skillValueType ?? Skill.ValueType.None, skillValue = effect.value, enableMaxLevelButton = true };
    }

    void Process(CancellationToken ct)
    {
        // Canvases are fitted before any block is set up, and outside the guard for single blocks,
        // so an exception here ends the whole processing.
        foreach (var canvas in page!.Object.GetAllBelow<CanvasInitializerSupoorter>())
        {
            var fitting = canvas.Object.Add<CanvasInitializer>();
            fitting.SetContentType((CanvasContentType)canvas.canvasContentType);
            fitting.Setup();
        }
        foreach (var block in page.Object.GetAllBelow<PageContentsComponent>())
        {
            // A mistake in one block must not leave the rest of the page dead.
            Guard.Run(() =>
            {
                // Must come before SetUp, which reads the filled names, numbers and parameters. If
                // it throws, SetUp is skipped for this block only.
                block.ReplaceSource(replacer.Replace);
                SetUp(block, ct);
            });
        }
    }

    void SetUp(PageContentsComponent block, CancellationToken ct)
    {
        // A block without a case needs nothing more here; ValueSwitch, for example, has already
        // decided in ReplaceSource.
        switch (block)
        {
            case HasKeySwitch keySwitch: keySwitch.Switch(replacer.dict); break;
            case ItemThumbnailSupporter thing: Put(thing); break;
            case SkillCardSupporter card: Put(card); break;
            case AssetBundleImageSupporter picture: Load(picture, ct); break;
            case DigitControllerSupporter digits: Put(digits); break;
            case ButtonBaseSupporter button: Put(button); break;
            // Font type 1 takes the second font, any other number the first. If that font is null,
            // the case does not match and the text is left alone.
            case TextSupporter text when (text.fontType == 1 ? secondFont : firstFont) is { } font: text.SetFont(font); break;
            case TermsSwitch terms: terms.Switch(); break;
            // Passes a function rather than a time, so that the switch follows the clock while the
            // page is open.
            case DateTimeSwitch time: time.Setup(() => DateTimeUtil.Now); break;
            case AnimationClipSupporter clips:
                // Switched off before it is marked ready, so the clips wait until something
                // enables the component again.
                clips.Enabled = false;
                clips.didSetup = true;
                break;
        }
    }

    static void Put(ItemThumbnailSupporter thing) => ItemThumbnail.Create((ItemThumbnail.SizeType)thing.sizeType, thing.Object)
        .SetData(new ProductData((Product.Type)thing.productTypeNumber, thing.productNumber)).SetOnClickDefault();

    void Put(SkillCardSupporter place)
    {
        // Also fails when there is a description but no skill data, since the card needs both.
        if (Describe(place.skillId) is not { skillData: { } skill } detail)
        {
            Debug.Log($"data not find:{place.skillId}");
            // Hides the place, so that no empty spot for a card remains visible.
            place.Object.Active = false;
            return;
        }
        var card = SceneObject.Instantiate(skillCard, place.Object);
        card.UpdateLayout(skill, rarityStarVisible: true);
        // A skill without a value shows 0.
        if (place.HasHeaderInfo) card.UpdateSkillValue(detail.skillValueType, detail.skillValue ?? 0);
        // Describes the skill anew at each click instead of keeping the detail from setup.
        card.SetOnClickDefault(() => Describe(place.skillId));
    }

    void Load(AssetBundleImageSupporter place, CancellationToken ct)
    {
        var bundles = HalvoAssetBundleManifest.Instance;
        // A bundle that is not listed ends here without a log entry, and the image keeps what the
        // layout gave it.
        if (!bundles.Contains(place.assetBundleName + AssetBundleSuffix.Value)) return;
        var loading = AssetManager.Default.LoadAssetAsync<Sprite>(bundles.GenerateAssetBundleUri(place.assetBundleName, place.assetName), ct);
        loading.OnCompleted(load =>
        {
            // Container and place are checked separately, because either can be destroyed while
            // the picture loads.
            if (!load.Success || this.IsGone() || place.IsGone()) return;
            HalvoAssetManager.instance.LoadedAsset(Object, loading.Result);
            place.SetSprite(loading.Result.AssetObject);
        });
    }

    static void Put(DigitControllerSupporter place)
    {
        // Only the presence of a comma sprite decides whether the digits are grouped.
        var digits = place.commaSprite == null ? place.Object.Add<HalvoDigitController>() : place.Object.Add<HalvoCommaDigitController>();
        digits.SetCustomStyle(place.numberSprites);
        digits.SetSignSprite(place.plusSprite, place.minusSprite);
        digits.SetZeroPadding(place.zeroPadding);
        digits.CreateSignImage();
        // The number is assigned last, when style, signs and padding are in place.
        digits.number = place.number;
    }

    void Put(ButtonBaseSupporter place)
    {
        var button = place.Object.Add<ButtonBase>();
        if (place.useGenericButtonEffect) place.Object.Add<GenericButtonEffect>();
        button.SetOnClickSe((SoundData.ButtonSe)place.buttonSeType);
        button.SetOnLongPressSe((SoundData.ButtonSe)place.longPressSeType);
        // With action number 0 no click handler is attached, though the button and its sounds are
        // still set up.
        if (place.onClickActionType != 0)
        {
            // The delegate is set before the event is connected, so a click finds a handler from
            // the start.
            place.onClickDelegate = HandleEventByButtonBaseSupporter;
            button.onClick.Add(place.OnClickByButtonBase);
        }
        // Without an action the long press stays disabled, and only the click remains.
        if (place.onLongPressActionType == 0) return;
        place.onLongPressDelegate = HandleEventByButtonBaseSupporter;
        button.isLongPressEnabled = true;
        button.onLongPress.Add(place.OnLongPressByButtonBase);
    }
}
