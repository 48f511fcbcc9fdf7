/*
 * A ring buffer whose size is a power of two, so that a bit mask wraps the index, even a negative
 * one.
 */
namespace Synth.Shaping;

/// <summary>Remembers the last samples.</summary>
public sealed class DelayLine
{
    readonly float[] memory;
    int at;

    /// <summary>
    /// The 4 spare places leave room for reading between samples: 1000 becomes 1024.
    /// </summary>
    public DelayLine(int length) => memory = new float[(int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)length + 4)];

    public void Write(float value)
    {
        at = (at + 1) & (memory.Length - 1);
        memory[at] = value;
    }

    /// <summary>0 is the sample written last.</summary>
    public float Read(int ago) => memory[(at - ago) & (memory.Length - 1)];

    public float Read(double ago)
    {
        var whole = (int)ago;
        var part = (float)(ago - whole);
        return Read(whole) * (1 - part) + Read(whole + 1) * part;
    }
}
