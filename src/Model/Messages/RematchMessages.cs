using System.Globalization;
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class RoomRematchAcceptCanceledMessage : MsgPackProtocolObject, UserIdentifiable
{
    public long userId => RematchUser.Read(Get<string>(1));
}

public sealed class RoomRematchCanceledMessage : MsgPackProtocolObject, UserIdentifiable
{
    public long userId => RematchUser.Read(Get<string>(1));
}

/// <summary>The player of a rematch may come as a number, as a text or not at all.</summary>
static class RematchUser
{
    public static long Read(string? id) => id == null ? 0 : long.Parse(id, CultureInfo.InvariantCulture);
}
