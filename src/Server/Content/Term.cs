using System;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>The period of a row is open up to and including the second of its end.</summary>
static class Term
{
    /// <summary>What may be done only so often in a term is counted from here. What is always open has no start.</summary>
    public static DateTime Start(Halvo.Models.Data.Term row) => row.startAt == ContentWeek.Ever ? default : row.startAt;

    public static bool IsOpen(Halvo.Models.Data.Term row, DateTime now) => row.startAt <= now && now <= row.endAt;
}
