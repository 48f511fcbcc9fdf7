/*
 * Drives the debug UI with made-up pointer input and checks what its controls report. Frame fills
 * the shared Input object, lets the control tree handle it and then updates the tree; Click is a
 * frame with a click and one without. The points are worked out from the places and heights of the
 * controls, so a change of layout can make a test hit something else.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Developer;

/// <summary>The developers' controls without a screen: frames are made by hand.</summary>
public sealed class OverlayTests : HostTest
{
    readonly DebugUiManager _ui;
    readonly DebugUiManager.Input _input = new();

    public OverlayTests()
    {
        _ui = new SceneObject("Overlay").Add<DebugUiManager>();
        _ui.Initialize(null!);
    }

    [Fact]
    public void Drop_down_list_tells_each_choice_once_and_leaves_nothing_open()
    {
        var told = new List<(int, int?)>();
        var list = new DebugUiDropDownList<int?>(_ui, "なし", 250, 40, 2, "list") { onChange = (index, value) => told.Add((index, value)) };
        var window = new DebugUiControl("window");
        window.AddChild(list, 0, 0);
        _ui.Add(window, 100, 50);
        for (var i = 0; i < 5; i++) list.AddValue($"#{i}", i == 4 ? null : 10 * i, i == 1);

        Click(110, 60);
        var panel = Panel()!;
        // The panel opens right under the list: left edge 100, top 50 + 40 = 90.
        Assert.Equal((100, 90), (panel.localLeftX, panel.localTopY));
        Click(Button(panel, "#3"));
        list.Select(3);
        list.SelectByValue(null);
        list.Clear();
        list.Clear();
        // Adding #1 as selected already tells (1, 10). Selecting 3 again and clearing an empty
        // list change nothing and stay silent. Null is a value of its own at index 4, while index
        // -1 means that nothing is chosen.
        Assert.Equal([(1, 10), (3, 30), (4, null), (-1, null)], told);
        Assert.Null(Panel());

        // What it opened goes with the window that holds it.
        list.AddValue("a", 1, false);
        Click(110, 60);
        Assert.NotNull(Panel());
        // The panel hangs on the root and not on the window, so it does not vanish with its
        // parent; the next frame has to take it away.
        window.enabled = false;
        Frame();
        Assert.Null(Panel());
        window.enabled = true;
        Click(110, 60);
        _ui.Add(new DebugUiControl("later"), 0, 0);
        _ui.RemoveAll();
        Assert.Empty(_ui.root!.EnumerateChildren());
    }

    [Fact]
    public void Long_drop_down_list_scrolls_by_its_bar()
    {
        var list = new DebugUiDropDownList<int>(_ui, "", 250, 40, 1, "list") { selectionPanelHeight = 250 };
        _ui.Add(list, 0, 0);
        for (var i = 0; i < 10; i++) list.AddValue($"#{i}", i, false);
        Click(10, 10);
        var panel = Panel()!;
        Assert.Equal(200, panel.height);
        Assert.Equal(["#0", "#1", "#2", "#3"], Shown());

        var bar = panel.EnumerateChildren().First();
        Frame(bar.leftX + 5, bar.topY + 5, down: true, dragStart: true);
        // Far below the panel, so the bar has to stop at its end, with the last entry in view.
        Frame(bar.leftX + 5, bar.topY + 1000, down: true);
        Frame(bar.leftX + 5, bar.topY + 1000, down: true);
        Assert.Equal("#9", Shown().Last());
        Frame();
        Click(Button(panel, "#9"));
        Assert.Equal(9, list.value);

        // The bar is a child of the panel too, and disabled buttons do not count as shown.
        IEnumerable<string> Shown() => panel.EnumerateChildren().Where(static child => child.enabled).OfType<DebugUiButton>().Select(static button => button.text);
    }

    [Fact]
    public void Declared_button_is_true_once_after_a_tap()
    {
        var group = new DebugUiSceneHUD(_ui, "group");
        _ui.Add(group, 0, 0);
        Declare("A", "B", "C");
        Click(10, 10);
        Declare("A", "B", "C");
        // Rows are 45 high: the group's own at 0, A at 45, B at 90, so 100 hits B. The tap is kept
        // until B is declared again, and that one call uses it up.
        Click(10, 45 + 45 + 10);
        Assert.Equal([false, true, false], Declare("A", "B", "C"));
        Assert.Equal([false, false, false], Declare("A", "B", "C"));

        // Fewer in this frame: the others are hidden, and come back.
        Declare("A");
        Assert.Equal(1, Toggles());
        Declare("A", "B", "C", "D");
        Assert.Equal(4, Toggles());
        // A tap on the group's own row opens or closes it. This one closes it, so the tap where A
        // stood has no effect.
        Click(10, 10);
        Click(10, 45 + 10);
        Assert.Equal([false], Declare("A"));

        int Toggles() => group.EnumerateChildren().Last().EnumerateChildren().Count(static toggle => toggle.enabled);

        bool[] Declare(params string[] labels)
        {
            group.Reset();
            group.Reuse();
            // The collection expression calls Button at once and in the order of the labels,
            // before the next Reset; a lazy query would declare nothing here.
            return [.. labels.Select(label => group.Button(label, Color32.Black))];
        }
    }

    DebugUiDropDownListPanel? Panel() => _ui.root!.EnumerateChildren().OfType<DebugUiDropDownListPanel>().FirstOrDefault();

    /// <summary>
    /// Single throws if a text is missing or appears twice, so the labels in a panel have to
    /// differ.
    /// </summary>
    static DebugUiButton Button(DebugUiControl panel, string text) => panel.EnumerateChildren().OfType<DebugUiButton>().Single(button => button.text == text);

    void Click(DebugUiControl control) => Click(control.leftX + 5, control.topY + 5);

    void Click(float x, float y)
    {
        Frame(x, y, click: true);
        Frame();
    }

    /// <summary>
    /// Without arguments the pointer is at -1, -1, left of and above what the tests place, and
    /// nothing is pressed. The consumer is cleared as well, because the same Input object serves
    /// all frames.
    /// </summary>
    void Frame(float x = -1, float y = -1, bool down = false, bool click = false, bool dragStart = false)
    {
        (_input.pointerX, _input.pointerY, _input.isPointerDown, _input.hasJustClicked, _input.hasJustDragStarted, _input.eventConsumer) = (x, y, down, click, dragStart, null);
        _ui.root!.UpdateEventRecursive(0, 0, _input, true);
        _ui.root.UpdateRecursive();
    }
}
