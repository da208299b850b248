using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Yearlight.Core.Tests")]
