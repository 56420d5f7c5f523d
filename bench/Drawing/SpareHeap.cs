using System.Runtime.InteropServices;

namespace Bench;

/// <summary>Keeps Linux's C heap from giving back between two frames what a software renderer needs in each.</summary>
/// <remarks>
/// Other threads than the first may have a heap of 64 MB pieces. If the renderer's memory reaches into a further piece, that
/// is unmapped after every frame and touched anew in the next, which takes ten times as long as the drawing.
/// </remarks>
internal static partial class SpareHeap
{
    private const int M_TOP_PAD = -2, KEPT_BYTES = 256 << 20, USUAL_BYTES = 128 << 10;

    public static void Keep() => SetPadding(KEPT_BYTES);

    public static void LetGo() => SetPadding(USUAL_BYTES);

    private static void SetPadding(int bytes)
    {
        if (OperatingSystem.IsLinux()) SetOption(M_TOP_PAD, bytes);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
