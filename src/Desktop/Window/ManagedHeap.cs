namespace Desktop;

/// <summary>The collector's heap: small while a child plays, roomy and undisturbed while a room loads.</summary>
internal static class ManagedHeap
{
    // What the game's thread allocates to save one room and load the next, and the painters until it has done so.
    private const int UNDISTURBED_BYTES = 52 << 20, LARGE_OBJECT_BYTES = 16 << 20;

    // A little less: using it all up would start a collection.
    private const int TOUCHED_BYTES = UNDISTURBED_BYTES - (2 << 20), BLOCK_BYTES = 32 << 10;

    // One worker alone would still be at it when the old room is being saved.
    private static readonly ParallelOptions _touchers = new() { MaxDegreeOfParallelism = 4 };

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
        Parallel.For(0, TOUCHED_BYTES / BLOCK_BYTES, _touchers, static _ => Array.Fill(new byte[BLOCK_BYTES], byte.MaxValue));
        GC.Collect(0);
        PutOffCollecting();
    }

    private static bool PutOffCollecting() =>
        GC.TryStartNoGCRegion(UNDISTURBED_BYTES + LARGE_OBJECT_BYTES, LARGE_OBJECT_BYTES, disallowFullBlockingGC: true);
}
