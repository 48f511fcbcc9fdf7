/*
 * Directs a pack's show from the landing to the last card. Setup fills the layers and chooses the
 * pattern, and Play starts the main animation; the pattern then decides whether a cut-in or a
 * change comes before PlayCardsOpen. From there PlaySingleCardOpen and GotoNext take turns until
 * ToEnd plays the closing and raises onComplete. The parts share _step: each new stage or skip
 * raises it, and callbacks wrapped by Only do nothing once it differs. Init supplies the skill
 * preview, Setup must come before Play, and Dispose releases the preview.
 */
using System;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The course of a pack: it lands, is torn, its cards are dealt, perhaps they change; then one card after the other is turned over and
/// tried out. Every step can be cut short. What comes late from a step that is over is dropped.
/// </summary>
public sealed partial class GachaSkillAnimationManager : Component
{
    [Layout] AfterEffectsAnimation mainAnimation = null!;
    [Layout] AfterEffectsAnimation shuffleAnimation = null!;
    [Layout] AfterEffectsAnimation appearAnimation = null!;
    [Layout] AfterEffectsAnimation changeAnimation = null!;
    [Layout] GachaSkillCardOpenAfterEffectsAnimation cardOpenAnimation = null!;
    [Layout] AfterEffectsAnimationEnableKicker shuffleAnimationKicker = null!;
    [Layout] AfterEffectsAnimationEnableKicker appearAnimationKicker = null!;
    [Layout] AfterEffectsAnimationEnableEventTrigger changeAnimationEventTrigger = null!;
    [Layout] GachaCommonCutInManager cutInManager = null!;

    [Layout] GachaCardSet[] cardSets = [];

    /// <summary>From one star to five.</summary>
    [Layout] AfterEffectsAnimation[] stars = [];

    /// <summary>From two stars to five.</summary>
    [Layout] AfterEffectsAnimation[] screens = [];

    /// <summary>The skill is tried out below everything that this screen shows, so its own ground gives way to the other.</summary>
    [Layout] SceneObject skillPreviewRoot = null!;
    [Layout] SpriteRenderer previewBackground = null!;
    [Layout] Image openBackground = null!;
    [Layout] Image backdrop = null!;
    [Layout] SceneObject skipButtons = null!;

    GachaResultData _result = null!;
    SkillPreviewController? _skillPreview;
    GachaPattern _pattern;
    int _currentPlayIndex;
    /// <summary>
    /// Only ever goes up, also from one run to the next, so a callback of an earlier run can't
    /// match by chance.
    /// </summary>
    int _step;
    /// <summary>
    /// Tells OnClickSkip what to skip: the whole opening while false, one card once true. It also
    /// keeps early preview reports out.
    /// </summary>
    bool _isStartCardOpen;
    bool _isCompleteCardOpen;
    bool _isCompleteSkillPreview;
    bool _isToEnd;
    string _lastCardOpenSeName = "";

    public event Action onComplete = static () => { };

    /// <summary>
    /// Skills beyond the places available are left out: seven skills on five places give 5.
    /// </summary>
    int CardCount => Math.Min(_result.skills.Count, cardSets.Length);

    /// <summary>
    /// Also read by StopCard when nothing was drawn, so there has to be at least one place.
    /// </summary>
    GachaCardSet Card => cardSets[_currentPlayIndex];

    /// <summary>
    /// The returned operation ends when the preview is ready. Without this call the preview stays
    /// null, and each card counts as tried out at once.
    /// </summary>
    public Operation Init(SkillPreviewController template)
    {
        GachaTopScene.LoadBackground(backdrop);
        _skillPreview = SceneObject.Instantiate(template, skillPreviewRoot);
        _skillPreview.onComplete += OnSkillPreviewComplete;
        return _skillPreview.Initialize();
    }

    public void Dispose() => _skillPreview?.Dispose();

