using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Yearlight.Desktop.Devices;

/// <summary>The few calls of the window library that its wrapper does not pass on.</summary>
internal static unsafe partial class Sdl
{
    private const string Library = "SDL2";

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, Event*, int> filter, nint state);

    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, Event*, int> filter, nint state);

    [LibraryImport(Library, EntryPoint = "SDL_GetNumTouchDevices")]
    public static partial int CountTouchDevices();

    [LibraryImport(Library, EntryPoint = "SDL_StartTextInput")]
    public static partial void StartTextInput();

    [LibraryImport(Library, EntryPoint = "SDL_StopTextInput")]
    public static partial void StopTextInput();

    [LibraryImport(Library, EntryPoint = "SDL_SetTextInputRect")]
    public static partial void SetTextInputPlace(in Rectangle place);

    [LibraryImport(Library, EntryPoint = "SDL_DisableScreenSaver")]
    public static partial void DisableScreenSaver();

    [LibraryImport(Library, EntryPoint = "SDL_EnableScreenSaver")]
    public static partial void EnableScreenSaver();

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetClipboardText(string text);

    public static string ClipboardText()
    {
        nint text = GetClipboardText();
        string copy = Marshal.PtrToStringUTF8(text) ?? "";
        Free(text);
        return copy;
    }

    /// <param name="pixels">Red, green, blue and cover, a square of this side.</param>
    public static void SetWindowIcon(nint window, byte[] pixels, int side)
    {
        fixed (byte* first = pixels)
        {
            nint surface = CreateSurface(first, side, side, 32, side * 4, 0x000000ff, 0x0000ff00, 0x00ff0000, 0xff000000);
            SetWindowIcon(window, surface);
            FreeSurface(surface);
        }
    }

    /// <summary>Shows an error in a window of its own and waits until it is closed, where the system can do that.</summary>
    public static void TryShowMessage(string title, string text)
    {
        const uint error = 0x10;
        try
        {
            _ = ShowMessage(error, title, text, 0);
        }
        catch (TypeLoadException)
        {
            // The window library itself is missing.
        }
    }

    /// <summary>What draws the windows: "x11", "windows" …; "offscreen" or "dummy" where there is no screen.</summary>
    public static string? VideoDriver() => Marshal.PtrToStringUTF8(GetVideoDriver());

    public static bool IsMinimised(nint window) => (GetWindowFlags(window) & 0x40) != 0;

    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int ShowMessage(uint kind, string title, string text, nint window);

    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint GetVideoDriver();

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    private static partial uint GetWindowFlags(nint window);

    /// <summary>Of the screen on which a window stands.</summary>
    public static IEnumerable<int> RefreshRates(nint window)
    {
        int screen = ScreenOf(window);
        return Enumerable.Range(0, Math.Max(0, CountScreenModes(screen))).Select(mode => GetScreenMode(screen, mode, out ScreenMode found) == 0 ? found.RefreshRate : 0);
    }

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowDisplayIndex")]
    private static partial int ScreenOf(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_GetNumDisplayModes")]
    private static partial int CountScreenModes(int screen);

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayMode")]
    private static partial int GetScreenMode(int screen, int mode, out ScreenMode found);

    [LibraryImport(Library, EntryPoint = "SDL_CreateRGBSurfaceFrom")]
    private static partial nint CreateSurface(byte* pixels, int width, int height, int depth, int pitch, uint red, uint green, uint blue, uint alpha);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowIcon")]
    private static partial void SetWindowIcon(nint window, nint surface);

    [LibraryImport(Library, EntryPoint = "SDL_FreeSurface")]
    private static partial void FreeSurface(nint surface);

    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    private static partial nint GetClipboardText();

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    private static partial void Free(nint memory);

    [ModuleInitializer]
    internal static void FindLibrary() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, static (name, assembly, search) =>
        name == Library ? NativeLibrary.Load(FileName, assembly, search) : 0);

    private static string FileName =>
        OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";

    public enum EventType : uint
    {
        Window = 0x200,
        MouseMotion = 0x400,
        MouseDown = 0x401,
        MouseUp = 0x402,
        FingerDown = 0x700,
        FingerUp = 0x701,
        FingerMotion = 0x702,
    }

    public const byte FocusLost = 13;

    public readonly record struct Rectangle(int X, int Y, int Width, int Height);

    private readonly record struct ScreenMode(uint Format, int Width, int Height, int RefreshRate, nint DriverData);

    /// <summary>The parts of an event that are read here, where the library puts them.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 56)]
    public struct Event
    {
        [FieldOffset(0)] public EventType Type;
        [FieldOffset(12)] public byte WindowEvent;
        [FieldOffset(16)] public byte MouseButton;
        [FieldOffset(20)] public int MouseX;
        [FieldOffset(24)] public int MouseY;
        [FieldOffset(16)] public long Finger;
        [FieldOffset(24)] public float FingerX;
        [FieldOffset(28)] public float FingerY;
        [FieldOffset(40)] public float Pressure;
    }
}
