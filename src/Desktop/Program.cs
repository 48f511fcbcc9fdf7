System.Console.WriteLine("halvo");
