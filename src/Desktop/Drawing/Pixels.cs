namespace Yearlight.Desktop.Drawing;

/// <summary>A read picture: red, green, blue and cover of 8 bits each, row by row.</summary>
internal readonly record struct Pixels(int Width, int Height, byte[] Data);
