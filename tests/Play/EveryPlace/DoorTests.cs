using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests how a finger goes through a door: by a tap, or by carrying a toy or a person there. A finger that slides the room from a door
/// doesn't open it.
/// </summary>
public class DoorTests : PlaceTest
{
    [Theory, MemberData(nameof(EveryPlace))]
    public void A_toy_is_carried_through_every_door_and_back(string name)
    {
        PlaceDefinition home = Enter(name);
        All<Draggable>().First(IsLuggage).Name = "Luggage";

        foreach (Doorway doorway in home.Place.Doorways)
        {
            WalkTo(doorway.To);
            WalkTo(home);
        }

        static bool IsLuggage(Draggable toy)
        {
            bool isToyOnFloor = toy.Transform.Parent?.Name == "Floor" && toy.GetComponent<CharacterController>() is null;
            if (!isToyOnFloor || Reach.FindTouchableSpot(toy) is null) return false;
            return toy.GetComponent<DraggableSlideOnCollider>() is null; // a toy that rolls would not stay where it arrives
        }
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_tap_anywhere_on_a_door_opens_it(string name)
    {
        PlaceDefinition home = Enter(name);
        RemoveEverybody();
        Device.FreeMegabytes = 0; // with a full disk, a door opens a popup and not the next place
        List<string> faults = [];
        foreach (Doorway doorway in home.Place.Doorways)
        {
            Transform door = DoorTo(doorway.To).Transform.Parent!;
            List<Clickable> parts = All<Clickable>().FindAll(part => part.Transform.Parent == door);
            foreach (Vector2 spot in parts.SelectMany(Reach.FindTouchableSpots).ToList())
            {
                LookAt(spot);
                bool isFree = parts.Contains(ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(spot));
                if (!isFree) continue; // something is in front now, such as a butterfly
                Tap(spot);
                WaitSeconds(0.4f);
                if (!OpenViews.CloseTopmost()) faults.Add($"{doorway.To.Name} at {spot}");
                WaitSeconds(0.4f);
            }
        }
        AssertNone(faults);
    }

    [Theory]
    [InlineData("Street", "Garden", 40, -30)] // a low gate
    [InlineData("Garden", "Kitchen", 40, -30)] // a door that stands open
    [InlineData("Kitchen", "Cellar", 40, 50)] // on the steps that lead down
    [InlineData("Street", "Garage", 200, -150)] // wide enough for a car
    [InlineData("ShipDeck", "ShipGalley", 78, -150)] // beside its frame
    public void A_tap_at_the_edge_of_a_door_opens_it(string from, string to, float x, float y)
    {
        PlaceDefinition next = Enter(to);
        PlaceDefinition here = Enter(from);
        RemoveEverybody();
        Vector2 edge = here.Place.Point(Array.Find(here.Place.Doorways, door => door.To == next)!.X + x, Board.FLOOR_Y + y);
        LookAt(edge);
        Tap(edge);
        AwaitRoom(next);
    }

    [Theory]
    [InlineData("Kitchen", "Cellar")]
    [InlineData("Salon", "Club")]
    public void Whoever_is_held_over_steps_that_lead_down_or_let_go_there_goes_along(string from, string to)
    {
        PlaceDefinition next = Enter(to);
        PlaceDefinition here = Enter(from);
        Finger finger = HoldOver(next, Somebody());
        AwaitRoom(next);
        finger.Up();

        Enter(here);
        HoldOver(next, Somebody()).Rest(4).Up(); // without the rest, they would be thrown
        AwaitRoom(next);

        // Finds somebody who can be picked up well away from the steps.
        Draggable Somebody() => All<CharacterController>().Select(person => person.GetRequiredComponent<Draggable>())
            .First(person => Reach.FindTouchableSpot(person) is { } spot && MathF.Abs(spot.X - DoorTo(next).Transform.X) > 4);
    }

    [Theory]
    [InlineData("ShipDeck", "ShipCabin")]
    [InlineData("Studio", "Street")]
    public void Who_stood_with_an_arm_before_a_door_goes_through_when_held_at_it(string from, string to)
    {
        PlaceDefinition next = Enter(to);
        PlaceDefinition here = Enter(from);
        Draggable person = All<CharacterController>().Select(each => each.GetRequiredComponent<Draggable>())
            .First(each => !each.HasParent() || each.Transform.Parent!.Name == "Floor");
        Carry(person, new Vector2(DoorTo(next).Transform.X - 1.1f, person.Transform.Y)); // beside the door, with an arm in front of it
        AssertStaysIn(here, seconds: 0.1f);

        Finger finger = HoldOver(next, person);
        AwaitRoom(next);
        finger.Up();
    }

    [Theory]
    [InlineData("Roof", "Mountain")]
    [InlineData("Mountain", "Roof")]
    public void A_tap_on_the_gondola_sets_it_off(string from, string to)
    {
        PlaceDefinition next = Enter(to);
        Enter(from);
        Tap(Part<Clickable>("Gondola"));
        AwaitRoom(next);
    }

    [Theory]
    [InlineData("Arcade")]
    [InlineData("Garage")]
    [InlineData("Pool")]
    public void Rain_is_seen_through_the_pane_of_a_shut_door_to_the_outdoors(string name)
    {
        PlaceDefinition home = Enter(name);
        float doorX = home.Place.Point(home.Place.Doorways[0].X, 0).X;
        Assert.False(IsRainSeen());
        Sky.ChangeWeather(WeatherState.rain, onRoomLoad: false);
        Assert.True(IsRainSeen());

        // The view of a rainy day is an object in the middle of the door.
        bool IsRainSeen() => All<Transform>().Exists(view => view.Name == nameof(WeatherState.rain) && MathF.Abs(view.X - doorX) < 0.01f);
    }

    [Theory]
    [InlineData("To Kitchen")]
    [InlineData("Door to Kitchen/Look")]
    public void The_sound_of_a_way_is_heard_until_behind_the_door(string touched)
    {
        Enter(LivingRoom.Definition);
        Press(Part<Clickable>(touched)).Up();
        AwaitRoom(Kitchen.Definition);
        Assert.Equal(1, CountPlaying(Sounds.Ui.Travel)); // the next room doesn't cut the sound off
        WaitSeconds(1);
        Assert.Equal(0, CountPlaying(Sounds.Ui.Travel));
    }

    [Fact]
    public void A_flick_of_the_room_that_begins_on_a_door_does_not_open_it()
    {
        Enter(Kitchen.Definition);
        RemoveEverybody();
        Vector2 door = Part<Clickable>("Door to Garden/Opening").GetCollider()!.Bounds.Center.XY();
        LookAt(door);
        float viewX = Camera.Main!.Transform.X;

        FingerDown(door).MoveTo(door + new Vector2(3, 0), frames: 3).Up();
        AssertStaysIn(Kitchen.Definition, seconds: 1);
        Assert.True(Camera.Main!.Transform.X < viewX - 1, "The room does not slide.");
    }

    [Fact]
    public void A_flick_on_a_door_at_the_end_of_a_room_does_not_open_it()
    {
        Enter(Bathroom.Definition);
        RemoveEverybody();
        Vector2 door = DoorTo(Bedroom.Definition).GetRequiredComponent<Clickable>().GetCollider()!.Bounds.Center.XY();
        LookAt(door);
        FingerDown(door).MoveTo(door + new Vector2(5, 0), frames: 3).Up();
        AssertStaysIn(Bathroom.Definition, seconds: 1);
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 0.9f)] // only the last step takes the finger farther than one that trembles
    [InlineData(45, 2)] // so slow that a finger that rests would have opened the door meanwhile
    public void A_slide_that_begins_on_an_arrow_does_not_lead_on(int frames, float distance)
    {
        Enter(Kitchen.Definition);
        RemoveEverybody();
        Vector2 arrow = DoorTo(Garden.Definition).Transform.PositionXY;
        LookAt(arrow);
        FingerDown(arrow).MoveTo(arrow + new Vector2(distance, 0), frames).Up();
        AssertStaysIn(Kitchen.Definition, seconds: 1);
    }

