/*
 * Sends each call in the table to an echo server and compares the request that arrives with one
 * worked out from the table. Arguments makes up the values, Send prepares the session data and
 * runs the call, and Expected and Sent bring both sides into the same form through Line. Two
 * further tests hold the table against the services and against the server's routes, and another
 * leaves out required values. Faults are collected, so that one run reports them together.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun;
using Ardun.Data;
using Engine;
using Halvo.Models.Service;
using Halvo.Tests.Net;
using Xunit;

namespace Halvo.Tests.Calls;

/// <summary>Sends every call of every service and compares what leaves the program with the table.</summary>
public sealed class ConformanceTests : HostTest
{
    /// <summary>
    /// 2^53 + 1 is the first whole number that a double cannot hold, so an id that passes through
    /// one on its way arrives changed.
    /// </summary>
    const long LargeId = (1L << 53) + 1;

    /// <summary>
    /// The challenge is fixed to c1, from which Expected can work out the response.
    /// </summary>
    readonly EchoServer server = new("""{"error":0,"result":{"challenge":"c1","localPushSchedules":[]}}""");

    /// <summary>
    /// Send copies these into the session data before each call, and Expected takes the values of
    /// keys marked with @ from here.
    /// </summary>
    static readonly Dictionary<string, object> session = new()
    {
        ["session"] = "s1", ["token"] = "t1", ["uuid"] = "u1", ["device_id"] = "d1", ["device"] = "android", ["os_type"] = 2, ["app_version"] = 5,
        ["advertising_id"] = "a1", ["advertising_tracking_enabled"] = true, ["client_data_version"] = 7, ["assetbundle_data_version"] = 3,
        ["assetbundle_version"] = 3,
    };

    public ConformanceTests()
    {
        GameLayouts.Open();
        BaseScene.Start();
    }

    [Fact]
    public void TableNamesEveryCallInTheOrderOfItsService()
    {
        var services = typeof(RootService).Assembly.GetTypes().Where(type => type.Namespace == typeof(RootService).Namespace && type.IsSubclassOf(typeof(Ardun.ServiceModel.WebServiceBase)));
        var calls = services.OrderBy(type => type.Name).SelectMany(type => Enum.GetNames(type.GetNestedType("Api")!).Select(name => $"{type.Name}.{name}"));
        // OrderBy is stable, so within a service the calls keep the order of the file, which has
        // to be that of the Api enum.
        Compare("the services", calls, "calls.txt", Call.All.OrderBy(call => call.Service).Select(call => $"{call.Service}.{call.Name}"));
    }

    [Fact]
    public void ServerAnswersEveryCallAndNoOther()
    {
        var answered = Server.Routes.Calls.Select(call => $"{call.Verb} api/{call.Path}").ToHashSet();
        // The marks after the verb are cut off, as the server's routes have none. Paths outside
        // api/ are not part of this comparison.
        var asked = Call.All.Select(call => $"{call.Verb.TrimEnd('*', '-')} {call.Path}").Where(call => call.Contains(" api/")).ToHashSet();
        Compare("calls.txt", asked.Order(), "the server", answered.Order());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EveryCallLeavesAsTheTableSays(bool withOptions)
    {
        var faults = new List<string>();
        foreach (var call in Call.All)
        {
            var arguments = Arguments(call, withOptions);
            var operation = Send(call, arguments);
            if (operation.Exception != null) faults.Add($"{call}: {operation.Exception.Message}");
            // Only the last request counts; whatever a call sends ahead of it is not compared.
            var (expected, sent) = (Expected(call, arguments), Sent(server.Requests[^1]));
            if (expected != sent) faults.Add($"{call}\n  expected {expected}\n  sent     {sent}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void NothingLeavesWithoutWhatIsRequired()
    {
        var faults = new List<string>();
        foreach (var call in Call.All.Where(call => call.IsPost))
        {
            var arguments = Arguments(call, withOptions: true);
            for (var i = 0; i < arguments.Length; i++)
            {
                // Numbers, booleans and enums are passed over; only strings and lists are tried as
                // null.
                if (arguments[i] is not (string or IEnumerable)) continue;
                var others = arguments.ToArray();
                others[i] = null;
                var key = call.Arguments[i];
                // Success has to match the mark: a call goes through without an optional value and
                // fails without a required one.
                if (Send(call, others).Success != key.IsOptional) faults.Add($"{call}: {key.Text} without a value");
            }
            if (call.HasSession && Send(call, arguments, without: "session").Success) faults.Add($"{call}: no session");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Names missing on either side are reported first. Only when both sides hold the same names is
    /// the order compared, and then just the first difference is told, since one shifted entry
    /// would displace many others.
    /// </summary>
    static void Compare(string one, IEnumerable<string> first, string other, IEnumerable<string> second)
    {
        var (these, those) = (first.ToList(), second.ToList());
        var faults = these.Except(those).Select(call => $"{call} is missing in {other}").Concat(those.Except(these).Select(call => $"{call} is missing in {one}")).ToList();
        if (faults.Count == 0) faults.AddRange(these.Zip(those).Where(pair => pair.First != pair.Second).Take(1).Select(pair => $"{pair.First} stands before {pair.Second} in {one}, not in {other}"));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        // Except works on sets and Zip stops at the shorter list, so a name listed twice would
        // only show here.
        Assert.Equal(these.Count, those.Count);
    }

    Operation Send(Call call, object?[] arguments, string? without = null)
    {
        // Set anew for each call, because an earlier one may have changed a value or had one
        // removed.
        foreach (var (key, value) in session) ApplicationData.SessionData.Set(key, value);
        if (without != null) ApplicationData.SessionData.Remove(without);
        Config.SetupUri(server.Address, null);
        Config.SetCdnBaseUrl(server.Address);
        server.Requests.Clear();
        var operation = call.Send(arguments);
        Wait(() => operation.IsCompleted);
        return operation;
    }

    /// <summary>
    /// The last parameter takes no argument from the table and is left out. Without options the
    /// optional ones become null.
    /// </summary>
    static object?[] Arguments(Call call, bool withOptions) => call.Method.GetParameters().SkipLast(1)
        .Select((parameter, i) => call.Arguments[i].IsOptional && !withOptions ? null : Sample(parameter.ParameterType, i, withOptions)).ToArray();

    /// <summary>
    /// Values differ by position, so that swapped arguments are noticed: at place 2 an int is 102
    /// and a long LargeId + 2. Strings hold an ampersand and Japanese characters, which have to
    /// survive the encoding. When full is false, lists are empty and booleans false.
    /// </summary>
    static object Sample(Type type, int place, bool full)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsGenericType)
        {
            var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(type.GetGenericArguments()))!;
            for (var i = 0; full && i < 2; i++) list.Add(Sample(type.GetGenericArguments()[0], place + i, full));
            return list;
        }
        // What is left must be an enum, for which the place picks the first or second value;
        // another type throws here.
        return type == typeof(long) ? LargeId + place
            : type == typeof(int) ? 100 + place
            : type == typeof(bool) ? full
            : type == typeof(string) ? $"文&字{place}"
            : Enum.GetValues(type).GetValue(place % 2)!;
    }

    /// <summary>
    /// Builds the line that Sent should give: arguments, session values, then what is added to
    /// calls with a challenge or a session. Keys come from the table and values from the arguments,
    /// paired by position.
    /// </summary>
    static string Expected(Call call, object?[] arguments)
    {
        var pairs = call.Arguments.Zip(arguments, (key, value) => (key.Name, value))
            .Concat(call.Keys.Where(key => key.IsSessionValue).Select(key => (key.Name, value: (object?)session[key.Name]))).ToList();
        if (call.HasChallenge) pairs.AddRange([("challenge", "c1"), ("response", RootService.GenerateResponse("c1"))]);
        if (call.IsPost)
        {
            if (call.HasSession) pairs.Add(("session", "s1"));
            // In a body the versions are JSON strings and keep their quotes. A query has no types,
            // so there the plain numbers do.
            pairs.AddRange([("client_data_version", "7"), ("assetbundle_data_version", "3")]);
            return Line(call.Verb, call.Path, call.HasSession, pairs.Select(pair => $"{pair.Item1}={Json.Write(pair.value)}"));
        }
        if (call.HasSession) pairs.AddRange([("client_data_version", 7), ("assetbundle_data_version", 3)]);
        // A list repeats its key for each item, so an empty one leaves no trace in the query. A
        // null value is still expected, as a key with nothing after the equals sign.
        return Line(call.Verb, call.Path, call.HasSession, pairs.SelectMany(pair => pair.value is IList list
            ? list.Cast<object>().Select(item => $"{pair.Item1}={Text(item)}")
            : [$"{pair.Item1}={Text(pair.value)}"]));
    }

    static string Sent(EchoServer.Received request)
    {
        // The connection_id is dropped because Expected has no value for it.
        var pairs = request.Method == "POST"
            ? ((Dictionary<string, object?>)JsonValue.Parse(request.Body)!).Where(pair => pair.Key != "connection_id").Select(pair => $"{pair.Key}={Json.Write(pair.Value)}")
            : request.Query.Split('|', StringSplitOptions.RemoveEmptyEntries);
        return Line(request.Method, request.Address.Split('?')[0].TrimStart('/'), request.Headers.GetValueOrDefault(Config.API_SESSION_ID_KEY) == "s1", pairs);
    }

    /// <summary>
    /// Sorting the pairs makes their order irrelevant. Verb, path and the presence of a session are
    /// part of the line, so a difference in any of them shows as well.
    /// </summary>
    static string Line(string verb, string path, bool hasSession, IEnumerable<string> pairs) =>
        $"{verb.TrimEnd('*', '-')} {path} {(hasSession ? "in session" : "")} {string.Join(' ', pairs.Order(StringComparer.Ordinal))}";

    /// <summary>
    /// Enums are written as numbers, and the invariant culture keeps the machine's language out of
    /// the result.
    /// </summary>
    static string Text(object? value) => value is Enum number ? number.ToString("D") : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
