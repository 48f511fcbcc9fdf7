namespace Ardun.ServiceModel;

/// <summary>Keeps nothing for its callers, so it is held only as long as somebody uses it.</summary>
public interface IStatelessService : IService;
