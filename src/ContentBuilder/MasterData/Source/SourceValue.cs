/*
 * Chooses by the type of a property how its written text is read, for table cells and for the
 * document's single values alike. Nullable types and lists call Read again for their inner type,
 * so an item of a list follows the same rules as a lone cell.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;

namespace Halvo.ContentBuilder;

/// <summary>Reads a written value into the type of its property.</summary>
public static class SourceValue
{
    /// <summary>"value mvpAdditionalRewardPercentage : 50" sets one of the document's single values.</summary>
    public static void Set(Draft draft, SourceLine source)
    {
        var name = source.Word(1, "the value's name");
        var property = typeof(Models.Data.ClientDataJsonResponse).GetProperty(name) ?? throw source.Fault($"there is no value \"{name}\"");
        property.SetValue(draft.Document, Read(draft, property.PropertyType, source.Text ?? "", source));
    }

    public static object? Read(Draft draft, Type type, string cell, SourceLine line)
    {
        if (type == typeof(string))
            // Quotes keep blanks at the ends
            return SourceLine.Unescape(cell is ['"', .., '"'] ? cell[1..^1] : cell);
        // Stands before the other types so that an empty cell is null for int?, while it is 0 for
        // a plain int.
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return cell.Length == 0 ? null : Read(draft, inner, cell, line);
        if (type.IsEnum)
            return Enum.Parse(type, cell);
        if (type == typeof(bool))
            return cell switch { "" or "no" => false, "yes" => true, _ => throw new FormatException("yes or nothing") };
        // Goes through Draft.Id, not a plain parse, so the cell is resolved with the draft's help.
        if (type == typeof(int))
            return cell.Length == 0 ? 0 : draft.Id(cell, line);
        if (type == typeof(DateTime))
            return SourceDate.Read(cell, line);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            // An empty cell gives an empty list, and "1, 2," gives two items.
            var list = (IList)Activator.CreateInstance(type)!;
            foreach (var item in cell.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                list.Add(Read(draft, type.GetGenericArguments()[0], item, line));
            return list;
        }
        return Convert.ChangeType(cell, type, CultureInfo.InvariantCulture);
    }
}
