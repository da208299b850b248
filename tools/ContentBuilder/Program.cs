using Yearlight.ContentBuilder;

try
{
    return CommandLine.Run(args);
}
catch (Exception error) when (error is ArgumentException or InvalidDataException or IOException or AggregateException)
{
    Console.Error.WriteLine(error.GetBaseException().Message);
    return 1;
}
