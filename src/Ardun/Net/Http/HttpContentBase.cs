/*
 * Builds the stream, the asynchronous read and the writing of a body on the two read methods that
 * a derived class supplies.
 */
using System;
using System.IO;
using Ardun.Threading;

namespace Ardun.Net.Http;

public abstract class HttpContentBase : IHttpContent
{
    HttpHeaderCollection? headers;

    public HttpHeaderCollection Headers => headers ??= [];

    public abstract byte[] ReadAsBytes();

    public abstract string ReadAsString();

    /// <summary>
    /// The stream reads from the very array that ReadAsBytes gives and refuses writes, so the body
    /// cannot be changed through it.
    /// </summary>
    public virtual Stream ReadAsStream() => new MemoryStream(ReadAsBytes(), writable: false);

    /// <summary>On a pool thread.</summary>
    public virtual Operation<string> ReadAsStringAsync() => AsyncHelper.RunAsOperation(ReadAsString);

    public virtual void WriteToStream(Stream outputStream)
    {
        ArgumentNullException.ThrowIfNull(outputStream);
        if (!outputStream.CanWrite) throw new ArgumentException("Cannot write to output stream.");
        outputStream.Write(ReadAsBytes());
        // Flushed but left open: closing it stays with the caller.
        outputStream.Flush();
    }

    public virtual void Dispose() { }
}
