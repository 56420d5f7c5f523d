namespace Desktop;

/// <summary>
/// Keeps the game's memory small. Loading a room leaves much free memory behind, which this class gives back to the system as soon as the
/// game is calm. When the next room is about to load, it gets memory again ahead of time, so that loading doesn't wait for the system.
/// </summary>
public sealed class Housekeeper
{
    private const int CALM_TICKS = 15; // half a second, at 30 ticks a second, without a touch; the game then counts as calm
    private const long BYTES_WORTH_TIDYING = 16 << 20; // loading any room allocates several times as much

    private static readonly TimeSpan _longestWaitBeforeSave = TimeSpan.FromMilliseconds(25);

    private Task _work = Task.CompletedTask; // what other threads do for this class, one piece after the other
    private int _calmTicks; // how many there were in a row until now
    private long _allocatedWhenTidied; // bytes that the program had allocated in all when memory was given back last
    private bool _hasGivenBack; // the system has the free memory now, and the next room will need it again

    public Housekeeper() => Graphics.WindowCovered += GetMemoryForNextRoom;

    /// <summary>Call this after each tick of the game.</summary>
    public void Tick()
    {
        bool isLoadingScreenShown = Graphics.IsWindowCovered;
        if (isLoadingScreenShown)
        {
            GetMemoryForNextRoom(); // normally, WindowCovered has done this; but if it came during a pause, it had no effect

            // Getting memory ends with a garbage collection. If possible, that is over before the old room is saved.
            _work.Wait(_longestWaitBeforeSave);
        }

        // Giving memory back stops the game for about a frame. So no finger may be down, and the room's pictures must be complete.
        bool isCalm = PictureLoader.IsReady && !isLoadingScreenShown && Input.Touches.IsEmpty;
        _calmTicks = isCalm ? _calmTicks + 1 : 0;
        bool hasJustCalmedDown = _calmTicks == CALM_TICKS; // in a single tick, however long the calm lasts
        if (hasJustCalmedDown) GiveMemoryBackIfWorthwhile();
    }

    private void GiveMemoryBackIfWorthwhile()
    {
        if (GC.GetTotalAllocatedBytes() - _allocatedWhenTidied < BYTES_WORTH_TIDYING) return;
        _allocatedWhenTidied = GC.GetTotalAllocatedBytes();
        _hasGivenBack = true;
        RunOnOtherThread(GiveMemoryBack);
    }

    // Does nothing in a paused game. When another game replaces a game, its window is covered as well, but no room is loaded next, and the
    // memory would stay unused for as long as the game waits.
    private void GetMemoryForNextRoom()
    {
        if (!_hasGivenBack || Game.Current is { IsPaused: true }) return;
        _hasGivenBack = false;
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
