/*
 * Turns over the card at the current index and sees it through until the next one.
 * PlaySingleCardOpen starts the opening; an ordinary card then loops while its skill is previewed,
 * whereas one of five stars first runs a sequence that reveals it and starts the preview itself.
 * Opening and preview each set a flag, and once both are set CheckOpenAndPreviewComplete closes
 * the card, cleans up and goes on. StopCard works on the current card, so it has to run before the
 * index moves.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>One card: it turns over, its skill is tried out, and it goes back. Five stars take their time.</summary>
public sealed partial class GachaSkillAnimationManager
{
    const double Frame = Const.spf;

    Sequence? _currentSpeicalSeq;

    /// <summary>Called when the card is seen.</summary>
    [Layout]
    public void OnRarityStars()
    {
        // For five stars the sequence in PlaySpecialOpening starts the stars and the preview, at
        // moments of its own.
        if (Card.isSpecialCard) return;
        StartStars();
        PlaySkillPreview();
    }

    /// <summary>
    /// The screens begin at two stars, hence the 2: rarity 5 takes index 3, and rarity 1 gives -1,
    /// which shows none.
    /// </summary>
    [Layout] public void OnScreenEffect() => PlayOnly(screens, Card.rarity - 2, "start");

    void PlaySingleCardOpen()
    {
        // Raised before Only is called below, so callbacks of the step before are dropped and the
        // new one counts.
        _step++;
        GachaMusic.Lower();
        HideAll(stars);
        SoundData.Play(SoundData.GachaSe.GachaSkillList);
        (_isCompleteCardOpen, _isCompleteSkillPreview) = (false, false);
        PlayJingle(Card.rarity);
        openBackground.Enabled = true;
        if (Card.isSpecialCard)
        {
            Card.skillCard.SetInformationActive(false);
            Card.openShine.Object.Active = true;
        }
        cardOpenAnimation.PlayOpen(_currentPlayIndex, Card.isSpecialCard, Only(OnCardOpened));
    }

    /// <summary>That of five stars comes later.</summary>
    void PlayJingle(int rarity)
    {
        // The name is kept for five stars too, although their jingle starts later, so the next
        // card can stop it just the same.
        if (_lastCardOpenSeName != "") SoundManager.Current?.StopSe(_lastCardOpenSeName);
        var jingle = rarity >= 5 ? SoundData.GachaSe.GachaSkillHighRarity : rarity >= 3 ? SoundData.GachaSe.GachaSkillMediumRarity : SoundData.GachaSe.GachaSkillLowRarity;
        _lastCardOpenSeName = SoundData.ToFileName(jingle);
        if (rarity < 5) SoundData.Play(jingle);
    }

    void OnCardOpened()
    {
        _isCompleteCardOpen = true;
        if (Card.isSpecialCard)
        {
            PlaySpecialOpening();
            return;
        }
        cardOpenAnimation.PlayLoop(_currentPlayIndex);
        CheckOpenAndPreviewComplete();
    }

    /// <summary>White, a light that crosses it for two seconds and a half, and then the card.</summary>
    void PlaySpecialOpening()
    {
        // Held in a variable because the steps below run later, while Card follows the current
        // index.
        var card = Card;
        var face = card.skillCard.Rect;
        var row = stars[^1].Rect;
        // The stars begin where the special card stops, at 566, and later travel with it to 756.
        row.X = GachaSkillCardOpenAfterEffectsAnimation.cardOpenSuperX;
        _currentSpeicalSeq = new Sequence()
            .Call(() =>
            {
                Flash(card);
                // The gauge is kept at zero size until the last steps, where it pops up from 0.5
                // over 1.2 to 1.
                card.gaugeRoot.LocalScale = default;
                Show(card.backLight);
            })
            .Append(card.whiteScreen.FadeTo(0, 3 * Frame)).Wait(Frame)
            .Call(() => Show(card.shiny, "start"))
            .Append(card.PlaySpecialCardOpen())
            .Call(() =>
            {
                SoundData.Play(SoundData.GachaSe.GachaSkillHighRarity);
                SoundManager.Current?.PlaySe("se_limit_break_star_off");
                face.LocalScale = new(0.9f);
            })
            .Append(face.ScaleTo(1.25f, 2 * Frame)).Append(face.ScaleTo(1, 2 * Frame))
            .Call(() =>
            {
                Show(card.shiny, "flash");
                StartStars();
                card.skillCard.SetInformationActive(true);
                Flash(card);
            })
            .Append(card.whiteScreen.FadeTo(0, 3 * Frame)).Wait(11 * Frame)
            .Call(() => card.whiteScreen.Enabled = card.backLight.Object.Active = card.shiny.Object.Active = false)
            .Append(card.Rect.MoveXTo(GachaSkillCardOpenAfterEffectsAnimation.cardOpenNormalX, 10 * Frame))
            .Join(row.MoveXTo(GachaSkillCardOpenAfterEffectsAnimation.cardOpenNormalX, 10 * Frame))
            .Call(() =>
            {
                // Started only now that the card is in its usual place. The opening already counts
                // as complete, so the end of the preview alone closes the card.
                PlaySkillPreview();
                card.ShowConverted();
                card.gaugeRoot.LocalScale = new(0.5f);
            })
            .Append(card.gaugeRoot.ScaleTo(1.2f, 2 * Frame)).Append(card.gaugeRoot.ScaleTo(1, 2 * Frame));
    }

    static void Flash(GachaCardSet card)
    {
        card.whiteScreen.Enabled = true;
        card.whiteScreen.Color = Color.White;
    }

    static void Show(AfterEffectsAnimation animation, string cut = "")
    {
        animation.Object.Active = true;
        animation.Play(cut);
    }

    void StartStars() => PlayOnly(stars, Card.rarity - 1, "start");

    /// <summary>Shows the one that fits the rarity.</summary>
    static void PlayOnly(AfterEffectsAnimation[] animations, int index, string cut)
    {
        HideAll(animations);
        // A negative index leaves all hidden, and one too high takes the last: with five stars,
        // index 6 becomes 4.
        if (index >= 0) Show(animations[Math.Min(index, animations.Length - 1)], cut);
    }

    void PlaySkillPreview()
    {
        if (_skillPreview == null || Card.data is not { skillMasterData: { } skill } card)
        {
            // Without a preview or a skill nothing would ever report an end, and the card would
            // stay up; so it is reported here.
            OnSkillPreviewComplete(SkillUnitBase.SkillEndReason.Completed);
            return;
        }
        _skillPreview.SetCameraEnable(true);
        SetPreviewBackground(true);
        _skillPreview.Play(skill, card);
        // The same if Play leaves nothing running.
        if (!_skillPreview.isPlaying) OnSkillPreviewComplete(SkillUnitBase.SkillEndReason.Completed);
    }

    void SetPreviewBackground(bool on)
    {
        // The preview lies below this screen, so the main animation and the open background must
        // be off whenever its ground is on.
        previewBackground.Enabled = on;
        mainAnimation.Object.Active = !on;
        openBackground.Enabled = !on;
    }

    void OnSkillPreviewComplete(SkillUnitBase.SkillEndReason reason)
    {
        // A preview that was forced to end, or that ends outside the turning of the cards, must
        // not move the show on.
        if (reason == SkillUnitBase.SkillEndReason.ForcedEnd || !_isStartCardOpen || _isToEnd) return;
        _isCompleteSkillPreview = true;
        CheckOpenAndPreviewComplete();
    }

    void CheckOpenAndPreviewComplete()
    {
        // Opening and preview may end in either order; whichever is last gets past this line.
        if (!_isCompleteCardOpen || !_isCompleteSkillPreview) return;
        PlayOnly(stars, Card.rarity - 1, "end");
        PlayOnly(screens, Card.rarity - 2, "end");
        Card.cardAnimation.Play("end");
        cardOpenAnimation.PlayClose(_currentPlayIndex, Only(() =>
        {
            StopCard();
            GotoNext();
        }));
    }

    /// <summary>Takes everything away that belongs to the card that is up.</summary>
    void StopCard()
    {
        _skillPreview?.Stop();
        _skillPreview?.SetCameraEnable(false);
        SetPreviewBackground(false);
        KillCurrentSpecialSeq();
    }

    /// <summary>
    /// Brings the card to its finished look whether or not a sequence was running. Killing it alone
    /// would leave the scale, the white cover or the hidden information as they were at that
    /// moment.
    /// </summary>
    void KillCurrentSpecialSeq()
    {
        _currentSpeicalSeq?.Kill();
        _currentSpeicalSeq = null;
        var card = Card;
        card.skillCard.Rect.LocalScale = new(1, 1, 1);
        card.CompleteSpecialCardOpen();
        card.whiteScreen.Enabled = false;
        card.shiny.Object.Active = card.backLight.Object.Active = false;
        card.gaugeRoot.LocalScale = new(1, 1, 1);
        card.skillCard.SetInformationActive(true);
    }
}
