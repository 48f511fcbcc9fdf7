using System.Text;

namespace Ardun.Net.Http;

/// <summary>What came with an answer, as it came.</summary>
public sealed class HttpBytesContent(byte[] bytes) : HttpContentBase
{
    public override byte[] ReadAsBytes() => bytes;

    public override string ReadAsString() => Encoding.UTF8.GetString(bytes);
}
