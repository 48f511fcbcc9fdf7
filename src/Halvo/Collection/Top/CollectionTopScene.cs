using System;
using System.Collections;
using System.Globalization;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The old curio shop: the treasures, the book of wishes, and cards for pieces of stars.</summary>
public sealed partial class CollectionTopScene : SceneRoot, ILinkTarget
{
    const double FirstPause = 0.2;
    const double SecondPause = 0.5;

    /// <summary>In days: an exchange that is always open has none.</summary>
    const int LongestCountdown = 100;

    static readonly Color Short = Color.Parse("#9A8FB4");

    [Layout] Image _background = null!;
    [Layout] CharacterImage _charaImage = null!;
    [Layout] ShowHideTween _characterShowHide = null!;
    [Layout] ShowHideTween[] _buttonsShowHides = [];
    [Layout] ColorTintGroup _exchangeTint = null!;
    [Layout] SceneObject _exchangeSkillBalloonRoot = null!;
    [Layout] Text _exchangeSkillLimit = null!;
    [Layout] Text _exchangeSkillUnit = null!;
    [Layout] SceneObject _hasTimeLimitCollectionNotice = null!;
    [Layout] SceneObject _hasCloseSoonCollectionNotice = null!;
    [Layout] SerifBalloon _serif = null!;

    CollectionCardTermData? _term;
    Param? _param;

    public static object ReadLink(string? text, object? from) => new Param(HalvoSceneChanger.From, from);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = sceneParam as Param;
    }

    public override void InitAsync(Action onComplete)
    {
        generalHeader.ShowImmediately();
        Keeper.LoadBackground(_background, () => base.InitAsync(onComplete));
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        StartRoutine(UpdateEverySecond());
        if (!MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Collection)) Enter();
        else if (comicTransition.isExecute) comicTransition.onTransitionCompleteOnce += PlayFirstTimeTutorial;
        else PlayFirstTimeTutorial();
        CheckChangingDate();
    }

    public void UpdateTime()
    {
        var now = DateTimeUtil.Now;
        // The first campaign is what the notices are about; what comes behind it has to wait.
        var (isCloseSoon, campaign) = (false, default(CollectionData));
        foreach (var row in MasterData.collections)
        {
            if (!row.IsOpen(now)) continue;
            isCloseSoon |= row.IsCloseSoon();
            if (!row.IsCampain(now)) continue;
            campaign = row;
            break;
        }
        var (seen, newest) = (MyUserData.LoadLastCheckCollectionId(), campaign?.id ?? 0);
        if (campaign == null ? seen != 0 : newest > seen) MyUserData.SaveLastCheckCollectionId(newest);
        _hasCloseSoonCollectionNotice.Active = isCloseSoon;
        _hasTimeLimitCollectionNotice.Active = campaign != null && !isCloseSoon;
        // One that ends while the player looks at the screen still opens: the server has the last word.
        var openTerm = MasterData.collectioncardterms.FirstOrDefault(row => row.IsOpen(now));
        _term = openTerm ?? _term;
        _exchangeSkillBalloonRoot.Active = openTerm != null && (openTerm.endAt - now).TotalDays < LongestCountdown;
        _exchangeTint.tintColor = openTerm != null && MyUserData.Instance!.GetFiveStarPieceHavingAmount() > 0 ? Color.White : Short;
        if (_term == null) return;
        var left = _term.endAt - now;
        var (number, unit) = left.TotalDays >= 1 ? (left.TotalDays, "日") : left.TotalHours >= 1 ? (left.TotalHours, "時間") : (Math.Max(0, left.TotalMinutes), "分");
        _exchangeSkillLimit.Value = ((int)number).ToString(CultureInfo.InvariantCulture);
        _exchangeSkillUnit.Value = unit;
    }

    [Layout] public void OnClickCollectionMyItemScene() => Leave(() => sceneManager.ChangeScene<CollectionListScene>());

    [Layout] public void OnClickCollectionFriendWishlistButton() => Leave(() => sceneManager.ChangeScene<CollectionWishboardScene>());

    [Layout]
    public void OnClickCollectionExchangeCard()
    {
        if (_term is { } term) Leave(() => sceneManager.ChangeScene<CollectionExchangeCardScene>(new CollectionExchangeCardScene.Param(term)));
        else PopupUtil.ShowAlert("コレクション", $"現在は{ItemData.Get(MasterData.Constant.STAR_PIECE_ITEM_ID)?.name}の交換を行えません");
    }

    public void OnClickBackButton()
    {
        if (_param is { fromScene.Length: > 0 } from) HalvoSceneChanger.Instance.ChangeScene(from.fromScene, from.fromSceneParam, comicTransition);
        else sceneManager.ChangeScene<MyPageMapScene>(MyPageMapScene.Area.G_Shop);
    }

    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(CollectionTopScene), GeneralHeader.DisplayType.Description)
            .ShowHeaderIcon(GeneralHeader.HeaderIconType.Collection).ShowHeaderTitle(MyPageMapScene.GetAreaName(MyPageMapScene.Area.L_Collection));
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        _charaImage.SetupByNpcId(Keeper.NpcId);
        _serif.HideImmediately();
        UpdateTime();
    }

    IEnumerator UpdateEverySecond()
    {
        while (true)
        {
            yield return new WaitSeconds(1);
            UpdateTime();
        }
    }

    void Enter()
    {
        var entering = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence().Wait(FirstPause).Append(_characterShowHide.Show()).Wait(SecondPause).Append(ShowButtons()).OnEnd(() =>
        {
            _serif.Say("collection_top", _charaImage);
            entering.Dispose();
        });
    }

    Sequence ShowButtons()
    {
        var showing = new Sequence();
        for (var i = 0; i < _buttonsShowHides.Length; i++) showing.Insert(3 * (i + 1) * Const.spf, _buttonsShowHides[i].Show());
        return showing;
    }

    void Leave(Action change)
    {
        SoundData.Play(SoundData.CommonSe.SlideOut);
        _characterShowHide.HideImmediately();
        _serif.HideImmediately();
        var leaving = new ShieldObject(ShieldObject.Type.Clear);
        var hiding = new Sequence();
        foreach (var button in _buttonsShowHides) hiding.Join(button.Hide());
        hiding.OnEnd(() =>
        {
            leaving.Dispose();
            Keeper.Leave(sceneManager, this, change, Enter);
        });
    }

    public sealed record Param(string fromScene, object? fromSceneParam);
}
