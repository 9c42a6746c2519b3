System.Console.Error.WriteLine("There is nothing here yet.");
return 1;
