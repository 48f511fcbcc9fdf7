namespace Tour.Stops.Engine;

/// <summary>A thousand rows: thrown with the finger, then stopped far below.</summary>
public sealed class EngineListStop : SampleStop
{
    public override string Name => "engine-list";

    public override void Run(Visitor visitor)
    {
        var page = visitor.Show("Engine/List").Get<ListPage>()!;
        visitor.Picture("top");
        visitor.Drag(600, 120, 600, 540, 0.1f);
        visitor.Wait(0.5f);
        if (page.List.VerticalPosition > 0.995f) throw new TourException("The list did not fly on.");
        page.List.VerticalPosition = 0.5f;
        visitor.Wait(0.1f);
    }
}
