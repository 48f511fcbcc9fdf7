namespace Ardun.Practices.ServiceLocation;

/// <summary>The managers that all screens share, by their class. Members marked with <see cref="InjectAttribute"/> hold the same ones.</summary>
public static class Managers
{
    public static T Get<T>() where T : class => ServiceLocator.Current.GetInstance<T>();

    /// <summary>Null before the game has registered it.</summary>
    public static T? Find<T>() where T : class => ServiceLocator.Current.IsRegistered<T>() ? Get<T>() : null;
}
