using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Named sample texts for whoever designs a screen. The running game does not use them.</summary>
public sealed class DummyTextAsset : EngineObject
{
    public List<DummyTextKeyValuePair> map { get; } = [];

    public void Add(string name, string value) => map.Add(new DummyTextKeyValuePair(name, value));
}
