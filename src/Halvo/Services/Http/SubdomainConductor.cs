using System;
using System.Collections.Generic;
using Ardun;
using Engine;
using Halvo.Net;

namespace Halvo;

/// <summary>Asks the makers' registry for servers to develop against. Where none is set there are none.</summary>
public static class SubdomainConductor
{
    public delegate void OnCompleted(List<DockerSubdomain> subdomains);

    /// <summary>Not called when the registry cannot be reached.</summary>
    public static void GetSubdomain(OnCompleted onCompleted)
    {
        if (!Uri.TryCreate(Environment.GetEnvironmentVariable("HALVO_SERVER_REGISTRY"), UriKind.Absolute, out var address)) return;
        HalvoHttpClient.Shared.GetObjectAsync<DockerResult>(address, CancellationToken.None).OnCompleted((Operation<DockerResult?> ask) =>
        {
            if (ask is { Success: true, Result: { } answer }) onCompleted(answer.dockerResult);
        });
    }

    public sealed class DockerResult
    {
        [JsonKey("result")] public List<DockerSubdomain> dockerResult { get; set; } = [];
    }

    public sealed record DockerSubdomain(string subdomain, string branch);
}
