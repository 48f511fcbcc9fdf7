using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// The named states of an <see cref="Animator"/>; the first one is where it begins. A line for each:
/// <code>state Default  Cards/Rest
/// state Buff     Cards/Buff  speed=1.5 next=Default</code>
/// </summary>
public sealed class AnimatorData : EngineObject
{
    public sealed record State(string Name, Clip? Clip, float Speed, string? Next);

    public AnimatorData(string name, params State[] states) => (Name, States) = (name, states);

    public IReadOnlyList<State> States { get; }

    public State? Find(string name)
    {
        foreach (var state in States)
            if (state.Name == name) return state;
        return null;
    }

    /// <param name="load">Finds a clip by its path.</param>
    /// <exception cref="LayoutException">With the line that is wrong.</exception>
    public static AnimatorData Parse(string name, string text, string file, Func<string, Clip?> load)
    {
        var states = new List<State>();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            if (words.Length < 3 || words[0] != "state") throw new LayoutException(file, number, "\"state name clip\" is wanted");
            var state = new State(words[1], words[2] == "-" ? null : load(words[2]) ?? throw new LayoutException(file, number, $"there is no clip \"{words[2]}\""), 1, null);
            foreach (var option in words.AsSpan(3))
            {
                if (option.StartsWith("speed=", StringComparison.Ordinal)) state = state with { Speed = LayoutValues.Number(option[6..]) };
                else if (option.StartsWith("next=", StringComparison.Ordinal)) state = state with { Next = option[5..] };
                else throw new LayoutException(file, number, $"\"{option}\" is neither speed= nor next=");
            }
            states.Add(state);
        }
        foreach (var state in states)
            if (state.Next != null && !states.Exists(other => other.Name == state.Next)) throw new LayoutException(file, number, $"there is no state \"{state.Next}\"");
        return new AnimatorData(name, [.. states]);
    }
}
