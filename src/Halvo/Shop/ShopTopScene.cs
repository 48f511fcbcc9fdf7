using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The keeper leans over his counter, two doors lead on.</summary>
public sealed class ShopTopScene : SceneRoot, ILinkTarget
{
    [Layout] List<ShowHideTween> buttonsShowHides = [];
    [Layout] SceneObject stoneCampaignLabel = null!;

    Param param = new(false, "");
    ShopCommonScene commonScene = null!;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = sceneParam as Param ?? param;
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        commonScene = sceneManager.GetScene<ShopCommonScene>()!;
        commonScene.MoveCharacterToMiddle();
        if (!param.isBack) commonScene.characterShowHide.HideImmediately();
        var isFirstTime = MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Shop);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var entrance = new Sequence().Wait(0.2).Append(commonScene.characterShowHide.Show());
        var start = entrance.End;
        foreach (var (i, button) in buttonsShowHides.Index()) entrance.Insert(start + (3 + 3 * i) * Const.spf, button.Show());
        entrance.OnComplete(() =>
        {
            stoneCampaignLabel.Active = MasterData.HasShopNotice(DateTimeUtil.Now);
            if (isFirstTime) Introduce();
            else commonScene.PlaySerif();
        }).OnEnd(wait.Dispose);
        if (!isFirstTime) CheckChangingDate();
    }

    /// <summary>A link leads here, and the back button to where it was.</summary>
    public static object ReadLink(string? text, object? from) => new Param(true, HalvoSceneChanger.From);

    protected override void Init()
    {
        base.Init();
        param = new Param(false, "");
        generalHeader.Setup(nameof(ShopTopScene), GeneralHeader.DisplayType.Description)
            .ShowHeaderIcon(GeneralHeader.HeaderIconType.Shop).ShowHeaderTitle("よろず屋 八百辰").ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        stoneCampaignLabel.Active = false;
    }

    /// <summary>At the first visit he explains his two doors; each of them hops when its turn comes.</summary>
    void Introduce()
    {
        var scenes = new[] { "first_time_shop_1", "first_time_shop_2", "first_time_shop_3", "first_time_shop_5" };
        var lines = scenes.SelectMany(scene => NpcWordsMasterData.GetDatas(scene)).ToList();
        var told = 0;
        commonScene.serif.SetSerif(lines, null, onCompleteAllNeedClick: false);
        commonScene.serif.Object.Active = true;
        commonScene.serif.Show().OnComplete(() => commonScene.serif.Play(commonScene.characterImage));
        foreach (var button in buttonsShowHides) new Sequence().Wait(0.6 + 0.5 * told++).Append(button.Rect.ScaleTo(1.06f, 0.1)).Append(button.Rect.ScaleTo(1, 0.12).Ease(Ease.OutBack));
    }

    [Layout] void OnClickShopTopStoneButton() => Enter<ShopStoneScene>();

    [Layout] void OnClickShopTopCoinButton() => Enter<ShopCoinScene>();

    void Enter<T>() where T : SceneRoot
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        stoneCampaignLabel.Active = false;
        var leaving = new Sequence().Append(commonScene.MoveCharacterToLeft());
        foreach (var button in buttonsShowHides) leaving.Join(button.Hide());
        leaving.OnComplete(() => sceneManager.ChangeScene<T>()).OnEnd(wait.Dispose);
    }

    void OnClickBackButton()
    {
        if (param.fromScene == "") sceneManager.ChangeScene<MyPageMapScene>(MyPageMapScene.Area.G_Shop);
        else HalvoSceneChanger.Instance.ChangeScene(param.fromScene);
    }

    /// <param name="isBack">The player has been in the shop before: the keeper stands there already.</param>
    /// <param name="fromScene">Full name of the screen that the back button leads to; the map if empty.</param>
    public sealed record Param(bool isBack, string fromScene);
}
