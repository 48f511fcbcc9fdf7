/*
 * Opens the sort and filter popup with fresh settings, ticks three filters for the picture, then
 * changes to the sorting side and ticks one box there, which stays on show at the end.
 */
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Tour.Stops.Widgets;

namespace Tour.Stops.Lists;

/// <summary>Both sides of the popup that sorts and filters skill cards.</summary>
public sealed class SortStop : PlayerStop
{
    public override string Name => "sort";

    protected override void Show(Visitor visitor)
    {
        visitor.Wait(0.1f);
        SkillCardSortFilterPopupScene.Open(Managers.Get<SceneManager>(), new SkillCardSortFilterPopupSceneParam(new SkillCardFilterAndSortData(), null));
        var popup = visitor.Await<SkillCardSortFilterPopupScene>();
        visitor.Wait(1);
        // The boxes are found by the text they show; First throws if a label is missing.
        foreach (var label in new[] { "4", "5", "ジョブスキル" }) visitor.Tap(popup.Object.GetAllBelow<CheckBox>(inactive: false).First(box => box.text!.Value == label).Object);
        visitor.Wait(0.5f);
        visitor.Picture("filter");
        // The tab comes first, because the search below passes over inactive boxes.
        visitor.Tap(popup.Object.GetAllBelow<SortAndFilterTabButton>()[0].Object);
        visitor.Tap(popup.Object.GetAllBelow<CheckBox>(inactive: false).First(box => box.text!.Value == "レアリティ").Object);
        visitor.Wait(0.5f);
    }
}
