using System;

namespace Ardun.ServiceModel;

/// <summary>A call that was answered, but not with a success.</summary>
public sealed class ServiceFailedException(string message, IService service, IServiceResponse response) : Exception(message)
{
    public IServiceResponse Response { get; } = response;

    public IService Service { get; } = service;
}
