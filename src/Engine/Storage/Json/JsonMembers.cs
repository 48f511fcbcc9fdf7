using System;
using System.Collections.Generic;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>Chooses and names the members of a class, those of its base classes first.</summary>
internal static class JsonMembers
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static JsonMember[] Of(Type type, bool fieldsOnly)
    {
        var chain = new Stack<Type>();
        for (var level = type; level != null && level != typeof(object); level = level.BaseType) chain.Push(level);
        var result = new List<(string Name, JsonMember Member)>();
        foreach (var level in chain)
        {
            var options = level.GetCustomAttribute<JsonObjectAttribute>() ?? type.GetCustomAttribute<JsonObjectAttribute>() ?? new();
            foreach (var info in (MemberInfo[])[.. level.GetProperties(Own), .. level.GetFields(Own)])
            {
                if (Choose(info, options, fieldsOnly) is not { } key) continue;
                var required = key.Required || (options.Strict && !fieldsOnly && !AllowsNull(info));
                var member = new JsonMember(info, key.Name ?? NameOf(info.Name, fieldsOnly ? JsonNames.AsDeclared : options.Names), required);
                var overridden = result.FindIndex(one => one.Name == info.Name);
                if (overridden >= 0) result[overridden] = (info.Name, member);
                else result.Add((info.Name, member));
            }
        }
        return result.ConvertAll(one => one.Member).ToArray();
    }

    static readonly JsonKeyAttribute Plain = new();

    static JsonKeyAttribute? Choose(MemberInfo info, JsonObjectAttribute options, bool fieldsOnly)
    {
        if (fieldsOnly) return info is FieldInfo { IsPublic: true, IsInitOnly: false } && !info.IsDefined(typeof(JsonIgnoreAttribute)) ? Plain : null;
        if (info is not FieldInfo and not PropertyInfo || info.IsDefined(typeof(JsonIgnoreAttribute))) return null;
        if (info.GetCustomAttribute<JsonKeyAttribute>() is { } key) return key;
        if (options.OptIn) return null;
        return info switch
        {
            FieldInfo { IsPublic: true, IsInitOnly: false } => Plain,
            PropertyInfo { GetMethod.IsPublic: true, SetMethod: not null } property when property.GetIndexParameters().Length == 0 => Plain,
            _ => null,
        };
    }

    static bool AllowsNull(MemberInfo info)
    {
        var context = new NullabilityInfoContext();
        var type = info is PropertyInfo property ? context.Create(property) : context.Create((FieldInfo)info);
        return type.ReadState != NullabilityState.NotNull;
    }

    static string NameOf(string name, JsonNames names) => names switch
    {
        JsonNames.CamelCase => JsonNamingPolicy.CamelCase.ConvertName(name),
        JsonNames.SnakeCase => Snake(name),
        _ => name,
    };

    // Digits stay with the word before them: skillCardId1 is skill_card_id1.
    static string Snake(string name)
    {
        var text = new StringBuilder(name.Length + 8);
        for (var i = 0; i < name.Length; i++)
        {
            var c = name[i];
            var starts = char.IsUpper(c) && i > 0 && name[i - 1] != '_' && (!char.IsUpper(name[i - 1]) || (i + 1 < name.Length && char.IsLower(name[i + 1])));
            if (starts) text.Append('_');
            text.Append(char.ToLowerInvariant(c));
        }
        return text.ToString();
    }
}
