namespace Tour.Stops.Engine;

/// <summary>People cut to slanted banners, two of them in groups that fade, one inside the other; below, a band that ends softly.</summary>
public sealed class EngineMasksStop : SampleStop
{
    public override string Name => "engine-masks";

    public override void Run(Visitor visitor)
    {
        visitor.Show("Engine/Masks");
        visitor.Wait(1);
    }
}