    [Theory]
    [InlineData("Kitchen", "Garden", 0.1f, -0.7f)] // down: no place slides up or down
    [InlineData("Bathroom", "Bedroom", 0.8f, 0)] // to the right, where the place is at its end already
    public void A_stroke_that_slides_nothing_opens_a_door_as_a_tap_does(string from, string to, float x, float y)
    {
        PlaceDefinition next = Enter(to);
        Enter(from);
        RemoveEverybody();
        Vector2 door = DoorTo(next).GetRequiredComponent<Clickable>().GetCollider()!.Bounds.Center.XY();
        LookAt(door);
        FingerDown(door).MoveTo(door + new Vector2(x, y), frames: 3).Up();
        AwaitRoom(next);
    }

    /// <summary>Holds somebody at the door to another place, with their feet just above its threshold.</summary>
    private Finger HoldOver(PlaceDefinition next, Draggable person)
    {
        Doorway door = Array.Find(Here.Place.Doorways, door => door.To == next)!;
        Vector2 feet = Here.Place.Point(door.X, door.Y - 20);
        return Hold(person, feet + new Vector2(0, person.Transform.Y - person.GetLowestPoint));
    }

    /// <summary>Carries the luggage through the door to another place, and checks that it arrives in front of the door there.</summary>
    private void WalkTo(PlaceDefinition next)
    {
        PlaceDefinition from = Here;
        Carry(Toy("Luggage"), next);

        Draggable luggage = Find<Draggable>("Luggage");
        bool comesByBus = luggage.GetComponentAbove<FakeShuttleBus>() is not null; // a shuttle bus brings what comes to the street
        if (comesByBus) WaitUntil(() => luggage.Transform.Parent?.GetComponent<PlacementCollider>() is not null);

        Doorway door = Array.Find(next.Place.Doorways, door => door.To == from)!;
        float arrivalX = DoorTo(from).Transform.X + Board.Units(door.Arrival.X);
        Assert.InRange(luggage.Transform.X, arrivalX - 2, arrivalX + 2);
        Assert.NotNull(luggage.Transform.Parent?.GetComponent<PlacementCollider>());
        Assert.True(ComponentExtensions.CalculateMainCameraBounds().Contains(luggage.Transform.PositionXY), "The luggage is out of view.");
    }
}
