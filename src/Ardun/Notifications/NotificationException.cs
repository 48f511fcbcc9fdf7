/*
 * An exception that carries a message and no inner exception.
 */
using System;

namespace Ardun.Notifications;

public sealed class NotificationException(string message) : Exception(message);
