Console.WriteLine("Holmward");
