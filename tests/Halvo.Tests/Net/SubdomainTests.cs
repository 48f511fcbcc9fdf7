using System;
using System.Collections.Generic;
using Xunit;

namespace Halvo.Tests.Net;

public sealed class SubdomainTests : OnlineTest
{
    [Fact]
    public void RegistryTellsItsServers()
    {
        using var registry = new EchoServer("""{"result":[{"subdomain":"a","branch":"main"}]}""");
        Environment.SetEnvironmentVariable("HALVO_SERVER_REGISTRY", registry.Address + "api/list");
        try
        {
            List<SubdomainConductor.DockerSubdomain>? found = null;
            SubdomainConductor.GetSubdomain(servers => found = servers);
            Wait(() => found != null);
            Assert.Equal([new("a", "main")], found!);
        }
        finally
        {
            Environment.SetEnvironmentVariable("HALVO_SERVER_REGISTRY", null);
        }
    }
}
