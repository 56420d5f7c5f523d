using Content;

namespace Play;

/// <summary>
/// Tests of the gift that another installed game of the family sends: a new look for furniture, which a truck brings into the street.
/// </summary>
public class FirstVisitTests : PlaceTest
{
    private static StreetTruck? Truck => Scenes.FindComponent<StreetTruck>();

    [Fact]
    public void The_other_game_sends_its_look_only_once_the_child_has_looked_around()
    {
        Device.InstalledApps = [App.SEA];
        Enter(Street.Definition);
        AssertNoTruckComes();

        Enter(LivingRoom.Definition); // a visit to another place is enough
        Enter(Street.Definition);
        Assert.IsType<SkinTruck>(Truck);
    }

    [Fact]
    public void A_game_that_came_along_but_was_never_played_sends_nothing()
    {
        Device.InstalledApps = [App.SEA];
        string files = Device.FoldersOf(App.SEA).AppFiles;
        Directory.Delete(files); // a game has this folder once it was played
        Enter(LivingRoom.Definition);
        Enter(Street.Definition);
        AssertNoTruckComes();

        Directory.CreateDirectory(files);
        LeaveAndComeBack();
        Assert.IsType<SkinTruck>(Truck);
    }

    /// <summary>Asserts that there is still no truck after a second. One that comes is there from the beginning of the visit.</summary>
    private void AssertNoTruckComes()
    {
        WaitSeconds(1);
        Assert.Null(Truck);
    }
}
