/*
 * Reads the embedded calls.txt into a list of records, finds them by verb and path, and sends them
 * by reflection. A line with a single word names the service for the lines that follow; a longer
 * one gives name, verb, path and keys. Marks at the ends of verbs and keys carry flags, which the
 * properties decode.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using Ardun;
using Halvo.Models.Service;

namespace Halvo.Tests.Calls;

/// <summary>What the game server expects of each call.</summary>
public sealed record Call(string Service, string Name, string Verb, string Path, Call.Key[] Keys)
{
    public static readonly IReadOnlyList<Call> All = Read().ToArray();

    /// <summary>
    /// Comparing only the start lets "POST" find "POST*" too. Two entries that match make
    /// SingleOrDefault throw.
    /// </summary>
    public static Call Find(string verb, string path) =>
        All.SingleOrDefault(call => call.Path == "api/" + path && call.Verb.StartsWith(verb)) ?? throw new ArgumentException($"{verb} {path} is missing in tests/Halvo.Tests/Calls/calls.txt");

    public bool IsPost => Verb.StartsWith("POST");

    public bool HasChallenge => Verb.EndsWith('*');

    /// <summary>
    /// A plain GET or POST ends in a letter and needs a session; a mark such as * or - at the end
    /// means that it does not.
    /// </summary>
    public bool HasSession => char.IsLetter(Verb[^1]);

    public Key[] Arguments => Keys.Where(key => !key.IsSessionValue).ToArray();

    /// <summary>
    /// The one parameter beyond the arguments is the last, for which Send passes null.
    /// </summary>
    public MethodInfo Method => Type.GetMethods().Single(method => method.Name == Name && method.GetParameters().Length == Arguments.Length + 1);

    Type Type => typeof(RootService).Assembly.GetType($"{typeof(RootService).Namespace}.{Service}", throwOnError: true)!;

    public Operation Send(object?[] arguments) => (Operation)Method.Invoke(Activator.CreateInstance(Type), [.. arguments, null])!;

    public override string ToString() => $"{Service}.{Name}";

    static IEnumerable<Call> Read()
    {
        using var file = new StreamReader(typeof(Call).Assembly.GetManifestResourceStream("calls.txt")!);
        var service = "";
        while (file.ReadLine() is { } line)
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#") continue;
            // A call needs at least three words; with two, words[2] throws and the table cannot be
            // loaded.
            if (words.Length == 1) service = words[0];
            else yield return new Call(service, words[0], words[1], words[2], words.Skip(3).Select(word => new Key(word)).ToArray());
        }
    }

    /// <summary>
    /// One key with its marks: @ in front for a session value, ? at the end for optional, [] for a
    /// list. "ids[]?" is an optional list named "ids".
    /// </summary>
    public sealed record Key(string Text)
    {
        public string Name => Text.Trim('@', '?', '[', ']');

        public bool IsOptional => Text.EndsWith('?');

        public bool IsList => Text.Contains("[]");

        public bool IsSessionValue => Text.StartsWith('@');
    }
}
