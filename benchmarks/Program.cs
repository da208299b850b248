System.Console.WriteLine("岁灯 YEARLIGHT");
