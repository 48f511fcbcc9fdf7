using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;
using System.Linq;
using Xunit;

namespace Engine.Tests.Layouts;

public sealed class LayoutReaderTests : HostTest
{
    readonly string folder = Directory.CreateTempSubdirectory("layouts").FullName;

    public LayoutReaderTests() => LayoutTypes.Register(typeof(LayoutReaderTests).Assembly);

    public enum Colour
    {
        Red,
        Blue,
    }

    public sealed class Step
    {
        [Layout] public int min;
        [Layout] public SampleLabel? icon;
        [Layout] public List<Step> inner = [];
    }

    [PageElement]
    public sealed class SampleLabel : Component, IUiComponent
    {
        [Layout] public string Text { get; set; } = "";
        [Layout] public Colour Colour { get; set; }
        [Layout] public EventHook<int> OnPick { get; set; } = new();
    }

    public sealed class SampleList : Component
    {
        [Layout] SampleLabel? _caption = null;
        [Layout] public SampleLabel[] labels = [];
        [Layout] public SampleLabel? row;
        [Layout] public Template? rowTemplate;
        [Layout] public List<Step> steps = [];
        [Layout] public Curve fade = Curve.One;
        [Layout] public EventHook OnOpen { get; set; } = new();
        public List<string> Calls { get; } = [];
        public SampleLabel? Caption => _caption;

        [Layout] public void Pick(int number) => Calls.Add("pick " + number);
        [Layout] public void Choose(Colour colour) => Calls.Add("choose " + colour);
        [Layout] public void Close() => Calls.Add("close");
    }

    [Fact]
    public void The_programs_own_names_of_colours_go_before_those_of_HTML()
    {
        var own = new Color(0.1f, 0.2f, 0.3f);
        LayoutValues.Colors = new Dictionary<string, Color> { ["red"] = own };
        try
        {
            Assert.Equal(own, LayoutValues.Read(typeof(Color), "red"));
            Assert.Equal(new ColorSpread(own, Color.Parse("blue")), LayoutValues.Read(typeof(ColorSpread), "red..blue"));
            Assert.Equal(own, ((Gradient)LayoutValues.Read(typeof(Gradient), "0:#fff 1:red~")).At(1));
            Assert.Equal(new Color(1, 0, 0), Color.Parse("red"));
        }
        finally
        {
            LayoutValues.Colors = new Dictionary<string, Color>();
        }
    }

    void Write(string path, string xml)
    {
        var file = Path.Combine(folder, path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, xml);
    }

    [Fact]
    public void Rectangle_without_a_place_lies_in_the_middle_of_its_parent()
    {
        Write("Middle", """<Rect size="200,100" pivot="0,1"><SampleLabel size="20,10"/></Rect>""");
        Engine.Layouts.Open(folder);
        var outer = SceneObject.Instantiate(Engine.Layouts.Get("Middle")!);
        Assert.Equal(new Vector3(100, -50, 0), outer.Children[0].Rect.LocalPosition);
    }

