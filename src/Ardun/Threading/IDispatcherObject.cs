namespace Ardun.Threading;

/// <summary>Belongs to one thread.</summary>
public interface IDispatcherObject;
