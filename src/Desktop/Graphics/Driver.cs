using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>What Raylib does not offer of the graphics driver behind the open window.</summary>
internal static unsafe class Driver
{
    private const uint GL_RENDERER = 0x1F01;
    private const uint GL_TEXTURE_2D = 0x0DE1;
    private const uint GL_TEXTURE_MAX_LEVEL = 0x813D;
    private const uint GL_RGBA8 = 0x8058;
    private const uint GL_RGBA = 0x1908;
    private const uint GL_UNSIGNED_BYTE = 0x1401;

    private static readonly string[] _softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render"];

    private static readonly nint _openGl =
        NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "opengl32.dll" : "libGL.so.1", out nint library) ? library : 0;

    /// <summary>Whether the processor draws in place of a card, as under a virtual screen.</summary>
    public static bool IsSoftware => RendererName() is { } name && _softwareRenderers.Any(name.Contains);

    /// <summary>
    /// A new texture of these mip levels, largest first; none where the driver is out of reach. Raylib does not say ahead how
    /// many will come, so that the driver makes room for one, and then again for all.
    /// </summary>
    public static uint? CreateTexture(int width, int height, int mipCount, ByteColor* levels)
    {
        if (_openGl == 0) return null;
        var generate = (delegate* unmanaged<int, uint*, void>)Function("glGenTextures");
        var setParameter = (delegate* unmanaged<uint, uint, int, void>)Function("glTexParameteri");
        var upload = (delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void>)Function("glTexImage2D");

        uint texture;
        generate(1, &texture);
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

    /// <summary>Lets the driver drop its shader compiler and the megabytes of its library. It comes back if needed.</summary>
    public static void ReleaseCompiler()
    {
        if (_openGl != 0 && NativeLibrary.TryGetExport(_openGl, "glReleaseShaderCompiler", out nint release))
            ((delegate* unmanaged<void>)release)();
    }

    private static string? RendererName() =>
        _openGl == 0 ? null : Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)Function("glGetString"))(GL_RENDERER));

    private static nint Function(string name) => NativeLibrary.GetExport(_openGl, name);
}
