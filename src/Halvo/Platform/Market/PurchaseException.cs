using System;

namespace Halvo;

/// <summary>The store's answer to what could not be bought.</summary>
public sealed class PurchaseException(string message, PurchaseError error = PurchaseError.Failed) : Exception(message)
{
    public PurchaseError Error { get; } = error;
}
