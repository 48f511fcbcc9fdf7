using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Ardun.Collections;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The table on which a deck is laid. What lies in the eight places is the deck; the player's records change only when the server has
/// taken it.
/// </summary>
public sealed partial class DeckEditController : BaseScript
{
    const int Places = 8;
    const int FaceCount = 10;
    const float Pitch = 110;
    const float CharacterSlotOffset = -9;
    const float AlertOutPosition = -102;
    const float TextSeconds = 3.5f;

    [Inject] GeneralHeader generalHeader = null!;
    [Inject] GeneralBackButton generalBackButton = null!;
    [Inject] TutorialManager guide = null!;
    [Layout] CanvasGroup content = null!;
    [Layout] Image table = null!;
    [Layout] HeroPortrait portrait = null!;
    [Layout] Text heroName = null!;
    [Layout] Text job = null!;
    [Layout] Text avarageAp = null!;
    [Layout] DeckEditScrollRect scrollRect = null!;
    [Layout] DeckEditScrollList scrollList = null!;
    [Layout] DeckEditSkillCardSlot slotTemplate = null!;
    [Layout] UiRect deckSlotRoot = null!;
    [Layout] Text displayAmount = null!;
    [Layout] Text havingAmount = null!;
    [Layout] UiRect alert = null!;
    [Layout] Text alertText = null!;
    [Layout] Image noItem = null!;
    [Layout] DeckEditToggleTabFilter toggleTabFilter = null!;
    [Layout] PlateButton sortButton = null!;
    [Layout] UiRect dummyRoot = null!;
    [Layout] DeckEditBackground deckArea = null!;
    [Layout] UiRect dragRoot = null!;
    [Layout] DeckEditSkillCardListItem draggingTemplate = null!;

    readonly List<DeckEditSkillCardSlot> slots = [];
    readonly List<SkillCardListItemParam> cards = [];
    Sort sort;
    Sequence? breathing;
    Tween? alertMove;
    bool isAlertShown;

    public enum Sort
    {
        Rarity = 0,
        Ap = 1,
        Level = 2,
    }

    /// <summary>A card is on its way: nothing else can be moved.</summary>
    public bool isBusy { get; private set; }

    /// <summary>The deck differs from what the server knows.</summary>
    public bool isDirty { get; private set; }

    /// <summary>The breath of marks, 0 to 1.</summary>
    public float animationGuideFactor { get; private set; }

    public IReadOnlyList<DeckEditSkillCardSlot> deckSlots => slots;

    public IEnumerable<DeckEditSkillCardListItem> ListCards => scrollList.items;

    public long characterId => character?.id ?? 0;

    public CharacterLargeData? character => Host?.character;

    CharaTopScene? Host => sceneManager.GetActiveScene<CharaTopScene>();

    CharacterMasterData? Master => character?.characterMaster;

    public void OnInitAsync()
    {
        isAlertShown = false;
        alertMove?.Kill();
        alert.X = AlertOutPosition * 6;
        breathing ??= new Sequence().Append(Breathe(1)).Append(Breathe(0)).Loops();
        StartRoutine(CoRepeatChangeText());
    }

    public void OnStartScene(Action onComplete)
    {
        var master = Master!;
        MakeSlots(master);
        table.Color = master.GetColour();
        heroName.Value = $"{master.npc?.name}：";
        job.Value = master.job?.name ?? "";
        job.Rect.X = heroName.Rect.X + heroName.PreferredWidth;
        portrait.Show(master);
        Host!.sideBar.Setup(character!, SideBarCharaAbilityView.DisplayType.None);
        toggleTabFilter.Setup(master);
        ShowSort();
        isDirty = false;
        content.Alpha = 1;
        ReloadCards();
        scrollRect.PageChangeAnimation(0, isMoveFromHead: false);
        UpdateDeck(isRotateDeck: true, onComplete);
    }

    /// <summary>Reads the player's cards anew.</summary>
    public void ReloadCards()
    {
        cards.Clear();
        cards.AddRange(MyUserData.Instance!.skillCards.Select(card => new SkillCardListItemParam(card, Master, dummyRoot) { isUse = card.equippedCharacterId > 0 }));
        SetupSlots();
        UpdateList();
    }

    [Layout]
    public void OnClickDetachAll()
    {
        SoundData.Play(SoundData.SkillGearItemSe.DeckCardOffAll);
        if (isDragging || isBusy) return;
        PutDeck(new SkillCardData?[Places]);
        UpdateDeck(isRotateDeck: true);
    }

    [Layout]
    public void OnClickRecommend()
    {
        if (isDragging || isBusy || character is not { } hero) return;
        PutDeck(DeckRecommendation.Choose(cards.Select(static card => card.cardData), hero));
        foreach (var slot in slots) slot.SetSkillValueBase();
        UpdateDeck(isRotateDeck: true, () =>
        {
            foreach (var slot in slots) slot.PlaySkillValue();
        });
    }

    /// <summary>The card has changed in its page.</summary>
    public void OnChangedCardData(SkillCardData card)
    {
        foreach (var entry in cards)
            if (entry.skillId == card.skillId) entry.cardData = card;
        foreach (var slot in slots)
        {
            if (slot.id != card.skillId) continue;
            slot.param!.cardData = card;
            slot.SetCard(slot.param);
            slot.SetSkillValue();
        }
        scrollList.UpdateListItems();
    }

