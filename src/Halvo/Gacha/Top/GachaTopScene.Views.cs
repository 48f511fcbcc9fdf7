using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The counter and the list behind a door, and the way between them.</summary>
public sealed partial class GachaTopScene
{
    const float ListNpcX = -435;
    const double NpcSeconds = 4 * Const.spf;

    static bool IsFirstLesson => !TutorialUtil.GetIsCleared(TutorialUtil.GachaEnd);

    void ShowTop(bool isInTutorial, Action? onComplete = null)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var sequence = new Sequence().Wait(0.2).Append(characterShowHide.Show()).Wait(0.5);
        if (!isInTutorial) sequence.Join(serifSlideShowHide.Show());
        sequence.Join(eventBannerShowHide.Show());
        ShowButtons(sequence, sequence.End);
        if (!isInTutorial) sequence.Append(serifArrowCenter.Show());
        sequence.OnComplete(() =>
        {
            SetupCampaignLabel();
            if (!isInTutorial) serifArrowCenter.Play(characterImage, _npcId);
            wait.Dispose();
            onComplete?.Invoke();
        }).OnEnd(wait.Dispose);
    }

    void ShowButtons(Sequence sequence, double start)
    {
        for (var i = 0; i < buttonsShowHides.Length; i++) sequence.Insert(start + (i + 1) * 3 * Const.spf, buttonsShowHides[i].Show());
    }

    [Layout]
    public void OnClickSkillcard()
    {
        if (IsFirstLesson) EndPointing();
        OnSelectGachaType(Gacha.ContentType.SkillCard);
    }

    [Layout] public void OnClickEquip() => OnSelectGachaType(Gacha.ContentType.BattleItem);

    public void OnSelectGachaType(Gacha.ContentType contentType)
    {
        eventBannerController.autoScroll = false;
        SoundManager.Current?.StopAllVoice();
        var isGear = contentType == Gacha.ContentType.BattleItem;
        var isLesson = IsFirstLesson;
        SetCategoryHeader(contentType);
        gachaDetailButton.text = isGear ? "ギア一覧" : "カード一覧";
        _isCategorySelected = true;

        _category = contentType;
        gachaController.Initialize(FindGachas(), GachaData.Get(_directOpenGachaId));
        buttonsCanvas.Enabled = true;

        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var sequence = new Sequence()
            .Append(characterShowHide.Rect.MoveXTo(ListNpcX, NpcSeconds))
            .Join(serifArrowCenter.Hide()).Join(serifSlideShowHide.Hide()).Join(eventBannerShowHide.Hide());
        foreach (var button in buttonsShowHides) sequence.Join(button.Hide());
        if (!isLesson) sequence.Join(serifArrowLeft.Show());
        sequence.OnComplete(() =>
        {
            list.Active = true;
            UpdateButton(charaTalk: !isLesson);
            foreach (var button in gachaButtons) button.Rect.LocalScale = Vector3.One;
            if (isLesson || TutorialUtil.GetIsCleared(TutorialUtil.DeckEditMoveEnd)) ShowGachaPlayLinkButton();
            if (isLesson) StartFirstList();
            wait.Dispose();
        }).OnEnd(wait.Dispose);
    }

    /// <summary>On the first evening there is the gift only.</summary>
    List<GachaData> FindGachas()
    {
        var (now, gift, isLesson) = (DateTimeUtil.Now, MasterData.Constant.TUTORIAL_GACHA_ID, IsFirstLesson);
        return MasterData.gachas.Where(gacha => gacha.contentType == _category && (isLesson ? gacha.id == gift : gacha.id != gift && gacha.IsOpen(now))).ToList();
    }

    /// <summary>What ends while the player looks at it goes, and what begins comes.</summary>
    public bool FollowClock(DateTime now)
    {
        SetupCampaignLabel();
        if (!_isCategorySelected || !list.Active || !TutorialUtil.GetIsCleared(TutorialUtil.DeckEditMoveEnd)) return true;
        if (generalPopupManager.popupCount > 0 || gachaController.isDragging) return false;
        var gachas = FindGachas();
        if (gachaController.IsShowing(gachas)) return true;
        gachaController.Initialize(gachas, gachaController.current);
        UpdateButton(charaTalk: false);
        return true;
    }

    GeneralHeader SetCategoryHeader(Gacha.ContentType contentType) =>
        generalHeader.SetHeaderContent(contentType == Gacha.ContentType.BattleItem ? "GachaBattleItem" : "GachaSkillCard").ShowHeaderTitle(AreaName);

    void BackToTop()
    {
        _isCategorySelected = false;
        list.Active = buttonsCanvas.Enabled = false;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var sequence = new Sequence()
            .Append(characterShowHide.Show())
            .Join(serifArrowCenter.Show()).Join(serifArrowLeft.Hide()).Join(serifSlideShowHide.Show()).Join(eventBannerShowHide.Show());
        ShowButtons(sequence, 0);
        sequence.OnComplete(() =>
        {
            serifArrowCenter.SetSerif(NpcWordsMasterData.GetData("gacha_top"));
            serifArrowCenter.Play(characterImage, _npcId);
            generalHeader.SetHeaderContent(nameof(GachaTopScene));
            generalHeader.ShowHeaderTitle(AreaName).ShowImmediately();
            SetupCampaignLabel();
            wait.Dispose();
        }).OnEnd(wait.Dispose);
        eventBannerController.autoScroll = true;
        SoundManager.Current?.StopAllVoice();
    }

    /// <summary>Prices, notes and what she says, for the gacha in the middle.</summary>
    public void UpdateButton(bool charaTalk)
    {
        if (!_isCategorySelected) return;
        var gacha = gachaController.current;
        buttonsCanvas.Enabled = gacha != null;
        if (gacha == null) return;
        var words = NpcWordsMasterData.GetData(gacha.contentType == Gacha.ContentType.SkillCard ? "gacha_top_skill" : "gacha_top_gear", _npcId);
        words.SetWords(gacha.npcWords);
        serifArrowLeft.SetSerif(new SerifData(words), name: NpcData.GetName(_npcId));
        serifArrowLeft.Play(characterImage, _npcId, charaTalk);

        var hasMultiple = gacha is { hasMultiple: true, multipleRequiredAmount: not null, contentType: Gacha.ContentType.BattleItem };
        (lotAlone.Object.Active, lotSingle.Object.Active, lotMulti.Object.Active) = (!hasMultiple, hasMultiple, hasMultiple);
        (hasMultiple ? lotSingle : lotAlone).Setup(new GachaPrice(gacha, false), IsFirstLesson);
        if (hasMultiple) lotMulti.Setup(new GachaPrice(gacha, true));
        gachaLinkButton.Object.Active = gacha.HasLink();
        eventGachaEndAtRoot.Object.Active = gacha.isEvent;
        eventGachaEndAtText.Value = gacha.endAt.ToString("M/d HH:mm", CultureInfo.InvariantCulture) + "<size=16>まで</size>";
    }

    Sequence HideGachaPlayAndLinkButton()
    {
        var sequence = new Sequence().Append(gachaLinkButton.Rect.ScaleTo(0, 0.1)).Join(eventGachaEndAtRoot.ScaleTo(0, 0.1));
        foreach (var button in gachaPlayButtons) sequence.Join(button.Rect.ScaleTo(0, 0.1));
        return sequence;
    }

    Sequence ShowGachaPlayLinkButton()
    {
        var sequence = new Sequence().Append(PopIn(gachaLinkButton.Rect).Append(eventGachaEndAtRoot.ScaleTo(1, 0.05)));
        foreach (var button in gachaPlayButtons) sequence.Join(PopIn(button.Rect));
        return sequence;
    }

    static Sequence PopIn(UiRect rect) => new Sequence().Append(rect.ScaleTo(1.2f, 0.05)).Append(rect.ScaleTo(0.9f, 0.1)).Append(rect.ScaleTo(1, 0.05));

    void OnBeginDrag()
    {
        foreach (var button in gachaButtons) button.Enabled = false;
        HideGachaPlayAndLinkButton();
    }

    void OnEndDrag()
    {
        foreach (var button in gachaButtons) button.Enabled = true;
        ShowGachaPlayLinkButton();
    }

    void OnSetPosition() => UpdateButton(false);

    void OnClickChangeButton() => new Sequence().Append(HideGachaPlayAndLinkButton()).Append(ShowGachaPlayLinkButton());
}