    [Fact]
    public void A_layout_becomes_objects_with_fields_references_events_and_inline_templates()
    {
        Write("Widgets/Button", """<SampleLabel size="220,64"><SampleLabel id="label" text="?"/></SampleLabel>""");
        Write("Shop/Sample", """
            <SampleList name="Top" labels="#caption #second" row="#row" rowTemplate="#row" fade="0:0 10:1^ 20:5" onOpen="#list.Close; Choose(Blue)">
              <Item.steps min="3" icon="#second"><Item.inner min="4"/></Item.steps>
              <Item.steps min="5"/>
              <Rect id="list" anchor="0,0,1,1" size="-20,-40" pos="1,2" rot="90" scale="2">
                <With.SampleList/>
                <SampleLabel id="caption" text="見出し &amp; 題" colour="Blue" onPick="Pick"/>
                <Use id="second" template="Widgets/Button" pos="5,6" label.text="閉じる" onPick="Pick(7)" active="false"/>
              </Rect>
              <Template id="row"><SampleLabel text="row"><SampleLabel text="inner"/></SampleLabel></Template>
              <Set caption="#caption"/>
            </SampleList>
            """);
        Engine.Layouts.Open(folder);
        var list = SceneObject.Instantiate<SampleList>(Engine.Layouts.Get("Shop/Sample")!);

        Assert.Equal("見出し & 題", list.Caption!.Text);
        Assert.Equal(Colour.Blue, list.Caption.Colour);
        Assert.Same(list.Caption, list.labels[0]);
        Assert.Equal("second", list.labels[1].Object.Name);
        Assert.False(list.labels[1].Object.Active);
        Assert.Equal(new Vector2(220, 64), list.labels[1].Rect.SizeDelta);
        Assert.Equal("閉じる", list.labels[1].Object.Children[0].Get<SampleLabel>()!.Text);
        Assert.Equal([3, 5], list.steps.ConvertAll(step => step.min));
        Assert.Equal(4, list.steps[0].inner[0].min);
        Assert.Same(list.labels[1], list.steps[0].icon);
        Assert.Equal((0.5f, 1f, 5f), (list.fade.At(5), list.fade.At(19), list.fade.At(99)));
        var rect = list.Object.Find("list")!.Rect;
        Assert.Equal(new Vector2(-20, -40), rect.SizeDelta);
        Assert.Equal(90, rect.LocalAngles.Z, 3);

        Assert.Equal("row", SceneObject.Instantiate(list.row!).Text);
        Assert.Equal(1, SceneObject.Instantiate(list.rowTemplate!).Children.Count);

        list.Caption.OnPick.Raise(4);
        list.labels[1].OnPick.Raise(1);
        list.OnOpen.Raise();
        var inner = rect.Object.Get<SampleList>()!;
        Assert.Equal(["pick 4", "pick 7", "close"], inner.Calls);
        Assert.Equal(["choose Blue"], list.Calls);

        var copy = SceneObject.Instantiate(list);
        copy.OnOpen.Raise();
        Assert.Equal(["choose Blue"], copy.Calls);
        Assert.Single(list.Calls);
    }

    [Fact]
    public void Elements_go_by_themselves_into_the_nearest_field_of_their_name()
    {
        Write("Part", """<SampleList><SampleLabel id="caption" text="part"/></SampleList>""");
        Write("Whole", """
            <SampleList>
              <SampleList id="list"><SampleLabel id="caption" text="inner"/></SampleList>
              <Use id="part" template="Part"><Template id="row"><SampleLabel text="row"/></Template></Use>
              <SampleList id="other" row="#second"><SampleLabel id="second"/><Template id="rowTemplate"><SampleLabel/></Template></SampleList>
            </SampleList>
            """);
        Engine.Layouts.Open(folder);
        var whole = SceneObject.Instantiate(Engine.Layouts.Get("Whole")!);
        var lists = Array.ConvertAll(["list", "part", "other"], name => whole.Find(name)!.Get<SampleList>()!);
        Assert.Null(whole.Get<SampleList>()!.Caption);
        Assert.Equal(("inner", "part", "row"), (lists[0].Caption!.Text, lists[1].Caption!.Text, lists[1].row!.Text));
        Assert.Equal("second", lists[2].row!.Object.Name);
        Assert.NotNull(lists[2].rowTemplate);
    }

    [Fact]
    public void Layouts_that_are_long_out_of_use_leave_memory_and_come_back_when_needed()
    {
        for (var i = 0; i < 400; i++) Write($"Row{i}", $"<SampleLabel text='{i}'/>");
        Engine.Layouts.Open(folder);
        var kept = Engine.Layouts.Get("Row0")!;
        var first = new List<WeakReference>();
        for (var i = 1; i < 400; i++)
        {
            first.Add(new WeakReference(Engine.Layouts.Get($"Row{i}")));
            Assert.Same(kept, Engine.Layouts.Get("Row0"));
        }
        GC.Collect();
        Assert.False(first[0].IsAlive);
        Assert.Equal("1", SceneObject.Instantiate<SampleLabel>(Engine.Layouts.Get("Row1")!).Text);
    }

    [Fact]
    public void A_check_names_all_faults_of_a_layout_but_not_what_follows_from_them()
    {
        Write("Wrong", """
            <SampleList caption='#head'>
              <Nothing><SampleLabel id='head'/></Nothing>
              <SampleLabel txt='a' colour='Green'/>
              <Rect pos='a,b'><SampleLabel onPick='Jump'/></Rect>
              <SampleLabel onPick='#gone.Close' text='fits'/>
            </SampleList>
            """);
        Engine.Layouts.Open(folder);
        Assert.Equal([2, 3, 3, 4, 4, 5], Engine.Layouts.Check("Wrong").Select(fault => fault.Line));
    }

