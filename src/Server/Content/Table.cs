using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>Rows by id, in the order of the document.</summary>
sealed class Table<T>(IEnumerable<T>? rows, Func<T, int> key) where T : class
{
    readonly Dictionary<int, T> byId = (rows ?? []).ToDictionary(key);

    public IReadOnlyCollection<T> All => byId.Values;

    /// <summary>For ids that the content itself names: they exist.</summary>
    public T this[int id] => byId.TryGetValue(id, out var row) ? row : throw new KeyNotFoundException($"There is no {typeof(T).Name} {id}.");

    public T? Find(int id) => byId.GetValueOrDefault(id);

    /// <summary>For ids that a client sent.</summary>
    public T Asked(long id) => id is >= int.MinValue and <= int.MaxValue && Find((int)id) is { } row ? row : throw Refusal.Malformed();
}
