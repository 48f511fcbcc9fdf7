/*
 * Lets the player choose a subject and then leads on by it: to the suggestion form, to the help
 * popup or to a prepared mail. The same page serves the settings and the title, and Param decides
 * which buttons, bars and subjects it has. Since Init runs the bar hook before Param is put to
 * use, TakeOverBars is empty here and StartScene calls the base version when a back button is
 * wanted. Select keeps the chosen type and its label together.
 */
using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Prepares a mail to the people behind the game, or shows where help lies without them; wishes go through a form of their own.</summary>
public sealed class SettingSupportScene : SettingPage
{
    [Layout] Text contactCategoryText = null!;
    [Layout] SceneObject closeButton = null!;

    /// <summary>What lies behind the form on the title.</summary>
    [Layout] SceneObject popupLayout = null!;

    /// <summary>
    /// Stands in when the page is opened without a Param, as the settings do.
    /// </summary>
    Param param = Param.CreateForSettingScene();
    SelectType selectedType;

    public enum SelectType { None = 0, Trouble = 1, Suggestion = 2, Resotration = 3, Other = 4 }

    protected override string HeaderKey => nameof(SettingSupportScene);

    /// <summary>
    /// The position is the SelectType value. A suggestion that is not offered leaves an empty text
    /// instead of being dropped, so that 3 and 4 still find their labels.
    /// </summary>
    List<string> Categories =>
        ["お問い合わせの内容をお選びください", "不具合のご連絡", param.withAdviseSelection ? "ご意見・ご要望" : "", "ゲームデータの復旧申請", "その他"];

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = sceneParam as Param ?? param;
    }

    public override void StartScene()
    {
        base.StartScene();
        // On the title this is skipped: no bar settings are saved, and GiveBackBars then has
        // nothing to restore.
        if (param.withBackButton) base.TakeOverBars();
        closeButton.Active = popupLayout.Active = param.withCloseButton;
        // None shows the entry at index 0, which asks the player to choose.
        Select(param.isDefaultSelectionSuggestion ? SelectType.Suggestion : SelectType.None);
    }

    public override bool TryClose()
    {
        // The two ways out differ: the close button folds up and wakes the title menu, the back
        // button returns to the panel below and restores the bars.
        if (param.withCloseButton) OnClickCloseButton();
        else OnClickBackButton();
        return true;
    }

    /// <summary>Only now it is known whether there are any.</summary>
    protected override void TakeOverBars()
    {
    }

    void Select(SelectType type)
    {
        selectedType = type;
        contactCategoryText.Value = Categories[(int)type];
    }

    [Layout]
    void OnClickSelectCategoryButton()
    {
        // The popup gets the labels without the prompt at index 0, but the index passed in and the
        // one read back are SelectType values. Its first choice therefore has to count as 1,
        // Trouble.
        var popup = generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("お問い合わせの内容")
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose).SetSize(new Vector2(806, 320))
            .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<GeneralPopupContentFourChoice>(), new GeneralPopupContentFourChoiceParam((int)selectedType, Categories[1..]));
        popup.OnClose(() => Select((SelectType)(popup.GetCustomContent() as GeneralPopupContentFourChoice)!.chosenIndex)).Open();
    }

    [Layout]
    void OnClickSendContactButton()
    {
        // Order matters: both Suggestion cases stand before the address check, so a wish goes to
        // its form whether or not there is a mail address.
        switch (selectedType)
        {
            case SelectType.None:
                PopupUtil.ShowAlert("お問い合わせ", "お問い合わせの内容を選択してください");
                break;
            // Whoever comes from the form returns to it.
            case SelectType.Suggestion when sceneManager.IsActive<SettingSuggestionScene>():
                // Going back avoids stacking a second form on the one already open.
                OnClickBackButton();
                break;
            case SelectType.Suggestion:
                // This page is removed after the change, so back from the form leads to where back
                // from here would have led.
                HandOver<SettingSuggestionScene>();
                break;
            case var _ when Const.SupportMailAdrress == "":
                SupportWays.Open(sceneManager, isAtTitle: param.withCloseButton);
                break;
            default:
                OpenMailer();
                break;
        }
    }

    void OpenMailer()
    {
        // Without user data the name and ID are left empty and the mail still opens.
        var user = MyUserData.Instance?.user;
        // The name line, with its line break, appears only once that tutorial step is cleared.
        var name = TutorialUtil.GetIsCleared(TutorialUtil.Read1_5) ? $"プレイヤー名:{user?.name}\n" : "";
        Browser.WriteMail(Const.SupportMailAdrress, Categories[(int)selectedType],
            $"""
            【お客様情報】
            {name}プレイヤーID:{user?.userCode}

            ご利用中のOS:{RuntimeInformation.OSDescription}
            ご利用中のアプリバージョン:{new BuildPreference().bundleVersion}
            ご利用中の機種名:{RuntimeInformation.OSArchitecture}
            ※上記の文章は、削除せず、そのままお送りください。

            【お問い合わせ内容】
            ※詳しい現象をご記入いただけますと、解決への近道となります。ご協力お願いいたします。

            【発生日時】
            """);
    }

    [Layout]
    void OnClickCloseButton()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        // The scene may go only after the panel has folded up, and the shield stops further
        // touches until then. If the title menu is active, it is started again, since it lay
        // beneath.
        popupEffect.Close().OnComplete(() =>
        {
            sceneManager.RemoveScene<SettingSupportScene>();
            sceneManager.GetActiveScene<TopMenuWindow>()?.StartScene();
        }).OnEnd(wait.Dispose);
    }

    public sealed record Param(bool withHeader, bool withCloseButton, bool withBackButton, bool withAdviseSelection, bool isDefaultSelectionSuggestion)
    {
        public static Param CreateForSettingScene() => new(true, false, true, true, false);

        public static Param CreateForDefaultSelection() => new(true, false, true, true, true);

        /// <summary>
        /// No bars and no suggestions here, only the close button.
        /// </summary>
        public static Param CreateForTopScene() => new(false, true, false, false, false);
    }
}
