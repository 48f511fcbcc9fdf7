using System;
using System.Collections;
using System.Linq;
using System.Text.RegularExpressions;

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
        var name = table.Word(1, "the name of the table");
        var property = document.GetType().GetProperty(name) ?? throw table.Fault($"there is no table \"{name}\"");
        var rows = (IList)property.GetValue(document)!;
        var type = property.PropertyType.GetGenericArguments()[0];
        if (table.Below.Count == 0)
            return;
        var columns = Cells(table.Below[0]);
        foreach (var line in table.Below.Skip(1))
        {
            var row = Activator.CreateInstance(type)!;
            type.GetProperty("id")?.SetValue(row, Convert.ChangeType(rows.Count + 1, type.GetProperty("id")!.PropertyType));
            var cells = Cells(line);
            if (cells.Length != columns.Length)
                throw line.Fault($"{cells.Length} cells instead of {columns.Length}");
            for (var i = 0; i < cells.Length; i++)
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
                property.SetValue(row, SourceValue.Read(draft, property.PropertyType, cell, line));
            }
            catch (Exception error) when (error is FormatException or ArgumentException or OverflowException)
            {
                throw line.Fault($"\"{cell}\" does not fit {column}: {error.Message}");
            }
        }
        else if (column == "picture" && cell.Length > 0)
            draft.Pictures.Add((Name("bundle", row), Name("file", row), cell, line));
    }

    /// <summary>Options like "file=icon_item_{id}" name a picture after its row.</summary>
    string Name(string option, object row) =>
        Regex.Replace(table.Option(option) ?? throw table.Fault($"\"{option}=\" is missing"), @"\{(\w+)\}",
            match => row.GetType().GetProperty(match.Groups[1].Value)?.GetValue(row)?.ToString()
                ?? throw table.Fault($"\"{match.Value}\" is no column before \"picture\""));

    static string[] Cells(SourceLine line) => line.Content.Split('|', StringSplitOptions.TrimEntries);
}
