global using Yearlight.Platform;
