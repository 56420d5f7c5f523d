namespace Framework.Diagnostics;

/// <summary>
/// Lets the game test itself. Four tests follow one another: visiting every room, looking at all the people, resetting the world, and
/// collecting a daily gift. An error in the log stops them all.
/// </summary>
public class AutoTest
{
    private readonly AutoTestUI _settings;
    private readonly ConsolesHandler _errors = new();
    private readonly AutoNavigateModule _rooms;
    private readonly CharacterAutoTestModule _people;
    private readonly ResetAutoTestModule _reset;
    private readonly DailyGiftAutoTestModule _gift;

    public AutoTest(AutoTestUI autoTestUI)
    {
        _settings = autoTestUI;
        _rooms = new AutoNavigateModule(autoTestUI);
        _rooms.OnEnded += Rooms_OnEnded;
        _people = new CharacterAutoTestModule(autoTestUI);
        _people.OnEnded += People_OnEnded;
        _reset = new ResetAutoTestModule(autoTestUI);
        _reset.OnEnded += Reset_OnEnded;
        _gift = new DailyGiftAutoTestModule(autoTestUI);
        _gift.OnEnded += Gift_OnEnded;
        autoTestModules = [_rooms, _people, _reset, _gift];
        _errors.OnErrorLogged += Errors_OnErrorLogged;
    }

    public AutoTestModule[] autoTestModules { get; }

    /// <summary>Starts the first test. The end of each test starts the next one.</summary>
    public void StartTestSuite()
    {
        StopTestSuite();
        ResetModules();
        _rooms.Start();
        _errors.StartMonitoring();
    }

    public void StopTestSuite()
    {
        foreach (AutoTestModule module in autoTestModules) module.Stop();
        _errors.StopMonitoring();
    }

    public void ResetModules()
    {
        foreach (AutoTestModule module in autoTestModules) module.Reset();
    }

    private void Rooms_OnEnded()
    {
        AutoTestUI.Print(">>>>> Room navigation test complete! <<<<<");
        _people.Start();
    }

    private void People_OnEnded()
    {
        AutoTestUI.Print(">>>>> Character auto test complete! <<<<<");
        _reset.Start();
    }

    private void Reset_OnEnded()
    {
        AutoTestUI.Print(">>>>> Reset auto test complete! <<<<<");
        _gift.Start();
    }

    private void Gift_OnEnded()
    {
        AutoTestUI.Print(">>>>> Daily gift auto test complete! <<<<<");
        AutoTestUI.Print($">>>>> All tests completed! Unique rooms loaded:{_rooms.UniqueRoomsLoaded}"
            + $" Characters loaded:{_people.TotalCharactersLoaded}"
            + $" Gift collected:{_gift.CollectedDailyGift} <<<<<");
        if (_settings.infiniteLoop) StartNextRound();
    }

    private void StartNextRound()
    {
        StartTestSuite();

        // The first round has kept the world in which somebody had played. No one has played in the later worlds, and keeping all of them
        // would push out the first one.
        _reset.KeepsTheWorld = false;
    }

    private void Errors_OnErrorLogged()
    {
        if (!_settings.stopOnFirstConsole) return;
        AutoTestUI.Print("!!!!!! Received console. Stopping all tests. !!!!!!");
        StopTestSuite();
    }
}
