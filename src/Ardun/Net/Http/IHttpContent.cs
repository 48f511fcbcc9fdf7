using System;
using System.IO;

namespace Ardun.Net.Http;

/// <summary>The body of a request or an answer.</summary>
public interface IHttpContent : IDisposable
{
    HttpHeaderCollection Headers { get; }

    byte[] ReadAsBytes();

    Stream ReadAsStream();

    string ReadAsString();
}
