using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Nagi answers: choose a subject, open a line. It works before a login, too.</summary>
public sealed class HelpTopScene : SceneRoot, ILinkTarget
{
    const int NagiId = 9000;
    const double TalkSeconds = 0.6;

    [Layout] Template categoryButton = null!;
    [Layout] SceneObject categoryButtonRoot = null!;
    [Layout] HelpList helpList = null!;
    [Layout] Text categoryTitle = null!;
    [Layout] CharacterImage nagi = null!;

    readonly List<HelpCategorySelectButton> buttons = [];
    Param? param;

    public enum FromSceneType { Default = 0, Top = 1, SeasonDetail = 2 }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = sceneParam as Param;
    }

    public override void StartScene()
    {
        base.StartScene();
        var isAtTitle = param is { fromSceneType: FromSceneType.Top };
        // Before a login there is no day that could end: home is not where he came from.
        if (!isAtTitle) CheckChangingDate();
        generalHeader.Setup(isAtTitle ? "" : nameof(HelpTopScene), GeneralHeader.DisplayType.Description).HideHeaderIcon().HideHeaderTitle();
        if (isAtTitle) generalHeader.HideHeaderBackButton();
        generalHeader.ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        nagi.SetupByNpcId(NagiId);
        foreach (var category in HelpData.GetParentList())
        {
            var button = SceneObject.Instantiate<HelpCategorySelectButton>(categoryButton, categoryButtonRoot);
            button.Setup(category, OnSelectCategory);
            buttons.Add(button);
        }
        if (buttons.Count == 0) return;
        var wanted = param?.helpData;
        OnSelectCategory((buttons.Find(button => button.helpData.helpId == wanted?.parentId) ?? buttons[0]).helpData);
        if (wanted != null) helpList.OpenImmediately(wanted);
    }

    /// <summary>His mouth moves while an entry opens.</summary>
    public void Talk()
    {
        nagi.mouthTweenType = CharacterImageBase.MouthTweenType.Tweening;
        Tweens.Delay(TalkSeconds, () => nagi.mouthTweenType = CharacterImageBase.MouthTweenType.WillStopAfterClose).Target(this);
    }

    public static object ReadLink(string? text, object? from)
    {
        var id = string.IsNullOrEmpty(text) ? 0 : HalvoSceneChanger.ReadNumber(text, "ヘルプ");
        if (id > 0 && HelpData.FindByHelpId(id) == null) throw new HalvoSceneChangeException("指定されたヘルプは存在しません。", "エラー");
        return new Param(id, FromSceneType.Default, HalvoSceneChanger.From);
    }

    protected override void Format()
    {
        foreach (var button in buttons) button.Object.Destroy();
        buttons.Clear();
        helpList.ClearData();
        param = null;
        base.Format();
    }

    void OnSelectCategory(HelpData category)
    {
        foreach (var button in buttons) button.SetSelected(button.helpData == category);
        categoryTitle.Value = category.title;
        helpList.Setup(this, category.helpId);
    }

    void OnClickBackButton()
    {
        if (param is { fromSceneType: FromSceneType.Top }) TopScene.ReturnToTopSceneSafe();
        else if (param is { fromSceneType: FromSceneType.SeasonDetail }) sceneManager.ChangeScene<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.SeasonDetail, null, ""));
        else if (param is { fromScene.Length: > 0 }) HalvoSceneChanger.Instance.ChangeScene(param.fromScene);
        else if (sceneManager.previousMainScene == typeof(MyPageMapScene)) sceneManager.ChangeScene<MyPageMapScene>(MyPageMapScene.Area.G_Setting);
        else if (!sceneManager.BackScene()) sceneManager.ChangeScene<MyPageScene>();
    }

    public sealed record Param(int helpId, FromSceneType fromSceneType, string fromScene)
    {
        public HelpData? helpData => HelpData.FindByHelpId(helpId);
    }
}
