using System;

namespace Halvo;

public sealed record SNSWindowParam(
    SNSType snsType, Action? onClose, bool openImmdiate, bool removeOnClose, long? startupSelectedId, bool isLinkEnabled, string linkDisableTitle, string linkDisableMessage);
