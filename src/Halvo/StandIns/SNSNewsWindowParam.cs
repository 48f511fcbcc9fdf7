using System;

namespace Halvo;

/// <param name="isLinkEnabled">Whether links lead anywhere.</param>
/// <param name="onClose">Called when the player has closed the news.</param>
public sealed record SNSNewsWindowParam(bool isLinkEnabled, Action? onClose);
