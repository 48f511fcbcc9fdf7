/*
 * Finds the benches by reflection, sorts them by name and runs those named in the arguments, or
 * all if none is named. Unknown names are reported but do not stop the others; their number is the
 * exit code.
 */
using System;
using System.Linq;
using Bench;

// IsClass leaves out the interface itself. A bench needs a constructor without parameters.
var benches = typeof(IBench).Assembly.GetTypes()
    .Where(type => typeof(IBench).IsAssignableFrom(type) && type.IsClass)
    .Select(type => (IBench)Activator.CreateInstance(type)!)
    .OrderBy(bench => bench.Name, StringComparer.Ordinal)
    .ToList();
if (args.Contains("--help"))
{
    Console.WriteLine("./bench [NAME ...] measures what runs in every frame. Without a name it measures everything, which takes long. --list names the benches.");
    return 0;
}
if (args.Contains("--list"))
{
    foreach (var bench in benches) Console.WriteLine(bench.Name);
    return 0;
}
// Arguments that begin with a dash or a digit are passed over, not reported as unknown.
var names = args.Where(argument => !argument.StartsWith('-') && !char.IsDigit(argument[0])).ToList();
var unknown = names.Where(name => benches.All(bench => bench.Name != name)).ToList();
foreach (var name in unknown) Console.Error.WriteLine($"There is no bench {name}.");
foreach (var bench in benches.Where(bench => names.Count == 0 || names.Contains(bench.Name)))
{
    var table = new Table(bench.Name);
    bench.Run(table);
    table.Print();
}
return unknown.Count;
