Console.WriteLine("Lantern Isles");
