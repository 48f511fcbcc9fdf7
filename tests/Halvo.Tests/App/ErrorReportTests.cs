using System.Threading.Tasks;
using Halvo.Tests.Net;
using Xunit;

namespace Halvo.Tests.App;

public sealed class ErrorReportTests : OnlineTest
{
    [Fact]
    public void ErrorsReachTheServerOnceAndTroubleOnTheWayDoesNot()
    {
        SignIn();
        var before = Count();
        Debug.LogError("The bridge is gone.");
        Debug.LogError("The bridge is gone.");
        Debug.LogWarning("The river rises.");
        Debug.LogError("[HTTP 503] The bridge is closed.");
        Debug.LogError("Maintenance of the bridge");
        Task.Run(() => Debug.LogError(new string('x', 16384)));
        Wait(() => Count() == before + 2);
        Frames(20);
        Assert.Equal(before + 2, Count());
        Assert.Equal(1, Count("%The bridge is gone.%"));
        Assert.Equal(1, Count("%xxxx%"));
    }

    long Count(string text = "%") =>
        Server.Developer.Run(() => Server.World.Database.Get<long>("SELECT count(*) FROM report WHERE text LIKE $1", text));
}
