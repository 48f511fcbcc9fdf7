using System;
using System.Globalization;
using System.Linq;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// Rena's stall. At first she stands behind her counter between the posters and two doors; behind each door are the gachas of its
/// category, with their prices, odds and contents.
/// </summary>
public sealed partial class GachaTopScene : SceneRoot, ILinkTarget, IFollowsClock
{
    const int _npcId = 9001;

    bool _isCategorySelected;
    Gacha.ContentType _category;
    Param? _param;

    [Layout] Image background = null!;
    [Layout] SceneObject grayShield = null!;
    [Layout] GachaEventLabel skillCardEvent = null!;
    [Layout] GachaEventLabel battleItemEvent = null!;
    [Layout] GachaConfirmPopup confirmPopupTemplate = null!;
    [Layout] GachaOddsesPopup oddsesPopupTemplate = null!;
    [Layout] GachaDetailPopup detailPopupTemplate = null!;
    [Layout] SceneObject tutorialShields = null!;
    [Layout] ButtonBase skillCardGachaButton = null!;
    [Layout] ButtonBase gearGachaButton = null!;

    [Layout] CharacterImage characterImage = null!;
    [Layout] ShowHideTween characterShowHide = null!;

    /// <summary>The doors, cards first, and the counter.</summary>
    [Layout] ShowHideTween[] buttonsShowHides = [];
    [Layout] ShowHideTween eventBannerShowHide = null!;
    [Layout] ShowHideTween serifSlideShowHide = null!;
    [Layout] EventBannerController eventBannerController = null!;
    [Layout] SerifBalloon serifArrowCenter = null!;
    [Layout] SerifBalloon serifArrowLeft = null!;
    [Layout] SceneObject list = null!;
    [Layout] GachaBannerController gachaController = null!;
    [Layout] Canvas buttonsCanvas = null!;

    /// <summary>Everything that can be tapped in the list.</summary>
    [Layout] ButtonBase[] gachaButtons = [];

    /// <summary>Goes away while the strip moves, since its prices are those of another gacha then.</summary>
    [Layout] ButtonBase[] gachaPlayButtons = [];
    [Layout] ButtonBase gachaLinkButton = null!;
    [Layout] GenericButton gachaDetailButton = null!;
    [Layout] UiRect eventGachaEndAtRoot = null!;
    [Layout] Text eventGachaEndAtText = null!;

    /// <summary>A wide button for gachas that are drawn in one way, and two for the others.</summary>
    [Layout] GachaDrawButton lotAlone = null!;
    [Layout] GachaDrawButton lotSingle = null!;
    [Layout] GachaDrawButton lotMulti = null!;

    public static string AreaName => MyPageMapScene.GetAreaName(MyPageMapScene.Area.G_Gacha);

    int _directOpenGachaId
    {
        get => _param?.gachaId ?? 0;
        set => _param = new Param(value, "", null, false);
    }

