namespace Framework.Diagnostics;

/// <summary>
/// Finds the manager of the daily gifts. The tester's panel (<see cref="ManualTest"/>) makes it give the next gift at once.
/// </summary>
public class DailyGiftTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public DailyGiftManager? dailyGiftManager;

    protected override void HandleStart(ManagerRunner managerRunner) => managerRunner.FillManager(ref dailyGiftManager);
}