    public void Setup(GachaResultData result)
    {
        _result = result;
        var isSuper = result.gachaData.consumeType == Gacha.ConsumeType.Stone;
        var plain = GachaCardBacks.GetCardSprite(GachaCardBacks.CardSkin.Plane, isSuper);
        for (var i = 1; i <= 15; i++) Back(shuffleAnimation, $"card_{i}").ReplaceSprite(plain);
        // Starts with the ids owned before the draw. Add is true only for an id not yet in the
        // set, so if an unowned card comes twice, the first is new and the second isn't.
        var known = result.hasSkillIds.ToHashSet();
        var counts = result.GetCollectedCounts();
        for (var i = 0; i < cardSets.Length; i++)
        {
            // Places without a card are hidden in the layers of all three compositions, since an
            // earlier, larger draw may have left them on.
            var isDrawn = i < CardCount;
            foreach (var layer in new[] { Back(appearAnimation, LayerName("card", i)), Back(changeAnimation, LayerName("before", i)), Back(changeAnimation, LayerName("after", i)), Back(cardOpenAnimation, LayerName("waiting", i)) })
                layer.Object.Active = isDrawn;
            if (!isDrawn) continue;
            var drawn = result.skills[i];
            cardSets[i].Setup(drawn, counts[i], known.Add(drawn.data.id), isSuper);
            // The first and the fourth say at once what they are; the others change.
            var after = GachaCardBacks.GetCardSprite(GachaCardBacks.GetCardSkin(drawn.data.rarity), isSuper);
            // A changing card starts with the back of one star less: 5 goes from silver to gold, 4
            // from plane to silver, while 3 stays plane.
            var before = i is 0 or 3 ? after : GachaCardBacks.GetCardSprite(GachaCardBacks.GetCardSkin(drawn.data.rarity - 1), isSuper);
            Back(appearAnimation, LayerName("card", i)).ReplaceSprite(before);
            Back(changeAnimation, LayerName("before", i)).ReplaceSprite(before);
            Back(changeAnimation, LayerName("after", i)).ReplaceSprite(after);
            Back(cardOpenAnimation, LayerName("waiting", i)).ReplaceSprite(after);
        }
        // The best card decides. With rarities 3, 3 and 5 and a roll of 50, p3 moves up by one to
        // p4. An empty draw counts as rarity 1, because Max would throw on nothing.
        SetPattern(GachaPatterns.Choose(result.skills.Take(CardCount).Select(skill => skill.data.rarity).DefaultIfEmpty(1).Max()));
    }

    public void Play()
    {
        _step++;
        // Comes before the index goes back to 0, so that it tidies the card at which an earlier
        // run was stopped.
        StopCard();
        (_currentPlayIndex, _isStartCardOpen, _isToEnd, _lastCardOpenSeName) = (0, false, false, "");
        skipButtons.Active = true;
        foreach (var set in cardSets) set.Init();
        cardOpenAnimation.Dispose();
        cardOpenAnimation.Object.Active = changeAnimation.Object.Active = cutInManager.Object.Active = false;
        changeAnimationEventTrigger.Enabled = false;
        SetKickers(true);
        SetPreviewBackground(false);
        HideAll(stars);
        HideAll(screens);
        // With no cards there is nothing to open, and the closing follows at once.
        if (CardCount == 0) ToEnd();
        else mainAnimation.Play("before_change", Only(OnPackOpened));
    }

    [Layout]
    public void OnClickSkip()
    {
        if (_isToEnd) return;
        // Whatever the skipped step still has to report is thereby dropped, so it can't start the
        // next step a second time.
        _step++;
        if (_isStartCardOpen)
        {
            // StopCard and the finishing cut apply to the current card; GotoNext moves the index
            // afterwards.
            StopCard();
            Card.cardAnimation.Play("complete");
            GotoNext();
            return;
        }
        cutInManager.Object.Active = false;
        changeAnimationEventTrigger.Enabled = false;
        SetKickers(false);
        mainAnimation.Play("open");
        PlayCardsOpen();
    }

    [Layout]
    public void OnClickSkipAll()
    {
        if (!_isToEnd) ToEnd();
    }

    /// <summary>Called by the stage in the middle of its change.</summary>
    [Layout]
    public void OnPlayChange()
    {
        // Off again until OnPackOpened enables it for another change.
        changeAnimationEventTrigger.Enabled = false;
        changeAnimation.Object.Active = true;
        changeAnimation.Play("before_change", Only(() => PlayCutIn(() => changeAnimation.Play("after_change", Only(PlayCardsOpen)))));
    }

