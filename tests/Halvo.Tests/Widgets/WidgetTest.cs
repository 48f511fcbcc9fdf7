using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo.Tests.Widgets;

/// <summary>The shared managers and the layouts of the game on a stage without pictures, touched by real pointers.</summary>
public abstract class WidgetTest : HostTest
{
    protected WidgetTest()
    {
        GameLayouts.Open();
        BaseScene.Start();
        Stage = new SceneObject("Stage").Add<Canvas>().Object;
    }

    /// <summary>A canvas for what is to be tested.</summary>
    protected SceneObject Stage { get; }

    protected static ButtonManager Buttons => Managers.Get<ButtonManager>();

    protected static Shield ClearShield => Managers.Get<HalvoShield>().clearShield;

    /// <summary>An area of the stage that can be touched, its middle that far from the middle of the stage.</summary>
    protected SceneObject Area(string name, float x, float y, float width = 100, float height = 60, SceneObject? parent = null)
    {
        var place = new SceneObject(name, parent ?? Stage);
        place.Add<RaycastTarget2D>();
        place.Rect.AnchoredPosition = new Vector2(x, y);
        place.Rect.Size = new Vector2(width, height);
        return place;
    }

    protected T Make<T>(string layout, float x = 0, float y = 0) where T : Component
    {
        var made = SceneObject.Instantiate<T>(Layouts.Get(layout)!, Stage);
        made.Rect.AnchoredPosition = new Vector2(x, y);
        return made;
    }

    protected void Down(SceneObject target, int finger = 0, float x = 0, float y = 0) => Point(Host.Pointer.Down, target, finger, x, y);

    protected void Move(SceneObject target, int finger = 0, float x = 0, float y = 0) => Point(Host.Pointer.Move, target, finger, x, y);

    protected void Up(SceneObject target, int finger = 0, float x = 0, float y = 0) => Point(Host.Pointer.Up, target, finger, x, y);

    protected void Tap(Component target)
    {
        Down(target.Object);
        Frames(2);
        Up(target.Object);
        Frames(1);
    }

    void Point(System.Action<int, float, float> act, SceneObject target, int finger, float x, float y)
    {
        var place = PointerScript.PlaceOf(target) + new Vector2(x, y);
        act(finger, place.X, place.Y);
        Frames(1);
    }
}
