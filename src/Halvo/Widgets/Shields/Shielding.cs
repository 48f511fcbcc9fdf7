using Engine;

namespace Halvo;

public static class Shielding
{
    /// <summary>Keeps touches away from now until the sequence has ended, in whatever way.</summary>
    public static Sequence Shielded(this Sequence sequence)
    {
        var held = new ShieldObject(ShieldObject.Type.Clear);
        return sequence.OnEnd(held.Dispose);
    }
}
