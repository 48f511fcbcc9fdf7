/*
 * Marks a failure as maintenance, so callers can catch it by type.
 */
using System;

namespace Halvo.Net;

public sealed class MaintenanceException(string message) : Exception(message);
