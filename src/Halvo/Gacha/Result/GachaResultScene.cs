/*
 * Lays out the result of a draw and plays its appearance. Setup stores the result and picks one of
 * three layouts: a single piece of gear, several pieces, or cards. Hide moves the shelf far aside,
 * and Play brings it back, runs the appearance and ends in OnAppeared. A tap during that time
 * finishes the sequence early through OnClickShortSkip. Setup has to come before Play, which reads
 * the stored result and the layout that was switched on.
 */
using System;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The shelf with what a draw gave. It opens along with the show that comes before it, which fills it, keeps it out of sight and
/// lets it play at its end; drawing again does the same once more.
/// </summary>
public sealed partial class GachaResultScene : SceneRoot
{
    const float OutOfSight = 20000;

    [Layout] UiRect root = null!;
    [Layout] UiRect bgRoot = null!;
    [Layout] Image background = null!;
    [Layout] SceneObject singleRoot = null!;
    [Layout] GachaResultItem single = null!;
    [Layout] SceneObject multiple5Root = null!;
    [Layout] GachaResultCard[] multiple5 = [];
    [Layout] SceneObject multiple11Root = null!;
    [Layout] GachaResultItem[] multiple11 = [];
    [Layout] Text bgHeaderText = null!;
    [Layout] SceneObject itemShelf = null!;
    [Layout] SceneObject cardShelf = null!;
    [Layout] GachaDrawButton retry = null!;
    [Layout] SceneObject buttonsRoot = null!;

    /// <summary>A tap anywhere ends the appearance.</summary>
    [Layout] SceneObject shortSkip = null!;
    [Layout] GachaConfirmPopup confirmPopupTemplate = null!;
    [Layout] SceneObject starPieceRoot = null!;
    [Layout] Text starPieceAmountLabel = null!;
    [Layout] SceneObject fullItemAlertRoot = null!;
    [Layout] UiRect gotoSkillButton = null!;
    [Layout] UiRect gotoGearButton = null!;

    /// <summary>All but the cards.</summary>
    [Layout] ColorTintGroup[] colors = [];

    GachaResultData? _result;
    /// <summary>
    /// Set only while the appearance is running; OnClickShortSkip uses null as the sign that there
    /// is nothing to skip.
    /// </summary>
    Sequence? _completeSequence;

    bool IsGear => _result?.gachaData.contentType == Gacha.ContentType.BattleItem;

    public override void InitAsync(Action onComplete) => GachaTopScene.LoadBackground(background, () => base.InitAsync(onComplete));

    public void Setup(GachaResultData result)
    {
        // An appearance left over from the last draw must not complete on top of the new result.
        _completeSequence?.Kill();
        _completeSequence = null;
        // IsGear reads this field, so it has to be stored before the lines below choose texts and
        // shelves.
        _result = result;
        generalHeader.SetHeaderContent(IsGear ? "GachaBattleItem" : "GachaSkillCard");
        generalHeader.HideImmediately();
        var price = new GachaPrice(result.gachaData, result.isMultipleLot);
        retry.Setup(price);
        // Drawing again is not offered once the limit of this gacha is reached.
        retry.Object.Active = !price.isLimitReached;
        (itemShelf.Active, cardShelf.Active) = (IsGear, !IsGear);
        bgHeaderText.Value = IsGear ? "獲得アイテム一覧" : "獲得スキル一覧";
        // Star pieces are counted for cards only; gear, or missing user data, gives 0 and hides
        // the label.
        var starPieces = IsGear ? 0 : MyUserData.Instance?.GetFiveStarPieceHavingAmount() ?? 0;
        starPieceRoot.Active = starPieces > 0;
        starPieceAmountLabel.Value = starPieces.ToString("#,0", CultureInfo.InvariantCulture);
        fullItemAlertRoot.Active = buttonsRoot.Active = false;
        // Eleven pieces use the large layout and one piece the single one. An empty gear result
        // also takes the single layout, where SetupSingle then leaves the item hidden.
        var hasMany = IsGear && result.gear.Count > 1;
        (singleRoot.Active, multiple5Root.Active, multiple11Root.Active) = (IsGear && !hasMany, !IsGear, hasMany);
        if (!IsGear) SetupCards(result);
        else if (hasMany) SetupItems(result);
        else SetupSingle(result);
    }

