using System.Text;

namespace Ardun.Net.Http;

/// <summary>Names and values as the body of a request.</summary>
public sealed class HttpFormUrlEncodedContent : HttpContentBase
{
    readonly HttpQueryString data;

    public HttpFormUrlEncodedContent(HttpQueryString data)
    {
        this.data = data;
        Headers.ContentType = "application/x-www-form-urlencoded";
    }

    public override byte[] ReadAsBytes() => Encoding.ASCII.GetBytes(ReadAsString());

    public override string ReadAsString() => data.ToString();
}
