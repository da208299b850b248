using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Yearlight.Desktop.Tests")]
[assembly: InternalsVisibleTo("Yearlight.ScreenWalk")]
