using Content;

namespace Play;

public class FirstVisitTests : PlaceTest
{
    [Fact]
    public void The_other_game_sends_its_look_only_once_the_child_has_looked_around()
    {
        Device.InstalledApps = [App.SEA];
        Enter(Street.Definition);
        WaitSeconds(1);
        Assert.Null(Scenes.FindComponent<StreetTruck>());

        Enter(LivingRoom.Definition);
        Enter(Street.Definition);
        Assert.IsType<SkinTruck>(Scenes.FindComponent<StreetTruck>());
    }

    [Fact]
    public void A_game_that_came_along_but_was_never_played_sends_nothing()
    {
        Device.InstalledApps = [App.SEA];
        string files = Device.FoldersOf(App.SEA).AppFiles;
        Directory.Delete(files);
        Enter(LivingRoom.Definition);
        Enter(Street.Definition);
        WaitSeconds(1);
        Assert.Null(Scenes.FindComponent<StreetTruck>());

        Directory.CreateDirectory(files);
        LeaveAndComeBack();
        Assert.IsType<SkinTruck>(Scenes.FindComponent<StreetTruck>());
    }
}
