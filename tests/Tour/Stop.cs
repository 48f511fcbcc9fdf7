namespace Tour;

/// <summary>
/// One stop of the tour: a short script of input that ends on a screen, whose picture is saved.
/// Write one class a stop; it is found by itself. "shop" runs the stop "shop" and all that begin with "shop-".
/// </summary>
public abstract class Stop
{
    public abstract string Name { get; }

    /// <summary>Part of the short tour that belongs to the tests.</summary>
    public virtual bool Short => false;

    /// <summary>Whether the program is started for developers.</summary>
    public virtual bool IsDeveloper => true;

    /// <summary>What lies in the data folder before the program starts.</summary>
    public virtual void Prepare(string dataFolder) { }

    public abstract void Run(Visitor visitor);
}
