using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests how places are built: that everything is wired, stands on something, can be seen, and can be reached by some way.
/// </summary>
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

        // What is damaged, and the fault that the audit reports for it.
        (Action Damage, string Fault)[] cases =
        [
            (() => Part<Zone>("Bin/Inside").zoneCollider = null!, "Inside.*unwired"),
            (() => Toy("robot").Transform.X = -3, "robot.*out"),
            (() => Toy("guitar").Transform.Y = 5, "guitar.*floats"),
            (() => Toy("teapot").Transform.X += 3, "teapot.*floats"),
            (() => Toy("jar").customDropSound = AudioClip.FromSamples("stray", [0], 1, 8000), "jar.*asset"),
            (() => ((BoxCollider2D)Toy("yarn").draggableCollider).Size /= 2, "yarn.*finger"),
            (() => Toy("Cat").GameObject.AddComponent<RoomItemReceiver>(), "Cat.*record"),
        ];
        foreach ((Action damage, _) in cases) damage();

        string faults = string.Join('\n', new RoomAudit(place).Faults());
        Saves.saveEnabled = false; // such a room cannot be saved

        Assert.All(cases, each => Assert.Matches(each.Fault, faults));
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void There_is_ground_under_every_column(string name)
    {
        PlaceDefinition place = Enter(name);
        var hits = new List<Hit2D>();
        var solidFloor = new QueryFilter(LayerMask.Of(LayerTable.FLOOR), false);

        const int COLUMN_WIDTH = 10; // pixels
        List<string> faults = [];
        for (int x = 0; x <= place.Place.Width; x += COLUMN_WIDTH)
        {
            Vector2 top = place.Place.Point(x, 0);
            bool hasGround = Physics2D.CastRay(top, -Vector2.UnitY, hits, Board.Units(Board.HEIGHT), solidFloor) > 0;
            if (!hasGround) faults.Add($"There is no ground at {x}.");
        }
        AssertNone(faults);
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void At_first_nobody_stands_before_more_than_half_of_anything(string name)
    {
        Enter(name);
        List<IBlocker> things = [.. All<Draggable>().Concat<IBlocker>(All<Clickable>())
            .Where(thing => thing.GetCollider().OrNone() is { IsActiveAndEnabled: true })];

        List<int> spotsWithPeople = things.ConvertAll(CountSpots);
        foreach (CharacterController person in All<CharacterController>())
        {
            if (person.Transform.Parent?.GameObject.Layer == LayerTable.FLOOR) person.GameObject.IsActiveSelf = false;
        }

        List<int> spotsWithoutPeople = things.ConvertAll(CountSpots);

        AssertNone(things.Where((_, i) => spotsWithoutPeople[i] > 2 * spotsWithPeople[i])
            .Select(thing => $"Somebody stands before {Reach.NameOf(thing)}."));

        // Counts the points of a thing that a finger can reach.
        static int CountSpots(IBlocker thing) => Reach.FindTouchableSpots(thing).Count();
    }

    [Fact]
    public void The_world_has_one_main_menu_an_entrance_and_a_way_from_there_to_every_place()
    {
        Assert.Single(GameContent.Rooms, room => room.Value.IsMainMenu);
        PlaceDefinition entrance = Assert.Single(Places, place => place.Value.RoomType == Room.RoomTypes.Entrance);

        // These are reached by a gondola, by bubbles, by a boat and by a diving bell, and not through a door.
        PlaceDefinition[] reachedWithoutDoor =
            [Mountain.Definition, Hub.Definition, Campsite.Definition, PirateBay.Definition, SeaBed.Definition];

        // The list grows while it is visited, by all places that have a door from a place on it.
        List<PlaceDefinition> reached = [entrance, .. reachedWithoutDoor];
        for (int i = 0; i < reached.Count; i++)
            reached = [.. reached.Union(reached[i].Place.Doorways.Select(door => door.To))];

        Assert.Equal(Places.Select(place => place.Name).Order(), reached.Select(place => place.Name).Order());
    }

    [Fact]
    public void Each_way_also_that_to_the_other_game_ends_where_there_is_a_place_for_those_who_come_by_it()
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.HOME, App.SEA]; // so that there are ways to the other game
        HashSet<(string From, string To)> ways = [];
        HashSet<(string From, string To)> arrivals = [];
        foreach (PlaceDefinition place in Places)
        {
            Enter(place);
            ways.UnionWith(All<RoomNavigator>(includeInactive: true).Select(way => (place.Value.Name, EndOf(way))));
            arrivals.UnionWith(All<RoomSpawnPoint>().Select(arrival => (arrival.originalRoom!.Name, place.Value.Name)));
        }
        AssertNone(ways.Except(arrivals).Select(way => $"{way.To} has no point of arrival for those who come from {way.From}."));

        static string EndOf(RoomNavigator way) => way switch
        {
            NavigatorWithAnimation vessel => vessel.roomName,
            AppNavigator bubble => bubble.goToRoomName,
            _ => way.goToRoom!.Name,
        };
    }
}
