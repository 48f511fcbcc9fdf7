/*
 * Checks the contents that can be put into a popup: choices, a pull-down list, a text input and
 * the sort settings. Most tests open a real popup, wait until it is ready, tap buttons found by
 * name or label and compare what the caller learns. Popups and the shield live longer than a
 * single step, so a test waits until no popup is left before it goes on.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;
using Xunit;
using static Halvo.GeneralPopupManager;

namespace Halvo.Tests.Widgets;

/// <summary>The ready-made contents, answered by taps.</summary>
public sealed class PopupContentTests : WidgetTest
{
    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    /// <summary>Opens a popup with a content, taps one of its objects and gives what the content says when the popup has closed.</summary>
    U? Answer<T, U>(object param, string tapped, System.Func<T, U> read, System.Action<GeneralPopup>? look = null) where T : PopupCustomContentBase<GeneralPopup>
    {
        // Filled by the close callback, while the content still exists. It keeps its default if
        // that callback never runs.
        U? answer = default;
        var isOpen = false;
        var popup = Popups.Create(PopupDesign.Circle).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose)
            .SetCustomContent(GetCustomContentPrefab<T>(), param).OnOpen(() => isOpen = true);
        // The callback needs the popup itself, so it is added only after the variable has been
        // assigned.
        popup.OnClose(() => answer = read((T)popup.GetCustomContent()!)).Open();
        Wait(() => isOpen);
        look?.Invoke(popup);
        // Single demands exactly one visible button with this name or label, so a missing or
        // ambiguous one fails here.
        Tap(popup.Object.GetAllBelow<ButtonBase>(inactive: false).Single(button => button.Name == tapped || (button as GenericButton)?.text == tapped));
        Wait(() => Popups.popupCount == 0);
        // The shield must be down shortly after the popup has gone, whichever way it was closed.
        Frames(2);
        Assert.False(ClearShield.isDisplaying);
        return answer;
    }

    [Fact]
    public void Choices_close_the_popup_and_can_be_read_then()
    {
        var two = new GeneralPopupContentTwoChoiceParam("はい", "いいえ");
        foreach (var (tapped, expected) in new[]
        {
            ("はい", GeneralPopupContentTwoChoice.ChoiceType.Left), ("いいえ", GeneralPopupContentTwoChoice.ChoiceType.Right), ("CloseButton", GeneralPopupContentTwoChoice.ChoiceType.None),
        })
        {
            Assert.Equal(expected, Answer(two, tapped, (GeneralPopupContentTwoChoice content) => content.GetChoiceType()));
        }

        // 7 is the answer when nothing is chosen. The empty label hides its button but keeps its
        // number, and counting starts at 1, so 三 gives 3.
        var four = new GeneralPopupContentFourChoiceParam(7, ["一", "", "三"]);
        Assert.Equal(3, Answer(four, "三", (GeneralPopupContentFourChoice content) => content.chosenIndex,
            popup => Assert.Equal(["一", "三"], popup.GetCustomContent()!.Object.GetAllBelow<GenericButton>(inactive: false).Select(button => button.text))));
        Assert.Equal(7, Answer(four, "CloseButton", (GeneralPopupContentFourChoice content) => content.chosenIndex));

        // Here counting starts at 0, so the second entry gives 1. An empty list has no selection
        // and gives null.
        var list = new GeneralPopupContentPullDownParam(["一番街", "二番街", "三番街"]);
        Assert.Equal(1, Answer(list, "二番街", (GeneralPopupContentPullDown content) => content.GetSelectedIndex()));
        Assert.Null(Answer(new GeneralPopupContentPullDownParam([]), "CloseButton", (GeneralPopupContentPullDown content) => content.GetSelectedIndex()));
    }

    /// <summary>
    /// Empty text is no error but cannot be confirmed either. Half-width spaces alone are an error,
    /// while a full-width space among them is accepted. One character that cannot be shown spoils
    /// the whole text.
    /// </summary>
    [Theory]
    [InlineData("", false, false)]
    [InlineData("レン", false, true)]
    [InlineData("   ", true, false)]
    [InlineData(" 　", false, true)]
    [InlineData("レ\u0e01", true, false)]
    public void Text_can_be_confirmed_only_when_the_game_can_show_it(string text, bool isError, bool isOk)
    {
        var popup = Popups.Create(PopupDesign.Circle).SetCustomContent(Engine.Assets.Load<GeneralTextInputPopup>("Widgets/Popups/GeneralTextInputPopup"),
            new GeneralTextInputPopup.GeneralTextInputPopupParam("前"));
        // Setting the text is enough for the content to check it; the popup is never opened and no
        // frame runs.
        popup.GetCustomContent()!.Object.GetBelow<HalvoInputField>()!.Text = text;
        var content = popup.GetCustomContent()!.Object;
        Assert.Equal((isError, isOk, text.Length + "/12文字"), (content.Find("error")!.Active, popup.okButton.isInteractable, content.Find("remain")!.Get<Text>()!.Value));
        popup.Destroy();
    }

    sealed record Key(string Name) : ISortCommonPopupSortTypeData
    {
        public string ToDisplayString() => Name;
    }

    [Fact]
    public void Sort_popup_tells_what_has_changed()
    {
        var keys = new List<ISortCommonPopupSortTypeData> { new Key("近い順"), new Key("人数"), new Key("得票数") };
        // What is tapped, and what the caller hears.
        foreach (var (order, columns, size, taps, expected) in new (Sort.OrderType?, SortCommonPopup.DesignType, (float, float), string[], string)[]
        {
            (Sort.OrderType.Asc, SortCommonPopup.DesignType.ThreeItemsPerRow, (966, 382), ["人数", "近い順", "OK"], "False 近い順 Asc"),
            (Sort.OrderType.Asc, SortCommonPopup.DesignType.TwoItemsPerRow, (966, 462), ["▼降順", "OK"], "True 近い順 Desc"),
            (null, SortCommonPopup.DesignType.ThreeItemsPerRow, (966, 273), ["得票数", "OK"], "True 得票数 "),
            (null, SortCommonPopup.DesignType.ThreeItemsPerRow, (966, 273), ["得票数", "キャンセル"], ""),
        })
        {
            var heard = "";
            SortCommonPopup.Open(new SortCommonPopupContentParam(keys, keys[0], order).SetDesignType(columns)
                .OnClickOKButton((changed, key, chosen) => heard = $"{changed} {key.ToDisplayString()} {chosen}"));
            // The popup just opened is fetched from the manager as the last one.
            var popup = Popups.tailPopup!;
            Assert.Equal(size, (popup.GetSize().X, popup.GetSize().Y));
            // The shield is up while the popup opens, so the taps wait until it has come down.
            Wait(() => !ClearShield.isDisplaying);
            foreach (var tap in taps) Tap(popup.Object.GetAllBelow<GenericButton>(inactive: false).Single(button => button.text == tap));
            Wait(() => Popups.popupCount == 0);
            Assert.Equal(expected, heard);
        }
    }
}
