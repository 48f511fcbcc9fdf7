using Engine;

namespace Tour.Stops.Engine;

/// <summary>A talk among friends with a line to type into.</summary>
public sealed class InputPage : Component
{
    [Layout] readonly InputField line = null!;

    public InputField Field => line;
}
