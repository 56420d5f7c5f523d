using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play;

/// <summary>
/// Tests the errands of vehicles that were sent into the street, such as a taxi. Each vehicle has a file of its own, from which the street
/// loads it when its turn comes.
/// </summary>
public class ErrandTests() : PlaceTest(LivingRoom.Definition) // in the street, the errands would begin at once
{
    private static string TaxiFile => $"{Saves.GetSharablesPath()}/{Taxis.Task.Id}{SaveManager.ShareableTasksExtension}";

    [Fact]
    public void One_that_has_no_readable_file_is_struck_off_and_the_next_is_run()
    {
        byte[] wholeTaxi = AppFileInterface.FileInterface.ReadAllBytes(TaxiFile);
        AppFileInterface.FileInterface.ReplaceAllBytes(TaxiFile, [.. wholeTaxi.Take(wholeTaxi.Length / 2)]);
        string[] errands =
        [
            "gone", // has no file
            "../CommonSave", // leads out of the folder
            Taxis.Task.Id, // has a damaged file
            Buses.Task.Id, // the only one that can be run
        ];
        foreach (string errand in errands) Saves.SaveVehicleTaskInfo(errand, App.HOME);

        Enter(Street.Definition);
        ExpectError("plain file name"); // about "../CommonSave"
        ExpectError("passed over"); // about the taxi
        WaitUntil(() => Scenes.FindComponent<BusVehicleTask>() is { VehicleState: State.Wait });
        Assert.Equal(Buses.Task.Id, ManagerRunner.Find<PhoneSystemManager>()!.CurrentlyStartedTask?.TaskId?.Name);
        Assert.Empty(Saves.GetShareableVehicleTasksInfos());

        // In another place, the child calls a vehicle that has no file. The bus still leaves for it, and then the phone can be used again.
        Saves.SetQueuedTaskId("gone");
        LeaveAndComeBack();
        WaitUntil(() => ManagerRunner.Find<MenuManager>()!.menuMain!.phoneSystemButton!.IsEnabled);

        // The main menu replaces the damaged file.
        GoTo(MainMenu.Definition);
        Assert.Equal(wholeTaxi.Length, AppFileInterface.FileInterface.ReadAllBytes(TaxiFile).Length);
    }
}
