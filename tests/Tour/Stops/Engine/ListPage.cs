using System.Numerics;
using Engine;

namespace Tour.Stops.Engine;

/// <summary>A list whose thousand rows are all there.</summary>
public sealed class ListPage : Component
{
    public const int Count = 1000;
    const float Pitch = 76;

    [Layout] readonly ScrollView list = null!;
    [Layout] readonly UiRect rows = null!;

    public ScrollView List => list;

    protected override void OnCreate()
    {
        var row = Layouts.Get("Engine/ListRow")!;
        rows.SizeDelta = new Vector2(0, Count * Pitch + 8);
        for (var i = 0; i < Count; i++)
        {
            var made = SceneObject.Instantiate(row, rows.Object).Get<ListRow>()!;
            made.Object.Rect.AnchoredPosition = new Vector2(-12, -4 - i * Pitch);
            made.Show(i + 1);
        }
    }
}
