using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class CheckBoxTests : WidgetTest
{
    CheckBox[] Boxes(bool isExclusive, int chosen, out CheckBoxGroup group)
    {
        var template = Template.Build("Group", root =>
        {
            _ = root.Rect;
            var made = root.Add<CheckBoxGroup>();
            LayoutPlan.Of(typeof(CheckBoxGroup)).Member("isExclusive")!.Set(made, isExclusive);
            for (var i = 0; i < 3; i++)
            {
                var box = new SceneObject("box" + i, root);
                box.Add<RaycastTarget2D>();
                box.Rect.X = i * 150;
                box.Add<CheckBox>().isChecked = i == chosen;
            }
        });
        group = SceneObject.Instantiate<CheckBoxGroup>(template, Stage);
        Frames(1);
        return [.. group.Object.GetAllBelow<CheckBox>()];
    }

    static string State(CheckBox[] boxes) => string.Concat(boxes.Select(box => box.isChecked ? box.isInteractable ? "X" : "x" : box.isInteractable ? "o" : "-"));

    [Fact]
    public void One_of_an_exclusive_group_is_chosen_and_cannot_be_tapped_away()
    {
        var boxes = Boxes(true, 1, out var group);
        var told = "";
        group.onChengeValue += box => told += box.Name;
        Assert.Equal("oxo", State(boxes));
        Tap(boxes[2]);
        Assert.Equal(("oox", "box2"), (State(boxes), told));
        Tap(boxes[2]);
        group.SetBoxChecked(2);
        Assert.Equal(("oox", "box2"), (State(boxes), told));
        group.SetBoxChecked(0);
        group.SetBoxChecked(3);
        Assert.Equal(("xoo", "box2"), (State(boxes), told));
        group.ChangeAllCheck(false);
        Tap(boxes[1]);
        Assert.Equal(("oxo", "box2box1"), (State(boxes), told));
    }

    [Fact]
    public void Boxes_of_a_free_group_go_their_own_ways()
    {
        var boxes = Boxes(false, -1, out var group);
        Tap(boxes[0]);
        Tap(boxes[2]);
        Tap(boxes[0]);
        Assert.Equal("ooX", State(boxes));
        Assert.Same(boxes[0], group.lastCheckedBox);
    }
}
