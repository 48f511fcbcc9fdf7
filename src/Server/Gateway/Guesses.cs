using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>Five wrong transfer codes lock a user code for ten minutes. Lives in memory: a refused request must count, too.</summary>
sealed class Guesses
{
    const int Most = 5, Minutes = 10;

    readonly Dictionary<string, List<DateTime>> wrong = [];

    public bool IsLocked(string userCode, DateTime now) =>
        wrong.TryGetValue(userCode, out var times) && times.Count >= Most && times[^1] >= now.AddMinutes(-Minutes);

    public void Wrong(string userCode, DateTime now)
    {
        foreach (var old in wrong.Where(pair => pair.Value[^1] < now.AddMinutes(-Minutes)).Select(pair => pair.Key).ToList()) wrong.Remove(old);
        if (!wrong.TryGetValue(userCode, out var times)) wrong[userCode] = times = [];
        times.Add(now);
    }
}
