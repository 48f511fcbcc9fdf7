namespace Ardun.Runtime.Serialization;

/// <summary>One message on its way through the formatter that has issued this.</summary>
public readonly record struct FormatterContext(FormatterStates State, IProtocolFormatter Formatter);