    /// <summary>
    /// The objects stay active and are only moved away; OnLateUpdate tells from root.X whether the
    /// shelf can be seen.
    /// </summary>
    public void Hide() => root.X = bgRoot.X = OutOfSight;

    public void Play()
    {
        HalvoStateBase.Remove<GachaDrawState>();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        root.X = bgRoot.X = 0;
        shortSkip.Active = true;
        var sequence = new Sequence();
        // Gear springs up one piece after another, so eleven pieces take about 11 x 0.2 = 2.2
        // seconds. Cards are put up at once and add nothing to the sequence.
        if (multiple11Root.Active)
            for (var i = 0; i < Math.Min(_result!.gear.Count, multiple11.Length); i++) sequence.Append(multiple11[i].ShowAndPlay());
        else if (multiple5Root.Active) foreach (var card in ShownCards) card.Show();
        else if (_result!.gear.Count > 0) sequence.Append(single.ShowAndPlay());
        _completeSequence = sequence.OnComplete(() =>
        {
            // Cleared first, so that a tap from here on no longer counts as a skip.
            _completeSequence = null;
            shortSkip.Active = false;
            wait.Dispose();
            OnAppeared();
            generalHeader.ShowHeaderTitle(GachaTopScene.AreaName).ShowImmediately();
        }).OnEnd(wait.Dispose);
    }

    [Layout]
    public void OnClickShortSkip()
    {
        if (_completeSequence is not { } appearance) return;
        // Running the callbacks makes the sequence end as it would by itself, including
        // OnAppeared.
        appearance.Finish(callbacks: true);
        // The lights start growing in tweens of their own when the pieces complete; Show stops
        // these and sets the final size. With no gear there is nothing set up to show.
        if (singleRoot.Active && _result!.gear.Count > 0) single.Show();
        if (multiple11Root.Active)
            for (var i = 0; i < Math.Min(_result!.gear.Count, multiple11.Length); i++) multiple11[i].Show();
    }

    [Layout]
    public void OnClickRetry()
    {
        // Draws from the same gacha with the same lot size as the result on the shelf.
        if (_result is { } result) GachaProcess.TryGachaLot(confirmPopupTemplate, result.gachaData, result.isMultipleLot, null);
    }

    [Layout]
    public void OnClickBackButton()
    {
        if (_result is { } result) sceneManager.ChangeScene<GachaTopScene>(new GachaTopScene.Param(result.gachaData.id, "", null, true));
    }

    [Layout] public void OnClickGotoSkillDeck() => sceneManager.ChangeScene<CharaTopScene>("Skill");

    [Layout] public void OnClickGotoGear() => sceneManager.ChangeScene<CharaTopScene>("Gear");

    protected override void Init()
    {
        base.Init();
        generalHeader.HideImmediately();
        generalBackButton.HideImmediately();
        // Keeps the shelf out of view until Play sets X back to 0.
        Hide();
    }

    protected override void Format()
    {
        // Stopped before the base class does its part, so that the completion does not run
        // afterwards.
        _completeSequence?.Kill();
        _completeSequence = null;
        base.Format();
    }

    /// <summary>The lights on the shelf swell and sink.</summary>
    protected override void OnLateUpdate()
    {
        // Nothing to light before Setup or while Hide has the shelf moved aside.
        if (_result == null || root.X != 0) return;
        // Runs from 0 to 2 every two seconds, and the distance from 1 turns that into a wave: 0
        // gives alpha 0.8, 1 gives 0.5 and 1.5 gives 0.65.
        var swing = (float)(Time.Now % 2);
        var alpha = 0.5f + 0.3f * Math.Abs(1 - swing);
        if (singleRoot.Active) single.SetShineAlpha(alpha);
        if (multiple5Root.Active) foreach (var card in multiple5) card.SetShineAlpha(alpha);
        if (multiple11Root.Active) foreach (var item in multiple11) item.SetShineAlpha(alpha);
    }

