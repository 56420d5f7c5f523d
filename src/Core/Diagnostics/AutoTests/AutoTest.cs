namespace Framework.Diagnostics;

/// <summary>The four tests of a pass. The end of each starts the next, and an error in the log stops them all.</summary>
public class AutoTest
{
    private readonly AutoTestUI _autoTestUI;
    private readonly ConsolesHandler _consolesHandler = new();
    private readonly AutoNavigateModule _autoTestNavigateModule;
    private readonly CharacterAutoTestModule _characterAutoTestModule;
    private readonly ResetAutoTestModule _resetAutoTestModule;
    private readonly DailyGiftAutoTestModule _dailyGiftAutoTestModule;

    public AutoTest(AutoTestUI autoTestUI)
    {
        _autoTestUI = autoTestUI;
        _autoTestNavigateModule = new AutoNavigateModule(autoTestUI);
        _autoTestNavigateModule.OnEnded += NavigateModule_OnEnded;
        _characterAutoTestModule = new CharacterAutoTestModule(autoTestUI);
        _characterAutoTestModule.OnEnded += CharacterModule_OnEnded;
        _resetAutoTestModule = new ResetAutoTestModule(autoTestUI);
        _resetAutoTestModule.OnEnded += ResetModule_OnEnded;
        _dailyGiftAutoTestModule = new DailyGiftAutoTestModule(autoTestUI);
        _dailyGiftAutoTestModule.OnEnded += DailyGiftModule_OnEnded;
        autoTestModules = [_autoTestNavigateModule, _characterAutoTestModule, _resetAutoTestModule, _dailyGiftAutoTestModule];
        _consolesHandler.OnErrorLogged += ConsolesHandler_OnErrorLogged;
    }

    public AutoTestModule[] autoTestModules { get; }

    public void StartTestSuite()
    {
        StopTestSuite();
        ResetModules();
        autoTestModules[0].Start();
        _consolesHandler.StartMonitoring();
    }

    public void StopTestSuite()
    {
        foreach (AutoTestModule module in autoTestModules) module.Stop();
        _consolesHandler.StopMonitoring();
    }

    public void ResetModules()
    {
        foreach (AutoTestModule module in autoTestModules) module.Reset();
    }

    private void NavigateModule_OnEnded()
    {
        AutoTestUI.Print(">>>>> Room navigation test complete! <<<<<");
        _characterAutoTestModule.Start();
    }

    private void CharacterModule_OnEnded()
    {
        AutoTestUI.Print(">>>>> Character auto test complete! <<<<<");
        _resetAutoTestModule.Start();
    }

    private void ResetModule_OnEnded()
    {
        AutoTestUI.Print(">>>>> Reset auto test complete! <<<<<");
        _dailyGiftAutoTestModule.Start();
    }

    private void DailyGiftModule_OnEnded()
    {
        AutoTestUI.Print(">>>>> Daily gift auto test complete! <<<<<");
        AutoTestUI.Print($">>>>> All tests completed! Unique rooms loaded:{_autoTestNavigateModule.UniqueRoomsLoaded}"
            + $" Characters loaded:{_characterAutoTestModule.TotalCharactersLoaded}"
            + $" Gift collected:{_dailyGiftAutoTestModule.CollectedDailyGift} <<<<<");
        if (!_autoTestUI.infiniteLoop) return;
        StopTestSuite();
        ResetModules();
        StartTestSuite();
        _resetAutoTestModule.KeepsTheWorld = false; // nobody has played in it, and a night's passes would push out the others
    }

    private void ConsolesHandler_OnErrorLogged()
    {
        if (!_autoTestUI.stopOnFirstConsole) return;
        AutoTestUI.Print("!!!!!! Received console. Stopping all tests. !!!!!!");
        StopTestSuite();
    }
}
