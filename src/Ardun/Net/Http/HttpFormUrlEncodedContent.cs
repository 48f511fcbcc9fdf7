/*
 * Sends a query string as a form, reading its entries anew at each call.
 */
using System.Text;

namespace Ardun.Net.Http;

/// <summary>Names and values as the body of a request.</summary>
public sealed class HttpFormUrlEncodedContent : HttpContentBase
{
    public HttpFormUrlEncodedContent(HttpQueryString data)
    {
        Data = data;
        Headers.ContentType = "application/x-www-form-urlencoded";
    }

    public HttpQueryString Data { get; }

    /// <summary>
    /// ASCII loses nothing, since ToString has already percent-encoded the characters outside it.
    /// </summary>
    public override byte[] ReadAsBytes() => Data.GetBytes(Encoding.ASCII);

    public override string ReadAsString() => Data.ToString();
}
