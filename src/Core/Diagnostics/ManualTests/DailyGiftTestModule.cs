namespace Framework.Diagnostics;

/// <summary>Hands out the next daily gift, whatever day it is.</summary>
public class DailyGiftTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public DailyGiftManager? dailyGiftManager;

    protected override void HandleStart(ManagerRunner managerRunner) => managerRunner.FillManager(ref dailyGiftManager);
}
