/*
 * Lets tests written for a plain client run through the game's services. Send finds the call in
 * the table, loads this player's identity into the session data, steps the engine until the
 * service is done and picks up the raw answer from the wire. It then checks that the service's
 * record holds what was sent. The engine and the session data are shared by all players, so each
 * call sets the identity anew and saves the session afterwards.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Threading.Tasks;
using Ardun;
using Ardun.Data;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Calls;

/// <summary>
/// A player whose calls are made by the game's own services. It stands where the server's tests have their plain client,
/// so the same tests run with both. Several of them take turns in one game.
/// </summary>
sealed class ServiceClient : IDisposable
{
    /// <summary>
    /// Created by the first player and disposed with the last; players counts those in between.
    /// </summary>
    static EngineHost? host;
    static int players;

    readonly Wire wire;
    readonly string dataFolder;

    public ServiceClient(Uri address, string dataFolder)
    {
        (wire, this.dataFolder) = (new Wire(address), dataFolder);
        // Only the first player starts the engine, and its folder serves the whole game. The
        // folders of later ones are used just for receipts.
        if (players++ > 0) return;
        host = new EngineHost(new HostOptions { Graphics = false, Data = dataFolder });
        GameLayouts.Open();
        BaseScene.Start();
        // The server's refusals are for the test to judge: nothing is shown.
        var codes = typeof(Server.Error).GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic).Where(field => field.IsLiteral).Select(field => (int)field.GetValue(null)!);
        codes.Select(code => new ErrorData { id = code, name = "", message = "", actionType = Models.Data.Error.ActionType.ApplicationDecide }).ToList().CreateTable();
    }

    public string Uuid { get; set; } = Guid.NewGuid().ToString();
    public string Token { get; set; } = "";
    public string Session { get; set; } = "";

    /// <summary>What the server sent, and the record that the caller of the service got.</summary>
    public sealed record Answer(int Status, int Error, string? Message, Dictionary<string, object?> Result, bool Refresh, object? Record)
    {
        public object? this[string key] => Result[key];

        /// <summary>
        /// Fails on a refused answer before it looks at the type, so the message names the error
        /// and not a missing record.
        /// </summary>
        public T As<T>() => Assert.IsType<T>(Fine().Record);

        public Answer Fine()
        {
            Assert.True(Error == 0 && Status == 200, $"error {Error} {Message}, status {Status}");
            return this;
        }
    }

    public async Task<ServiceClient> Begin()
    {
        // The order matters: signup yields the token, which TakeTurn hands to the calls after it.
        Token = (string)(await Challenged("signup")).Fine()["token"]!;
        (await Challenged("accept_terms_of_service")).Fine();
        (await Login()).Fine();
        return this;
    }

    public Task<Answer> Login() => Challenged("login");

    public async Task<UserinfoResponse> Info() => (await Get("userinfo")).As<UserinfoResponse>();

    /// <summary>
    /// Send has finished by the time the task is made; the task only gives the method the shape
    /// that the tests await.
    /// </summary>
    public Task<Answer> Get(string path, params (string Key, object? Value)[] query) => Task.FromResult(Send("GET", path, query));

    public Task<Answer> Post(string path, params (string Key, object? Value)[] body) => Task.FromResult(Send("POST", path, body));

    /// <summary>
    /// Same as Post, because the service deals with the challenge by itself.
    /// </summary>
    public Task<Answer> Challenged(string path, params (string Key, object? Value)[] body) => Post(path, body);

    public (string, object?)[] Receipt(string order, string product) => global::Server.Tests.SampleStore.Receipt(SecretSettings.LoadOrCreate(dataFolder), order, product);

    public void Dispose()
    {
        wire.Dispose();
        if (--players > 0) return;
        host!.Dispose();
        host = null;
    }

    Answer Send(string verb, string path, (string Key, object? Value)[] values)
    {
        var call = Call.Find(verb, path);
        // A key unknown to the table would otherwise go unnoticed, as only the call's own
        // arguments are looked up below.
        Assert.Empty(values.Select(value => value.Key).Except(call.Keys.Select(key => key.Name)));
        var arguments = call.Method.GetParameters().SkipLast(1)
            .Select((parameter, i) => Argument(parameter.ParameterType, values.FirstOrDefault(value => value.Key == call.Arguments[i].Name).Value)).ToArray();

        TakeTurn();
        var operation = call.Send(arguments);
        // The engine runs only while it is stepped, so the operation would not complete by merely
        // waiting.
        Assert.True(host!.StepUntil(() => operation.IsCompleted, 10), $"{path}: no answer");
        if (ApplicationData.SessionData.GetOrDefault<string>("session") is { } session) Session = session;

        // Removing the answer keeps a later call to the same path from finding an old one.
        Assert.True(wire.Answers.Remove(path, out var sent), $"{path}: {operation.Exception}");
        var (status, refresh, body) = sent;
        // The operation's result type is known only at run time, so the record is read by
        // reflection, and only after success.
        var answer = new Answer(status, Convert.ToInt32(body["error"]), (string?)body["override_message"], (Dictionary<string, object?>)body["result"]!, refresh,
            operation.Success ? operation.GetType().GetProperty("Result")!.GetValue(operation) : null);
        // The service must agree with the wire: success exactly when the error is 0 and the status
        // 200.
        Assert.True(operation.Success == (answer is { Error: 0, Status: 200 }), $"{path}: {operation.Exception}");
        if (operation.Success) AssertRead(path, answer.Result, JsonValue.Parse(Json.Write(answer.Record!)));
        return answer;
    }

    void TakeTurn()
    {
        var data = ApplicationData.SessionData;
        // Nothing of the previous player may remain, or this call would go out under a mixed
        // identity.
        data.Clear();
        data.Set("uuid", Uuid);
        data.Set("token", Token);
        data.Set("device", "android");
        data.Set("os_type", 2);
        data.Set("app_version", 1);
        // Left out while empty, so that a player who has not logged in has no session at all.
        if (Session != "") data.Set("session", Session);
        Config.SetupUri(wire.Address, null);
    }

    /// <summary>As the caller of a service would write it: an absent list is an empty one.</summary>
    static object? Argument(Type type, object? value) => value != null
        ? typeof(ServiceClient).GetMethod(nameof(Converted), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type).Invoke(null, [value])
        : type == typeof(string) ? ""
        : type.IsGenericType && Nullable.GetUnderlyingType(type) == null ? Argument(type, Array.Empty<int>())
        : type.IsValueType && Nullable.GetUnderlyingType(type) == null ? Activator.CreateInstance(type) : null;

    /// <summary>
    /// Going through JSON turns a test's loose value into the parameter's type. An empty int array
    /// is written as [] and so can become an empty list of any item type.
    /// </summary>
    static T? Converted<T>(object value) => Json.Read<T>(Json.Write(value));

    /// <summary>Everything that the server sent has arrived in the record.</summary>
    static void AssertRead(string where, object? sent, object? read)
    {
        // Looks in one direction only: members that the record has beyond the answer are accepted,
        // and a null that was sent matches no case and is not compared.
        switch (sent)
        {
            case Dictionary<string, object?> map:
                var members = Assert.IsType<Dictionary<string, object?>>(read);
                foreach (var (key, value) in map)
                {
                    Assert.True(members.ContainsKey(key), $"{where}.{key} is unknown to the client");
                    AssertRead($"{where}.{key}", value, members[key]);
                }
                break;
            case List<object?> list:
                var items = Assert.IsType<List<object?>>(read);
                // The path is part of both tuples so that a failure names the place, such as
                // userinfo.items[2].
                Assert.Equal((where, list.Count), (where, items.Count));
                for (var i = 0; i < list.Count; i++) AssertRead($"{where}[{i}]", list[i], items[i]);
                break;
            case not null:
                Assert.Equal((where, sent), (where, read));
                break;
        }
    }
}
