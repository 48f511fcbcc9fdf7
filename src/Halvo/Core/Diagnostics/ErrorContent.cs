using System.Text;
using Ardun.Net.Http;
using Ardun.Util;

namespace Halvo;

/// <summary>The body of an answer with which the server refuses something.</summary>
public sealed class ErrorContent(int errorId) : HttpContentBase
{
    readonly string text = $$"""{"error": {{errorId}},"timestamp": {{DateTimeUtil.UtcNow.ToEpochTime()}},"status": 200}""";

    public override byte[] ReadAsBytes() => Encoding.ASCII.GetBytes(text);

    public override string ReadAsString() => text;
}
