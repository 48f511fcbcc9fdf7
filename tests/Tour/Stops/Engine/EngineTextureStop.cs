namespace Tour.Stops.Engine;

public sealed class EngineTextureStop : SampleStop
{
    public override string Name => "engine-texture";

    public override void Run(Visitor visitor)
    {
        var page = visitor.Show("Engine/Photo").Get<PhotoPage>()!;
        visitor.WaitUntil(() => page.Taken == 4, "four pictures are taken");
        visitor.Wait(0.2f);
    }
}
