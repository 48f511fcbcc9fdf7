using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>What every transaction does with the documents that were looked at.</summary>
interface IDocuments
{
    string Table { get; }

    void Save();

    /// <summary>Whether there is anything to save.</summary>
    bool HasChanged { get; }

    /// <summary>What was saved is committed.</summary>
    void Settle();

    /// <summary>What was changed must be read again.</summary>
    void Forget();

    void Clear();

    /// <summary>The keys of what is stored and cannot be read.</summary>
    IReadOnlyList<object> Broken();

    /// <summary>As far as it is possible.</summary>
    Damage Mend(object key);

    void Drop(object key);
}
