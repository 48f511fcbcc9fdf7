using System;

namespace Halvo.Server;

/// <summary>The period of a row is open up to and including the second of its end.</summary>
static class Term
{
    public static bool IsOpen(Halvo.Models.Data.Term row, DateTime now) => row.startAt <= now && now <= row.endAt;
}
