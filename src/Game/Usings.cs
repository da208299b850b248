global using System.Numerics;
global using Yearlight.Core.Numerics;
global using Yearlight.Platform;
global using Yearlight.Platform.Assets;
global using Yearlight.Platform.Clips;
global using Yearlight.Platform.Drawing;
global using Yearlight.Platform.Objects;
