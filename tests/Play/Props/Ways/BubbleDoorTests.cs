using Content;
using Content.Ways;
using static Content.Pictures.Hub;

namespace Play;

public class BubbleDoorTests : PropTest
{
    private const int BAKERY_ID = 2003;
    private const int ZOO_ID = 2010;

    public BubbleDoorTests()
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.HOME, App.SEA];
        Furnish(FurnishRoom);
    }

    /// <summary>This game, one that is installed, one that is not, and one that is yet to come.</summary>
    private static void FurnishRoom(Stage room)
    {
        (int Game, Picture View)[] family =
            [(App.HOME_GAME_ID, DoorHome), (App.SEA_GAME_ID, DoorSea), (BAKERY_ID, DoorBakery), (ZOO_ID, DoorZoo)];
        foreach ((int i, (int game, Picture view)) in family.Index())
            room.AddBubbleDoor(game, view, 280 + 270 * i, 300).Named(view.Value.Name);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 500, 700, height: 70);
    }

    [Theory]
    [InlineData("door-home", "Way")]
    [InlineData("door-sea", "Way to the game")]
    [InlineData("door-bakery", "Yet to come")] // without a host, nobody could say where to get it
    [InlineData("door-zoo", "Yet to come")]
    public void Each_shows_whether_a_child_can_go_there(string door, string expected)
    {
        Assert.Equal([expected], Faces());
        LeaveAndComeBack();
        Assert.Equal([expected], Faces());

        IEnumerable<string> Faces() => Part<AppNavigationController>(door).Transform.Children
            .Where(face => face.GameObject.IsActiveSelf).Select(face => face.Name);
    }

    [Fact]
    public void Its_own_leads_on_within_this_game()
    {
        Tap("door-home/Way");
        AwaitRoom(LivingRoom.Definition);
        Assert.Empty(Device.OpenedApps);
    }

    [Fact]
    public void One_that_is_missing_leads_to_the_parents_gate()
    {
        Device.Web = new WebTransport(ExampleHostTests.Folder);
        Device.Reachability = Reachability.Local;
        Furnish(FurnishRoom);
        Finish(MainThread.Until(() => GamesData.Instance!.GamesGroup is not null));
        LeaveAndComeBack();

        Tap("door-bakery/Not installed");
        WaitUntil(() => ParentalGate.Shown != null);
        Assert.Empty(Device.OpenedApps);
    }
}
