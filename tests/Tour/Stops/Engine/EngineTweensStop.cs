using Engine;

namespace Tour.Stops.Engine;

/// <summary>The picture is taken in the middle of the race; the strip shows a lane from start to finish.</summary>
public sealed class EngineTweensStop : SampleStop
{
    public override string Name => "engine-tweens";

    public override void Run(Visitor visitor)
    {
        visitor.Show("Engine/Tweens");
        visitor.Wait(0.9f);
        visitor.Picture("middle");
        visitor.Strip("strip", 6, 0.15f, new Area(0, 0, 1136, 190));
    }
}
