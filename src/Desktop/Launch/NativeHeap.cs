using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>The C library's heap, in which pictures are painted and the driver keeps its textures.</summary>
public static unsafe class NativeHeap
{
    private const int M_TRIM_THRESHOLD = -1, M_MMAP_THRESHOLD = -3;

    // Not lower: fresh memory is slow to touch, and a place's pictures fit into what those of the last one left.
    private const int LARGE_BYTES = 4 << 20, SPARE_BYTES = 64 << 20;

    /// <summary>Left alone, Linux's keeps for ever what the largest pictures once took, and that for each worker.</summary>
    public static void ReturnLargeBlocks()
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out var libc)) return;
        if (!NativeLibrary.TryGetExport(libc, "mallopt", out var export)) return;
        var setOption = (delegate* unmanaged[Cdecl]<int, int, int>)export;
        setOption(M_MMAP_THRESHOLD, LARGE_BYTES);
        setOption(M_TRIM_THRESHOLD, SPARE_BYTES);
    }
}
