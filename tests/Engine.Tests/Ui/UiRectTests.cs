using System;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

public class UiRectTests : HostTest
{
    /// <summary>Corners of random trees against a calculation that walks from the top with plain numbers.</summary>
    [Fact]
    public void World_corners_equal_an_independent_calculation()
    {
        var chance = new Random(7);
        float Any(float range) => (chance.NextSingle() * 2 - 1) * range;
        Span<Vector3> corners = stackalloc Vector3[4];
        for (var round = 0; round < 200; round++)
        {
            SceneObject? parent = null;
            var lowerLeft = Vector2.Zero;
            var size = Vector2.Zero;
            var pivotPoint = Vector2.Zero;
            var scale = Vector2.One;
            for (var depth = 0; depth < 5; depth++)
            {
                var place = new SceneObject("Rect", parent);
                var rect = place.Rect;
                rect.SizeDelta = new Vector2(Any(300), Any(300));
                rect.AnchorMin = new Vector2(Any(1), Any(1));
                rect.AnchorMax = rect.AnchorMin + new Vector2(chance.NextSingle(), chance.NextSingle());
                rect.Pivot = new Vector2(Any(1), Any(1));
                rect.AnchoredPosition = new Vector2(Any(200), Any(200));
                rect.LocalScale = new Vector3(Any(2), Any(2), 0);

                var realSize = (rect.AnchorMax - rect.AnchorMin) * size + rect.SizeDelta;
                var pivot = lowerLeft + (size * (rect.AnchorMin + (rect.AnchorMax - rect.AnchorMin) * rect.Pivot) + rect.AnchoredPosition) * scale;
                if (parent == null) pivot = rect.AnchoredPosition;
                scale *= new Vector2(rect.LocalScale.X, rect.LocalScale.Y);
                lowerLeft = pivot - realSize * rect.Pivot * scale;
                size = realSize;
                pivotPoint = pivot;

                rect.GetWorldCorners(corners);
                Near(lowerLeft, corners[0]);
                Near(lowerLeft + size * scale, corners[2]);
                Near(pivotPoint, rect.Position);
                var inside = rect.ToLocal(rect.ToWorld(new Vector3(3, 4, 0)));
                if (MathF.Abs(scale.X * scale.Y) > 0.01f) Near(new Vector2(3, 4), inside, 0.05f);
                parent = place;
            }
        }
    }

    [Fact]
    public void Setting_a_world_position_rewrites_the_anchored_one_and_zero_scales_give_no_nan()
    {
        var parent = new SceneObject("Parent");
        parent.Rect.SizeDelta = new Vector2(400, 200);
        var child = new SceneObject("Child", parent).Rect;
        child.AnchorMin = child.AnchorMax = Vector2.Zero;
        child.Position = new Vector3(10, 20, 0);
        Near(new Vector2(210, 120), new Vector3(child.AnchoredPosition, 0));
        parent.Rect.LocalScale = Vector3.Zero;
        child.Position = new Vector3(10, 20, 0);
        Assert.True(float.IsFinite(child.AnchoredPosition.X + child.Position.X));
    }

    [Fact]
    public void A_new_rectangle_lies_in_the_middle_of_its_parent()
    {
        var parent = new SceneObject("Parent");
        parent.Rect.SizeDelta = new Vector2(400, 200);
        parent.Rect.Pivot = new Vector2(0, 1);
        var child = new SceneObject("Child", parent).Rect;
        Assert.Equal(Vector2.Zero, child.AnchoredPosition);
        Near(new Vector2(200, -100), child.LocalPosition);
    }

    [Fact]
    public void Edges_move_alone()
    {
        var parent = new SceneObject("Parent");
        parent.Rect.SizeDelta = new Vector2(400, 200);
        var child = new SceneObject("Child", parent).Rect;
        child.Stretch(10, 20, 30, 40);
        Assert.Equal(new Vector2(360, 140), child.Size);
        child.OffsetMax = Vector2.Zero;
        Assert.Equal(new Vector2(390, 160), child.Size);
        Assert.Equal(new Vector2(10, 40), child.OffsetMin);
        child.Pivot = new Vector2(0.2f, 0.9f);
        Assert.Equal(new Vector2(390, 160), child.Size);
    }

    [Fact]
    public void Angles_survive_the_way_through_a_turn()
    {
        foreach (var angles in new Vector3[] { new(10, 20, 30), new(300, 0, 90), new(0, 180, 0), new(0, 0, 359) })
        {
            var place = new SceneObject("Turned").Placement;
            place.LocalAngles = angles;
            var again = Geometry.FromAngles(place.LocalAngles);
            Assert.True(MathF.Abs(Quaternion.Dot(again, place.LocalRotation)) > 0.9999f, $"{angles} became {place.LocalAngles}");
        }
        var quarter = new SceneObject("Quarter").Placement;
        quarter.LocalAngles = new Vector3(0, 0, 90);
        Near(new Vector2(0, 1), quarter.Right);
    }

    static void Near(Vector2 expected, Vector3 actual, float tolerance = 0.01f) =>
        Assert.True(Vector2.Distance(expected, new Vector2(actual.X, actual.Y)) < tolerance + expected.Length() * 1e-4f, $"expected {expected}, got {actual}");
}
