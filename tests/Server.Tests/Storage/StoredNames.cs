using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Server;

namespace Server.Tests;

/// <summary>
/// Everything that a saved game calls by a name: tables, and the members of all classes that lie in them as documents. Numbers of
/// enumerations are names, too.
/// </summary>
static class StoredNames
{
    static readonly Type[] Documents =
    [
        typeof(Player), typeof(Society), typeof(WarMap), typeof(WarHistory), typeof(Lobbies), typeof(Bout),
        typeof(UserGiftData), typeof(MailState), typeof(ChatPost), typeof(Command), typeof(FriendRequest), typeof(JoinRequest), typeof(ScoutOffer), typeof(Wish), typeof(BotAnswer),
    ];

    public static string Path
    {
        get
        {
            var root = AppContext.BaseDirectory;
            while (!File.Exists(System.IO.Path.Combine(root, "Halvo.slnx"))) root = System.IO.Path.GetDirectoryName(root)!;
            return System.IO.Path.Combine(root, "tests", "Server.Tests", "Storage", "Kept");
        }
    }

    /// <summary>Each with its type.</summary>
    public static SortedDictionary<string, string> All(Database game)
    {
        var names = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var (name, sql) in Tables(game)) names[name] = sql;
        var done = new HashSet<Type>();
        foreach (var type in Documents) Add(type, names, done);
        return names;
    }

    public static List<(string Name, string Sql)> Tables(Database game) => game.List("SELECT type || ' ' || name, sql FROM sqlite_master WHERE sql IS NOT NULL ORDER BY name",
        row => (row.GetString(0), string.Join(' ', row.GetString(1).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))));

    static void Add(Type type, SortedDictionary<string, string> names, HashSet<Type> done)
    {
        foreach (var inner in type.GetGenericArguments()) Add(inner, names, done);
        if (type.Namespace?.StartsWith("Halvo", StringComparison.Ordinal) != true || !done.Add(type)) return;
        if (type.IsEnum)
        {
            foreach (var value in Enum.GetValues(type)) names[$"{Name(type)} {Convert.ToInt64(value)}"] = $"{value}";
            return;
        }
        foreach (var member in JsonMembers.Of(type, fieldsOnly: false).Where(member => member.CanRead))
        {
            names[$"{Name(type)}.{System.Text.Encoding.UTF8.GetString(member.Key)}"] = Name(member.Type);
            Add(member.Type, names, done);
        }
    }

    static string Name(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return Name(inner) + "?";
        var name = type.DeclaringType == null || type.IsGenericParameter ? type.Name : $"{Name(type.DeclaringType)}.{type.Name}";
        return type.IsGenericType ? $"{name.Split('`')[0]}<{string.Join(", ", type.GetGenericArguments().Select(Name))}>" : name;
    }
}