    /// <summary>
    /// As many cards as skills were drawn, at most the number of places, and none before Setup.
    /// </summary>
    System.Collections.Generic.IEnumerable<GachaResultCard> ShownCards => multiple5.Take(_result?.skills.Count ?? 0);

    void SetupCards(GachaResultData result)
    {
        // Read with the same index as result.skills, so both must be in the same order.
        var counts = result.GetCollectedCounts();
        for (var i = 0; i < multiple5.Length; i++)
        {
            // Each place is switched off first, so with three skills the last two of five stay
            // empty even if the previous draw filled them.
            multiple5[i].Object.Active = false;
            if (i >= result.skills.Count) continue;
            var skill = result.skills[i];
            // Two copies of a skill that is missing from hasSkillIds are both passed as new; the
            // card itself drops the mark for converted ones.
            multiple5[i].Setup(skill.card, !result.hasSkillIds.Contains(skill.data.id), skill.starPieceAmount, skill.coinAmount, counts[i]);
            multiple5[i].SetInteractable(TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd));
        }
    }

    void SetupSingle(GachaResultData result)
    {
        single.Object.Active = false;
        // The first owned piece is preferred and handed over whole, so that the popup gets it. If
        // it is missing or has no master data, the first gear is shown as sent to the present box;
        // with neither, the item stays hidden.
        if (result.battleItems.FirstOrDefault() is { battleItemData: { } own } kept) single.Setup(kept, !result.hasBattleItemIds.Contains(own.id), isSentToGiftBox: false);
        else if (result.gear.FirstOrDefault() is { } sent) single.Setup(sent, !result.hasBattleItemIds.Contains(sent.id), isSentToGiftBox: true);
    }

    /// <summary>The rarest first, then what went to the present box.</summary>
    void SetupItems(GachaResultData result)
    {
        var kept = result.battleItems.Where(item => item.battleItemData != null).OrderByDescending(item => item.battleItemData!.rarity).ToList();
        // OfType drops gifts for which GearOf gives null, so only gear counts for the alert and
        // the places. Equal rarities keep their order.
        var sent = result.gifts.Select(GachaResultData.GearOf).OfType<BattleItemData>().OrderByDescending(gear => gear.rarity).ToList();
        fullItemAlertRoot.Active = sent.Count > 0;
        for (var i = 0; i < multiple11.Length; i++)
        {
            // Kept pieces come first and sent ones follow with their own index: with 8 kept and 3
            // sent, places 0 to 7 are kept and place 8 takes sent[0]. What exceeds the places is
            // not shown.
            if (i < kept.Count) multiple11[i].Setup(kept[i].battleItemData!, IsNew(kept[i].battleItemId), isSentToGiftBox: false);
            else if (i - kept.Count < sent.Count) multiple11[i].Setup(sent[i - kept.Count], IsNew(sent[i - kept.Count].id), isSentToGiftBox: true);
            else multiple11[i].Object.Active = false;
        }

        bool IsNew(int id) => !result.hasBattleItemIds.Contains(id);
    }

    public void ShowEquipButton(Gacha.ContentType contentType)
    {
        var isGear = contentType == Gacha.ContentType.BattleItem;
        (gotoGearButton.Object.Active, gotoSkillButton.Object.Active) = (isGear, !isGear);
        var button = isGear ? gotoGearButton : gotoSkillButton;
        // After drawing again, the tween of the last time may still be running or waiting out its
        // delay, and would disturb the new one.
        Tweens.Kill(button);
        button.LocalScale = default;
        button.ScaleTo(1, 0.25).Ease(Ease.OutBack).Delay(0.15);
    }
}
