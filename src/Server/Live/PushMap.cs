using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>A record inside a pushed event.</summary>
sealed class PushMap
{
    public List<(int Key, object Value)> Fields { get; } = [];

    public PushMap Add(int key, object? value)
    {
        if (value != null) Fields.Add((key, value));
        return this;
    }
}
