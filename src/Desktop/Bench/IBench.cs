namespace Halvo.Desktop.Bench;

/// <summary>Something that must stay fast, measured on its own host. Registered in <see cref="Benches"/>.</summary>
public interface IBench
{
    string Name { get; }

    /// <summary>Measures and adds its rows to the table.</summary>
    void Run(BenchTable table);
}
