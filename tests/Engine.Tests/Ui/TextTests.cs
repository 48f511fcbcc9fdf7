using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using System.Text;
using Xunit;

namespace Engine.Tests.Ui;

public class TextTests : HostTest
{
    readonly SceneObject canvas = new("Canvas");

    public TextTests()
    {
        Font.Main = TestFonts.Text;
        canvas.Add<Canvas>();
    }

    /// <summary>Keeps the triangle list of its last mesh, as texts do whose words can be tapped.</summary>
    sealed class ReadableText : Text
    {
        public List<Vertex> Quads { get; } = [];

        protected override void BuildMesh(MeshBuilder mesh)
        {
            base.BuildMesh(mesh);
            Quads.Clear();
            mesh.GetTriangleList(Quads);
        }

        public bool IsVisible(int unit) => Quads[unit * 6].Position != Quads[unit * 6 + 2].Position;

        public Vector3 Place(int unit) => Quads[unit * 6].Position;
    }

    T Make<T>(string value, float width = 1000) where T : Text, new()
    {
        var text = new SceneObject("Text", canvas).Add<T>();
        text.Rect.Size = new Vector2(width, 40);
        text.Value = value;
        return text;
    }

    static string RandomMarkup(Random chance)
    {
        string[] parts = ["抗争", "に参加する。", "「強さ」", "Lv.42 ", "FACTION", " ", "　", "\n", "<b>", "</b>", "<i>", "</i>", "<size=30>", "<size=9>", "</size>", "<color=red>", "<color=\"#12f8\">", "</color>", "<", ">", "<x>", "</", "<color=nothing>", "😀", "\ud83d", "\udc00", "ー", "、", "<quad size=3>", "\r", "\t"];
        var text = new StringBuilder();
        for (var i = chance.Next(1, 25); i > 0; i--) text.Append(parts[chance.Next(parts.Length)]);
        return text.ToString();
    }

    [Fact]
    public void Every_unit_has_its_quad_and_texts_fit_into_the_size_they_ask_for_on_every_screen()
    {
        var chance = new Random(3);
        var text = Make<ReadableText>("");
        text.Align = Align.TopLeft;
        for (var round = 0; round < 300; round++)
        {
            var value = RandomMarkup(chance);
            text.Value = value;
            text.Size = chance.Next(8, 40);
            text.Rect.Size = new Vector2(text.PreferredWidth, 10);
            text.Rect.Height = text.PreferredHeight;
            Screen.Sharpness = 1;
            Frames(6);
            Assert.Equal(value.Length * 6, text.Quads.Count);
            Assert.Equal(text.PreferredWidth, text.Measure(value).X, 2);
            var lines = text.LineCount;
            Assert.True(lines <= value.Count(c => c == '\n') + 1, $"wraps in its own width: {value}");
            foreach (var vertex in text.Quads)
            {
                var (x, y) = (vertex.Position.X + text.Rect.Width / 2, vertex.Position.Y + text.Rect.Height / 2);
                Assert.True(x > -6 && x < text.Rect.Width + 10 && y > -6 && y < text.Rect.Height + 6, $"{x}, {y} is outside {text.Rect.Size}: {value}");
            }

            text.Rect.Width = chance.Next(40, 300);
            Host.Step();
            lines = text.LineCount;
            var rows = text.Quads.Select(v => MathF.Round(v.Position.X / 2)).ToArray();
            Screen.Sharpness = 3;
            Frames(6);
            Assert.Equal(lines, text.LineCount);
            for (var i = 0; i < rows.Length; i++) Assert.True(MathF.Abs(rows[i] * 2 - text.Quads[i].Position.X) < 4, $"unit {i / 6} moved: {value}");
        }
    }

    [Theory]
    [InlineData("抗争に参加", 60, "抗争に|参加")]
    [InlineData("抗争に、参加", 60, "抗争|に、|参加")]
    [InlineData("抗争「に」", 60, "抗争|「に」")]
    [InlineData("ファイター", 80, "ファイ|ター")]
    [InlineData("いくよっと", 60, "いく|よっと")]
    [InlineData("小声で実況します。無理だったら、ごめん！", 370, "小声で実況します。無理だったら、|ごめん！")]
    [InlineData("新しい技を試せます。やってみよう", 250, "新しい技を試せます。|やってみよう")]
    [InlineData("この町のカードで戦います", 170, "この町のカードで|戦います")]
    [InlineData("この町のカードで戦います", 80, "この町の|カードで|戦います")]
    [InlineData("一二、三四五六七八九", 100, "一二、三四|五六七八九")]
    [InlineData("一二三四五六、七八九十百千万一二三。メニューを見ます。", 200, "一二三四五六、七八九|十百千万一二三。|メニューを見ます。")]
    [InlineData("ab cd ef", 65, "ab cd |ef")]
    [InlineData("mmmmmmmm", 60, "mmm|mmm|mm")]
    [InlineData("抗争FACTION", 100, "抗争|FACTION")]
    [InlineData("一\n\n二\n", 60, "一\n|\n|二\n|")]
    [InlineData("一二三   四", 60, "一二三   |四")]
    [InlineData("一二<b>三四</b>", 60, "一二<b>三|四</b>")]
    public void Lines_break_where_japanese_and_latin_allow_it(string text, int width, string expected)
    {
        var layout = new TextLayout();
        layout.Read(text, Font.Main!, 20, rich: true);
        layout.Break(width, 1);
        Assert.Equal(expected, string.Join("|", layout.Lines.ToArray().Select(line => text[line.Start..line.End])));
    }

