using Content;
using Content.Games;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests who goes through a door. Somebody who is held over a door or let go on it goes inside, and the view follows. Somebody who is held
/// or put down in front of it stays.
/// </summary>
/// <remarks>
/// Offsets from a door are in pixels from the middle of its threshold, and y counts downwards. The arrow above a door is mostly at -368.
/// </remarks>
public class GoingInsideTests() : PeopleTest(null)
{
    [Theory, MemberData(nameof(EveryPlace))]
    public void Who_is_let_go_on_the_arrow_of_a_door_goes_inside_but_not_who_is_held_and_put_down_before_it(string name)
    {
        PlaceDefinition home = Enter(name);
        foreach (Doorway door in home.Place.Doorways)
        {
            Draggable guest = AddGuestBeside(door);
            Finger hand = Hold(guest, PivotOver(guest, home.Place.Point(door.X, door.Y + 4))); // with the feet just below the threshold
            AssertStaysIn(home, seconds: 1.5f);
            hand.Up();
            AssertStaysIn(home, seconds: 0.5f);

            BringTo(door, 0, -door.ArrowHeight);
            AssertIsInside(door.To);
            Enter(home);
        }
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void Who_is_let_go_on_any_other_arrow_goes_along_or_gets_in_for_the_ride(string name)
    {
        PlaceDefinition home = Enter(name);
        foreach (string path in OtherWays().Select(way => way.Transform.Path).ToArray())
        {
            RoomNavigator way = OtherWays().Find(way => way.Transform.Path == path)!; // each visit builds the ways anew
            Vector2 arrow = way.GetComponentsBelow<Transform>().Find(part => part.Name == "Arrow")!.PositionXY;
            DropAt(arrow + new Vector2(0, 0.2f), AddGuestBeside(arrow.X));
            if (way is NavigatorWithAnimation) Tap(arrow); // a vessel sets off only at a tap
            WaitUntil(() => Rooms is { IsLoadingRoom: false } && Rooms.CurrentRoom != home.Value);
            AssertIsInside(Here);
            Enter(home);
        }

        // Finds the ways that have an arrow and are no doors, such as a gondola.
        static List<RoomNavigator> OtherWays() => All<RoomNavigator>().FindAll(way =>
            way.GetComponent<Clickable>() is not null && Here.Place.Doorways.All(door => DoorTo(door.To) != way));
    }

    [Theory]
    [InlineData("FairyGarden", "FairyHouse", 40, -170, true)] // the door of a mushroom
    [InlineData("FairyGarden", "FairyHouse", 60, -60, false)] // the feet are well in front of the mushroom
    [InlineData("FairyGarden", "Campsite", 50, -250, true)] // the entrance of a tent
    [InlineData("Garage", "Street", 60, -190, true)]
    [InlineData("Street", "Garage", 150, -150, true)] // a gate that is wide enough for a car
    [InlineData("Station", "Street", 0, -190, true)] // a door on a landing
    [InlineData("Ballroom", "Fairground", 0, -226, false)] // on the stairs in front of the door
    [InlineData("Stable", "Fairground", 0, -194, false)] // on the floor in front of the door
    [InlineData("Playground", "Street", 30, -184, false)] // on a scooter that stands at the door
    public void A_door_is_all_that_a_tap_opens_but_for_what_one_stands_on(string from, string to, float x, float y, bool isInside)
    {
        PlaceDefinition next = Enter(to);
        PlaceDefinition here = Enter(from);
        BringTo(DoorwayTo(next), x, y);
        if (isInside) AssertIsInside(next);
        else AssertStaysIn(here, seconds: 0.5f);
    }

    [Theory]
    [InlineData(740, 650)] // from the road to the house
    [InlineData(660, 645)]
    [InlineData(620, 618)] // along the wall
    public void People_who_are_lined_up_before_a_house_stay_outside(float fromY, float toY)
    {
        Enter(Street.Definition);
        RemoveEverybody();
        float doorX = DoorwayTo(LivingRoom.Definition).X;
        foreach ((int i, CastMember who) in (new CastMember[] { Cast.Dad, Cast.Kofi, Cast.Tilly }).Index())
        {
            Draggable guest = AddPerson(who, doorX + 400).GetRequiredComponent<Draggable>();
            PutDown(guest, doorX + 400, fromY);
            PutDown(guest, doorX + 60 * (i - 1), toY); // the second one right in front of the door
        }
        AssertStaysIn(Street.Definition, seconds: 0.5f);
    }

    [Theory]
    [InlineData(0.6f)] // units from the feet up to the belly
    [InlineData(1.8f)] // and up to the head
    public void Who_is_held_before_a_door_goes_inside_a_second_after_they_were_lifted_onto_it(float grip)
    {
        PlaceDefinition home = Enter(Street.Definition);
        Doorway door = DoorwayTo(LivingRoom.Definition);
        Draggable guest = AddGuestBeside(door);
        Vector2 foot = guest.Transform.PositionXY with { Y = guest.GetLowestPoint };
        Vector2 doorstep = home.Place.Point(door.X, door.Y);
        LookAt(foot);
        Finger hand = FingerDown(foot + new Vector2(0, grip)).MoveTo(foot + new Vector2(0, grip + 0.1f)).Rest(1);
        LookAt(doorstep);

        hand.MoveTo(doorstep + new Vector2(0, grip - 0.4f), frames: 5); // the feet are below the doorstep, on the ground
        AssertStaysIn(home, seconds: 1.5f);

        hand.MoveTo(doorstep + new Vector2(0, grip + 0.2f), frames: 5); // the feet are above the doorstep
        AssertStaysIn(home, seconds: 0.7f);
        AwaitRoom(door.To);
        hand.Up();
    }

    [Fact]
    public void Of_two_who_are_held_before_a_door_both_go_inside_once_one_is_off_the_ground()
    {
        PlaceDefinition home = Enter(Street.Definition);
        Doorway door = DoorwayTo(LivingRoom.Definition);
        Draggable guest = AddGuestBeside(door);
        Draggable other = AddPerson(Cast.Kofi, door.X + 200).GetRequiredComponent<Draggable>();

        Finger handOnGround = Hold(other, home.Place.Point(door.X + 50, 690));
        Finger liftedHand = Hold(guest, home.Place.Point(door.X, door.Y - 200));

        AssertIsInside(door.To);
        Assert.Equal(Cast.Kofi.Name, Person(Cast.Kofi.Name).Name); // he has come along
        liftedHand.Up();
        handOnGround.Up();
    }

    [Theory]
    [InlineData(640)]
    [InlineData(740)]
    public void Who_is_let_go_on_a_door_goes_inside_past_somebody_who_stands_before_it(float y)
    {
        PlaceDefinition home = Enter(Street.Definition);
        Doorway door = DoorwayTo(LivingRoom.Definition);
        Draggable guest = AddGuestBeside(door);
        PutDown(AddPerson(Cast.Dad, door.X).GetRequiredComponent<Draggable>(), door.X, y);

        DropAt(home.Place.Point(door.X, door.Y - 220), guest);
        AssertIsInside(door.To);
    }

    [Fact]
    public void What_is_held_out_to_somebody_who_stands_before_a_door_leads_nobody_away()
    {
        PlaceDefinition home = Enter(Street.Definition);
        RemoveEverybody();
        float doorX = DoorwayTo(LivingRoom.Definition).X;
        CharacterController dad = AddPerson(Cast.Dad, doorX);

        Finger hand = Hold(AddToy(() => Balls.SoccerBall.New(), doorX + 400), dad.Head!.Transform.PositionXY);
        AssertStaysIn(home, seconds: 1.5f);
        hand.Up();
    }

    [Theory]
    [InlineData(-170, false)] // at the leaf of the door
    [InlineData(-368, true)] // at the arrow
    public void A_toy_goes_inside_at_the_arrow_and_falls_down_before_the_rest_of_the_door(float y, bool isInside)
    {
        PlaceDefinition home = Enter(Street.Definition);
        Doorway door = DoorwayTo(LivingRoom.Definition);
        DropAt(home.Place.Point(door.X, door.Y + y), AddToy(() => Balls.SoccerBall.New(), door.X + 400));
        if (isInside) AwaitRoom(door.To);
        else AssertStaysIn(home, seconds: 0.5f);
    }

    [Fact]
    public void Who_stood_before_a_door_goes_inside_only_if_lifted_onto_it_and_while_no_other_finger_is_busy()
    {
        Enter(LivingRoom.Definition);
        RemoveEverybody();
        Doorway door = DoorwayTo(Kitchen.Definition);
        Vector2 onDoor = Here.Place.Point(door.X, door.Y - 300);

        // Somebody who stands in front of the door from the start can be moved about there.
        Draggable guest = AddPerson(Cast.Tilly, door.X).GetRequiredComponent<Draggable>();
        Carry(guest, guest.Transform.PositionXY + new Vector2(0.3f, 0.9f));
        Carry(guest, guest.Transform.PositionXY - new Vector2(0.4f, 0));
        Assert.Equal(LivingRoom.Definition, Here);

        // Another finger is busy with a ball, so nobody leaves.
        Draggable ball = AddToy(() => Balls.SoccerBall.New(), door.X - 400);
        Finger other = Press(ball);
        other.MoveTo(other.WorldPoint + new Vector2(0, 1), frames: 3);
        DropAt(onDoor, guest);
        AssertStaysIn(LivingRoom.Definition, seconds: 0.5f);
        other.Up();

        WaitSeconds(1);
        DropAt(onDoor, guest);
        AssertIsInside(Kitchen.Definition);
    }

    [Theory]
    [InlineData("Street")]
    [InlineData("Garden")]
    public void Who_is_held_at_the_edge_of_the_view_goes_past_doors_and_stays_where_the_room_ends(string name)
    {
        PlaceDefinition home = Enter(name);
        Doorway leftmost = home.Place.Doorways.MinBy(door => door.X)!;
        RemoveEverybody();
        Draggable guest = AddPerson(Cast.Tilly, leftmost.X + 1500).GetRequiredComponent<Draggable>();
        Finger hand = Press(guest);

        // At the left edge of the view, the finger slides the room, and so passes the door.
        float edge = Camera.Main!.Transform.X - Board.Units(Board.VIEW_WIDTH / 2 - 60);
        hand.MoveTo(new Vector2(edge, home.Place.Point(0, leftmost.Y - 250).Y));
        AssertStaysIn(home, seconds: 12);
        float doorComesIntoViewAt = home.Place.Point(leftmost.X + Board.VIEW_WIDTH / 2 + 100, 0).X;
        Assert.True(Camera.Main.Transform.X < doorComesIntoViewAt, "The view is not at the door yet.");

        hand.MoveTo(home.Place.Point(leftmost.X, leftmost.Y - 250) + new Vector2(0.7f, 0)).Rest(3);
        AwaitRoom(leftmost.To);
        hand.Up();
    }

    private static Doorway DoorwayTo(PlaceDefinition place) => Array.Find(Here.Place.Doorways, door => door.To == place)!;

    /// <summary>Returns where somebody's pivot is when their feet are at a point.</summary>
    private static Vector2 PivotOver(Draggable person, Vector2 feet) => feet + new Vector2(0, person.Transform.Y - person.GetLowestPoint);

    /// <summary>Removes everybody, and adds Tilly well to one side of a door.</summary>
    private Draggable AddGuestBeside(Doorway door) => AddGuestBeside(Here.Place.Point(door.X, 0).X);

    /// <param name="wayX">The middle of a door or another way, in the world's units.</param>
    private Draggable AddGuestBeside(float wayX)
    {
        RemoveEverybody();
        float x = Board.Pixels(wayX - Here.Place.LeftEnd);
        float aside = x < Here.Place.Width / 2 ? 400 : -400;
        return AddPerson(Cast.Tilly, x + aside).GetRequiredComponent<Draggable>();
    }

    /// <summary>Carries somebody to a point, and lets them go with their feet there.</summary>
    /// <param name="x">In pixels from the left end of the place.</param>
    /// <param name="y">In pixels from the top of the place.</param>
    private void PutDown(Draggable person, float x, float y) => Carry(person, PivotOver(person, Here.Place.Point(x, y)));

    /// <summary>Adds Tilly beside a door, carries her to a point of the door, and lets her go there.</summary>
    /// <param name="x">In pixels from the middle of the door.</param>
    /// <param name="y">In pixels from the threshold, downwards.</param>
    private void BringTo(Doorway door, float x, float y)
    {
        Draggable guest = AddGuestBeside(door);
        DropAt(Here.Place.Point(door.X + x, door.Y + y), guest);
    }

    /// <summary>
    /// Carries a person or toy until the finger is at a point, and lets go. Unlike <c>Carry</c>, doesn't wait for what follows.
    /// </summary>
    private void DropAt(Vector2 fingerPoint, Draggable guest)
    {
        Finger hand = Press(guest);
        hand.MoveTo(hand.WorldPoint + new Vector2(0, 0.1f)).Rest(1); // lifts the guest before the view moves
        LookAt(fingerPoint);
        hand.MoveTo(fingerPoint, frames: 5).Rest(8).Up();
    }

    /// <summary>Waits until a place is loaded and Tilly is seen there.</summary>
    private void AssertIsInside(PlaceDefinition place)
    {
        AwaitRoom(place);

        // In the street, a bus may bring her a little later.
        WaitUntil(() => ComponentExtensions.CalculateMainCameraBounds().Contains(EyesOf(Person(Cast.Tilly.Name))));
    }
}
