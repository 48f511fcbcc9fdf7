using System.Text;

namespace Ardun.Net.Http;

/// <summary>A text as the body of a request.</summary>
public sealed class HttpStringContent : HttpContentBase
{
    readonly string content;
    readonly Encoding encoding;

    public HttpStringContent(string content, Encoding encoding, string mediaType)
    {
        this.content = content;
        this.encoding = encoding;
        Headers.ContentType = $"{mediaType}; charset={encoding.WebName}";
    }

    public override byte[] ReadAsBytes() => encoding.GetBytes(content);

    public override string ReadAsString() => content;
}
