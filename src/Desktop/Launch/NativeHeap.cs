using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Controls the heap of Linux's C library, in which pictures are painted and the graphics driver keeps its textures. By default that
/// library has a heap for each thread, and never gives back the memory that one of them has once used. On other systems these
/// methods, except <see cref="Refill"/>, do nothing, because their heaps shrink by themselves.
/// </summary>
public static unsafe class NativeHeap
{
    // The options of "mallopt", with their values in glibc's malloc.h.
    private const int M_TRIM_THRESHOLD = -1;
    private const int M_MMAP_THRESHOLD = -3;
    private const int M_ARENA_MAX = -8;

    // Blocks of this size and more bypass the heap, and go back to the system at once. With a lower limit, the pictures of each place
    // would get fresh memory, which is slow to use for the first time, and not that of the last place's pictures.
    private const int LARGE_BLOCK_BYTES = 4 << 20;

    private const int MOST_FREE_BYTES = 64 << 20; // what is free at the end of the heap beyond this goes back to the system

    private const int REFILL_BYTES = 32 << 20;
    private const int REFILL_BLOCK_BYTES = 128 << 10;

    /// <summary>
    /// Makes all threads share one heap, so that a texture can use the memory in which another was painted. Call it at the start of the
    /// program, after <see cref="OneHeap.RestartIfNeeded"/>.
    /// </summary>
    public static void Configure()
    {
        var setOption = (delegate* unmanaged[Cdecl]<int, int, int>)CLibrary.AddressOf("mallopt");
        if (setOption is null) return;
        setOption(M_ARENA_MAX, 1);
        setOption(M_MMAP_THRESHOLD, LARGE_BLOCK_BYTES);
        setOption(M_TRIM_THRESHOLD, MOST_FREE_BYTES);
    }

    /// <summary>Gives the free memory of the heap back to the system.</summary>
    internal static void Trim()
    {
        var trim = (delegate* unmanaged[Cdecl]<nuint, int>)CLibrary.AddressOf("malloc_trim");
        if (trim is not null) trim(0);
    }

    /// <summary>
    /// Gets memory from the system again for the textures of the next room. The system hands a page out when it is first written to,
    /// which is slow, so another thread does that, and not the graphics driver on the game's thread.
    /// </summary>
    /// <remarks>
    /// Call it on the game's thread, because the blocks have to come from the heap that the driver will use. A thread that is older
    /// than the call of <see cref="Configure"/> may still have a heap of its own.
    /// </remarks>
    internal static void Refill()
    {
        var blocks = new nint[REFILL_BYTES / REFILL_BLOCK_BYTES];
        for (int i = 0; i < blocks.Length; i++) blocks[i] = (nint)NativeMemory.Alloc(REFILL_BLOCK_BYTES);
        Task.Run(() =>
        {
            foreach (nint block in blocks)
            {
                NativeMemory.Clear((void*)block, REFILL_BLOCK_BYTES);
                NativeMemory.Free((void*)block);
            }
        });
    }
}
