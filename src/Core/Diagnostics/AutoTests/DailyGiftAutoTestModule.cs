using System.Globalization;

namespace Framework.Diagnostics;

/// <summary>
/// A test that collects a daily gift. It starts the week of gifts anew, makes the first gift appear after a short time, and takes it.
/// </summary>
public class DailyGiftAutoTestModule : AutoTestModule
{
    private const int EXTRA_SECONDS_TO_WAIT = 5; // after the time at which the gift should appear

    private readonly ManagerRunner _managerRunner;
    private readonly DailyGiftManager? _dailyGiftManager;
    private readonly RoomManager? _roomManager;
    private Routine? _timeout;

    public DailyGiftAutoTestModule(AutoTestUI autoTestUI) : base(autoTestUI)
    {
        _managerRunner = ManagerRunner.FindManagerRunner()!;
        _managerRunner.FillManager(ref _dailyGiftManager);
        _managerRunner.FillManager(ref _roomManager);
    }

    public bool CollectedDailyGift { get; private set; }

    public override void Start()
    {
        DailyGiftManagerData data = _dailyGiftManager!.data;
        AutoTestUI.Print(">>>>> Starting daily auto testing. Enabling daily gifts. Waiting "
            + $"{data.primalDelay.ToString(CultureInfo.InvariantCulture)} seconds...");
        _dailyGiftManager.enableDailyGifts = true;
        _dailyGiftManager.ResetDailyGift();
        CollectedDailyGift = false;
        data.primalDelay = autoTestUI.dailyGiftDelay;
        data.triggerInAllRooms = true;
        _dailyGiftManager.RestartCountdown();
        _dailyGiftManager.OnWindowShow += DailyGiftManager_OnWindowShow;

        bool isInRoom = _roomManager!.CurrentRoom is { IsMainMenu: false };
        if (isInRoom)
        {
            StartTimeout();
            return;
        }

        // No gift appears in the main menu.
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _roomManager.SaveUnloadAndGoToEntrance();
    }

    public override void Stop()
    {
        StopTimeout();
        Reset();
    }

    public override void Reset()
    {
        _dailyGiftManager?.OnWindowShow -= DailyGiftManager_OnWindowShow;
        _dailyGiftManager?.OnCollected -= DailyGiftManager_OnCollected;
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
    }

    private void StartTimeout() => _timeout = _managerRunner.StartRoutine(IE_WaitForGift());

    private void StopTimeout()
    {
        if (_managerRunner != null) _managerRunner.StopRoutine(_timeout);
    }

    /// <summary>Ends the test if no gift appears in time.</summary>
    private IEnumerator IE_WaitForGift()
    {
        yield return Wait.Seconds(_dailyGiftManager!.data.primalDelay + EXTRA_SECONDS_TO_WAIT);
        AutoTestUI.Print("No daily gift received!");
        RaiseEnded();
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        _roomManager!.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        StartTimeout();
    }

    private void DailyGiftManager_OnWindowShow()
    {
        StopTimeout();
        _dailyGiftManager!.OnCollected -= DailyGiftManager_OnCollected; // the window may have been shown before
        _dailyGiftManager.OnCollected += DailyGiftManager_OnCollected;
        _dailyGiftManager.TryToCollectGift();
    }

    private void DailyGiftManager_OnCollected()
    {
        AutoTestUI.Print("Collected daily gift!");
        CollectedDailyGift = true;
        RaiseEnded();
    }
}
