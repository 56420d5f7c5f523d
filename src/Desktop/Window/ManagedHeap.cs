namespace Desktop;

/// <summary>
/// Controls the heap of .NET's garbage collector: small while a child plays, and large and without collections while a room loads. Nearly
/// all that is allocated while a room loads stays in use, so a collection then would take long and free nothing.
/// </summary>
/// <remarks>
/// <see cref="Refill"/> puts off collections. They begin again when the room has allocated as much as it was given, or with the next
/// <see cref="Trim"/>: any collection that is asked for ends the time without them.
/// </remarks>
internal static class ManagedHeap
{
    // How much can be allocated before the collector runs again. A change of rooms needs this much, with its pictures and sounds. Objects
    // of 85,000 bytes and more are large, and have a heap of their own.
    private const int SMALL_OBJECT_BYTES = 96 << 20;
    private const int LARGE_OBJECT_BYTES = 32 << 20;

    // The part of SMALL_OBJECT_BYTES that is written to ahead of time. The room uses it before its things have started.
    private const int PREPARED_BYTES = 50 << 20;
    private const int BLOCK_BYTES = 32 << 10; // a small object

    // A single thread would not be finished when the old room is saved.
    private static readonly ParallelOptions _fourThreads = new() { MaxDegreeOfParallelism = 4 };

    /// <summary>Gives free memory back to the system. The collector then works as usual again.</summary>
    public static void Trim()
    {
        // Moves the new room's objects into an older generation. Otherwise the first collection of the next change would do that, while
        // the child waits.
        GC.Collect(1);

        // Milder collections keep the free gaps between objects, which are nearly as large as the objects together.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>
    /// Gets memory from the system for the next room, and puts off garbage collections until the room has used it. Call this once after
    /// each <see cref="Trim"/>: .NET throws an exception if collections are put off already.
    /// </summary>
    public static void Refill()
    {
        // The system hands memory out when it is first written to, which is slow. So other threads fill blocks of it before the room needs
        // them. Without collections meanwhile, each block gets new memory, and not that of the block before.
        if (!PutOffCollections()) return;
        Parallel.For(0, PREPARED_BYTES / BLOCK_BYTES, _fourThreads, static _ => Array.Fill(new byte[BLOCK_BYTES], byte.MaxValue));

        GC.Collect(0); // frees the blocks for the room, and ends the time without collections
        PutOffCollections();
    }

    /// <summary>
    /// Stops garbage collections until <see cref="SMALL_OBJECT_BYTES"/> or <see cref="LARGE_OBJECT_BYTES"/> were allocated.
    /// </summary>
    /// <returns>False if the system hasn't got enough memory.</returns>
    private static bool PutOffCollections() => GC.TryStartNoGCRegion(
        totalSize: SMALL_OBJECT_BYTES + LARGE_OBJECT_BYTES, lohSize: LARGE_OBJECT_BYTES, disallowFullBlockingGC: true);
}
