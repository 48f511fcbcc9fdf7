/*
 * Hands out services by type from one table. Get drops entries whose service is disposed or
 * collected, then returns the held instance or makes and stores a new one. Stateless services are
 * held weakly, so the table does not keep them alive.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Ardun.ServiceModel;

/// <summary>The one live instance of each service type, made when asked for.</summary>
public static class Services
{
    static readonly Dictionary<Type, object> services = [];

    static Services() => EngineHost.Reset += services.Clear;

    public static TService Get<TService>() where TService : class, IService, new()
    {
        RemoveCollectedReferences();
        // Checked again after the sweep, because a weakly held service may be collected in
        // between; the local then keeps it alive.
        if (services.TryGetValue(typeof(TService), out var held) && Alive(held) is TService alive) return alive;
        var service = new TService();
        services[typeof(TService)] = service is IStatelessService ? new WeakReference(service) : service;
        return service;
    }

    static void RemoveCollectedReferences()
    {
        // Walks a copy, as entries are removed on the way.
        foreach (var (type, held) in services.ToArray())
        {
            if (Alive(held) == null) services.Remove(type);
        }
    }

    static IService? Alive(object held)
    {
        var service = (held is WeakReference reference ? reference.Target : held) as IService;
        return service is { IsDisposed: false } ? service : null;
    }
}
