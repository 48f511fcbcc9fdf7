/*
 * Connects with the session in a header and hands incoming frames to typed handlers. Subclasses
 * register handlers by namespace and event code; OnMessageReceived splits a frame, finds the
 * Subscription for its codes and lets it build and deliver the message. The non-generic
 * Subscription lets one dictionary hold different message types. Address, session and proxy are
 * read when the service is constructed, so a later change needs a new service.
 */
using System;
using System.Collections.Generic;
using Ardun.Data;
using Ardun.Net.WebSockets;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Formatters;

namespace Halvo.Models;

/// <summary>
/// The pushed channel of a session. Each frame goes to the handlers of its event; what nobody asked for is dropped.
/// </summary>
public abstract class HalvoMultiplayerServiceBase() : MultiplayerServiceBase(GetUri(), GetOptions())
{
    const int KeepAliveIntervalSeconds = 10;
    const string SessionHeader = "X-Heliofold-Session";

    readonly Dictionary<EventData, Subscription> events = [];

    protected void AddEventHandler<T>(EventData eventData, MultiplayerEventHandler<T> handler) where T : MsgPackProtocolObject, new()
    {
        // The first handler fixes T for its key; a later one with another T fails in the cast
        // below.
        if (!events.TryGetValue(eventData, out var subscription)) events.Add(eventData, subscription = new Subscription<T>());
        ((Subscription<T>)subscription).Handlers += handler;
    }

    protected void RemoveEventHandler<T>(EventData eventData, MultiplayerEventHandler<T> handler) where T : MsgPackProtocolObject, new()
    {
        // The entry stays after the last handler is gone; Handlers is then null and Dispatch
        // returns early.
        if (events.TryGetValue(eventData, out var subscription)) ((Subscription<T>)subscription).Handlers -= handler;
    }

    protected override void OnMessageReceived(byte[] message)
    {
        var (namespaceCode, eventCode, payload) = MsgPackFormatter.ReadFrame(message);
        var eventData = new EventData(namespaceCode, eventCode);
        if (events.TryGetValue(eventData, out var subscription)) subscription.Dispatch(eventData, payload);
    }

    /// <summary>
    /// Static because it supplies an argument of the base constructor. Without an address, the
    /// construction throws.
    /// </summary>
    static Uri GetUri() => new(Config.wsUri ?? throw new InvalidOperationException("The server has not told its address yet."));

    static ClientWebSocketOptions GetOptions() => new()
    {
        KeepAliveInterval = TimeSpan.FromSeconds(KeepAliveIntervalSeconds),
        Headers = new Dictionary<string, string> { [SessionHeader] = ApplicationData.SessionData.Get<string>("session") },
        Proxy = GetUri().IsLoopback ? null : DeviceInfo.webProxy,
    };

    protected readonly record struct EventData(byte NamespaceCode, byte EventCode);

    abstract class Subscription
    {
        public abstract void Dispatch(EventData eventData, PackedMap payload);
    }

    sealed class Subscription<T> : Subscription where T : MsgPackProtocolObject, new()
    {
        public MultiplayerEventHandler<T>? Handlers { get; set; }

        public override void Dispatch(EventData eventData, PackedMap payload)
        {
            if (Handlers == null) return;
            var message = new T();
            message.SetValues(eventData.NamespaceCode, eventData.EventCode, payload);
            Handlers(message);
        }
    }
}
