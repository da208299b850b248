using Yearlight.ContentBuilder;

try
{
    return CommandLine.Run(args);
}
catch (Exception error) when (Cause(error) is ArgumentException or FormatException or InvalidDataException or IOException or OutOfMemoryException or AggregateException)
{
    // Several parts may have failed side by side, often for the same reason.
    IEnumerable<Exception> causes = Cause(error) is AggregateException all ? all.Flatten().InnerExceptions : [error];
    foreach (string text in causes.Select(Cause).Select(Tell).Distinct()) Console.Error.WriteLine(text);
    return 1;
}

// A file that is read once for all, such as the theme, fails inside the type that reads it.
static Exception Cause(Exception error) => error is TypeInitializationException { InnerException: { } cause } ? Cause(cause) : error;

static string Tell(Exception cause) => cause is OutOfMemoryException
    ? "There is too little memory: drawing everything takes up to 3 GB. What is finished stays, and the next start goes on from there."
    : cause.Message;
