using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play;

public class ErrandTests() : PlaceTest(LivingRoom.Definition)
{
    private static string TaxiFile => $"{Saves.GetSharablesPath()}/{Taxis.Task.Id}{SaveManager.ShareableTasksExtension}";

    [Fact]
    public void One_that_has_no_readable_file_is_struck_off_and_the_next_is_run()
    {
        byte[] whole = AppFileInterface.FileInterface.ReadAllBytes(TaxiFile);
        AppFileInterface.FileInterface.ReplaceAllBytes(TaxiFile, [.. whole.Take(whole.Length / 2)]);
        foreach (string task in new string[] { "gone", "../CommonSave", Taxis.Task.Id, Buses.Task.Id })
            Saves.SaveVehicleTaskInfo(task, App.HOME);

        Enter(Street.Definition);
        ExpectError("plain file name");
        ExpectError("passed over");
        WaitUntil(() => Scenes.FindComponent<BusVehicleTask>() is { VehicleState: State.Wait });
        Assert.Equal(Buses.Task.Id, ManagerRunner.Find<PhoneSystemManager>()!.CurrentlyStartedTask?.TaskId?.Name);
        Assert.Empty(Saves.GetShareableVehicleTasksInfos());

        Saves.SetQueuedTaskId("gone"); // picked elsewhere: the bus makes way
        LeaveAndComeBack();
        WaitUntil(() => ManagerRunner.Find<MenuManager>()!.menuMain!.phoneSystemButton!.IsEnabled);

        GoTo(MainMenu.Definition); // writes the taxi anew
        Assert.Equal(whole.Length, AppFileInterface.FileInterface.ReadAllBytes(TaxiFile).Length);
    }
}
