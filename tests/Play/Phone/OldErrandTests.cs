using Content;
using Content.Vehicles;

namespace Play;

public class OldErrandTests() : PlaceTest(LivingRoom.Definition)
{
    [Fact]
    public void No_vehicle_that_was_called_in_an_older_build_comes_into_the_new_world()
    {
        Saves.SaveVehicleTaskInfo(Buses.Task.Id, App.HOME);
        Saves.JsonBuildVersion = "1";
        Restart();
        Enter(Street.Definition);
        WaitSeconds(1);
        Assert.Null(ManagerRunner.Find<PhoneSystemManager>()!.CurrentlyStartedTask);
    }
}
