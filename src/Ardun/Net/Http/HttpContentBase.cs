namespace Ardun.Net.Http;

public abstract class HttpContentBase : IHttpContent
{
    HttpHeaderCollection? headers;

    public HttpHeaderCollection Headers => headers ??= [];

    public abstract byte[] ReadAsBytes();

    public abstract string ReadAsString();

    public virtual void Dispose() { }
}
