/*
 * Turns the loosely typed values of a request into the types that calls ask for. Read fills the
 * map once, and the getters convert on each access. The Optional getters return null for a missing
 * value and refuse a wrong kind; Long, Int, Flag and Text build on them and refuse null as well.
 * Single values pass through One, which hides whether they came from a query or a body.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;

namespace Halvo.Server;

/// <summary>
/// The parameters of a request by name, from the JSON body or the query. What is missing or has another kind is refused;
/// null and empty text both mean "no value". Unknown names are ignored.
/// </summary>
sealed class Input
{
    /// <summary>
    /// From a query each value is a string[]; from a body it is what the JSON parser made, such as
    /// long, string, bool, list or map.
    /// </summary>
    readonly Dictionary<string, object?> values;

    Input(Dictionary<string, object?> values) => this.values = values;

    /// <summary>
    /// Any verb but GET is read from the body, whose outermost value must be an object; a bare list
    /// or number is refused with 400.
    /// </summary>
    public static Input Read(Incoming incoming) =>
        incoming.Verb == "GET"
            ? new Input(incoming.Query.ToDictionary(pair => pair.Key, pair => (object?)pair.Value))
            : new Input(Engine.JsonValue.Parse(incoming.Body) as Dictionary<string, object?> ?? throw new Refusal(Error.Malformed, status: 400));

    public long Long(string name) => OptionalLong(name) ?? throw Refusal.Malformed();
    public int Int(string name) => OptionalInt(name) ?? throw Refusal.Malformed();
    public bool Flag(string name) => OptionalFlag(name) ?? throw Refusal.Malformed();

    /// <summary>A text may be empty, but not missing.</summary>
    public string Text(string name) => OptionalText(name) ?? throw Refusal.Malformed();

    /// <summary>
    /// A query has only texts, so digits in a text count as a number: "-5" gives -5, while "1.5", "
    /// 5" and "1,000" are refused.
    /// </summary>
    public long? OptionalLong(string name) => One(name) switch
    {
        null or "" => null,
        long number => number,
        string text when long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) => number,
        _ => throw Refusal.Malformed(),
    };

    /// <summary>
    /// Out of range is refused, not wrapped: 3000000000 does not become a negative id.
    /// </summary>
    public int? OptionalInt(string name) => OptionalLong(name) switch
    {
        null => null,
        >= int.MinValue and <= int.MaxValue and var number => (int)number,
        _ => throw Refusal.Malformed(),
    };

    public bool? OptionalFlag(string name) => One(name) switch
    {
        null or "" => null,
        bool flag => flag,
        1L or "1" or "true" or "True" => true,
        0L or "0" or "false" or "False" => false,
        _ => throw Refusal.Malformed(),
    };

    /// <summary>
    /// Unlike the number getters, this keeps "" as a value, which is why Text accepts it. A number
    /// sent for a text is taken as its digits: 123 gives "123".
    /// </summary>
    public string? OptionalText(string name) => One(name) switch
    {
        null => null,
        string text => text,
        long number => number.ToString(CultureInfo.InvariantCulture),
        _ => throw Refusal.Malformed(),
    };

    /// <summary>A list of whole numbers; empty when the name is missing.</summary>
    public List<long> Longs(string name)
    {
        // ids=1&ids=&ids=2 in a query gives 1 and 2. Only there are empty texts dropped; in a JSON
        // list one is refused below, and so is a single value that is not in a list.
        var items = values.GetValueOrDefault(name) switch
        {
            null => [],
            List<object?> list => list,
            string[] texts => texts.Where(text => text != "").Cast<object?>(),
            _ => throw Refusal.Malformed(),
        };
        return items.Select(item => item switch
        {
            long number => number,
            string text when long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) => number,
            _ => throw Refusal.Malformed(),
        }).ToList();
    }

    /// <summary>
    /// A missing name, or a value that is not a JSON list, gives an empty list, not a refusal.
    /// </summary>
    public List<double> Numbers(string name) =>
        values.GetValueOrDefault(name) is List<object?> list ? list.ConvertAll(item => Convert.ToDouble(item, CultureInfo.InvariantCulture)) : [];

    /// <summary>A nested object, as maps and lists.</summary>
    public Dictionary<string, object?> Map(string name) => values.GetValueOrDefault(name) as Dictionary<string, object?> ?? throw Refusal.Malformed();

    /// <summary>
    /// When a query repeats a name, the first value counts: a=1&amp;a=2 gives "1".
    /// </summary>
    object? One(string name) => values.GetValueOrDefault(name) is string[] texts ? texts[0] : values.GetValueOrDefault(name);
}
