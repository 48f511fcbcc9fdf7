namespace Ardun.Data;

/// <summary>A row that its table finds by <see cref="Id"/>.</summary>
public interface IUnique<TKey>
{
    TKey Id { get; }
}

/// <summary>A row that takes over the values of a new row with the same key instead of giving way to it.</summary>
public interface IReplaceable<T>
{
    void Replace(T replacement);
}

public interface IManyToMany
{
    int RelationId { get; }
}

public interface IIndex
{
    void RemoveIndex(System.Type keyType);
}
