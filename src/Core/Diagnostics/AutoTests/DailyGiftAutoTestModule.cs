using System.Globalization;

namespace Framework.Diagnostics;

/// <summary>Starts the week of gifts anew with a short wait, and takes the first gift.</summary>
public class DailyGiftAutoTestModule : AutoTestModule
{
    private const int EXTRA_SECONDS_TO_WAIT = 5;

    private readonly ManagerRunner _managerRunner;
    private readonly DailyGiftManager? _dailyGiftManager;
    private readonly RoomManager? _roomManager;
    private Routine? _waitForGiftRoutine;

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
        if (_roomManager!.CurrentRoom is { IsMainMenu: false })
        {
            BeginToWait();
            return;
        }
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _roomManager.SaveUnloadAndGoToEntrance();
    }

    public override void Stop()
    {
        StopWaiting();
        Reset();
    }

    public override void Reset()
    {
        _dailyGiftManager?.OnWindowShow -= DailyGiftManager_OnWindowShow;
        _dailyGiftManager?.OnCollected -= DailyGiftManager_OnCollected;
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
    }

    private void StopWaiting()
    {
        if (_managerRunner != null) _managerRunner.StopRoutine(_waitForGiftRoutine);
    }

    private void BeginToWait() => _waitForGiftRoutine = _managerRunner.StartRoutine(IE_WaitForGift());

    private IEnumerator IE_WaitForGift()
    {
        yield return Wait.Seconds(_dailyGiftManager!.data.primalDelay + EXTRA_SECONDS_TO_WAIT);
        AutoTestUI.Print("No daily gift received!");
        TellEnded();
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        _roomManager!.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        BeginToWait();
    }

    private void DailyGiftManager_OnWindowShow()
    {
        StopWaiting();
        _dailyGiftManager!.OnCollected -= DailyGiftManager_OnCollected;
        _dailyGiftManager.OnCollected += DailyGiftManager_OnCollected;
        _dailyGiftManager.TryToCollectGift();
    }

    private void DailyGiftManager_OnCollected()
    {
        AutoTestUI.Print("Collected daily gift!");
        CollectedDailyGift = true;
        TellEnded();
    }
}
