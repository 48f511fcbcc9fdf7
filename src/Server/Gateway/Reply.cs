using System.Text;
using Engine;

namespace Halvo.Server;

/// <summary>What goes back: a status, a body, and whether the client is to read the player's state anew.</summary>
sealed record Reply(int Status, byte[] Body, bool Refresh = false)
{
    static readonly byte[] Nothing = "{}"u8.ToArray();

    public static byte[] Result(object? record) => record == null ? Nothing : Json.WriteBytes(record);

    public static Reply Success(long time, byte[] result, bool refresh) => new(200, Envelope(time, 0, null, 200, result), refresh);

    public static Reply Failure(long time, int error, string? message = null, int status = 200) =>
        new(status, Envelope(time, error, message, status, Nothing));

    static byte[] Envelope(long time, int error, string? message, int status, byte[] result) =>
        [.. Encoding.UTF8.GetBytes($$"""{"timestamp":{{time}},"error":{{error}},"override_message":{{Json.Write(message)}},"status":{{status}},"result":"""), .. result, (byte)'}'];
}
