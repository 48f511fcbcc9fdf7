using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Reflection;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// A master table written as rows of cells below the names of its columns. A column "key" names the row for other
/// sources, "reward" fills the product, "picture" says what is drawn for it; without "id" the rows are numbered.
/// </summary>
public sealed class SourceTable(Draft draft, SourceLine table)
{
    /// <summary>Tells the names of the rows, so that every source can use them.</summary>
    public void Declare()
    {
        if (table.Below.Count == 0 || Cells(table.Below[0]) is not { } columns || !columns.Contains("key"))
            return;
        foreach (var line in table.Below.Skip(1))
            if (Cells(line) is { } cells && cells.Length == columns.Length && cells[columns.IndexOf("key")] is { Length: > 0 } key)
                draft.Name(key, line.ToInt(cells[columns.IndexOf("id")]), line);
    }

    public void Read(object document)
    {
        string name = table.Word(1, "the name of the table");
        var property = document.GetType().GetProperty(name) ?? throw table.Fault($"there is no table \"{name}\"");
        var rows = (IList)property.GetValue(document)!;
        var type = property.PropertyType.GetGenericArguments()[0];
        if (table.Below.Count == 0)
            return;
        string[] columns = Cells(table.Below[0]);
        foreach (var line in table.Below.Skip(1))
        {
            object row = Activator.CreateInstance(type)!;
            type.GetProperty("id")?.SetValue(row, Convert.ChangeType(rows.Count + 1, type.GetProperty("id")!.PropertyType));
            string[] cells = Cells(line);
            if (cells.Length != columns.Length)
                throw line.Fault($"{cells.Length} cells instead of {columns.Length}");
            for (int i = 0; i < cells.Length; i++)
                Put(row, columns[i], cells[i], line);
            typeof(Draft).GetMethod(nameof(Draft.Add))!.MakeGenericMethod(type).Invoke(draft, [rows, row, line]);
        }
    }

    void Put(object row, string column, string cell, SourceLine line)
    {
        if (column == "reward")
            Rewards.Put(draft, row, cell, line);
        else if (column != "key" && column != "picture")
        {
            var property = row.GetType().GetProperty(column) ?? throw table.Below[0].Fault($"{row.GetType().Name} has no \"{column}\"");
            try
            {
                property.SetValue(row, Value(property.PropertyType, cell, line));
            }
            catch (Exception error) when (error is FormatException or ArgumentException or OverflowException)
            {
                throw line.Fault($"\"{cell}\" does not fit {column}: {error.Message}");
            }
        }
        else if (column == "picture" && cell.Length > 0)
            draft.Pictures.Add((table.Option("bundle") ?? throw table.Fault("\"bundle=\" is missing"),
                string.Format(table.Option("file") ?? throw table.Fault("\"file=\" is missing"), row.GetType().GetProperty("id")!.GetValue(row)), cell, line));
    }

    object? Value(Type type, string cell, SourceLine line)
    {
        if (type == typeof(string))
            // Quotes keep blanks at the ends
            return SourceLine.Unescape(cell is ['"', .., '"'] ? cell[1..^1] : cell);
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return cell.Length == 0 ? null : Value(inner, cell, line);
        if (type.IsEnum)
            return Enum.Parse(type, cell);
        if (type == typeof(bool))
            return cell switch { "" or "no" => false, "yes" => true, _ => throw new FormatException("yes or nothing") };
        if (type == typeof(int))
            return cell.Length == 0 ? 0 : draft.Id(cell, line);
        if (type == typeof(DateTime))
            return SourceDate.Read(cell, line);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            var list = (IList)Activator.CreateInstance(type)!;
            foreach (string item in cell.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                list.Add(Value(type.GetGenericArguments()[0], item, line));
            return list;
        }
        return Convert.ChangeType(cell, type, CultureInfo.InvariantCulture);
    }

    static string[] Cells(SourceLine line) => line.Content.Split('|', StringSplitOptions.TrimEntries);
}
