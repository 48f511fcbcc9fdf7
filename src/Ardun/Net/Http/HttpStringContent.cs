/*
 * Keeps a text and turns it into bytes at each read, by default with the encoding that its
 * Content-Type names.
 */
using System;
using System.Text;

namespace Ardun.Net.Http;

/// <summary>A text as the body of a request.</summary>
public sealed class HttpStringContent : HttpContentBase
{
    readonly string content;
    readonly Encoding encoding;

    public HttpStringContent(string content, Encoding encoding, string mediaType)
    {
        ArgumentNullException.ThrowIfNull(content);
        ArgumentNullException.ThrowIfNull(encoding);
        ArgumentNullException.ThrowIfNull(mediaType);
        this.content = content;
        this.encoding = encoding;
        Headers.ContentType = $"{mediaType}; charset={encoding.WebName}";
    }

    public override byte[] ReadAsBytes() => ReadAsBytes(encoding);

    /// <summary>
    /// Another encoding given here does not change the charset in the header.
    /// </summary>
    public byte[] ReadAsBytes(Encoding encoding) => encoding.GetBytes(content);

    public override string ReadAsString() => content;

    /// <summary>
    /// The text is at hand, so this completes at once without the pool thread of the base class.
    /// </summary>
    public override Operation<string> ReadAsStringAsync() => Operation<string>.Complete(content);
}
