namespace Tour.Stops.Engine;

public sealed class EngineTextStop : SampleStop
{
    public override string Name => "engine-text";

    public override bool Short => true;

    public override void Run(Visitor visitor) => visitor.Show("Engine/Text");
}
