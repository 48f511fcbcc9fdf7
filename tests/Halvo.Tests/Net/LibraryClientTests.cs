using System;
using System.IO;
using System.Linq;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Ardun.Net.Http;
using Ardun.Net.Http.Headers;
using Ardun.ServiceModel;
using Xunit;

namespace Halvo.Tests.Net;

public sealed class LibraryClientTests : HostTest
{
    /// <param name="mediaType">As it is set.</param>
    /// <param name="charSet">Null takes it away.</param>
    /// <param name="expected">The header; null for a refusal.</param>
    [Theory]
    [InlineData(" application / x-json ", "utf-8", "application/x-json; charset=utf-8")]
    [InlineData("text/plain", null, "text/plain")]
    [InlineData("text/plain", "\"two words\"", "text/plain; charset=\"two words\"")]
    [InlineData("text/plain", "two words", null)]
    [InlineData("text/plain", "\"open", null)]
    [InlineData("text/plain; charset=utf-8", null, null)]
    [InlineData("text/~", null, null)]
    [InlineData("text", null, null)]
    public void MediaTypesAreChecked(string mediaType, string? charSet, string? expected)
    {
        if (expected == null)
        {
            Assert.Throws<FormatException>(() => Make());
            return;
        }
        var made = Make();
        Assert.Equal(expected, made.ToString());
        Assert.Equal(made, made.Clone());
        made.CharSet = null;
        Assert.Empty(made.Parameters);

        HttpMediaTypeHeaderValue Make() => new(mediaType) { CharSet = charSet };
    }

    [Fact]
    public void QueriesKeepTheirOrderAndGaps()
    {
        var query = new HttpQueryString();
        query.Parse("?a=1&amp;b=%E3%83%86+x&alone&a=");
        Assert.Equal("a=1&b=テ x&alone&a=", query.ToString(urlencoded: false));
        var form = new HttpFormUrlEncodedContent(query);
        using var written = new MemoryStream();
        form.WriteToStream(written);
        Assert.Equal("a=1&b=%e3%83%86+x&alone&a=", Encoding.ASCII.GetString(written.ToArray()));
        Assert.Throws<ArgumentException>(() => form.WriteToStream(form.ReadAsStream()));
    }

    [Fact]
    public void ServiceWithoutAClientOfItsOwnSendsThroughTheLibrarys()
    {
        using var server = new EchoServer("""{"text":"語"}""");
        var call = new Plain().GetContext(HttpMethod.Post, server.Address + "call", 1);
        call.PostJsonParameter = new { text = "x" };
        var operation = call.GetResponseAsync<Answer>();
        Wait(() => operation.IsCompleted);
        Assert.Equal("語", operation.Result.text);
        Assert.Equal("application/json; charset=utf-8", server.Requests.Single().Headers["Content-Type"]);
    }

    [Fact]
    public void RequestMayTakeSoLongInAll()
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        using var client = new HttpClient(new HttpErrorHandlingFilter(new HttpEngineDefaultProtocolFilter { Timeout = TimeSpan.FromSeconds(0.1) }));
        var get = client.GetAsync(new Uri($"http://{silent.LocalEndpoint}/"), CancellationToken.None);
        Wait(() => get.IsCompleted);
        Assert.IsType<TimeoutException>(get.Exception);
    }

    sealed class Plain : WebServiceBase;

    sealed class Answer : IServiceResponse
    {
        public string text { get; set; } = "";

        bool IServiceResponse.Success => true;

        int IServiceResponse.ErrorCode => 0;
    }
}
