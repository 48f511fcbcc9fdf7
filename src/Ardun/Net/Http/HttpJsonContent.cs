/*
 * Keeps the bytes of a body and, once somebody has asked, the object decoded from them. Direct
 * reads and those on a pool thread both go through ReadAsObject(Type), which fills the shared
 * result. Dispose drops both, and reading then throws ObjectDisposedException.
 */
using System;
using System.Text;
using Ardun.Threading;
using Engine;

namespace Ardun.Net.Http;

/// <summary>A JSON body that is decoded once; everybody who asks later gets the same object.</summary>
public sealed class HttpJsonContent : HttpContentBase
{
    readonly Encoding encoding;
    byte[]? bytes;
    /// <summary>
    /// Volatile because a pool thread may write it while other threads read it.
    /// </summary>
    volatile object? result;

    public HttpJsonContent(byte[] bytes) : this(bytes, Encoding.UTF8) { }

    public HttpJsonContent(byte[] bytes, Encoding encoding)
    {
        ArgumentNullException.ThrowIfNull(bytes);
        ArgumentNullException.ThrowIfNull(encoding);
        this.bytes = bytes;
        this.encoding = encoding;
        Headers.ContentType = $"application/json; charset={encoding.WebName}";
    }

    public override byte[] ReadAsBytes()
    {
        ObjectDisposedException.ThrowIf(bytes == null, this);
        return bytes;
    }

    public override string ReadAsString() => encoding.GetString(ReadAsBytes());

    public object? ReadAsObject(Type type)
    {
        var body = ReadAsBytes();
        // The first type asked for decides the object; a later call with another type gets that
        // same object. A null result is not kept, so it is decoded again. UTF-8 bytes go to the
        // decoder without becoming a string first.
        return result ??= encoding is UTF8Encoding ? Json.Read(type, body) : Json.Read(type, encoding.GetString(body));
    }

    public T? ReadAsObject<T>() where T : class => (T?)ReadAsObject(typeof(T));

    /// <summary>Decodes on a pool thread unless that has been done.</summary>
    public Operation<object?> ReadAsObjectAsync(Type type)
    {
        // Throws at the caller if the content is disposed, before a pool thread is asked.
        _ = ReadAsBytes();
        return result != null ? Operation<object?>.Complete(result) : AsyncHelper.RunAsOperation(() => ReadAsObject(type));
    }

    public Operation<T?> ReadAsObjectAsync<T>() where T : class
    {
        _ = ReadAsBytes();
        return result != null ? Operation<T?>.Complete((T)result) : AsyncHelper.RunAsOperation(ReadAsObject<T>);
    }

    public override void Dispose()
    {
        bytes = null;
        result = null;
    }
}
