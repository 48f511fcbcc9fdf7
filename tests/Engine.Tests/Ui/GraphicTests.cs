using System.Collections.Generic;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

public class GraphicTests : HostTest
{
    readonly SceneObject canvas = new("Canvas");

    public GraphicTests()
    {
        Font.Main = TestFonts.Text;
        canvas.Add<Canvas>();
    }

    sealed class Counted : Graphic
    {
        public int Builds { get; private set; }

        protected override void BuildMesh(MeshBuilder mesh)
        {
            Builds++;
            base.BuildMesh(mesh);
        }
    }

    [Fact]
    public void A_mesh_is_built_again_only_for_its_own_marks_and_its_size()
    {
        var panel = new SceneObject("Panel", canvas);
        var group = panel.Add<CanvasGroup>();
        var graphic = new SceneObject("Graphic", panel).Add<Counted>();
        graphic.Rect.Stretch();
        Host.Step();
        Assert.Equal(1, graphic.Builds);

        graphic.RendererColor = new Color(1, 0, 0, 0.5f);
        group.Alpha = 0.3f;
        panel.Rect.X = 50;
        panel.Rect.LocalScale = new Vector3(2, 2, 0);
        graphic.Color = Color.White;
        Host.Step();
        Assert.Equal(1, graphic.Builds);

        panel.Rect.Width = 300;
        Host.Step();
        graphic.Color = Color.Black;
        Host.Step();
        Assert.Equal(3, graphic.Builds);

        graphic.Enabled = false;
        graphic.MarkVertices();
        Host.Step();
        Assert.Equal(3, graphic.Builds);
        graphic.Enabled = true;
        Host.Step();
        Assert.Equal(4, graphic.Builds);
    }

    [Theory]
    [InlineData(1136, 640, 1136, 640)]
    [InlineData(1920, 1080, 1137.78f, 640)]
    [InlineData(1024, 768, 1136, 852)]
    [InlineData(1600, 800, 1280, 640)]
    public void Canvases_are_at_least_as_large_as_their_reference_and_keep_the_unit(int width, int height, float expectedWidth, float expectedHeight)
    {
        using var host = new EngineHost(new HostOptions { Graphics = false, Width = width, Height = height });
        var overlay = new SceneObject("Overlay").Add<Canvas>();
        overlay.Mode = CanvasMode.Overlay;
        Near(new Vector2(expectedWidth, expectedHeight), overlay.Rect.Size);
        Near(new Vector2(width, height) / 2, new Vector2(overlay.Rect.Position.X, overlay.Rect.Position.Y));

        var viewer = new SceneObject("Camera").Add<Camera>();
        viewer.Placement.Position = new Vector3(5, 6, -10);
        Camera.Main = viewer;
        var seen = new SceneObject("Seen").Add<Canvas>();
        Near(new Vector2(expectedWidth, expectedHeight), seen.Rect.Size);
        Assert.Equal(0.01f, seen.Rect.WorldScale.X, 5);
        var corner = seen.Rect.LocalToScreen(seen.Rect.Area.Min, seen.EventCamera);
        Near(Vector2.Zero, corner);

        viewer.Placement.Position = new Vector3(-3, 0, -10);
        host.Step();
        Near(new Vector2(width, height), seen.Rect.LocalToScreen(seen.Rect.Area.Max, viewer));
        Assert.True(seen.Rect.ScreenToLocal(new Vector2(width, height) * 2, viewer, out var outside));
        Near(seen.Rect.Size * 1.5f, outside);
    }

    [Fact]
    public void Touches_respect_masks_groups_and_filters()
    {
        var window = new SceneObject("Window", canvas);
        window.Rect.Size = new Vector2(100, 100);
        var group = window.Add<CanvasGroup>();
        var mask = window.Add<RectMask>();
        var target = new SceneObject("Target", window).Add<Image>();
        target.Rect.Size = new Vector2(400, 50);
        target.Color = Color.Clear;
        var center = Screen.Size / 2;
        bool IsHit(float x)
        {
            Host.Step();
            var hits = new List<Graphic>();
            canvas.Get<Canvas>()!.FindHits(center + new Vector2(x, 0), hits);
            return hits.Contains(target);
        }

        Assert.True(IsHit(40));
        Assert.False(IsHit(60));
        window.Rect.LocalAngles = new Vector3(0, 0, 90);
        Assert.False(IsHit(40));
        Assert.True(IsHit(20));
        window.Rect.LocalAngles = default;
        mask.Enabled = false;
        Assert.True(IsHit(60));
        group.BlocksTouches = false;
        Assert.False(IsHit(0));
        group.BlocksTouches = true;
        target.Object.Add<LeftHalf>();
        Assert.False(IsHit(10));
        Assert.True(IsHit(-10));
    }

    sealed class LeftHalf : Component, IHitFilter
    {
        public bool Accepts(Vector2 point, Camera? camera) => Rect.ScreenToLocal(point, camera, out var local) && local.X < 0;
    }

    [Fact]
    public void Four_hundred_resting_graphics_cost_no_memory()
    {
        for (var i = 0; i < 400; i++)
        {
            var place = new SceneObject("Item", canvas);
            place.Rect.AnchoredPosition = new Vector2(i % 20 * 50, i / 20 * 30);
            if (i % 4 == 0) place.Add<Text>().Value = $"名前{i}";
            else place.Add<Image>().Plain = true;
        }
        canvas.Add<GridLayout>().CellSize = new Vector2(50, 30);
        Frames(5);
        Assert.Equal(0, Steady.Cost(() => Frames(100)));
    }

    static void Near(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.1f, $"expected {expected}, got {actual}");
}
