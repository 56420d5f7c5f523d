namespace Desktop;

/// <summary>
/// Gives the system back the memory that loading a room has left behind, at the first calm moment after it, and fetches
/// some again as the next room comes.
/// </summary>
public sealed class Housekeeper
{
    private const int CALM_TICKS = 15, SMALL_BYTES = 32 << 10;
    private const long BYTES_WORTH_TIDYING = 16 << 20; // any room allocates several times as much

    private int _calmTicks;
    private long _allocatedWhenTidied;
    private bool _isTidy;

    public void Tick()
    {
        if (Graphics.IsWindowCovered && _isTidy) MakeRoom();

        // Tidying stops the game for about a frame: never under a finger, nor while a room's pictures arrive.
        _calmTicks = PictureLoader.IsReady && !Graphics.IsWindowCovered && Input.Touches.IsEmpty ? _calmTicks + 1 : 0;
        if (_calmTicks != CALM_TICKS || GC.GetTotalAllocatedBytes() - _allocatedWhenTidied < BYTES_WORTH_TIDYING) return;
        _allocatedWhenTidied = GC.GetTotalAllocatedBytes();
        _isTidy = true;
        Task.Run(Tidy);
    }

    // The next room is coming. Fresh pages are slow to touch, so workers fetch them before the game needs them.
    private void MakeRoom()
    {
        _isTidy = false;
        NativeHeap.Refill();
        Task.Run(RefillManagedHeap);
    }

    private static void RefillManagedHeap()
    {
        for (int bytes = 0; bytes < BYTES_WORTH_TIDYING; bytes += SMALL_BYTES) GC.KeepAlive(new byte[SMALL_BYTES]);
    }

    private static void Tidy()
    {
        // Any milder collection keeps the gaps in its heap, which are nearly as large as all that lives there.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeHeap.Trim();
    }
}
