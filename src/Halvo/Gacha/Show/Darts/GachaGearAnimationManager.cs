/*
 * Runs the dart show as a small state machine over Cut. Setup takes the result, and Play goes
 * through the opening, the player's pull and release, and then a throw and a reveal for each piece
 * of gear until EndAnimation raises onComplete. Taps, the skip button and the ends of animations
 * all move the same state on. Each move counts up _step, and callbacks wrapped by Only are dropped
 * when the count has changed, so a skipped animation cannot advance the show a second time.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The course of the darts: a title, a pull and a release by the player, then a dart for each piece of gear. A tap cuts what is shown
/// short. It is the touch area itself.
/// </summary>
public sealed class GachaGearAnimationManager : Component, IUiComponent, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    const double MusicDelay = 1;
    const double MusicDelayAfterJingle = 3.25;
    const int JingleFrame = 150;

    [Layout] GachaGearAfterEffectsAnimation mainAnimation = null!;
    [Layout] GachaCommonCutInManager cutInManager = null!;
    [Layout] AfterEffectsAnimationEnableKicker cutInKicker = null!;
    [Layout] AfterEffectsAnimation resultNormalAnimation = null!;
    [Layout] GachaGearRare5AeAnimation resultSpecialAnimation = null!;

    /// <summary>Show a dart of its own for draws that are paid with tickets.</summary>
    [Layout] Image[] darts = [];
    [Layout] Sprite normalDart = null!;
    [Layout] Sprite superDart = null!;

    /// <summary>One row for each number of stars below five.</summary>
    [Layout] SceneObject[] rarityRows = [];
    [Layout] SceneObject itemThumbnailRoot = null!;
    [Layout] SceneObject newItemRoot = null!;
    [Layout] Text itemNameText = null!;
    [Layout] Image itemBackEffect = null!;
    [Layout] Sprite itemBackEffectWhite = null!;
    [Layout] Sprite itemBackEffectGold = null!;
    [Layout] Sprite itemBackEffectRainbow = null!;
    [Layout] SceneObject skipButtonRoot = null!;

    List<BattleItemData> _items = [];
    HashSet<int> _hasBattleItemIds = [];
    ItemThumbnail? _itemThumbnail;
    int _itemIndex;
    int _currentRarity;
    /// <summary>
    /// Counts changes of the cut, not pieces of gear. Only compares it to recognise callbacks from
    /// a cut that has been left.
    /// </summary>
    int _step;
    /// <summary>
    /// Becomes true only when the jingle of the last gear has been reached, such as index 2 of 3;
    /// skipping before that leaves it false. EndAnimation picks the delay of the music by it.
    /// </summary>
    bool _isLastRare5JinglePlayed;

    /// <summary>
    /// Starts with an empty handler, so it can be raised without a null check.
    /// </summary>
    public event Action onComplete = static () => { };

    public enum Cut
    {
        None = 0,
        Opening = 1,
        WaitingDragStart = 2,
        WaitingDragEnd = 3,
        Throwing = 4,
        Get = 5,
        Result = 6,
    }

    public Cut currentCut { get; private set; }

    public void Setup(GachaResultData result)
    {
        _itemThumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size180x180, itemThumbnailRoot);
        (_items, _itemIndex) = (result.gear, 0);
        // Needs to be a copy, because SetupItem adds to it. GachaResultScene decides what is new
        // from the ids in the result, which must stay as they were.
        _hasBattleItemIds = result.hasBattleItemIds.ToHashSet();
        foreach (var dart in darts) dart.ReplaceSprite(result.gachaData.consumeType == Gacha.ConsumeType.Stone ? superDart : normalDart);
    }

    public void Play()
    {
        _isLastRare5JinglePlayed = false;
        resultNormalAnimation.Object.Active = resultSpecialAnimation.Object.Active = false;
        // With nothing to throw the show ends at once, and onComplete is raised before Play
        // returns.
        if (_items.Count == 0)
        {
            EndAnimation();
            return;
        }
        // Has to come before the composition is played, since mainAnimation.Setup disposes of it
        // and initializes it again.
        SetupItem(0);
        // The cut changes before Only is called, here and in the other steps; Only remembers the
        // count at that moment, and the reverse order would make the callback stale from the
        // start.
        UpdateCurrentCut(Cut.Opening);
        mainAnimation.Play("opening", Only(StartWaitingDragStart));
    }

    public void OnBeginDrag(Pointer pointer)
    {
        // A drag counts only after the opening. It moves the cut to WaitingDragEnd, without which
        // OnEndDrag would not throw.
        if (currentCut != Cut.WaitingDragStart) return;
        UpdateCurrentCut(Cut.WaitingDragEnd);
        SoundData.Play(SoundData.GachaSe.GachaGearPull);
        mainAnimation.Play("release");
    }

    /// <summary>
    /// The pull has no steps in between, only a beginning and an end.
    /// </summary>
    public void OnDrag(Pointer pointer)
    {
    }

    public void OnEndDrag(Pointer pointer)
    {
        if (currentCut != Cut.WaitingDragEnd) return;
        GachaMusic.Lower();
        PlayThrowAnimation();
    }

    public void OnPointerClick(Pointer pointer)
    {
        // Moving on early makes the opening's own callback stale, so the wait does not begin
        // twice.
        if (currentCut == Cut.Opening) StartWaitingDragStart();
        else if (currentCut is Cut.Throwing or Cut.Get) SkipAnimation();
    }

    [Layout]
    public void OnClickSkipButton()
    {
        // Prevents onComplete from being raised again once the show has ended.
        if (currentCut != Cut.Result) EndAnimation();
    }

    void UpdateCurrentCut(Cut cut)
    {
        _step++;
        currentCut = cut;
        skipButtonRoot.Active = cut != Cut.Result;
    }

    void SetupItem(int index)
    {
        _itemIndex = index;
        var gear = _items[index];
        // Add returns true only for an id not yet in the set, so of two equal new pieces the first
        // is marked new and the second is not.
        var isNew = _hasBattleItemIds.Add(gear.id);
        _currentRarity = gear.rarity;
        _itemThumbnail!.Reset();
        _itemThumbnail.SetData(gear, isDisplayPassiveSlot: true);
        newItemRoot.Active = isNew;
        itemNameText.Value = gear.name;
        itemBackEffect.ReplaceSprite(gear.rarity > 4 ? itemBackEffectRainbow : gear.rarity == 4 ? itemBackEffectGold : itemBackEffectWhite);
        resultSpecialAnimation.Setup(gear, isNew);
        // Row i stands for i + 1 stars: three stars switch on index 2 and the others go off.
        for (var i = 0; i < rarityRows.Length; i++) rarityRows[i].Active = i + 1 == gear.rarity;
        var pattern = GachaPatterns.Choose(gear.rarity);
        Debug.Log($"pattern:{pattern} rarity:{gear.rarity}");
        mainAnimation.Setup(gear.categoryType, gear.rarity);
        SetupCutIn(pattern);
    }

    /// <summary>The stage starts her during the throw.</summary>
    void SetupCutIn(GachaPattern pattern)
    {
        // Only patterns from p4 up let the kicker run. ToDisable then hides what the previous dart
        // may have left on, whichever pattern follows.
        cutInKicker.Enabled = pattern >= GachaPattern.p4;
        cutInKicker.ToDisable();
        if (pattern == GachaPattern.p4) cutInManager.Setup(GachaCommonCutInManager.CharacterType.A, GachaCommonCutInManager.SerifType.Nice);
        else if (pattern == GachaPattern.p5) cutInManager.Setup(GachaCommonCutInManager.CharacterType.B, GachaCommonCutInManager.SerifType.Good);
    }

    void StartWaitingDragStart()
    {
        UpdateCurrentCut(Cut.WaitingDragStart);
        mainAnimation.Play("pull");
    }

    void PlayThrowAnimation()
    {
        UpdateCurrentCut(Cut.Throwing);
        resultNormalAnimation.Object.Active = resultSpecialAnimation.Object.Active = false;
        mainAnimation.Play("throwing", Only(Reveal));
    }

    void Reveal()
    {
        UpdateCurrentCut(Cut.Get);
        mainAnimation.Play("get");
        // Below five stars the plain animation leads to the next gear at its end; five stars use
        // the special one, which also reports its jingle frame.
        var shown = _currentRarity < 5 ? resultNormalAnimation : resultSpecialAnimation;
        shown.Object.Active = true;
        if (shown == resultSpecialAnimation) resultSpecialAnimation.PlayReveal(JingleFrame, Only(OnRare5Jingle), Only(GotoNext));
        else shown.Play(Only(GotoNext));
    }

    /// <summary>The last gear's own music goes on for a while.</summary>
    void OnRare5Jingle() => _isLastRare5JinglePlayed = _itemIndex + 1 == _items.Count;

    void GotoNext()
    {
        if (_itemIndex + 1 >= _items.Count)
        {
            EndAnimation();
            return;
        }
        // The next dart is thrown right away, without another pull.
        SetupItem(_itemIndex + 1);
        PlayThrowAnimation();
    }

    /// <summary>She is not interrupted.</summary>
    void SkipAnimation()
    {
        if (cutInManager.Object.ActiveInHierarchy) return;
        // In Get the gear is already shown, so a tap goes on to the next one; during the throw it
        // jumps to the reveal instead.
        if (currentCut == Cut.Get)
        {
            GotoNext();
            return;
        }
        // The sounds of the cut-off throw would otherwise run on into the reveal. Reveal then
        // changes the cut, which makes the throw's own callback stale.
        SoundManager.Current?.StopAllSe();
        mainAnimation.Pause();
        Reveal();
    }

    void EndAnimation()
    {
        // Entering Result first makes pending callbacks stale and blocks the skip button;
        // onComplete comes last, so its handlers find the show already put away.
        UpdateCurrentCut(Cut.Result);
        cutInKicker.Enabled = false;
        cutInKicker.ToDisable();
        GachaMusic.Restore(_isLastRare5JinglePlayed ? MusicDelayAfterJingle : MusicDelay);
        resultNormalAnimation.Object.Active = resultSpecialAnimation.Object.Active = false;
        mainAnimation.Play("first");
        onComplete();
    }

    /// <summary>The action, unless the show has moved on by then.</summary>
    Action Only(Action action)
    {
        // Taken when the callback is wrapped, not when it runs. If a throw is wrapped at step 5
        // and a tap moves the count to 6, its end does nothing.
        var step = _step;
        return () =>
        {
            if (step == _step && !this.IsGone()) action();
        };
    }
}
