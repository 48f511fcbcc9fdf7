using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Lists;

public sealed class SortAndFilterTests : WidgetTest
{
    readonly List<SkillCardListItemParam> cards;

    public SortAndFilterTests()
    {
        // Cost, rarity, use, order; the level and copies of the card.
        (int Ap, int Rarity, int Use, int Order, int Level, int Got)[] rows =
        [
            (1, 1, 3, 9, 1, 2), (12, 4, 2, 2, 3, 9), (10, 4, 1, 2, 1, 0), (0, 5, 4, 1, 2, 8), (3, 2, 3, 5, 1, 1),
        ];
        rows.Select((row, i) => new SkillData { id = i + 1, name = "", consumeAp = row.Ap, rarity = row.Rarity, usableType = (Skill.UsableType)row.Use, sortOrder = row.Order, classType = 1 }).ToList().CreateTable();
        new List<SkillLevelMasterData>(from rarity in Enumerable.Range(1, 5)
                                       from level in Enumerable.Range(1, 3)
                                       select new SkillLevelMasterData { id = rarity * 10 + level, rarity = rarity, classType = 1, level = level, requiredTotalSkillCardCount = level * level - 1, requiredSoulToNextLevelInfo = [] }).CreateTable();
        MyUserData.Instance = new UserinfoResponse { user = new UserLargeData { coin = 100 }, userSouls = [], skillCards = [], characters = [] };
        cards = [.. rows.Select((row, i) => new SkillCardListItemParam(new SkillCardData { id = i + 1, skillId = i + 1, skillLevel = row.Level, totalGotCount = row.Got }, null, null))];
    }

    [Theory]
    [InlineData("Ap", "10+", "2 3 4")]
    [InlineData("Ap", "1 3", "1 5")]
    [InlineData("Rarity", "4 5", "2 3 4")]
    [InlineData("UsableType", "キャラスキル ジョブスキル", "2 3")]
    [InlineData("Rarity", "", "1 2 3 4 5")]
    public void Filters_let_their_cells_pass(string filter, string chosen, string expected)
    {
        var data = new SkillCardFilterAndSortData();
        foreach (var cell in data.filters[filter].cells) cell.value = chosen.Split(' ').Contains(cell.label);
        data.filters[filter].allCheck = chosen == "";
        Assert.Equal(expected, Ids(data.Filter(cards)));
        Assert.Equal(chosen != "", data.IsFiltered());
        data.Reset();
        Assert.Equal((5, false), (data.Filter(cards).Count, data.IsFiltered()));
    }

    [Theory]
    [InlineData(Const.CardSortType.Default, "4 3 2 5 1", "4 3 2 5 1")]
    [InlineData(Const.CardSortType.ConsumeAp, "4 1 5 3 2", "2 3 5 1 4")]
    [InlineData(Const.CardSortType.Rarity, "1 5 3 2 4", "4 3 2 5 1")]
    [InlineData(Const.CardSortType.Level, "3 5 1 4 2", "2 4 3 5 1")]
    // 4 has the copies for its next level; 2 is at the highest.
    [InlineData(Const.CardSortType.Enhanceable, "3 2 5 1 4", "4 1 5 2 3")]
    public void Cards_are_sorted_up_and_down(Const.CardSortType type, string up, string down)
    {
        var data = new SkillCardFilterAndSortData();
        foreach (var (order, expected) in new[] { (Sort.OrderType.Asc, up), (Sort.OrderType.Desc, down) })
        {
            data.SetSort(type, order);
            data.Sort(cards);
            Assert.Equal(expected, Ids(cards));
        }
    }

    [Fact]
    public void The_popup_changes_a_copy_and_hands_it_over_only_after_ok()
    {
        var scenes = Managers.Get<SceneManager>();
        Screens.First = "none";
        Frames(3);
        var own = new SkillCardFilterAndSortData();
        SkillCardFilterAndSortData? given = null;
        SkillCardSortFilterPopupScene Open()
        {
            SkillCardSortFilterPopupScene.Open(scenes, new SkillCardSortFilterPopupSceneParam(own, data => given = data));
            Wait(() => scenes.GetActiveScene<SkillCardSortFilterPopupScene>()?.Object.GetBelow<PopupCommonEffect>()!.isOpen == true && !ClearShield.isDisplaying);
            return scenes.GetActiveScene<SkillCardSortFilterPopupScene>()!;
        }
        void Choose(SkillCardSortFilterPopupScene popup, string label) => Tap(popup.Object.GetAllBelow<CheckBox>(inactive: false).First(box => box.text!.Value == label));
        void Close(Action close)
        {
            close();
            Wait(() => scenes.GetActiveScene<SkillCardSortFilterPopupScene>() == null && !ClearShield.isDisplaying);
        }

        var popup = Open();
        Choose(popup, "共通スキル");
        Close(popup.OnCancel);
        Assert.Null(given);
        Assert.False(own.IsFiltered());

        popup = Open();
        var all = popup.Object.GetAllBelow<FilterGroup>().ConvertAll(group => group.allCheck);
        Choose(popup, "共通スキル");
        Assert.Equal([true, true, false], all.Select(box => box.isChecked));
        Choose(popup, "共通スキル");
        Assert.Equal([true, true, true], all.Select(box => box.isChecked));
        Choose(popup, "共通スキル");
        Choose(popup, "キャラスキル");
        Tap(all[2]);
        Assert.Equal((true, false), (all[2].isChecked, all[2].isInteractable));
        Choose(popup, "10+");
        Tap(popup.Object.GetAllBelow<SortAndFilterTabButton>()[0].Object.GetBelow<ButtonBase>()!);
        Choose(popup, "レベル");
        Choose(popup, "▼降順");
        Close(popup.OnOk);
        Assert.Equal("2 3 4", Ids(given!.Filter(cards)));
        Assert.Equal((Const.CardSortType.Level, Sort.OrderType.Desc, true), ((Const.CardSortType)given.sortType, given.sortOrder, given.isLastChangedSort));
        Assert.Equal((Const.CardSortType.Level, Sort.OrderType.Desc), ((Const.CardSortType)new SkillCardFilterAndSortData().sortType, new SkillCardFilterAndSortData().sortOrder));
    }

    static string Ids(IEnumerable<SkillCardListItemParam> list) => string.Join(' ', list.Select(card => card.skillId));
}
