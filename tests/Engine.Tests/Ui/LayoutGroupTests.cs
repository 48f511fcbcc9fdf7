using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

public class LayoutGroupTests : HostTest
{
    readonly SceneObject canvas = new("Canvas");

    public LayoutGroupTests() => canvas.Add<Canvas>();

    SceneObject Box(SceneObject parent, float width, float height, Vector2? pivot = null)
    {
        var place = new SceneObject("Box", parent);
        place.Rect.Pivot = pivot ?? new Vector2(0.5f);
        place.Rect.Size = new Vector2(width, height);
        return place;
    }

    /// <summary>Left, top, width and height in the parent, from its top left corner.</summary>
    static string Place(SceneObject place)
    {
        var area = place.Rect.Area;
        var above = place.Parent!.Rect.Area;
        var corner = place.Rect.LocalPosition + new Vector3(area.X, area.Top, 0);
        return FormattableString(corner.X - above.X, above.Top - corner.Y, area.Width, area.Height);
    }

    static string FormattableString(params float[] numbers) =>
        string.Join(",", numbers.Select(n => System.MathF.Round(n, 2).ToString(System.Globalization.CultureInfo.InvariantCulture)));

    [Fact]
    public void A_row_places_active_children_whatever_their_pivot_and_scale()
    {
        var row = Box(canvas, 300, 100);
        var group = row.Add<RowLayout>();
        group.Padding = new Padding(10, 5, 10, 5);
        group.Spacing = 4;
        group.Align = Align.Bottom;
        var first = Box(row, 50, 20, new Vector2(0.5f, 0));
        var hidden = Box(row, 500, 20);
        hidden.Active = false;
        var second = Box(row, 30, 40, new Vector2(0, 1));
        second.Rect.LocalScale = new Vector3(2, 2, 0);
        Layout.Now(row.Rect);
        Assert.Equal("108,75,50,20", Place(first));
        Assert.Equal("162,55,30,40", Place(second));

        hidden.Active = true;
        hidden.Rect.Width = 40;
        Host.Step();
        Assert.Equal("86,75,50,20", Place(first));
        Assert.Equal("140,75,40,20", Place(hidden));
        Assert.Equal("184,55,30,40", Place(second));

        group.Enabled = false;
        second.Rect.X = 7;
        Host.Step();
        Assert.Equal(7, second.Rect.X);
        group.Enabled = true;
        Host.Step();
        Assert.Equal("184,55,30,40", Place(second));
    }

    [Theory]
    [InlineData(400, false, "0,0,100,50 100,0,60,50")]
    [InlineData(400, true, "0,0,220,50 220,0,180,50")]
    [InlineData(130, true, "0,0,85,50 85,0,45,50")]
    [InlineData(50, false, "0,0,70,50 70,0,30,50")]
    public void A_controlling_row_gives_children_what_they_prefer_or_less(float width, bool expand, string expected)
    {
        var row = Box(canvas, width, 50);
        var group = row.Add<RowLayout>();
        (group.ControlWidth, group.ControlHeight, group.ExpandWidth, group.ExpandHeight) = (true, true, expand, true);
        foreach (var (min, preferred) in new[] { (70, 100), (30, 60) })
        {
            var element = Box(row, 5, 5).Add<LayoutElement>();
            (element.MinWidth, element.PreferredWidth) = (min, preferred);
        }
        Host.Step();
        Assert.Equal(expected, string.Join(" ", row.Children[0] is var a ? new[] { Place(a), Place(row.Children[1]) } : []));
    }

    [Fact]
    public void A_grid_fills_fixed_columns_and_tells_its_height()
    {
        var content = Box(canvas, 230, 10);
        content.Rect.Pivot = new Vector2(0, 1);
        content.Add<SizeFitter>().Vertical = FitMode.Preferred;
        var grid = content.Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Columns) = (new Vector2(70, 30), new Vector2(10, 5), 3);
        var cells = Enumerable.Range(0, 7).Select(_ => Box(content, 1, 1)).ToArray();
        Host.Step();
        Assert.Equal(100, content.Rect.Height);
        Assert.Equal("80,35,70,30", Place(cells[4]));
        cells[0].Destroy();
        Host.Step();
        Assert.Equal(65, content.Rect.Height);
        Assert.Equal("0,35,70,30", Place(cells[4]));
    }

    [Fact]
    public void Sizes_climb_through_nested_groups_in_the_same_frame()
    {
        Font.Main = TestFonts.Text;
        var panel = Box(canvas, 200, 10);
        panel.Add<SizeFitter>().Vertical = FitMode.Preferred;
        var column = panel.Add<ColumnLayout>();
        (column.ControlWidth, column.ControlHeight, column.ExpandWidth, column.Spacing) = (true, true, true, 10);
        var text = new SceneObject("Text", panel).Add<Text>();
        Box(panel, 10, 10).Add<LayoutElement>().MinHeight = 40;
        text.Value = "一行";
        Host.Step();
        var line = text.PreferredHeight;
        Assert.Equal(line + 50, panel.Rect.Height, 2);
        text.Value = "これは二百の幅に入りきらないので三行になる。";
        Host.Step();
        Assert.Equal(3, text.LineCount);
        Assert.Equal(line * 3 + 50, panel.Rect.Height, 2);
        Assert.Equal(200, text.Rect.Width);

        panel.Active = false;
        text.Value = "一行";
        Layout.Now(panel.Rect);
        Assert.Equal(line + 50, panel.Rect.Height, 2);
    }
}
