using System;

namespace Halvo;

/// <summary>A backup or transfer that failed or that the player has called off.</summary>
public sealed class UserTransferFailedException(string message) : Exception(message);