    /// <summary>The text lists gachas: the first that is open now.</summary>
    public static object ReadLink(string? text, object? from)
    {
        var known = (text ?? "").Split('?')
            .Select(part => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? GachaData.Get(id) : null)
            .OfType<GachaData>().ToList();
        if (known.Find(gacha => gacha.IsOpen(DateTimeUtil.Now)) is { } open) return new Param(open.id, HalvoSceneChanger.From, from, false);
        throw known.Count > 0
            ? new HalvoSceneChangeException("対象のガチャは開催期間が終了しました。", HalvoSceneChanger.Ended)
            : new HalvoSceneChangeException("ガチャの指定に誤りがあります。", "エラー");
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        if (sceneParam is Param param) _param = param;
        else if (sceneParam is int gachaId) _directOpenGachaId = gachaId;
    }

    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(GachaTopScene), GeneralHeader.DisplayType.CoinAndStone).ShowHeaderIcon(GeneralHeader.HeaderIconType.Gacha).ShowHeaderTitle(AreaName);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        characterImage.SetupByNpcId(_npcId);
        serifArrowCenter.SetSerif(NpcWordsMasterData.GetData("gacha_top", _npcId));
        serifArrowCenter.HideImmediately();
        serifArrowLeft.HideImmediately();
        skillCardEvent.Object.Active = battleItemEvent.Object.Active = false;
        (_isCategorySelected, list.Active, grayShield.Active) = (false, false, false);
        foreach (var button in gachaButtons) button.Rect.LocalScale = default;
        gachaController.onBeginDrag += OnBeginDrag;
        gachaController.onEndDrag += OnEndDrag;
        gachaController.onSetPosition += OnSetPosition;
        gachaController.onClickChangeButton += OnClickChangeButton;
        SoundData.LoadGachaSe();
        MyUserData.SaveLastCheckEventGachaStartAt(DateTimeUtil.Now);
    }

    public override void InitAsync(Action onComplete)
    {
        RefreshStoneAndCoinValue();
        LoadBackground(background, () =>
        {
            if (_param is { notFetchUserGachaDraw: true }) base.InitAsync(onComplete);
            else Services.Get<GachaService>().UpdateUserGachaDrawList().OnCompleted(_ => base.InitAsync(onComplete));
        });
    }

    /// <summary>The arcade behind the stall. A screen without it is better than none.</summary>
    public static void LoadBackground(Image image, Action? onComplete = null) => image.ShowPlace("adventure_background_eldorado").OnCompleted(_ => onComplete?.Invoke());

    public override void StartScene()
    {
        base.StartScene();
        buttonsCanvas.Enabled = false;
        SoundData.PlayBgm(GetType());
        generalHeader.ShowImmediately();
        if (MasterData.GetCampaignEventGachaId(DateTimeUtil.Now) is > 0 and var newest) MyUserData.SaveLastCheckEventGachaId(newest);
        tutorialShields.Active = false;
        if (!TutorialUtil.GetIsCleared(TutorialUtil.GachaEnd)) StartFirstDraw();
        else if (!TutorialUtil.GetIsCleared(TutorialUtil.DeckEditMoveEnd)) StartAfterFirstDraw();
        else if (GachaProcess.CatchUp()) return;
        else if (_directOpenGachaId <= 0)
        {
            if (!CheckChangingDate()) ShowTop(isInTutorial: false);
        }
        else
        {
            // On her way in she would overtake the way to the side.
            characterShowHide.ShowImmediately();
            if (GachaData.Get(_directOpenGachaId) is { } gacha) OnSelectGachaType(gacha.contentType);
            SetupCampaignLabel();
        }
    }

    protected override void Format()
    {
        gachaController.onBeginDrag -= OnBeginDrag;
        gachaController.onEndDrag -= OnEndDrag;
        gachaController.onSetPosition -= OnSetPosition;
        gachaController.onClickChangeButton -= OnClickChangeButton;
        SoundData.UnloadGachaSe();
        base.Format();
    }

    public void RefreshStoneAndCoinValue() => generalHeader.SetupCoinAndStone();

    public void SetupCampaignLabel()
    {
        var now = DateTimeUtil.Now;
        skillCardEvent.Setup(now);
        battleItemEvent.Setup(now);
    }

    [Layout]
    public void OnClickGachaSingle()
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.GachaEnd)) guide.SpotlightHide();
        GachaLot(isMultipleLot: false);
    }

    [Layout] public void OnClickGachaMulti() => GachaLot(isMultipleLot: true);

    void GachaLot(bool isMultipleLot)
    {
        if (gachaController.current is { } gacha) GachaProcess.TryGachaLot(confirmPopupTemplate, gacha, isMultipleLot, grayShield);
    }

    [Layout]
    public void OnClickGachaProvisionRate()
    {
        if (gachaController.current is not { } gacha) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var service = Services.Get<GachaService>();
        if (gacha.contentType == Gacha.ContentType.BattleItem) service.BattleItemContentList(gacha.id, ct).OnCompleted(answer =>
        {
            wait.Dispose();
            if (answer.Success) GachaOddsesPopup.Open(oddsesPopupTemplate, gacha, new(null, new(gacha, answer.Result)));
        });
        else service.SkillCardContentList(gacha.id, ct).OnCompleted(answer =>
        {
            wait.Dispose();
            if (answer.Success) GachaOddsesPopup.Open(oddsesPopupTemplate, gacha, new(new(gacha, answer.Result), null));
        });
    }

    [Layout]
    public void OnClickGachaDetail()
    {
        if (gachaController.current is { } gacha) GachaDetailPopup.Open(detailPopupTemplate, gacha);
    }

    [Layout]
    public void OnClickGachaLink()
    {
        if (gachaController.current is { } gacha) HalvoSceneChanger.Instance.OpenLink(gacha.link, new Param(gacha.id, "", null, false), comicTransition);
    }

    [Layout]
    public void OnClickBackButton()
    {
        if (_param is { fromScene.Length: > 0 } from) HalvoSceneChanger.Instance.ChangeScene(from.fromScene, from.fromSceneParam, comicTransition);
        else if (_isCategorySelected) BackToTop();
        else sceneManager.ChangeScene<MyPageMapScene>();
    }

    [Layout] public void OnClickGotoGear() => sceneManager.ChangeScene<CharaTopScene>("Gear");

    [Layout] public void OnClickGotoSkill() => sceneManager.ChangeScene<CharaTopScene>("Skill");

    /// <summary>Brings the header back to a category before the way on to it.</summary>
    public void OnTryBack(Gacha.ContentType contentType, Action? onComplete)
    {
        if (onComplete == null) return;
        SetCategoryHeader(contentType).ShowImmediately();
        onComplete();
    }

    /// <param name="gachaId">Above 0, the stall opens at this gacha.</param>
    /// <param name="fromScene">Where the back button leads; empty: to the town.</param>
    public sealed record Param(int gachaId, string fromScene, object? fromSceneParam, bool notFetchUserGachaDraw);
}