    /// <summary>
    /// For p1 no cut-in is set up, as OnPackOpened goes straight to the cards and never plays one.
    /// </summary>
    void SetPattern(GachaPattern pattern)
    {
        _pattern = pattern;
        Debug.Log($"pattern:{pattern}");
        if (pattern == GachaPattern.p2) cutInManager.Setup(GachaCommonCutInManager.CharacterType.A, GachaCommonCutInManager.SerifType.Nice);
        else if (pattern == GachaPattern.p3) cutInManager.Setup(GachaCommonCutInManager.CharacterType.A, GachaCommonCutInManager.SerifType.Good);
        else if (pattern == GachaPattern.p4) cutInManager.Setup(GachaCommonCutInManager.CharacterType.B, GachaCommonCutInManager.SerifType.Great);
        else if (pattern == GachaPattern.p5) cutInManager.Setup(GachaCommonCutInManager.CharacterType.C, GachaCommonCutInManager.SerifType.Marvellous);
    }

    void OnPackOpened()
    {
        // From p3 on, this method only starts the change; OnPlayChange carries on from there with
        // the cut-in and the new backs. p2 has the cut-in alone.
        if (_pattern >= GachaPattern.p3)
        {
            changeAnimationEventTrigger.Enabled = true;
            mainAnimation.Play("change");
        }
        else if (_pattern == GachaPattern.p2) PlayCutIn(PlayCardsOpen);
        else PlayCardsOpen();
    }

    void PlayCutIn(Action next)
    {
        cutInManager.Object.Active = true;
        cutInManager.Play(Only(() =>
        {
            cutInManager.Object.Active = false;
            next();
        }));
    }

    void PlayCardsOpen()
    {
        // From here on a skip concerns a single card, and the preview's reports are accepted.
        _isStartCardOpen = true;
        SetKickers(false);
        changeAnimation.Object.Active = false;
        cardOpenAnimation.Object.Active = true;
        PlaySingleCardOpen();
    }

    void GotoNext()
    {
        // Done while Card is still the old one; after the index moves it would reach the next.
        Card.skillCard.SetInformationActive(true);
        Card.CompleteSpecialCardOpen();
        if (_currentPlayIndex >= CardCount - 1)
        {
            ToEnd();
            return;
        }
        _currentPlayIndex++;
        PlaySingleCardOpen();
    }

    /// <summary>Nothing may go on below the shelf that comes now.</summary>
    void ToEnd()
    {
        // Set before StopCard, so that an end reported while the preview is being stopped is
        // ignored.
        _isToEnd = true;
        _step++;
        StopCard();
        changeAnimation.Object.Active = cardOpenAnimation.Object.Active = cutInManager.Object.Active = skipButtons.Active = false;
        changeAnimationEventTrigger.Enabled = false;
        SetKickers(false);
        SetPreviewBackground(false);
        HideAll(stars);
        HideAll(screens);
        GachaMusic.Restore();
        // Wrapped after _step was raised, so it holds for this closing; a new Play in the meantime
        // cancels onComplete.
        mainAnimation.Play("end", Only(() => onComplete()));
    }

    /// <summary>The action, unless the show has moved on by then.</summary>
    Action Only(Action action)
    {
        // Keeps the number of the moment of wrapping: an action wrapped at step 3 does nothing
        // after a skip has made it 4. Therefore _step must be raised before Only is called, not
        // after.
        var step = _step;
        return () =>
        {
            if (step == _step && !this.IsGone()) action();
        };
    }

    void SetKickers(bool on)
    {
        foreach (var kicker in new[] { shuffleAnimationKicker, appearAnimationKicker })
        {
            kicker.Enabled = on;
            kicker.ToDisable();
        }
    }

    /// <summary>
    /// Layers count from 1, places from 0: "card" and 0 give "card_1".
    /// </summary>
    static string LayerName(string layer, int index) => $"{layer}_{index + 1}";

    /// <summary>
    /// Each name asked for must be a layer with an Image, as neither lookup is checked for null.
    /// </summary>
    static Image Back(AfterEffectsAnimation composition, string layer) => composition.Object.Find(layer)!.Get<Image>()!;

    static void HideAll(AfterEffectsAnimation[] animations)
    {
        foreach (var animation in animations) animation.Object.Active = false;
    }
}
