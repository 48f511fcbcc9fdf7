System.Console.WriteLine("content-builder");
