namespace Desktop;

/// <summary>The collector's heap: small while a child plays, roomy and undisturbed while a room loads.</summary>
internal static class ManagedHeap
{
    // About what the game's thread allocates to save one room and load the next, and that with the first of its pictures.
    private const int TOUCHED_BYTES = 24 << 20, UNDISTURBED_BYTES = 40 << 20;
    private const int LARGE_OBJECT_BYTES = 16 << 20, BLOCK_BYTES = 32 << 10;

    /// <summary>Gives its free pages back to the system, and ends what <see cref="Refill"/> began.</summary>
    public static void Trim()
    {
        // Any milder collection keeps the gaps in its heap, which are nearly as large as all that lives there.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>
    /// Takes such pages back, touches them, and puts off collecting until a room has been built in them: nearly all that is
    /// made meanwhile lives on, so a collection would be long and free nothing. Only once after each <see cref="Trim"/>.
    /// </summary>
    public static void Refill()
    {
        if (!PutOffCollecting()) return; // or the same few pages would be touched over and over
        for (int bytes = 0; bytes < TOUCHED_BYTES; bytes += BLOCK_BYTES) Array.Fill(new byte[BLOCK_BYTES], byte.MaxValue);
        GC.Collect(0);
        PutOffCollecting();
    }

    private static bool PutOffCollecting() =>
        GC.TryStartNoGCRegion(UNDISTURBED_BYTES + LARGE_OBJECT_BYTES, LARGE_OBJECT_BYTES, disallowFullBlockingGC: true);
}
