using Content;
using Framework.Extensions;

namespace Play;

public class BuildingTests : PlaceTest
{
    [Theory, MemberData(nameof(EveryPlace))]
    public void All_in_a_place_is_wired_stands_inside_it_and_can_be_saved(string name)
    {
        PlaceDefinition place = Enter(name);

        IEnumerable<string> warnings = Logged.Where(line => line.Kind == LogKind.Warning).Select(line => $"{line}");
        AssertNone(new RoomAudit(place).Faults().Concat(warnings));
        Assert.True(place.Value.tooltips!.spriteResources.Length >= 3, "A place needs three loading tips.");
    }

    [Fact]
    public void The_audit_names_what_was_built_wrong()
    {
        PlaceDefinition place = Enter(LivingRoom.Definition);
        Part<Zone>("Bin/Inside").zoneCollider = null!;
        Toy("robot").Transform.X = -3;
        Toy("guitar").Transform.Y = 5;
        Toy("teapot").Transform.X += 3;
        Toy("jar").customDropSound = AudioClip.FromSamples("stray", [0], 1, 8000);
        ((BoxCollider2D)Toy("yarn").draggableCollider).Size /= 2;
        Toy("Cat").GameObject.AddComponent<RoomItemReceiver>();

        string faults = string.Join('\n', new RoomAudit(place).Faults());
        Saves.saveEnabled = false; // such a room cannot be saved

        string[] expected =
            ["Inside.*unwired", "robot.*out", "guitar.*floats", "teapot.*floats", "jar.*asset", "yarn.*finger", "Cat.*record"];
        Assert.All(expected, fault => Assert.Matches(fault, faults));
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void There_is_ground_under_every_column(string name)
    {
        PlaceDefinition place = Enter(name);
        var hits = new List<Hit2D>();
        var solidFloor = new QueryFilter(LayerMask.Of(LayerTable.FLOOR), false);

        AssertNone(
            from x in Enumerable.Range(0, (int)place.Place.Width / 10 + 1).Select(step => step * 10)
            where Physics2D.CastRay(place.Place.Point(x, 0), -Vector2.UnitY, hits, Board.Units(Board.HEIGHT), solidFloor) == 0
            select $"There is no ground at {x}.");
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void At_first_nobody_stands_before_more_than_half_of_anything(string name)
    {
        Enter(name);
        List<IBlocker> things = [.. All<Draggable>().Concat<IBlocker>(All<Clickable>())
            .Where(thing => thing.GetCollider().OrNone() is { IsActiveAndEnabled: true })];
        List<int> seen = things.ConvertAll(CountSpots);
        foreach (CharacterController person in All<CharacterController>())
        {
            if (person.Transform.Parent?.GameObject.Layer == LayerTable.FLOOR) person.GameObject.IsActiveSelf = false;
        }

        AssertNone(things.Zip(seen, things.ConvertAll(CountSpots)).Where(it => it.Third > 2 * it.Second)
            .Select(it => $"Somebody stands before {Reach.NameOf(it.First)}."));

        static int CountSpots(IBlocker thing) => Reach.FindTouchableSpots(thing).Count();
    }

    [Fact]
    public void The_world_has_one_main_menu_an_entrance_and_a_way_from_there_to_every_place()
    {
        Assert.Single(GameContent.Rooms, room => room.Value.IsMainMenu);
        PlaceDefinition entrance = Assert.Single(Places, place => place.Value.RoomType == Room.RoomTypes.Entrance);
        List<PlaceDefinition> reached = // to the last five leads no door, but a gondola, bubbles, a boat and a diving bell
            [entrance, Mountain.Definition, Hub.Definition, Campsite.Definition, PirateBay.Definition, SeaBed.Definition];

        for (int next = 0; next < reached.Count; next++)
            reached = [.. reached.Union(reached[next].Place.Doorways.Select(door => door.To))];

        Assert.Equal(Places.Select(place => place.Name).Order(), reached.Select(place => place.Name).Order());
    }

    [Fact]
    public void Each_way_also_that_to_the_other_game_ends_where_there_is_a_place_for_those_who_come_by_it()
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.HOME, App.SEA];
        HashSet<(string From, string To)> ways = [];
        HashSet<(string From, string To)> arrivals = [];
        foreach (PlaceDefinition place in Places)
        {
            Enter(place);
            ways.UnionWith(All<RoomNavigator>(includeInactive: true).Select(way => (place.Value.Name, EndOf(way))));
            arrivals.UnionWith(All<RoomSpawnPoint>().Select(arrival => (arrival.originalRoom!.Name, place.Value.Name)));
        }
        AssertNone(ways.Except(arrivals).Select(way => $"{way.To} has no place for who comes from {way.From}."));

        static string EndOf(RoomNavigator way) => way switch
        {
            NavigatorWithAnimation vessel => vessel.roomName,
            AppNavigator bubble => bubble.goToRoomName,
            _ => way.goToRoom!.Name,
        };
    }
}
