using System.Collections.Generic;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>Sources name rows of other sources, so what is named is read first, whatever file it stands in.</summary>
public static class SourceOrder
{
    /// <param name="kinds">The first words of lines, in the order in which they are to be read.</param>
    public static List<SourceLine> Read(IEnumerable<(string File, string Name)> files, List<string> kinds, ICollection<string> faults)
    {
        var lines = new List<SourceLine>();
        foreach (var (file, name) in files)
            try
            {
                lines.AddRange(SourceFile.Read(file, name).Select(line => line.Read()));
            }
            catch (SourceFault fault)
            {
                faults.Add(fault.Message);
            }
        foreach (var line in lines.Where(line => !kinds.Contains(line.Kind)))
            faults.Add(line.Fault($"\"{line.Kind}\" is nothing that the master data is made of").Message);
        return [.. lines.Where(line => kinds.Contains(line.Kind)).OrderBy(line => kinds.IndexOf(line.Kind))];
    }
}
