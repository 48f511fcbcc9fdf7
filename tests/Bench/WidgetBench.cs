/*
 * Measures common widgets in one open game: a popup, a page of buttons and a number. The objects
 * stay from one measurement to the next, so the buttons of the last run are those that rest, and
 * that lie under the popup at the end.
 */
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;

namespace Bench;

/// <summary>What screens do again and again: popups, numbers, a page full of buttons.</summary>
public sealed class WidgetBench : IBench
{
    public string Name => "widgets";

    public void Run(Table table)
    {
        using var host = Frames.OpenGame();
        var popups = Managers.Get<GeneralPopupManager>();
        table.Measure("a popup made and destroyed", () => popups.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("題").SetMessage("本文").Destroy(), runs: 100, warmUp: 20);

        var canvas = new SceneObject("Page").Add<Canvas>();
        var grid = new SceneObject("Grid", canvas.Object).Add<GridLayout>();
        (grid.Rect.Size, grid.CellSize) = (new(1100, 600), new(130, 60));
        var button = Layouts.Get("Widgets/GenericButton")!;
        table.Measure("60 buttons made", () =>
        {
            // Going backwards keeps the remaining indexes valid even when Destroy shortens the
            // list at once.
            for (var i = grid.Object.Children.Count - 1; i >= 0; i--) grid.Object.Children[i].Destroy();
            for (var i = 0; i < 60; i++) SceneObject.Instantiate<PlateButton>(button, grid.Object).text = "決定";
            host.Step();
        }, runs: 20, warmUp: 5);
        table.Measure("60 buttons at rest", host);

        var number = SceneObject.Instantiate<HalvoCommaDigitController>(Template.Build("Number", root =>
        {
            root.Add<RowLayout>();
            root.Add<HalvoCommaDigitController>();
        }), canvas.Object);
        var value = 0;
        // The remainder stays below 9,000,000, so the sum has seven digits throughout: the first
        // run writes 1,007,919. The text differs from run to run, so no run can profit from the
        // one before.
        table.Measure("a number of seven digits written", () => number.number = 1_000_000 + ++value * 7919 % 9_000_000);
        popups.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("題").SetMessage("本文").Open();
        // These frames are not measured, which keeps the start of the opening out of the row.
        for (var i = 0; i < 30; i++) host.Step();
        table.Measure("a popup open above them", host);
    }
}
