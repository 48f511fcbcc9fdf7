namespace Tour.Stops.Engine;

/// <summary>Pictures of one size as plates of all sizes: their edges keep their shape.</summary>
public sealed class EnginePlatesStop : SampleStop
{
    public override string Name => "engine-plates";

    public override void Run(Visitor visitor) => visitor.Show("Engine/Plates");
}
