namespace Tour.Stops.Engine;

public sealed class EngineBoardStop : SampleStop
{
    public override string Name => "engine-board";

    public override void Run(Visitor visitor)
    {
        var page = visitor.Show("Engine/Board").Get<BoardPage>()!;
        visitor.WaitUntil(() => page.Hits == 1, "the blow lands");
        visitor.Wait(0.1f);
    }
}
