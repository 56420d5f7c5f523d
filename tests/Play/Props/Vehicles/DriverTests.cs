using Content.Vehicles;
using Framework.Extensions;

namespace Play.Vehicles;

public class DriverTests : VehicleTest
{
    public static TheoryData<string, string, string> Callers => new()
    {
        { FriendsCars.OfRory.Id, "Rory", "Male Adult" },
        { PizzaCars.Task.Id, "Courier", "Female Teen" },
        { Sleighs.Task.Id, "Nicholas", "Male Adult" },
    };

    [Theory, MemberData(nameof(Callers))]
    public void Who_came_out_of_the_strip_of_people_is_there_again_when_the_vehicle_has_left(string task, string driver, string people)
    {
        SendAway(Call(task));
        WaitUntil(() => !Person(driver).GameObject.IsActiveInHierarchy, maxSeconds: 60);
        OpenPeopleStrip(people);
        WaitUntil(() => PeopleStrip.IsCharacterInMenu(Person(driver)));
    }

    [Fact]
    public void Who_lives_in_the_fire_engine_is_back_in_the_station_with_it()
    {
        ShareableVehicleTask engine = Call(FireEngines.Task.Id);
        SendAway(engine);
        Assert.True(Person("Firefighter").IsChildOf(engine) && engine.IsChildOf(Scenes.FindComponent<VehicleStation>()));
    }
}
