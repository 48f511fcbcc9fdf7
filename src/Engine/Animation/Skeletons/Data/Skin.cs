using System.Collections.Generic;

namespace Engine;

/// <summary>Which attachment stands behind a name on a slot, in order.</summary>
public sealed class Skin(string name)
{
    readonly Dictionary<(int Slot, string Name), int> places = [];
    readonly List<(int Slot, string Name, Attachment Attachment)> entries = [];

    public string Name { get; } = name;

    public IReadOnlyList<(int Slot, string Name, Attachment Attachment)> Entries => entries;

    public Attachment? Get(int slot, string name) => places.TryGetValue((slot, name), out var place) ? entries[place].Attachment : null;

    public void Set(int slot, string name, Attachment attachment)
    {
        if (places.TryGetValue((slot, name), out var place)) entries[place] = (slot, name, attachment);
        else
        {
            places[(slot, name)] = entries.Count;
            entries.Add((slot, name, attachment));
        }
    }

    public void Clear()
    {
        places.Clear();
        entries.Clear();
    }

    /// <summary>Adds the attachments of another skin, as they are or as copies of their own.</summary>
    public void Add(Skin source, bool overwrite = false, bool clone = true)
    {
        foreach (var (slot, key, attachment) in source.entries)
            if (overwrite || !places.ContainsKey((slot, key))) Set(slot, key, clone ? attachment.Clone() : attachment);
    }
}