    [Theory]
    [InlineData("<Nothing/>", "2: there is no element \"Nothing\"")]
    [InlineData("<SampleLabel txt='a'/>", "2: SampleLabel has no layout field \"txt\"")]
    [InlineData("<SampleLabel colour='Green'/>", "2: \"Green\" is no Colour: \"Green\" is none of Red, Blue")]
    [InlineData("<SampleList caption='#gone'/>", "2: there is no element with the id \"gone\"")]
    [InlineData("<SampleLabel onPick='Jump'/>", "2: no component above has a method \"Jump\" marked for layouts")]
    [InlineData("<SampleList><SampleLabel onPick='Choose'/></SampleList>", "2: \"Choose\" wants a Colour, and the event hands over Int32")]
    [InlineData("<SampleList><SampleLabel id='caption'/><SampleLabel id='caption'/></SampleList>", "2: the id \"caption\" is taken")]
    [InlineData("<SampleList row='#a'><SampleLabel id='a'/><SampleLabel id='a'/></SampleList>", "2: several elements have the id \"a\"")]
    [InlineData("<Use template='Widgets/Gone'/>", "2: there is no layout \"Widgets/Gone\"")]
    [InlineData("<Rect pos='a,b'/>", "2: \"a,b\" does not fit pos")]
    [InlineData("<Rect anchor='0,1,0'/>", "2: \"0,1,0\" does not fit anchor")]
    [InlineData("<SampleList onOpen='#row.Close'><Template id='row'><Rect/></Template></SampleList>", "2: \"#row\" is a template")]
    [InlineData("<Rect><", "2: Name cannot begin")]
    public void A_wrong_layout_says_where_and_the_program_goes_on(string element, string message)
    {
        Write("Broken", "<Rect>\n" + element + "\n</Rect>");
        Engine.Layouts.Open(folder);
        Assert.Null(Engine.Layouts.Get("Broken"));
        Assert.Contains("Broken.xml:" + message, Assert.Single(Errors));
        Errors.Clear();
    }

    [Theory]
    [InlineData("<SampleLabel text='news'/>", null)]
    [InlineData("<SampleLabel onPick='Pick'/>", "cannot bind events")]
    [InlineData("<SampleList/>", "cannot use \"SampleList\"")]
    [InlineData("<Use template='Shop/Sample'/>", "cannot use the layout")]
    [InlineData("<!DOCTYPE a [<!ENTITY b 'c'>]><SampleLabel text='&b;'/>", "DTD")]
    public void A_delivered_page_may_only_use_the_listed_elements(string xml, string? message)
    {
        if (message == null)
        {
            Assert.Equal("news", SceneObject.Instantiate<SampleLabel>(LayoutReader.ReadPage("page", xml, "page")).Text);
            return;
        }
        Assert.Contains(message, Assert.Throws<LayoutException>(() => LayoutReader.ReadPage("page", xml, "page")).Message);
    }

    [Fact]
    public void A_changed_file_is_read_again()
    {
        Write("Sample", "<SampleLabel text='old'/>");
        Engine.Layouts.Open(folder);
        Assert.Equal("old", SceneObject.Instantiate<SampleLabel>(Engine.Layouts.Get("Sample")!).Text);
        var changed = "";
        Engine.Layouts.Changed += path => changed = path;
        Write("Sample", "<SampleLabel text='new'/>");
        File.SetLastWriteTimeUtc(Path.Combine(folder, "Sample.xml"), DateTime.UtcNow.AddSeconds(5));
        Engine.Layouts.Poll();
        Assert.Equal("Sample", changed);
        Assert.Equal("new", SceneObject.Instantiate<SampleLabel>(Engine.Layouts.Get("Sample")!).Text);
    }

    [Fact]
    public void Kept_layouts_outlast_their_files()
    {
        Write("Sample", "<SampleLabel text='old'/>");
        Engine.Layouts.Open(folder);
        Engine.Layouts.Keep();
        File.Delete(Path.Combine(folder, "Sample.xml"));
        Assert.Equal("old", SceneObject.Instantiate<SampleLabel>(Engine.Layouts.Get("Sample")!).Text);
    }

    public override void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }
}
