using System;
using Halvo.Desktop.Bench;

if (args.Length > 0 && args[0] == "bench") return Benches.Run(args[1..]);
Console.WriteLine("halvo");
return 0;
