namespace Desktop;

/// <summary>
/// Keeps the game's memory small. Loading a room leaves much free memory behind, which this class gives back to the system as soon as the
/// game is calm. When the next room is about to load, it gets memory again ahead of time, so that loading doesn't wait for the system.
/// </summary>
public sealed class Housekeeper
{
    private const int CALM_TICKS = 15;
    private const long BYTES_WORTH_TIDYING = 16 << 20; // loading any room allocates several times as much

    private static readonly TimeSpan _longestWait = TimeSpan.FromMilliseconds(25);

    private Task _work = Task.CompletedTask; // what other threads do for this class, one piece after the other
    private int _calmTicks;
    private long _allocatedWhenTidied;
    private bool _isTidy; // memory was given back, and not yet got again

    public Housekeeper() => Graphics.WindowCovered += GetMemoryForNextRoom;

    /// <summary>Call this after each tick of the game.</summary>
    public void Tick()
    {
        if (Graphics.IsWindowCovered) // by a loading screen
        {
            GetMemoryForNextRoom(); // for a room that loads after a pause, during which the event did nothing

            // The old room is saved next. A garbage collection would delay that, so the one that getting memory ends with comes first.
            _work.Wait(_longestWait);
        }

        // Tidying stops the game for about a frame. So it waits until no finger is down and the room's pictures are complete.
        bool isCalm = PictureLoader.IsReady && !Graphics.IsWindowCovered && Input.Touches.IsEmpty;
        _calmTicks = isCalm ? _calmTicks + 1 : 0;
        if (_calmTicks != CALM_TICKS || GC.GetTotalAllocatedBytes() - _allocatedWhenTidied < BYTES_WORTH_TIDYING) return;

        _allocatedWhenTidied = GC.GetTotalAllocatedBytes();
        _isTidy = true;
        RunOnOtherThread(GiveMemoryBack);
    }

    // The window of a paused game is covered too, when another game replaces it. Then no room follows, and the memory would stay unused for
    // as long as the game waits.
    private void GetMemoryForNextRoom()
    {
        if (!_isTidy || Game.Current is { IsPaused: true }) return;
        _isTidy = false;
        NativeHeap.Refill();
        RunOnOtherThread(ManagedHeap.Refill);
    }

    private static void GiveMemoryBack()
    {
        ManagedHeap.Trim();
        NativeHeap.Trim();
    }

    // A child may leave a room while its memory is still being tidied. So each piece of work starts after the one before.
    private void RunOnOtherThread(Action work) => _work = _work.ContinueWith(_ => Guarded.Call(work), TaskScheduler.Default);
}
