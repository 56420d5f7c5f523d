using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>What Raylib does not tell about the graphics driver behind the open window.</summary>
internal static unsafe class Driver
{
    private const uint GL_RENDERER = 0x1F01;

    private static readonly string[] _softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render"];

    /// <summary>Whether the processor draws in place of a card, as under a virtual screen.</summary>
    public static bool IsSoftware => RendererName() is { } name && _softwareRenderers.Any(name.Contains);

    private static string? RendererName()
    {
        string library = OperatingSystem.IsWindows() ? "opengl32.dll" : "libGL.so.1";
        if (!NativeLibrary.TryLoad(library, out nint openGl)) return null;
        var getString = (delegate* unmanaged<uint, nint>)NativeLibrary.GetExport(openGl, "glGetString");
        return Marshal.PtrToStringUTF8(getString(GL_RENDERER));
    }
}
