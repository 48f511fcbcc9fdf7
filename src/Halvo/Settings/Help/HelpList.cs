using System;
using System.Collections;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Questions of one subject. One answer is open at a time, and stays in sight while it unfolds.</summary>
public sealed class HelpList : ResizableScrollList<HelpListItemData>
{
    const float Step = 0.4f;

    [Layout] HelpListItem itemTemplate = null!;

    HelpTopScene? screen;
    Routine? unfolding;

    public void Setup(HelpTopScene screen, int categoryId)
    {
        this.screen = screen;
        unfolding?.Stop();
        ClearData();
        Append(HelpData.FindByParentId(categoryId).Select(help => new HelpListItemData(itemTemplate.Object, help)));
        scrollRect.VerticalPosition = 1;
    }

    public void Toggle(HelpListItem item)
    {
        var chosen = item.data!;
        chosen.isOpen = !chosen.isOpen;
        if (chosen.isOpen)
        {
            item.WriteBody();
            screen?.Talk();
        }
        foreach (var other in itemsData)
            if (other.data != chosen) other.data.isOpen = false;
        unfolding?.Stop();
        unfolding = StartRoutine(CoUnfold(item.dataIndex!.Value));
    }

    public void OpenImmediately(HelpData help)
    {
        var index = itemsData.ToList().FindIndex(row => row.data.categoryData == help);
        if (index < 0) return;
        SetContentPosition(index, 0, 0, true);
        RebuildLayout();
        if (Object.GetAllBelow<HelpListItem>().Find(item => item.data == itemsData[index].data) is not { } shown) return;
        shown.data!.isOpen = true;
        shown.WriteBody();
        shown.data.bodyScale = 1;
        Redraw();
        SetContentPosition(index, 0, 0, true);
        RebuildLayout();
    }

    /// <summary>An answer has got its pictures.</summary>
    public void OnGrow(HelpListItem item)
    {
        if (item.dataIndex is not { } index || item.data is not { isOpen: true }) return;
        unfolding?.Stop();
        unfolding = StartRoutine(CoUnfold(index));
    }

    /// <summary>Everything goes to where it belongs, a step in each frame.</summary>
    IEnumerator CoUnfold(int index)
    {
        bool isMoving;
        do
        {
            isMoving = false;
            foreach (var row in itemsData)
            {
                var target = row.data.isOpen ? 1f : 0f;
                if (row.data.bodyScale == target) continue;
                row.data.bodyScale = target > row.data.bodyScale ? MathF.Min(target, row.data.bodyScale + Step) : MathF.Max(target, row.data.bodyScale - Step);
                isMoving = true;
            }
            Redraw();
            KeepInSight(index);
            yield return null;
        }
        while (isMoving);
    }

    void Redraw()
    {
        for (var i = 0; i < itemsData.Count; i++) SetSizeDirty(i);
        RebuildLayout();
        foreach (var item in Object.GetAllBelow<HelpListItem>())
            if (item.data != null) item.Show();
    }

    /// <summary>Scrolls as far as the answer needs, but never the question out of sight.</summary>
    void KeepInSight(int index)
    {
        var (row, content, window) = (itemsData[index], scrollRect.Content!, scrollRect.Viewport!.Height);
        var top = -row.position.Y - content.Y;
        var overflow = MathF.Max(0, top + row.size.Y - window);
        if (top < 0 || overflow > 0) SetContentPosition(index, 0, MathF.Max(top - overflow, 0), true);
    }
}
