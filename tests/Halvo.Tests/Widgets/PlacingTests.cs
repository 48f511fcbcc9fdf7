/*
 * Checks where things end up: blocks scaled to their parent, children in a row, canvases fitted to
 * the safe area, the area of a soft clip, and the text left in a limited field. Most tests set up
 * a small scene, let a layout step or a frame run and compare the numbers. The safe area belongs
 * to the static ScreenManager, so the test that changes it also restores it.
 */
using System;
using System.Numerics;
using Engine;
using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class PlacingTests : WidgetTest
{
    [Fact]
    public void Block_fits_into_its_parent_as_it_is_told()
    {
        // The parent is 2272 by 1080 and the block is measured as 1136 by 640, so the scales are 2
        // and 1.6875. ToMin takes the smaller one, which makes the block 1917 wide; half of the
        // 355 left over is the shift of 177.5 to the left.
        foreach (var (mode, anchor, scale, x) in new[]
        {
            (RectTransformScaler.ScaleMode.Horizontal, RectTransformScaler.HorizontalAnchor.Left, 2, 0),
            (RectTransformScaler.ScaleMode.Vertical, RectTransformScaler.HorizontalAnchor.Center, 1.6875f, 0),
            (RectTransformScaler.ScaleMode.ToMin, RectTransformScaler.HorizontalAnchor.Left, 1.6875f, -177.5f),
            (RectTransformScaler.ScaleMode.ToMax, RectTransformScaler.HorizontalAnchor.Right, 2, 0),
        })
        {
            var parent = Area("Parent", 0, 0, 2272, 1080);
            var block = SceneObject.Instantiate<RectTransformScaler>(Template.Build("Block", root =>
            {
                // The mode and anchor are set in the template, so the scaler has them once it is
                // instantiated.
                var scaler = root.Add<RectTransformScaler>();
                LayoutPlan.Of(typeof(RectTransformScaler)).Member("scaleMode")!.Set(scaler, mode);
                LayoutPlan.Of(typeof(RectTransformScaler)).Member("horizontalAnchor")!.Set(scaler, anchor);
            }), parent);
            Frames(1);
            Assert.Equal((scale, x), (block.Rect.LocalScale.X, block.Rect.X));
        }
    }

    [Fact]
    public void Children_stand_one_behind_the_other()
    {
        var group = Area("Row", 0, 0).Add<RightwardLayoutGroup>();
        LayoutPlan.Of(typeof(RightwardLayoutGroup)).Member("spacing")!.Set(group, 2f);
        group.Rect.Pivot = Vector2.Zero;
        var children = new SceneObject[3];
        for (var i = 0; i < 3; i++) children[i] = Area("child", 0, 0, 10 * (i + 1), 10, group.Object);
        children[1].Active = false;
        group.Layout();
        // The inactive child takes neither width nor spacing, so the third stands at 10 + 2 = 12.
        // The pivot at zero makes the row begin at 0.
        Assert.Equal((0, 12), (children[0].Rect.X, children[2].Rect.X));
    }

    /// <summary>Six units of the world are the height of the view. Without a screen of its own a test has the stage's size.</summary>
    [Fact]
    public void Canvas_in_the_world_covers_its_part_of_the_screen()
    {
        var place = new SceneObject("Page");
        place.Add<Canvas>();
        var fitted = place.Add<CanvasInitializer>();
        try
        {
            // The full screen ignores the safe area. A safe height of 0.9 gives 640 * 0.9 = 576
            // and a shift of half the missing tenth. A safe width of 0.8 keeps 1136 units across,
            // so the height grows to 640 / 0.8 = 800.
            foreach (var (type, safe, size, centre) in new[]
            {
                (CanvasContentType.UIFullScreen, new Area(0, 0.1f, 1, 0.9f), new Vector2(1136, 640), Vector2.Zero),
                (CanvasContentType.UISafeArea, new Area(0, 0, 1, 0.9f), new Vector2(1136, 576), new Vector2(0, 0.05f)),
                (CanvasContentType.UISafeArea, new Area(0.1f, 0, 0.8f, 1), new Vector2(1136, 800), Vector2.Zero),
            })
            {
                ScreenManager.SetSafeArea(safe, 1, 1);
                fitted.SetContentType(type);
                fitted.SetCanvasTransform();
                var view = fitted.Get<Canvas>()!.Camera is { } camera ? 2 * camera.HalfHeight : 6;
                Assert.Equal((size.X, size.Y), (MathF.Round(fitted.Rect.Width, 1), MathF.Round(fitted.Rect.Height, 1)));
                Assert.Equal(centre.Y * view, fitted.Rect.LocalPosition.Y, 3);
                var share = type == CanvasContentType.UIFullScreen ? 1 : safe.Height;
                // Height times scale is the size in the world, which must be the canvas's share of
                // the view.
                Assert.Equal(share * view, fitted.Rect.Height * fitted.Rect.LocalScale.Y, 3);
            }
        }
        finally
        {
            // Runs even when an assertion fails, so that the changed safe area does not reach
            // other tests.
            ScreenManager.InitSafeArea();
        }
    }

    [Fact]
    public void Clip_sends_its_area_to_what_lies_below_it()
    {
        var clip = Area("Clip", 0, 0, 200, 100);
        var inner = new SceneObject("Picture", clip).Add<Image>();
        var soft = clip.Add<SoftClip>();
        soft.softness = new Vector2(0, 20);
        Frames(1);
        var material = inner.Material!;
        Assert.Equal("VevizIrere/UI/Default Soft Clip", material.Shader.Name);
        Assert.Equal(soft.clipRange, material.GetVector("_ClipRange"));
        // Half the height over its softness is 50 / 20 = 2.5. A softness of 0 gives half the
        // width, 100, instead of a division by zero.
        Assert.Equal(0, Vector4.Distance(new Vector4(100, 2.5f, 0, 0), material.GetVector("_ClipArgs")), 3);
        // The right edge of the area is at 1.
        var edge = clip.Rect.ToWorld(new Vector3(100, 0, 0));
        Assert.Equal(1, edge.X * soft.clipRange.Z + soft.clipRange.X, 3);
        soft.Enabled = false;
        Assert.Same(Graphic.DefaultMaterial, inner.Material);
        soft.Enabled = true;
        // The same material comes back, so the clip keeps it while it is switched off.
        Assert.Same(material, inner.Material);
    }

    [Fact]
    public void Text_field_cuts_to_its_limit_when_typing_ends()
    {
        var field = Make<HalvoInputField>("Widgets/TextField");
        field.characterLimit = 5;
        Frames(1);
        Host.Pointer.Tap(field);
        Frames(2);
        Host.Keys.Type("あいうえお😀かき");
        Frames(2);
        // The emoji is dropped while typing, but the limit of 5 does not apply yet, so seven
        // characters stand until the field loses its selection.
        Assert.Equal("あいうえおかき", field.Text);
        Pointers.Selected = null;
        Frames(1);
        Assert.Equal("あいうえお", field.Text);
    }
}
