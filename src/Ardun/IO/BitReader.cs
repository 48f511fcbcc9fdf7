using System;

namespace Ardun.IO;

/// <summary>Reads single bits, the most significant one of each byte first.</summary>
public abstract class BitReader : IDisposable
{
    /// <summary>How many bits have been read.</summary>
    public abstract long Position { get; }

    public virtual void Close() => Dispose();

    public abstract void Dispose();

    /// <summary>The next bits as a number, at most 64.</summary>
    public abstract ulong Read(int count);

    /// <summary>Reads without going on.</summary>
    public abstract ulong Peek(int count);

    public abstract void Skip(int count);

    /// <summary>Goes on to the next whole byte and copies from there. Tells how many bytes there were.</summary>
    public abstract int ReadBytes(byte[] buffer, int index, int count);
}
