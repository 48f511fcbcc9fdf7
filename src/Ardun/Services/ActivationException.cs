using System;

namespace Ardun.Practices.ServiceLocation;

public sealed class ActivationException(string message) : Exception(message);