    [Fact]
    public void Tags_change_letters_and_everything_else_is_printed()
    {
        var text = Make<ReadableText>("<color=#f00>赤</color>白<b><size=40>大</size></b><x>");
        text.Color = new Color(1, 1, 1, 0.5f);
        Host.Step();
        Assert.Equal(new Color32(255, 0, 0, 128), text.Quads[12 * 6].Color);
        Assert.Equal(new Color32(255, 255, 255, 128), text.Quads[21 * 6].Color);
        Assert.False(text.IsVisible(0));
        Assert.True(text.IsVisible(text.Value.IndexOf("<x>", StringComparison.Ordinal)));
        Assert.Equal(text.Measure("赤白<x>").X + 40, text.PreferredWidth, 2);

        text.RichText = false;
        Assert.True(text.PreferredWidth > 300);
        text.RichText = true;
        text.Value = Markup.Escape("<b>");
        Assert.Equal(text.Measure("< b>").X - text.Measure(" ").X, text.PreferredWidth, 2);

        text.Font = null;
        Host.Step();
        Assert.Empty(text.Quads);
        Assert.Equal(0, text.PreferredWidth);
    }

    [Fact]
    public void An_outline_lies_under_the_letters_and_can_be_switched()
    {
        var text = Make<Text>("抗争");
        var counter = text.Object.Add<Counter>();
        Host.Step();
        Assert.Equal(12, counter.Vertices);
        text.OutlineWidth = 6;
        Host.Step();
        Assert.Equal(24, counter.Vertices);
        Assert.Equal(Color32.Black, counter.First);
        var outline = text.Object.Add<Outline>();
        outline.Color = Color.Parse("red");
        Host.Step();
        Assert.Equal(12, counter.Vertices);
        outline.Enabled = false;
        text.OutlineWidth = 0;
        Host.Step();
        Assert.Equal(12, counter.Vertices);
        Assert.Equal(Color32.White, counter.First);
    }

    sealed class Counter : Component, IMeshModifier
    {
        public int Vertices { get; private set; }

        public Color32 First { get; private set; }

        public void Modify(MeshBuilder mesh)
        {
            var list = new List<Vertex>();
            mesh.GetTriangleList(list);
            (Vertices, First) = (list.Count, list[0].Color);
        }
    }

    [Fact]
    public void What_is_set_counts_before_the_style_in_any_order()
    {
        var style = new TextStyle("Title") { Size = 28, Color = Color.Black, Outline = 2, OutlinePart = 0.25f, Font = TestFonts.Display };
        TextStyle.Set(style);
        var text = Make<Text>("題");
        text.Color = Color.Parse("blue");
        text.Style = TextStyle.Find("title");
        Assert.Equal((28, Color.Parse("blue"), 9), (text.Size, text.Color, text.OutlineWidth));
        text.Size = 40;
        var copy = SceneObject.Instantiate(text, canvas);
        Assert.Equal((40, Color.Parse("blue"), 12), (copy.Size, copy.Color, copy.OutlineWidth));
        Assert.Same(style.Font, copy.Font);
    }

    [Theory]
    [InlineData(Align.TopLeft)]
    [InlineData(Align.Center)]
    [InlineData(Align.BottomRight)]
    public void A_caret_stands_where_a_touch_has_put_it(Align align)
    {
        var text = Make<Text>("一二三四五六七\n\n八九 AV\n", 80);
        text.Align = align;
        for (var i = 0; i <= text.Value.Length; i++)
        {
            var caret = text.CaretAt(i);
            Assert.Equal(i, text.IndexAt(caret.Center));
        }
        Assert.Equal(6, text.LineCount);
        Assert.True(text.CaretAt(3).Y < text.CaretAt(2).Y);
    }
}
