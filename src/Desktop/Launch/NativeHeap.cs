using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// The C library's heap, in which pictures are painted and the driver keeps its textures. Left alone, Linux's keeps for ever
/// the most that they once took, and that for each thread. Other systems give it back by themselves.
/// </summary>
public static unsafe class NativeHeap
{
    private const int M_TRIM_THRESHOLD = -1;
    private const int M_MMAP_THRESHOLD = -3;
    private const int M_ARENA_MAX = -8;

    // Not lower: fresh memory is slow to touch, and a place's pictures fit into what those of the last one left.
    private const int LARGE_BYTES = 4 << 20;
    private const int SPARE_BYTES = 64 << 20;
    private const int REFILL_BYTES = 32 << 20;
    private const int BLOCK_BYTES = 128 << 10;

    /// <summary>
    /// Has all threads share one heap (<see cref="OneHeap"/>), so that a texture can take the room in which another was painted.
    /// </summary>
    public static void Arrange()
    {
        var setOption = (delegate* unmanaged[Cdecl]<int, int, int>)CLibrary.Function("mallopt");
        if (setOption is null) return;
        setOption(M_ARENA_MAX, 1);
        setOption(M_MMAP_THRESHOLD, LARGE_BYTES);
        setOption(M_TRIM_THRESHOLD, SPARE_BYTES);
    }

    /// <summary>Gives its free pages back to the system.</summary>
    internal static void Trim()
    {
        var trim = (delegate* unmanaged[Cdecl]<nuint, int>)CLibrary.Function("malloc_trim");
        if (trim is not null) trim(0);
    }

    /// <summary>
    /// Takes such pages back for a room's textures: a worker touches them, which the driver would else do on the game's
    /// thread. To be called there, for a thread that is older than <see cref="Arrange"/> may have left a heap of its own.
    /// </summary>
    internal static void Refill()
    {
        var blocks = new nint[REFILL_BYTES / BLOCK_BYTES];
        for (int i = 0; i < blocks.Length; i++) blocks[i] = (nint)NativeMemory.Alloc(BLOCK_BYTES);
        Task.Run(() =>
        {
            foreach (nint block in blocks)
            {
                NativeMemory.Clear((void*)block, BLOCK_BYTES);
                NativeMemory.Free((void*)block);
            }
        });
    }
}
