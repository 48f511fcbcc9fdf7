/*
 * Holds a record for each skill card of the player and shows those that pass the filter, in order.
 * BuildRecords reads the cards anew, UpdateList filters, sorts and shows the records at hand. A
 * change of filter or order therefore needs only UpdateList, a change of the player's cards needs
 * RefreshList, which does both. Initialize does the first filling and starts the routine that
 * switches the gauges and has no end of its own.
 */
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All skill cards of the player, as the filter and the order want them.</summary>
public class CardListController : BaseScript
{
    const float GaugeSeconds = 3.5f;

    readonly List<SkillCardListItemParam> listDatas = [];

    [Layout] SkillCardGridList skillList = null!;
    [Layout] Text displayAmount = null!;
    [Layout] Text havingAmount = null!;
    [Layout] Image filteredIcon = null!;

    /// <summary>Seen when no card passes the filter.</summary>
    [Layout] ColorTintGroup noCardRoot = null!;

    [Layout] UiRect? dummyRoot = null;

    SkillCardFilterAndSortData? filterAndSortData;
    /// <summary>
    /// Counts the turns of the gauges; only odd or even matters.
    /// </summary>
    int displayedTextIndex;

    /// <summary>1 is the top.</summary>
    public float ScrollPosition
    {
        get => skillList.scrollRect.VerticalPosition;
        set => skillList.scrollRect.VerticalPosition = value;
    }

    protected SkillCardGridList Cards => skillList;

    public virtual void Initialize()
    {
        // Covers the screen while the list is built; Release lifts it one frame later.
        var preparation = new ShieldObject(ShieldObject.Type.Clear);
        StartRoutine(AlternateGauges());
        BuildRecords();
        UpdateList();
        ScrollPosition = 1;
        // Also when this list goes off before its next frame.
        ScriptRunner.StartCoroutine(Release());

        IEnumerator Release()
        {
            yield return null;
            preparation.Dispose();
        }
    }

    public void RefreshList(bool resetPos)
    {
        // Read before the list is filled again, so that it can be put back afterwards.
        var position = ScrollPosition;
        BuildRecords();
        UpdateList();
        ScrollPosition = resetPos ? 1 : position;
        if (resetPos) skillList.UpdateScrollListItems();
    }

    public void OnUpdateUserInfo() => RefreshList(false);

    public void UpdateList()
    {
        // Made on first use, here or in OnClickSortButton, whichever comes first.
        filterAndSortData ??= new SkillCardFilterAndSortData();
        var shown = filterAndSortData.Filter(listDatas);
        // Sorts the list in place, so it has to come before the list is handed to skillList.
        filterAndSortData.Sort(shown);
        filteredIcon.Object.Active = filterAndSortData.IsFiltered();
        skillList.Setup(shown);
        // Counts all cards, the other text only those that pass the filter.
        havingAmount.Value = listDatas.Count.ToString(CultureInfo.InvariantCulture);
        displayAmount.Value = shown.Count.ToString(CultureInfo.InvariantCulture);
        noCardRoot.FadeNotice(shown.Count == 0);
    }

    public void UpdateFilterAndSortData(SkillCardFilterAndSortData filterAndSortData)
    {
        this.filterAndSortData = filterAndSortData;
        UpdateList();
    }

    /// <summary>
    /// The popup gets the very object this list uses, not a copy, and reports back through
    /// UpdateFilterAndSortData, which shows the result.
    /// </summary>
    [Layout]
    public void OnClickSortButton() =>
        SkillCardSortFilterPopupScene.Open(sceneManager, new SkillCardSortFilterPopupSceneParam(filterAndSortData ??= new SkillCardFilterAndSortData(), UpdateFilterAndSortData));

    [Layout]
    public void OnClickResetFilter()
    {
        filterAndSortData?.Reset();
        UpdateList();
    }

    void BuildRecords()
    {
        // The records are made anew, so what was set on the old ones, such as isUse, is not
        // carried over.
        listDatas.Clear();
        listDatas.AddRange(MyUserData.Instance!.skillCards.Select(card => new SkillCardListItemParam(card, null, dummyRoot)));
    }

    /// <summary>All gauges say their level and their progress by turns; one row a frame changes.</summary>
    IEnumerator AlternateGauges()
    {
        var pause = new WaitSeconds(GaugeSeconds);
        while (true)
        {
            // The first turn gives 1 and shows the level, the second gives 2 and shows the
            // progress. CardListItem.Setup starts with the progress, so the first turn is already
            // a change.
            var textType = ++displayedTextIndex % 2 == 0 ? SkillCardEnhanceGaugeBase.TextType.Progress : SkillCardEnhanceGaugeBase.TextType.Level;
            // The count is read again after each frame, as rows may be added or removed while the
            // routine waits.
            for (var i = 0; i < skillList.instantiatedItems.Count; i++)
            {
                foreach (var card in skillList.instantiatedItems[i].Object.GetAllBelow<CardListItem>(inactive: false)) card.ChangeTextType(textType);
                yield return null;
            }
            yield return pause;
        }
    }
}
