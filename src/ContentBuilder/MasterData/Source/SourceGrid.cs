/*
 * Turns the lines below a grid's heading into rows of cells, handing each letter to the caller's
 * function together with its line, so that a fault names the row it stands in.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>Reads cells drawn as letters, one line a row; blanks between them are ignored.</summary>
public static class SourceGrid
{
    public static List<List<T>> Read<T>(SourceLine grid, Func<char, SourceLine, T> cell)
    {
        var rows = grid.Below.Select(line => line.Content.Where(letter => letter != ' ').Select(letter => cell(letter, line)).ToList()).ToList();
        if (rows.Count == 0)
            throw grid.Fault("a grid is missing below");
        // The first row sets the width: after "x.x", a row "x." has two letters and is the one
        // reported.
        if (grid.Below.FirstOrDefault(line => line.Content.Count(letter => letter != ' ') != rows[0].Count) is { } uneven)
            throw uneven.Fault("the rows of a grid have the same length");
        return rows;
    }

    /// <summary>"x" is covered, "." is not.</summary>
    public static List<List<bool>> Covered(SourceLine grid) => Read(grid, (letter, line) => letter switch
    {
        'x' => true,
        '.' => false,
        _ => throw line.Fault($"\"{letter}\" is neither \"x\" nor \".\""),
    });
}
