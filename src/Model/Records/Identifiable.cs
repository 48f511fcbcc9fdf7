/*
 * Lets data types with a lower-case id serve as IUnique.
 */
using Ardun.Data;

namespace Halvo.Models.Data;

public interface Identifiable : IUnique<int>
{
    int id { get; }

    /// <summary>
    /// Implemented here, so a type declares just id; Id is reached through the interface.
    /// </summary>
    int IUnique<int>.Id => id;
}

public interface IdentifiableLong : IUnique<long>
{
    long id { get; }

    long IUnique<long>.Id => id;
}
