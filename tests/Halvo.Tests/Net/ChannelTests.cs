using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Ardun;
using Ardun.Data;
using Ardun.Net.WebSockets;
using Ardun.ServiceModel;
using Engine.Tests;
using Halvo.Models.Formatters;
using Halvo.Models.Service;
using Xunit;

namespace Halvo.Tests.Net;

public sealed class ChannelTests : OnlineTest
{
    readonly HalvoMultiplayerServiceManager channel;

    public ChannelTests()
    {
        SignIn();
        channel = HalvoMultiplayerServiceManager.Instance;
        Connect();
    }

    [Fact]
    public void EveryEventReachesItsHandlerAndOnlyThat()
    {
        var service = channel.GetService();
        var received = new List<MsgPackProtocolObject>();
        var names = new List<string>();
        foreach (var pushed in typeof(HalvoMultiplayerService).GetEvents().Where(pushed => pushed.DeclaringType == typeof(HalvoMultiplayerService)))
        {
            var type = pushed.EventHandlerType!.GetGenericArguments()[0];
            names.Add(type.Name);
            Action<MsgPackProtocolObject> handler = received.Add;
            pushed.AddEventHandler(service, Delegate.CreateDelegate(pushed.EventHandlerType, handler.Target, handler.Method));
        }
        Assert.Equal(37, names.Count);
        var events = new (int Space, int[] Codes)[]
        {
            (0, [1]), (1, [1, 2]), (2, [1, 2, 3, 4, 5, 6, 7, 8, 9]), (3, [1, 2, 3]),
            (4, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20]), (5, [1]), (6, [1]), (7, [1, 2, 3, 4]),
        };
        foreach (var (space, codes) in events)
        {
            foreach (var code in codes) Server.Developer.Push(space, code, []);
        }
        Wait(() => received.Count == names.Count);
        Assert.Equal(names, received.Select(message => message.GetType().Name));
    }

    [Fact]
    public void MessagesBeforeACloseAreHandledBeforeIt()
    {
        var steps = new List<string>();
        channel.GetService().OnChatMessage += message => steps.Add($"{message.chatId} {message.messageContent!.Length}");
        channel.SetCloseDelegate((status, _) => steps.Add($"closed {(int?)status}"), "test");
        Chat(1, new string('あ', 20_000));
        Chat(2, "x");
        Chat(3, "y");
        Server.Developer.CloseSockets(1001);
        Wait(() => steps.Count == 4);
        Frames(5);
        Assert.Equal(["1 20000", "2 1", "3 1", "closed 1001"], steps);
        Assert.True(Root.networkLatencyWatcher.bad);

        Connect();
        Assert.False(Root.networkLatencyWatcher.bad);
        Chat(4, "");
        Wait(() => steps.Count == 5);
        channel.RemoveCloseDelegate("other");
        Wait(channel.DisconnectAsync());
        Assert.Equal(["4 0", "closed 1000"], steps[4..]);
        Assert.Equal(WebSocketState.None, channel.GetWebSocketState());
    }

    [Fact]
    public void ClientMayLeaveInTheMiddleOfMessages()
    {
        var steps = new List<string>();
        channel.SetCloseDelegate((status, _) => steps.Add($"closed {(int?)status}"), "test");
        channel.GetService().OnChatMessage += message =>
        {
            steps.Add($"{message.chatId}");
            channel.DisconnectAsync();
        };
        for (var i = 1; i <= 3; i++) Chat(i, "");
        Wait(() => steps.Count == 2);
        Frames(5);
        Assert.Equal(["1", "closed 1000"], steps);
        Connect();
    }

    [Fact]
    public void OpenChannelCostsNothingWhileItIsQuiet()
    {
        Host.Step();
        Frames(100);
        Assert.InRange(Steady.Cost(() => Frames(100)), 0, 100);
    }

    [Fact]
    public void BrokenConnectionIsNoticed()
    {
        Server.Developer.CloseSockets(0);
        Wait(() => Root.networkLatencyWatcher.bad);
        Assert.Contains(GameLog, entry => entry.StartsWith("Warning: HalvoMultiplayerServiceManager"));
        Wait(channel.DisconnectAsync());
        Assert.False(Root.networkLatencyWatcher.bad);
    }

    [Fact]
    public void SilentServerIsLeft()
    {
        using var deaf = new DeafServer();
        var closed = new List<string>();
        using var client = new ClientWebSocket(new Uri(deaf.Address), new ClientWebSocketOptions
        {
            KeepAliveInterval = TimeSpan.FromSeconds(1),
            AnswerLimit = TimeSpan.FromSeconds(0.1),
        });
        client.OnClose += (status, reason) => closed.Add($"{status} {reason}");
        Wait(client.ConnectAsync(CancellationToken.None));
        Assert.Equal(WebSocketState.Open, client.State);
        Frames(25);
        Assert.False(client.TryReceive(out _));
        Assert.Equal(WebSocketState.Open, client.State);
        Wait(() => !client.TryReceive(out _) && client.IsFinished);
        Assert.Equal(["EndpointUnavailable Ping timeout."], closed);
    }

    [Fact]
    public void NobodyWaitsForTheGoodbyeOfASilentServer()
    {
        using var deaf = new DeafServer();
        using var service = new QuietService(new Uri(deaf.Address), new ClientWebSocketOptions
        {
            KeepAliveInterval = TimeSpan.FromSeconds(1),
            AnswerLimit = TimeSpan.FromSeconds(1),
        });
        Wait(service.ConnectAsync(CancellationToken.None));
        Wait(() => service.State == WebSocketState.CloseSent);
        Wait(service.ConnectAsync(CancellationToken.None));
        Assert.True(service.IsConnected);
    }

    [Fact]
    public void FailingHandlerAndBadFrameLeaveTheChannelOpen()
    {
        var service = channel.GetService();
        var seen = 0;
        service.OnRoomLeave += _ => throw new IOException("handler");
        service.OnRoomLeave += _ => seen++;
        service.OnRoomJoin += message => seen += (int)message.userId;
        Server.Developer.Push(2, 2, []);
        Server.Developer.Push(2, 1, new() { ["1"] = "no number" });
        Server.Developer.Push(2, 1, new() { ["1"] = 5L });
        Wait(() => seen > 0);
        Assert.Equal(5, seen);
        Assert.Contains(GameLog, entry => entry.StartsWith("Error: Unhandled Error: (Application) handler"));
        Assert.Contains(GameLog, entry => entry.Contains("Value in key '1' is String, but type of property is 'System.Int64'."));
    }

    /// <summary>Many rounds: the first one may be cancelled at any point of its way to the server.</summary>
    [Fact]
    public void SecondConnectWaitsForTheFirst()
    {
        for (var round = 0; round < 50; round++)
        {
            Wait(channel.DisconnectAsync());
            var token = new CancellationToken();
            var first = channel.ConnectAsync(token);
            var second = channel.ConnectAsync();
            token.Cancel();
            Wait(second);
            // On a busy machine it may have got through before.
            Assert.True(first.IsCanceled || first.Success, first.Status + " " + first.Exception);
            Assert.True(second.Success, second.Status + " " + second.Exception);
            Frames(round % 5);
            Assert.True(channel.isConnected);
            Assert.Same(Operation.Completed, channel.ConnectAsync());
        }
    }

    /// <summary>A player who leaves and enters in a hurry: whatever was still on its way, the last word holds.</summary>
    [Fact]
    public void LineStaysOpenWhateverCameBefore()
    {
        for (var round = 0; round < 60; round++)
        {
            if (round % 2 == 0) Wait(channel.DisconnectAsync());
            channel.ConnectAsync();
            Frames(round % 7);
            channel.DisconnectAsync();
            Frames(round % 3);
            var last = channel.ConnectAsync();
            Wait(last);
            Assert.True(last.Success, $"{round}: {last.Status} {last.Exception}");
            Frames(round % 5);
            Assert.True(channel.isConnected, $"Round {round}: closed again.");
        }
    }

    [Fact]
    public void ForeignSessionIsRefused()
    {
        Wait(channel.DisconnectAsync());
        ApplicationData.SessionData.Set("session", "nobody's");
        var connect = channel.ConnectAsync();
        Wait(connect);
        Assert.Equal(OperationStatus.Faulted, connect.Status);
        Assert.False(channel.isConnected);
    }

    void Chat(long id, string text) => Server.Developer.Push(1, 2, new() { ["2"] = id, ["5"] = text });

    void Connect()
    {
        Wait(channel.ConnectAsync());
        Assert.True(channel.isConnected);
    }

    void Wait(Operation operation) => Wait(() => operation.IsCompleted);

    sealed class QuietService(Uri uri, ClientWebSocketOptions options) : MultiplayerServiceBase(uri, options)
    {
        protected override void OnMessageReceived(byte[] message) { }
    }
}
