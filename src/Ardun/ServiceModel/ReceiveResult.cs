namespace Ardun.ServiceModel;

/// <summary>One receive of a connection.</summary>
/// <param name="Success">False when nothing comes any more.</param>
/// <param name="Count">How many bytes there are at the start of the buffer.</param>
/// <param name="EndOfPayload">The message ends with them.</param>
public sealed record ReceiveResult(bool Success, int Count, bool EndOfPayload = false) : IServiceResponse
{
    public static readonly ReceiveResult Failed = new(false, 0);

    public int ErrorCode { get; init; }
}
