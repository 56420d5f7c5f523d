using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Calls the OpenGL driver of the open window directly, for what Raylib doesn't offer. Without the driver's library, as on macOS, these
/// calls do nothing or return null, and the game does without.
/// </summary>
internal static unsafe class Driver
{
    // The values of these constants are OpenGL's.
    private const uint GL_RENDERER = 0x1F01;
    private const uint GL_TEXTURE_2D = 0x0DE1;
    private const uint GL_TEXTURE_MAX_LEVEL = 0x813D;
    private const uint GL_RGBA8 = 0x8058;
    private const uint GL_RGBA = 0x1908;
    private const uint GL_UNSIGNED_BYTE = 0x1401;

    private static readonly string[] _softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render"];

    private static readonly nint _library =
        NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "opengl32.dll" : "libGL.so.1", out nint library) ? library : 0;

    /// <summary>Whether the processor does the drawing, as on a computer without a graphics card.</summary>
    public static bool IsSoftware => RendererName() is { } name && _softwareRenderers.Any(name.Contains);

    /// <summary>Creates a texture with all its mip levels, and returns its number; or null without the driver's library.</summary>
    /// <remarks>
    /// Raylib doesn't tell the driver how many levels a texture has. The driver then allocates memory for one level, and later again
    /// for all of them.
    /// </remarks>
    /// <param name="levels">The pixels of all levels, largest first.</param>
    public static uint? CreateTexture(int width, int height, int mipCount, ByteColor* levels)
    {
        if (_library == 0) return null;
        var generateTextures = (delegate* unmanaged<int, uint*, void>)FindFunction("glGenTextures");
        var setParameter = (delegate* unmanaged<uint, uint, int, void>)FindFunction("glTexParameteri");
        // Takes: target, level, format on the card, width, height, border, format of the pixels, type of their parts, pixels.
        var upload = (delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void>)FindFunction("glTexImage2D");

        uint texture;
        generateTextures(1, &texture);
        Rlgl.EnableTexture(texture);
        setParameter(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, mipCount - 1);
        for (int level = 0; level < mipCount; level++)
        {
            upload(GL_TEXTURE_2D, level, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, levels);
            levels += width * height;
            width = Math.Max(1, width / 2);
            height = Math.Max(1, height / 2);
        }

        Rlgl.DisableTexture();
        return texture;
    }

    /// <summary>Frees the driver's shader compiler, which takes some megabytes. The driver loads it again if it is needed.</summary>
    public static void ReleaseCompiler()
    {
        if (_library != 0 && NativeLibrary.TryGetExport(_library, "glReleaseShaderCompiler", out nint release))
            ((delegate* unmanaged<void>)release)();
    }

    private static string? RendererName()
    {
        if (_library == 0) return null;
        var getString = (delegate* unmanaged<uint, nint>)FindFunction("glGetString");
        return Marshal.PtrToStringUTF8(getString(GL_RENDERER));
    }

    private static nint FindFunction(string name) => NativeLibrary.GetExport(_library, name);
}
