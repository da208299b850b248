using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Yearlight.Desktop.Tests")]
