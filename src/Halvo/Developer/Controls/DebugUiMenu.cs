/*
 * Places buttons from a moving point, one step of item size plus border at a time. A submenu is a
 * hidden child beside its button, and the click on that button shows or hides it. Opening one
 * closes its siblings with whatever is open below them, so one branch is open at a time when the
 * buttons are used. AddItem and AddMenu return the menu itself, so calls can be chained.
 */
using System;
using System.Collections.Generic;

namespace Halvo;

/// <summary>A row or column of buttons. Some open another menu beside them.</summary>
public sealed class DebugUiMenu(float itemWidth, float itemHeight, DebugUiMenu.Direction direction, string name) : DebugUiControl(string.IsNullOrEmpty(name) ? "Menu" : name)
{
    readonly List<DebugUiMenu> _subMenus = [];
    float _x, _y;

    public enum Direction
    {
        Left = 0,
        Right = 1,
        Up = 2,
        Down = 3,
    }

    public DebugUiMenu AddItem(string name, Action? action)
    {
        // The submenus of this menu close before the action runs, and also when there is no
        // action.
        AddButton(name, () =>
        {
            CloseSubMenus();
            action?.Invoke();
        });
        Enlarge();
        return this;
    }

    public DebugUiMenu AddMenu(string name, DebugUiMenu subMenu, Direction subMenuDirection)
    {
        subMenu.enabled = false;
        AddButton(name, () =>
        {
            // Read before CloseSubMenus, which hides this menu too; otherwise a second click would
            // open it again instead of closing it.
            var wasOpen = subMenu.enabled;
            CloseSubMenus();
            subMenu.enabled = !wasOpen;
        });
        var (stepX, stepY) = Step(subMenuDirection);
        // Must come before Enlarge, while the point is still that of the button. With items 100
        // wide and a border of 2, a submenu to the right of 0 starts at 102.
        AddChild(subMenu, _x + stepX, _y + stepY);
        _subMenus.Add(subMenu);
        Enlarge();
        return this;
    }

    public void CloseSubMenus()
    {
        foreach (var menu in _subMenus)
        {
            // Goes down first, so that a menu opened again later does not show its old submenus.
            menu.CloseSubMenus();
            menu.enabled = false;
        }
    }

    /// <summary>Makes room for the next item.</summary>
    public void Enlarge()
    {
        // Going down with items 30 high and a border of 2, the point moves by 32 and the height
        // grows by as much. Called alone it leaves a gap of one item.
        var (stepX, stepY) = Step(direction);
        (_x, _y) = (_x + stepX, _y + stepY);
        if (stepX != 0) SetSize(width + itemWidth + borderWidth, itemHeight);
        else if (stepY != 0) SetSize(itemWidth, height + itemHeight + borderWidth);
    }

    void AddButton(string label, Action onClick) => AddChild(new DebugUiButton(label, itemWidth, itemHeight, false) { onClick = onClick }, _x, _y);

    (float X, float Y) Step(Direction way) => way switch
    {
        Direction.Left => (-itemWidth - borderWidth, 0),
        Direction.Right => (itemWidth + borderWidth, 0),
        Direction.Up => (0, -itemHeight - borderWidth),
        Direction.Down => (0, itemHeight + borderWidth),
        _ => (0, 0),
    };
}
