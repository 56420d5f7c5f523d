using System.Globalization;

namespace Framework.Diagnostics;

/// <summary>
/// A test that collects a daily gift. It starts the week of gifts anew, makes the first gift appear after a short time, and takes it.
/// </summary>
/// <remarks>The changed settings of the daily gifts stay as they are until the game is started again.</remarks>
public class DailyGiftAutoTestModule(AutoTestUI autoTestUI) : AutoTestModule(autoTestUI)
{
    private const int EXTRA_SECONDS_TO_WAIT = 5; // after the time at which the gift should appear

    private readonly ManagerRunner _managerRunner = ManagerRunner.FindManagerRunner()!;
    private readonly DailyGiftManager _dailyGiftManager = ManagerRunner.Find<DailyGiftManager>()!;
    private readonly RoomManager _roomManager = ManagerRunner.Find<RoomManager>()!;
    private Routine? _timeout;

    public bool CollectedDailyGift { get; private set; }

    public override void Start()
    {
        DailyGiftManagerData settings = _dailyGiftManager.data;
        string usualDelay = settings.primalDelay.ToString(CultureInfo.InvariantCulture);
        AutoTestUI.Print(">>>>> Starting daily auto testing. Enabling daily gifts. Waiting " + usualDelay + " seconds...");
        CollectedDailyGift = false;

        _dailyGiftManager.enableDailyGifts = true;
        _dailyGiftManager.ResetDailyGift();
        settings.primalDelay = autoTestUI.dailyGiftDelay;
        settings.triggerInAllRooms = true;
        _dailyGiftManager.RestartCountdown();
        _dailyGiftManager.OnWindowShow += DailyGiftManager_OnWindowShow;

        bool isInRoom = _roomManager.CurrentRoom is { IsMainMenu: false };
        if (isInRoom) StartTimeout();
        else LeaveMainMenu(); // no gift appears there
    }

    public override void Stop()
    {
        StopTimeout();
        Reset();
    }

    public override void Reset()
    {
        _dailyGiftManager.OnWindowShow -= DailyGiftManager_OnWindowShow;
        _dailyGiftManager.OnCollected -= DailyGiftManager_OnCollected;
        _roomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded;
    }

    private void LeaveMainMenu()
    {
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _roomManager.SaveUnloadAndGoToEntrance(); // the room in which a new world begins
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        _roomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        StartTimeout();
    }

    private void StartTimeout() => _timeout = _managerRunner.StartRoutine(IE_WaitForGift());

    private void StopTimeout()
    {
        if (_managerRunner != null) _managerRunner.StopRoutine(_timeout);
    }

    /// <summary>Ends the test if no gift appears in time.</summary>
    private IEnumerator IE_WaitForGift()
    {
        yield return Wait.Seconds(_dailyGiftManager.data.primalDelay + EXTRA_SECONDS_TO_WAIT);
        AutoTestUI.Print("No daily gift received!");
        RaiseEnded();
    }

    private void DailyGiftManager_OnWindowShow()
    {
        StopTimeout();
        _dailyGiftManager.OnCollected -= DailyGiftManager_OnCollected; // the window may be shown more than once in this test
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
