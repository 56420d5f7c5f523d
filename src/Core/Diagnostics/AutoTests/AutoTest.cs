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
        _people = new CharacterAutoTestModule(autoTestUI);
        _reset = new ResetAutoTestModule(autoTestUI);
        _gift = new DailyGiftAutoTestModule(autoTestUI);
        autoTestModules = [_rooms, _people, _reset, _gift];

        After(_rooms, ">>>>> Room navigation test complete! <<<<<", _people.Start);
        After(_people, ">>>>> Character auto test complete! <<<<<", _reset.Start);
        After(_reset, ">>>>> Reset auto test complete! <<<<<", _gift.Start);
        After(_gift, ">>>>> Daily gift auto test complete! <<<<<", EndRound);
        _errors.OnErrorLogged += Errors_OnErrorLogged;
    }

    public AutoTestModule[] autoTestModules { get; }

    /// <summary>Starts the first test. The end of each test starts the next one.</summary>
    public void StartTestSuite() => StartRound(keepsWorld: true);

    public void StopTestSuite()
    {
        foreach (AutoTestModule module in autoTestModules) module.Stop();
        _errors.StopMonitoring();
    }

    public void ResetModules()
    {
        foreach (AutoTestModule module in autoTestModules) module.Reset();
    }

    /// <summary>Sets what happens when a test has come to its end.</summary>
    private static void After(AutoTestModule test, string message, Action next) => test.OnEnded += () =>
    {
        AutoTestUI.Print(message);
        next();
    };

    /// <param name="keepsWorld">Whether the present world is kept in a folder of its own when the tests reset it.</param>
    private void StartRound(bool keepsWorld)
    {
        StopTestSuite();
        ResetModules();
        _reset.KeepsTheWorld = keepsWorld;
        _rooms.Start();
        _errors.StartMonitoring();
    }

    private void EndRound()
    {
        AutoTestUI.Print($">>>>> All tests completed! Unique rooms loaded:{_rooms.UniqueRoomsLoaded}"
            + $" Characters loaded:{_people.TotalCharactersLoaded}"
            + $" Gift collected:{_gift.CollectedDailyGift} <<<<<");

        // The first round has kept the world in which somebody had played. Nobody has played in the later worlds. Only a few former worlds
        // are kept, so these would soon replace the first one.
        if (_settings.infiniteLoop) StartRound(keepsWorld: false);
    }

    private void Errors_OnErrorLogged()
    {
        if (!_settings.stopOnFirstConsole) return;
        AutoTestUI.Print("!!!!!! Received console. Stopping all tests. !!!!!!"); // a "console" is an error in the log
        StopTestSuite();
    }
}
