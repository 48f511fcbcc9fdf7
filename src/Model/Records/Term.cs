using System;

namespace Halvo.Models.Data;

/// <summary>A record that holds for a period, the second that begins at <c>endAt</c> included.</summary>
public interface Term
{
    DateTime startAt { get; }
    DateTime endAt { get; }
}
