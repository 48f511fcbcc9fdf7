using System;

namespace Halvo;

public sealed record SNSNewsWindowParam(bool isSceneLinkEnabled, bool isWebLinkEnabled, string changeDisableTitle, string changeDisableMessage, Action? onClose)
{
    public SNSNewsWindowParam(bool isLinkEnabled, Action? onClose) : this(isLinkEnabled, isLinkEnabled, "", "", onClose)
    {
    }
}
