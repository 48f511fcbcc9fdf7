using Engine;

namespace Tour.Battles;

/// <summary>Lets a sample battle run.</summary>
public sealed class Clock : Component
{
    public SampleGame? Game { get; set; }

    protected override void OnUpdate() => Game?.Step(Time.Delta);
}
