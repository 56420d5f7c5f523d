namespace Desktop;

/// <summary>
/// Gives the system back the memory that loading a room has left behind, at the first calm moment after it, and fetches
/// some again as the next room comes.
/// </summary>
public sealed class Housekeeper
{
    private const int CALM_TICKS = 15;
    private const long BYTES_WORTH_TIDYING = 16 << 20; // any room allocates several times as much

    private static readonly TimeSpan _patience = TimeSpan.FromMilliseconds(25);

    private Task _chores = Task.CompletedTask;
    private int _calmTicks;
    private long _allocatedWhenTidied;
    private bool _isTidy;

    public Housekeeper() => Graphics.WindowCovered += MakeRoom;

    public void Tick()
    {
        if (Graphics.IsWindowCovered)
        {
            MakeRoom(); // for one that comes after a pause

            // The old room is saved next, which a collection would hold up for longer than now, when there is little to keep.
            _chores.Wait(_patience);
        }

        // Tidying stops the game for about a frame: never under a finger, nor while a room's pictures arrive.
        _calmTicks = PictureLoader.IsReady && !Graphics.IsWindowCovered && Input.Touches.IsEmpty ? _calmTicks + 1 : 0;
        if (_calmTicks != CALM_TICKS || GC.GetTotalAllocatedBytes() - _allocatedWhenTidied < BYTES_WORTH_TIDYING) return;
        _allocatedWhenTidied = GC.GetTotalAllocatedBytes();
        _isTidy = true;
        HandToWorker(Tidy);
    }

    // The next room is coming. Fresh pages are slow to touch, so workers fetch them before the game needs them. A game that is put
    // aside covers its window, too, and would keep them for as long as it waits.
    private void MakeRoom()
    {
        if (!_isTidy || Game.Current is { IsPaused: true }) return;
        _isTidy = false;
        NativeHeap.Refill();
        HandToWorker(ManagedHeap.Refill);
    }

    // One after the other: a room may be left again before its tidying is done.
    private void HandToWorker(Action chore) => _chores = _chores.ContinueWith(_ => Guarded.Call(chore), TaskScheduler.Default);

    private static void Tidy()
    {
        ManagedHeap.Trim();
        NativeHeap.Trim();
    }
}
