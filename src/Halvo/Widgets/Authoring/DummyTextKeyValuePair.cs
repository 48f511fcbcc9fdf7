namespace Halvo;

public sealed record DummyTextKeyValuePair(string key, string value);
