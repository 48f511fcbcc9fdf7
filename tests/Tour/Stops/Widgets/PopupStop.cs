/*
 * Opens the game's dialogs one after another, each with other contents, and pictures them. All go
 * through the one popup manager, so each must be gone before the next opens; popupCount reaching 0
 * is the sign for that. Take handles popups that are built here, while the ready-made ones open
 * themselves and are closed through the manager or by their own button. The last dialog is taken
 * while it opens and is left standing.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using static Halvo.GeneralPopupButtonSetting;
using static Halvo.GeneralPopupManager;
using static Halvo.GeneralPopupManager.PopupDesign;

namespace Tour.Stops.Widgets;

/// <summary>The dialog of the game with all its kinds of contents, each opened as a screen opens it.</summary>
public sealed class PopupStop : WidgetStop
{
    public override string Name => "popup";

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    protected override void Show(Visitor visitor)
    {
        visitor.Show("Widgets/PopupGround");
        // Expects a popup that is built but not yet open. The fixed wait lets the opening run
        // before the picture, and the last wait keeps the next popup from joining this one.
        void Take(string name, GeneralPopup popup)
        {
            popup.Open();
            visitor.Wait(0.6f);
            visitor.Picture(name);
            popup.Close();
            visitor.WaitUntil(() => Popups.popupCount == 0, "the popup closes");
        }
        Take("black", Notice(CircleBlack).AddMessageSpace(12).AddMessage("この操作は取り消せません", GeneralPopupMessageSetting.Alert).SetButtonSetting(OkAndTopRightClose));
        Take("alert", Notice().SetButtonSetting(OnlyOk).AddMessageSpace(12).AddMessage("ギアは強化されています\n素材にすると元に戻せません", GeneralPopupMessageSetting.Alert));
        // Twenty lines of message in a box 446 high, with the scroll switched on, and a long title
        // on top.
        Take("scroll", Popups.Create(Circle).SetTitle("長い長いお知らせの題名は、はみ出さずに収まります").SetSize(new(806, 446)).SetButtonSetting(OnlyOk).UseMessageScroll()
            .SetMessage(string.Join("\n", Enumerable.Range(1, 20).Select(line => $"{line}つ、街のきまりは守ること。"))));
        Take("two", Notice().SetButtonSetting(OnlyTopRightClose)
            .SetCustomContent(GetCustomContentPrefab<GeneralPopupContentTwoChoice>(), new GeneralPopupContentTwoChoiceParam("みんなで行く", "ひとりで行く")));
        Take("four", Popups.Create(Circle).SetTitle("お問い合わせの内容").SetButtonSetting(OnlyTopRightClose).SetSize(new(806, 320))
            .SetCustomContent(GetCustomContentPrefab<GeneralPopupContentFourChoice>(), new GeneralPopupContentFourChoiceParam(0, ["不具合の報告", "ゲームの遊び方", "購入について", "ご意見・ご要望"])));
        Take("list", Popups.Create(Circle).SetTitle("行き先").SetButtonSetting(OnlyTopRightClose).SetSize(new(806, 446))
            .SetCustomContent(GetCustomContentPrefab<GeneralPopupContentPullDown>(), new GeneralPopupContentPullDownParam(["一番街", "二番街", "三番街", "銭湯 梅の湯", "駅前広場", "屋上"])));
        Take("text", Popups.Create(Circle).SetTitle("プレイヤー登録").SetButtonSetting(OnlyOk).SetOkButtonText("登録").SetSize(new(806, 400))
            .SetCustomContent(Assets.Load<GeneralTextInputPopup>("Widgets/Popups/GeneralTextInputPopup"), new GeneralTextInputPopup.GeneralTextInputPopupParam("レン")));
        Sort(visitor);
        StoneShortageCommonPopup.Open(1200, 3000);
        visitor.Wait(0.6f);
        visitor.Picture("stones");
        // The static Open hands back no popup here, so the manager closes whatever is open.
        Popups.CloseAll();
        visitor.WaitUntil(() => Popups.popupCount == 0, "the popup closes");
        ShopCoinExchangeCompletedPopup.Open(new ShopCoinExchangeCompletedPopupParam(null, 1200, 3000));
        visitor.Wait(0.6f);
        visitor.Picture("exchanged");
        Popups.CloseAll();
        visitor.WaitUntil(() => Popups.popupCount == 0, "the popup closes");

        Notice().SetButtonSetting(OkAndCancel).SetOkButtonText("参加する").SetCancelButtonText("やめる").Open();
        // Starts right after Open with no wait between, as the opening itself is wanted: nine
        // pictures, 1/30 of a second apart, cover about 0.3 seconds.
        visitor.Strip("opening", 9, 1 / 30f, new Area(200, 130, 736, 400));
        visitor.Wait(0.5f);
    }

    /// <summary>
    /// Returns the dialog unopened, so that callers can still add messages, buttons or contents to
    /// it before it opens.
    /// </summary>
    static GeneralPopup Notice(PopupDesign design = Circle) =>
        Popups.Create(design).SetTitle("抗争に参加").SetMessage("三番街の抗争に参加します。\n気合を 3 使いますが、よろしいですか？");

    static void Sort(Visitor visitor)
    {
        var keys = new List<ISortCommonPopupSortTypeData> { new Key("近い順"), new Key("人数"), new Key("得票数") };
        SortCommonPopup.Open(new SortCommonPopupContentParam(keys, keys[0], Halvo.Models.Data.Sort.OrderType.Desc).SetDesignType(SortCommonPopup.DesignType.ThreeItemsPerRow));
        visitor.Wait(0.6f);
        visitor.Picture("sort");
        // Closes by the dialog's own button instead of Close, so the way through OK is walked as
        // well.
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => Popups.popupCount == 0, "the popup closes");
    }

    /// <summary>
    /// A sort key that is nothing but its label: ToDisplayString gives back the name it was made
    /// with.
    /// </summary>
    sealed record Key(string Name) : ISortCommonPopupSortTypeData
    {
        public string ToDisplayString() => Name;
    }
}
