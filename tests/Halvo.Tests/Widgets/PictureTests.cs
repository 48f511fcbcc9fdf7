/*
 * Checks the meshes of graphics that crop, tile, cut or outline their picture. Picture puts a
 * graphic on the stage together with a Probe, which receives the finished mesh as a modifier and
 * keeps it for the assertions. A change to a graphic therefore needs a frame before the probe
 * shows it. The pie, the outline and the quad remover work without the stage, and their results
 * are read directly.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Xunit;

namespace Halvo.Tests.Widgets;

/// <summary>The triangles that pictures with a shape of their own hand to the screen.</summary>
public sealed class PictureTests : WidgetTest
{
    /// <summary>
    /// Sits on the same object as the graphic, takes part in building its mesh and changes nothing.
    /// </summary>
    sealed class Probe : Component, IUiComponent, IMeshModifier
    {
        public Vertex[] Vertices { get; private set; } = [];

        public int[] Triangles { get; private set; } = [];

        /// <summary>
        /// Keeps copies, so later work on the builder cannot alter what a test compares.
        /// </summary>
        public void Modify(MeshBuilder mesh) => (Vertices, Triangles) = (mesh.Vertices.ToArray(), mesh.Triangles.ToArray());

        public Area Uv => Bounds(Vertices.Select(vertex => vertex.Uv));

        public Area Places => Bounds(Vertices.Select(vertex => new Vector2(vertex.Position.X, vertex.Position.Y)));

        static Area Bounds(IEnumerable<Vector2> points)
        {
            // Starts from the largest and smallest floats so that the first point replaces both.
            // Without points those values would remain, so the bounds mean something only for a
            // mesh that has vertices.
            var (min, max) = points.Aggregate((new Vector2(float.MaxValue), new Vector2(float.MinValue)), (span, point) => (Vector2.Min(span.Item1, point), Vector2.Max(span.Item2, point)));
            return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    T Picture<T>(float width, float height, out Probe probe, params (string Field, object Value)[] fields) where T : Graphic, new()
    {
        var place = new SceneObject(typeof(T).Name, Stage);
        var picture = place.Add<T>();
        picture.Rect.Size = new Vector2(width, height);
        foreach (var (field, value) in fields) LayoutPlan.Of(typeof(T)).Member(field)!.Set(picture, value);
        probe = place.Add<Probe>();
        // The fields and the probe arrive after the graphic was added, so everything is marked for
        // rebuilding before the frame runs.
        picture.MarkAll();
        Frames(1);
        return picture;
    }

    [Fact]
    public void Crop_fills_the_rectangle_without_bending_the_picture()
    {
        var square = new Sprite(new Texture(64, 64));
        // A square picture in a 200 by 100 rectangle keeps its full width and half its height. The
        // mode decides which half: from 0.5 for the top, from 0.25 for the centre, as v grows
        // upwards.
        foreach (var (width, height, mode, expected) in new[]
        {
            (200, 100, CroppedImage.AutoMode.TopCenter, new Area(0, 0.5f, 1, 0.5f)),
            (200, 100, CroppedImage.AutoMode.CenterCenter, new Area(0, 0.25f, 1, 0.5f)),
            (100, 200, CroppedImage.AutoMode.BottomRight, new Area(0.5f, 0, 0.5f, 1)),
            (80, 80, CroppedImage.AutoMode.TopLeft, new Area(0, 0, 1, 1)),
        })
        {
            var picture = Picture<CroppedImage>(width, height, out var probe);
            picture.ReplaceSprite(square);
            picture.autoMode = mode;
            Frames(1);
            Assert.Equal((expected, expected), (picture.normalizedRect, probe.Uv));
            // The sizes are even, so halving them as integers loses nothing.
            Assert.Equal(new Area(-width / 2, -height / 2, width, height), probe.Places);
        }
    }

    [Fact]
    public void Window_onto_a_texture_ends_at_its_edges_or_repeats_it()
    {
        var texture = new Texture(100, 40);
        Picture<UIMeshImage>(300, 20, out var probe, ("texture", texture));
        // The texture is only 100 wide, so the mesh ends there although the rectangle has 300. In
        // height 20 of 40 are seen, the middle half, starting at 0.25.
        Assert.Equal((new Area(0, 0.25f, 1, 0.5f), new Area(-50, -10, 100, 20)), (probe.Uv, probe.Places));
        Picture<UIMeshImage>(300, 40, out probe, ("texture", texture), ("displayType", UIMeshImage.DisplayType.Tile));
        // 300 / 100 gives three repeats, and centring them starts the first at -1.
        Assert.Equal(new Area(-1, 0, 3, 1), probe.Uv);
    }

    /// <summary>Whether a point lies in the polygon, and how many triangles it takes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Polygon_is_touched_only_where_it_is(bool isReversed)
    {
        // A concave shape with a notch at (0, 40). Reversing the points turns its winding, which
        // must make no difference.
        Vector2[] arrow = [new(-100, 0), new(0, 100), new(100, 0), new(0, 40)];
        if (isReversed) System.Array.Reverse(arrow);
        var polygon = Picture<UIMeshPolygon>(200, 200, out var probe, ("vertices", arrow));
        Assert.Equal((4, 6), (probe.Vertices.Length, probe.Triangles.Length));
        // The last two points lie inside the bounding box but outside the shape, (0, 10) below the
        // notch and (80, 80) beyond the slanted edge, so testing the box alone would fail.
        foreach (var (x, y, expected) in new[] { (5, 70, true), (60, 30, true), (0, 10, false), (80, 80, false) })
        {
            var hits = new List<Graphic>();
            // The points are in layout units from the stage's place and are scaled to the screen
            // before the canvas is asked.
            Stage.Get<Canvas>()!.FindHits(PointerScript.PlaceOf(Stage) + new Vector2(x, y) * Stage.Get<Canvas>()!.ScaleFactor, hits);
            Assert.Equal(expected, hits.Contains(polygon));
        }
        polygon.SetPositionCenter();
        // The points span 200 by 100 with their middle at y 50, so the rectangle takes that size
        // and moves up by 50.
        Assert.Equal((new Vector2(200, 100), 50f), (polygon.Rect.SizeDelta, polygon.Rect.Y));
    }

    [Fact]
    public void Pie_follows_the_edge_of_its_sprite()
    {
        var pie = new SceneObject("Pie").Add<PacmanLikeSpriteMesh>();
        // The mesh of this one sprite is rewritten whenever the pie changes, so Covered can read
        // it again without a frame.
        var sprite = pie.ChangeSprite(new Sprite(new Texture(100, 60)));
        // How much of the picture is covered; the corners lie at eighths of a turn.
        float Covered()
        {
            var sum = 0f;
            for (var i = 0; i < sprite.Triangles.Length; i += 3)
            {
                var (a, b, c) = (sprite.Vertices[sprite.Triangles[i]], sprite.Vertices[sprite.Triangles[i + 1]], sprite.Vertices[sprite.Triangles[i + 2]]);
                // Half the cross product is the triangle's area. Taking it without its sign lets
                // both directions of turning count alike.
                sum += System.MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
            }
            // The sprite measures 1 by 0.6 units, so dividing by 0.6 gives the covered share.
            return System.MathF.Round(sum / 0.6f, 3);
        }
        foreach (var origin in System.Enum.GetValues<PacmanLikeSpriteMesh.Origin>())
            foreach (var clockwise in new[] { true, false })
            {
                (pie.origin, pie.clockwise) = (origin, clockwise);
                // Lines from the centre to the corners and edge middles cut a rectangle into eight
                // equal triangles, so at these steps the covered share equals the ratio exactly.
                foreach (var ratio in new[] { 0, 0.125f, 0.25f, 0.375f, 0.5f, 0.625f, 0.75f, 0.875f, 1 })
                {
                    pie.ratio = ratio;
                    Assert.Equal(ratio, Covered());
                }
            }
    }

    [Fact]
    public void Band_has_soft_edges_and_joins_when_it_is_closed()
    {
        WakuGraphic.VertexPair Pair(float x, float y) => new() { outer = new Vector2(x, y), inner = new Vector2(x, y) * 0.8f };
        WakuGraphic.VertexPair[] corners = [Pair(-0.5f, -0.5f), Pair(0, 0.5f), Pair(0.5f, -0.5f)];
        Picture<WakuGraphic>(100, 100, out var probe, ("vertices", corners));
        // Four vertices across the band at each of three corners make 12. Each of the two
        // stretches between corners has three strips of two triangles, 12 in all; closing the band
        // adds a third stretch and makes 18.
        Assert.Equal((12, 12 * 3), (probe.Vertices.Length, probe.Triangles.Length));
        Picture<WakuGraphic>(100, 100, out probe, ("vertices", corners), ("isClosed", true));
        Assert.Equal(18 * 3, probe.Triangles.Length);
        // One corner alone has no stretch to draw, so the mesh stays without triangles.
        Picture<WakuGraphic>(100, 100, out probe, ("vertices", corners[..1]));
        Assert.Empty(probe.Triangles);
    }

    [Fact]
    public void White_stays_with_a_picture_that_is_switched_off()
    {
        var picture = Picture<WhiteoutImage>(10, 10, out _, ("materialSource", new Material("UI/Whiteout")));
        picture.Enabled = false;
        picture.Enabled = true;
        picture.additiveColor = new Color(1, 0, 0, 0.3f);
        picture.additiveColorFloat = 0.5f;
        var shown = picture.Material!;
        // The float replaces red, green and blue, while the alpha of 0.3 from the colour stays.
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f, 0.3f), shown.GetColor("_AdditiveColor"));
        picture.Enabled = false;
        Assert.True(shown.IsGone());
        // Set while the picture is off and its material destroyed, so the value must be kept for
        // the material made on enabling.
        picture.additiveColorFloat = 0.2f;
        picture.Enabled = true;
        Assert.Equal(new Color(0.2f, 0.2f, 0.2f, 0.3f), picture.Material!.GetColor("_AdditiveColor"));
    }

    [Fact]
    public void Outline_puts_copies_behind_letters_and_none_behind_blanks()
    {
        var quads = new List<Vertex>();
        // The quad of width 0 has all six points in one place, like a blank, and has to be removed
        // before the outline is made.
        foreach (var width in new[] { 10, 0, 10 })
            foreach (var (x, y) in new[] { (0, 0), (0, 10), (width, 10), (width, 10), (width, 0), (0, 0) }) quads.Add(new Vertex(new Vector3(x, width == 0 ? 0 : y, 0), Color.White, default));
        DegenerateQuadRemover.Process(quads);
        var drawn = new List<Vertex>();
        LightOutline.Process(drawn, quads, Color.Black, innerEnabled: false, 1.2f, 0.8f);
        // Two quads are left, each with one copy and itself: 2 * 2 * 6 = 24. Each copy comes
        // directly before its letter, so index 6 is already the first letter. The inner outline
        // adds a third layer and makes 36.
        Assert.Equal(24, drawn.Count);
        Assert.Equal((new Vector3(-1, -1, 0), Vector3.Zero), (drawn[0].Position, drawn[6].Position));
        LightOutline.Process(drawn, quads, Color.Black, innerEnabled: true, 1.2f, 0.8f);
        Assert.Equal(36, drawn.Count);
    }
}
