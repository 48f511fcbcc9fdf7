using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class ScheduleList : ResizableScrollList<ScheduleListData>
{
    const double Delay = 4 * Const.spf;

    [Layout] ScheduleListItem itemTemplate = null!;

    public void Setup(PhaseData phase, List<PhaseWarForScheduleData> wars)
    {
        var own = MyUserData.Instance!.user.factionId;
        ClearData();
        Append(wars.Select(war => new ScheduleListData(itemTemplate.Object, phase, war, own)).OrderBy(row => row.order));
        scrollRect.VerticalPosition = 1;
    }

    /// <summary>The two gangs of each bill run into each other.</summary>
    public void ShowListItems()
    {
        var shown = Object.GetAllBelow<ScheduleListItem>().FindAll(item => item.data != null);
        foreach (var (i, item) in shown.OrderBy(item => item.dataIndex).Index()) item.Clash(i * Delay);
    }
}
