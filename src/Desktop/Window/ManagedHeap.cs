namespace Desktop;

/// <summary>The collector's heap: small while a child plays, roomy and undisturbed while a room loads.</summary>
internal static class ManagedHeap
{
    // What a whole change allocates, the parsing of its pictures and the making of its sounds included.
    private const int UNDISTURBED_BYTES = 96 << 20;
    private const int LARGE_OBJECT_BYTES = 32 << 20;

    // What of it is used by the time that the new room's things have started.
    private const int TOUCHED_BYTES = 50 << 20;
    private const int BLOCK_BYTES = 32 << 10;

    // One worker alone would still be at it when the old room is being saved.
    private static readonly ParallelOptions _touchers = new() { MaxDegreeOfParallelism = 4 };

    /// <summary>Gives its free pages back to the system, and ends what <see cref="Refill"/> began.</summary>
    public static void Trim()
    {
        // What a room is made of survives here, and not only in the first collection of the next change, while the child waits.
        GC.Collect(1);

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