    /// <summary>The card was taken out of the deck in its page.</summary>
    public void OnDetachCard()
    {
        ReloadCards();
        UpdateDeck(isRotateDeck: false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // What a screen that is just going has left.
        ObjectPool<CharacterThumbnail>.Shutdown();
        ObjectPool<CharacterThumbnail>.Initialize(() => CharacterThumbnail.CreateSmallThumbnail(dummyRoot.Object), FaceCount);
    }

    protected override void Format()
    {
        foreach (var card in ListCards) card.ResetCharacterThumbnail();
        foreach (var slot in slots) slot.ResetCharacterThumbnail();
        breathing?.Kill();
        breathing = null;
        ForgetDrag();
        if (isLedHome) TutorialUtil.SetTag(TutorialManager.TagName.Untagged, generalBackButton.Object);
        isBusy = isLedHome = false;
        base.Format();
    }

    Tween Breathe(float value) => this.TweenTo(static c => c.animationGuideFactor, static (c, v) => c.animationGuideFactor = v, value, 1);

    void MakeSlots(CharacterMasterData master)
    {
        while (slots.Count < Places)
        {
            var slot = SceneObject.Instantiate(slotTemplate, deckSlotRoot.Object);
            slot.SetupBackground(slots.Count == 0 ? Skill.UsableType.Character : Skill.UsableType.Common);
            slots.Add(slot);
        }
        foreach (var slot in slots) slot.equippedCharacterMaster = master;
    }

    void SetupSlots()
    {
        var deck = cards.Where(card => card.equippedCharacterId == characterId).OrderBy(static card => card.skillMasterData!.consumeAp).ThenBy(static card => card.skillId).ToList();
        var others = deck.FindAll(static card => !card.skillMasterData!.isCharacterSkill);
        for (var i = 0; i < Places; i++)
        {
            Put(slots[i], i == 0 ? deck.Find(static card => card.skillMasterData!.isCharacterSkill) : others.ElementAtOrDefault(i - 1));
            slots[i].SetSkillValue();
        }
    }

    void Put(DeckEditSkillCardSlot slot, SkillCardListItemParam? card) => slot.SetCard(card == null ? null : new SkillCardListItemParam(card, dummyRoot));

    /// <summary>Lays other cards in all places.</summary>
    void PutDeck(IReadOnlyList<SkillCardData?> deck)
    {
        foreach (var slot in slots) SetUse(slot.id, false);
        for (var i = 0; i < Places; i++)
        {
            Put(slots[i], cards.Find(card => card.id == deck[i]?.id));
            SetUse(slots[i].id, true);
        }
        isDirty = true;
        UpdateList();
    }

    void SetUse(int skillId, bool isUse)
    {
        if (cards.Find(card => card.skillId == skillId) is { } entry) entry.isUse = isUse;
    }

    /// <summary>Closes gaps, and tells what the deck costs and lacks.</summary>
    void UpdateDeck(bool isRotateDeck, Action? onComplete = null)
    {
        isBusy = true;
        // The first place never moves; the others keep their order, the empty ones behind.
        var order = slots.Skip(1).OrderBy(static slot => slot.param == null).ToList();
        slots.RemoveRange(1, slots.Count - 1);
        slots.AddRange(order);
        var turning = new Sequence();
        if (isRotateDeck) turning.Wait(0.2);
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Rect.AnchoredPosition = new Vector2(i * Pitch + (i == 0 ? CharacterSlotOffset : 0), 0);
            if (isRotateDeck) turning.Insert(0, slots[i].Rotate(i * 0.05));
        }
        turning.Shielded().OnEnd(() =>
        {
            isBusy = false;
            if (this.IsGone()) return;
            ShowDeckValues();
            scrollList.UpdateListItems();
            DeleteDraggingCard();
            onComplete?.Invoke();
        });
    }

    void ShowDeckValues()
    {
        var deck = slots.Select(static slot => slot.cardData).OfType<SkillCardData>().ToList();
        avarageAp.Value = CharaTopListItem.GetAverageAp(deck).ToString("0.0", CultureInfo.InvariantCulture);
        var missing = Places - deck.Count;
        if (missing > 0) alertText.Value = $"スキルカードがあと{missing}枚不足しています";
        portrait.SetMood(missing == 0 ? Npc.FacialExpressionType.Happy : missing == Places ? Npc.FacialExpressionType.Sad : Npc.FacialExpressionType.Normal);
        if (isAlertShown == missing > 0) return;
        isAlertShown = missing > 0;
        alertMove?.Kill();
        alertMove = alert.MoveXTo(isAlertShown ? 0 : AlertOutPosition * 6, 0.3).Ease(Ease.InOutCubic);
    }

    /// <summary>The gauges say in turns how far a card is and which level it has.</summary>
    IEnumerator CoRepeatChangeText()
    {
        for (var i = 1; ; i++)
        {
            var type = i % 2 == 1 ? SkillCardEnhanceGaugeBase.TextType.Level : SkillCardEnhanceGaugeBase.TextType.Progress;
            foreach (var slot in slots)
                if (slot.skillMasterData is { isCharacterSkill: false }) slot.ChangeTextType(type);
            yield return null;
            foreach (var card in ListCards)
                if (card.skillMasterData is { isCharacterSkill: false }) card.ChangeTextType(type);
            yield return new WaitSeconds(TextSeconds);
        }
    }
}
