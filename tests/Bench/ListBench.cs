/*
 * Makes a list from templates built in code and times its layout, its rest and two speeds of
 * scrolling. BuildList and BuildRow give the templates; each BenchRecord carries the row's prefab,
 * text and height, and a BenchRow takes its size and text from it. The first measurement leaves
 * the list filled, and the later ones work on those rows. One Mover does both speeds.
 */
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;

namespace Bench;

/// <summary>A list of 10,000 rows of mixed heights: made, at rest, scrolled slowly and thrown through its whole length.</summary>
public sealed class ListBench : IBench
{
    public string Name => "lists";

    public void Run(Table table)
    {
        using var host = Frames.OpenGame();
        var canvas = new SceneObject("Page").Add<Canvas>();
        var list = SceneObject.Instantiate<BenchList>(Template.Build("List", BuildList), canvas.Object);
        var row = Template.Build("Row", BuildRow).Prototype;
        // Heights run from 60 to 149: row 3 has 111 % 90 = 21 and so 81. ToList makes the records
        // once, outside the timed run.
        var records = Enumerable.Range(0, 10_000).Select(i => new BenchRecord(row, $"{i}番のメッセージ", 60 + i * 37 % 90)).ToList();
        table.Measure("10,000 rows laid out", () =>
        {
            // Without this each run would add another 10,000 rows to those of the run before.
            list.ClearData();
            list.Append(records);
        }, runs: 10, warmUp: 2);
        table.Measure("a long list at rest", host);
        var content = list.scrollRect.Content!;
        var mover = canvas.Object.Add<Mover>();
        mover.Content = content;
        mover.Speed = 7;
        for (var i = 0; i < 100; i++) host.Step();
        table.Measure("scrolled by 7 in each frame", host);
        // More than the 560 the view is high, so what one frame shows does not overlap the frame
        // before.
        mover.Speed = 700;
        for (var i = 0; i < 100; i++) host.Step();
        table.Measure("all its rows new in each frame", host);
    }

    static void BuildList(SceneObject root)
    {
        root.Rect.Size = new Vector2(900, 560);
        root.Add<RectMask>();
        var view = root.Add<ScrollView>();
        view.Content = new SceneObject("Content", root).Rect;
        view.Content.Size = new Vector2(900, 0);
        // The member is set by its name through the layout plan, so renaming scrollRect means
        // changing the text here too.
        LayoutPlan.Of(typeof(BenchList)).Member("scrollRect")!.Set(root.Add<BenchList>(), view);
    }

    static void BuildRow(SceneObject root)
    {
        root.Add<BenchRow>();
        // Anchors and pivot share the upper left corner, so a row's place is measured from there.
        root.Rect.AnchorMin = root.Rect.AnchorMax = root.Rect.Pivot = new Vector2(0, 1);
        var plate = new SceneObject("Plate", root).Add<Image>();
        plate.Rect.Stretch(2, 2, 2, 2);
        plate.Sprite = Assets.Load<Sprite>("Widgets/Plates/info");
        var text = new SceneObject("Text", root).Add<Text>();
        text.Rect.Stretch(20, 4, 20, 4);
        (text.Size, text.Color) = (22, Color.Black);
    }

    sealed record BenchRecord(SceneObject itemPrefab, string Text, float Height) : IResizableScrollListItemData;

    sealed class BenchList : ResizableScrollList<BenchRecord>;

    sealed class BenchRow : ResizableScrollListItem<BenchRecord>
    {
        Text text = null!;

        public override Vector2 OnUpdateSize() => new(900, data!.Height);

        /// <summary>
        /// Found once and kept; OnDidUpdateData relies on it.
        /// </summary>
        protected override void OnInitialize() => text = Object.GetBelow<Text>()!;

        protected override void OnDidUpdateData() => text.Value = data!.Text;
    }

    sealed class Mover : Component
    {
        public UiRect? Content { get; set; }

        public float Speed { get; set; }

        protected override void OnUpdate()
        {
            // Goes back to the start before the end is reached, then moves on at once. With a
            // height of 10,000 and a speed of 700, 9,100 is followed by 700.
            if (Content!.Y + Speed > Content.Height - 700) Content.Y = 0;
            Content.Y += Speed;
        }
    }
}
