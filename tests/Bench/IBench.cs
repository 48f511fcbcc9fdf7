namespace Bench;

/// <summary>One measurement. Write one class a bench; it is found by itself.</summary>
public interface IBench
{
    string Name { get; }

    void Run(Table table);
}
