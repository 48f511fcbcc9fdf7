using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Engine;

namespace Ardun.Practices.ServiceLocation;

/// <summary>
/// The registry through which screens reach the shared managers. A service is registered by its class or by a factory, made
/// on first request and kept, one instance per key.
/// </summary>
public sealed class ServiceLocator
{
    static ServiceLocator? current;

    readonly Dictionary<Type, Func<object>> constructors = [];
    readonly Dictionary<Type, Dictionary<string, object>> container = [];
    readonly Dictionary<Type, Dictionary<string, Func<object?>>> factories = [];
    readonly HashSet<Type> registeredTypes = [];
    readonly Dictionary<Type, List<Action>> instanceNotifications = [];
    readonly object syncRoot = new();
    readonly string defaultKey = Guid.NewGuid().ToString();

    static ServiceLocator() => EngineHost.Reset += () => current = null;

    public static ServiceLocator Current => current ??= new ServiceLocator();

    public void Register<TClass>(bool createImmediately = false) where TClass : class => Register(typeof(TClass), createImmediately);

    public void Register(Type classType, bool createImmediately)
    {
        if (classType.IsInterface) throw new ArgumentException("Interface type cannot be registered alone.");
        if (classType.IsAbstract) throw new ArgumentException("Abstract type cannot be registered alone.");
        lock (syncRoot)
        {
            if (!constructors.ContainsKey(classType))
            {
                ThrowIfRegistered(classType);
                constructors.Add(classType, GetConstructor(classType));
                registeredTypes.Add(classType);
                RegisterFactory(classType);
            }
            if (createImmediately) GetInstance(classType);
        }
    }

    public void Register<TClass>(Func<TClass> factory, bool createImmediately = false) where TClass : class =>
        Register(typeof(TClass), factory, createImmediately);

    public void Register(Type classType, Func<object?> factory, bool createImmediately)
    {
        ArgumentNullException.ThrowIfNull(factory);
        lock (syncRoot)
        {
            ThrowIfRegistered(classType);
            registeredTypes.Add(classType);
            RegisterFactory(classType, defaultKey, factory);
            if (createImmediately) GetInstance(classType);
        }
    }

    /// <summary>Adds a way to make the type under a key; the first one for a key stays.</summary>
    public void RegisterFactory(Type type, string? key = null, Func<object?>? factory = null)
    {
        if (!factories.TryGetValue(type, out var byKey)) factories.Add(type, byKey = []);
        byKey.TryAdd(key ?? defaultKey, factory ?? (() => CreateInstance(type)));
    }

    public bool IsRegistered<T>() => IsRegistered(typeof(T));

    public bool IsRegistered(Type type) => registeredTypes.Contains(type);

    /// <summary>Whether an instance exists under the key, or under any key when none is given.</summary>
    public bool ContainsInstance(Type type, string? key = null) =>
        container.TryGetValue(type, out var instances) && (string.IsNullOrEmpty(key) ? instances.Count > 0 : instances.ContainsKey(key));

    public T GetInstance<T>(string? key = null) where T : class => (T)GetInstance(typeof(T), key);

    /// <summary>The instance under the key, made now if needed; an unknown key gets an instance of its own from the default factory.</summary>
    public object GetInstance(Type type, string? key = null)
    {
        if (string.IsNullOrEmpty(key)) key = defaultKey;
        lock (syncRoot)
        {
            if (!container.TryGetValue(type, out var instances))
            {
                if (!IsRegistered(type)) throw new ActivationException($"Type '{type.FullName}' is not registered.");
                container.Add(type, instances = []);
            }
            if (instances.TryGetValue(key, out var existing)) return existing;

            Func<object?>? factory = null;
            if (factories.TryGetValue(type, out var byKey) && !byKey.TryGetValue(key, out factory)) byKey.TryGetValue(defaultKey, out factory);
            if (factory == null) throw new ActivationException($"There is no factory or available constructor for type '{type.FullName}'");

            var instance = factory() ?? throw new ActivationException("Factory returns null reference.");
            instances[key] = instance;
            NotifyCreated(type);
            return instance;
        }
    }

    /// <summary>Calls back once: now when the type has an instance, else when its first one is made.</summary>
    public void OnInstanceCreated(Type type, Action callback)
    {
        if (ContainsInstance(type))
        {
            callback();
            return;
        }
        if (!instanceNotifications.TryGetValue(type, out var callbacks)) instanceNotifications.Add(type, callbacks = []);
        callbacks.Add(callback);
    }

    public object CreateInstance(Type type) => (constructors.TryGetValue(type, out var constructor) ? constructor : GetConstructor(type))();

    void NotifyCreated(Type type)
    {
        if (!instanceNotifications.Remove(type, out var callbacks)) return;
        foreach (var callback in callbacks)
        {
            try
            {
                callback();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    Func<object> GetConstructor(Type classType)
    {
        if (typeof(Component).IsAssignableFrom(classType)) return () => CreateComponent(classType);

        var candidates = classType.GetConstructors();
        var preferred = candidates.Where(constructor => constructor.IsDefined(typeof(PreferredConstructorAttribute))).ToArray();
        if (preferred.Length > 0) candidates = preferred;
        if (candidates.Length != 1) throw new ActivationException("zero or more than one valid constructors have been found.");

        var parameters = candidates[0].GetParameters();
        return () => candidates[0].Invoke(
            BindingFlags.DoNotWrapExceptions, null, Array.ConvertAll(parameters, parameter => GetInstance(parameter.ParameterType)), null);
    }

    static Component CreateComponent(Type componentType)
    {
        var host = new SceneObject(componentType.Name);
        World.KeepAlive(host);
        return host.Add(componentType);
    }

    void ThrowIfRegistered(Type type)
    {
        if (factories.TryGetValue(type, out var byKey) && byKey.ContainsKey(defaultKey))
        {
            throw new InvalidOperationException($"Type '{type.FullName}' has already been registered.");
        }
    }
}
