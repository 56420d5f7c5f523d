using Content;
using Content.Games;
using Framework.Extensions;

namespace Play;

/// <summary>Whoever is held over a door or let go on it goes inside with the child. Whoever is held or put down before it stays.</summary>
public class GoingInsideTests() : PeopleTest(null)
{
    [Theory, MemberData(nameof(EveryPlace))]
    public void Who_is_let_go_on_the_arrow_of_a_door_goes_inside_but_not_who_is_held_and_put_down_before_it(string name)
    {
        PlaceDefinition home = Enter(name);
        foreach (Doorway door in home.Place.Doorways)
        {
            Draggable guest = BringTo(door);
            Vector2 feet = home.Place.Point(door.X, door.Y + 4); // on the sill
            Finger hand = Hold(guest, feet + new Vector2(0, guest.Transform.Y - guest.GetLowestPoint));
            AssertStaysIn(home, seconds: 1.5f);
            hand.Up();
            AssertStaysIn(home, seconds: 0.5f);
            LetGo(door, 0, -door.ArrowHeight);
            AssertIsInside(door.To);
            Enter(home);
        }
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void Who_is_let_go_on_any_other_arrow_goes_along_or_gets_in_for_the_ride(string name)
    {
        PlaceDefinition home = Enter(name);
        foreach (string path in Ways().Select(way => way.Transform.Path).ToArray())
        {
            RoomNavigator way = Ways().Find(way => way.Transform.Path == path)!;
            Vector2 arrow = way.GetComponentsBelow<Transform>().Find(part => part.Name == "Arrow")!.PositionXY;
            LetGo(BringTo(arrow.X), arrow + new Vector2(0, 0.2f));
            if (way is NavigatorWithAnimation) Tap(arrow);
            WaitUntil(() => Rooms is { IsLoadingRoom: false } && Rooms.CurrentRoom != home.Value);
            AssertIsInside(Here);
            Enter(home);
        }

        static List<RoomNavigator> Ways() => All<RoomNavigator>().FindAll(way =>
            way.GetComponent<Clickable>() is not null && Here.Place.Doorways.All(door => DoorTo(door.To) != way));
    }

    [Theory]
    [InlineData("FairyGarden", "FairyHouse", 40, -170, true)] // a mushroom
    [InlineData("FairyGarden", "FairyHouse", 60, -60, false)] // their feet are well before it
    [InlineData("FairyGarden", "Campsite", 50, -250, true)] // a tent
    [InlineData("Garage", "Street", 60, -190, true)]
    [InlineData("Street", "Garage", 150, -150, true)] // wide enough for a car
    [InlineData("Station", "Street", 0, -190, true)] // on a landing
    [InlineData("Ballroom", "Fairground", 0, -226, false)] // they stand on its stairs
    [InlineData("Stable", "Fairground", 0, -194, false)] // and there before it
    [InlineData("Playground", "Street", 30, -184, false)] // on a scooter
    public void A_door_is_all_that_a_tap_opens_but_for_what_one_stands_on(string from, string to, float x, float y, bool isInside)
    {
        PlaceDefinition next = Enter(to);
        PlaceDefinition here = Enter(from);
        LetGo(Array.Find(here.Place.Doorways, door => door.To == next)!, x, y);
        if (isInside) AssertIsInside(next);
        else AssertStaysIn(here, seconds: 0.5f);
    }

    [Theory]
    [InlineData(740, 650)] // from the road
    [InlineData(660, 645)]
    [InlineData(620, 618)] // along the wall
    public void People_who_are_lined_up_before_a_house_stay_outside(float from, float to)
    {
        Enter(Street.Definition);
        RemoveEverybody();
        float door = Array.Find(Here.Place.Doorways, door => door.To == LivingRoom.Definition)!.X;
        foreach ((int i, CastMember who) in (new CastMember[] { Cast.Dad, Cast.Kofi, Cast.Tilly }).Index())
        {
            Draggable guest = AddPerson(who, door + 400).GetRequiredComponent<Draggable>();
            PutDown(guest, door + 400, from);
            PutDown(guest, door + 60 * (i - 1), to);
        }
        AssertStaysIn(Street.Definition, seconds: 0.5f);

        void PutDown(Draggable guest, float x, float y) =>
            Carry(guest, Here.Place.Point(x, y) + new Vector2(0, guest.Transform.Y - guest.GetLowestPoint));
    }

    [Theory]
    [InlineData(0.6f)] // by the belly
    [InlineData(1.8f)] // by the head
    public void Who_is_held_before_a_door_goes_inside_a_second_after_they_were_lifted_onto_it(float grip)
    {
        PlaceDefinition home = Enter(Street.Definition);
        Doorway door = Array.Find(home.Place.Doorways, door => door.To == LivingRoom.Definition)!;
        Draggable guest = BringTo(door);
        Vector2 foot = guest.Transform.PositionXY with { Y = guest.GetLowestPoint };
        Vector2 doorstep = home.Place.Point(door.X, door.Y);
        LookAt(foot);
        Finger hand = FingerDown(foot + new Vector2(0, grip)).MoveTo(foot + new Vector2(0, grip + 0.1f)).Rest(1);
        LookAt(doorstep);
        hand.MoveTo(doorstep + new Vector2(0, grip - 0.4f), frames: 5);
        AssertStaysIn(home, seconds: 1.5f);
        hand.MoveTo(doorstep + new Vector2(0, grip + 0.2f), frames: 5);
        AssertStaysIn(home, seconds: 0.7f);
        AwaitRoom(door.To);
        hand.Up();
    }

    [Fact]
    public void Of_two_who_are_held_before_a_door_both_go_inside_once_one_is_off_the_ground()
    {
        PlaceDefinition home = Enter(Street.Definition);
        Doorway door = Array.Find(home.Place.Doorways, door => door.To == LivingRoom.Definition)!;
        Draggable guest = BringTo(door);
        Draggable other = AddPerson(Cast.Kofi, door.X + 200).GetRequiredComponent<Draggable>();
        Finger second = Hold(other, home.Place.Point(door.X + 50, 690));
        Finger first = Hold(guest, home.Place.Point(door.X, door.Y - 200));
        AssertIsInside(door.To);
        Assert.Equal(Cast.Kofi.Name, Person(Cast.Kofi.Name).Name);
        first.Up();
        second.Up();
    }

    [Theory]
    [InlineData(640)]
    [InlineData(740)]
    public void Who_is_let_go_on_a_door_goes_inside_past_somebody_who_stands_before_it(float y)
    {
        PlaceDefinition home = Enter(Street.Definition);
        Doorway door = Array.Find(home.Place.Doorways, door => door.To == LivingRoom.Definition)!;
        Draggable guest = BringTo(door);
        Draggable other = AddPerson(Cast.Dad, door.X).GetRequiredComponent<Draggable>();
        Carry(other, home.Place.Point(door.X, y) + new Vector2(0, other.Transform.Y - other.GetLowestPoint));
        LetGo(guest, home.Place.Point(door.X, door.Y - 220));
        AssertIsInside(door.To);
    }

    [Fact]
    public void What_is_held_out_to_somebody_who_stands_before_a_door_leads_nobody_away()
    {
        PlaceDefinition home = Enter(Street.Definition);
        RemoveEverybody();
        float door = Array.Find(home.Place.Doorways, door => door.To == LivingRoom.Definition)!.X;
        AddPerson(Cast.Dad, door);
        Finger hand = Hold(AddToy(() => Balls.SoccerBall.New(), door + 400), Person(Cast.Dad.Name).Head!.Transform.PositionXY);
        AssertStaysIn(home, seconds: 1.5f);
        hand.Up();
    }

    [Theory, InlineData(-170, false), InlineData(-368, true)]
    public void A_toy_goes_inside_at_the_arrow_and_falls_down_before_the_rest_of_the_door(float y, bool isInside)
    {
        PlaceDefinition home = Enter(Street.Definition);
        Doorway door = Array.Find(home.Place.Doorways, door => door.To == LivingRoom.Definition)!;
        LetGo(AddToy(() => Balls.SoccerBall.New(), door.X + 400), home.Place.Point(door.X, door.Y + y));
        if (isInside) AwaitRoom(door.To);
        else AssertStaysIn(home, seconds: 0.5f);
    }

    [Fact]
    public void Who_stood_before_a_door_goes_inside_only_if_lifted_onto_it_and_while_no_other_finger_is_busy()
    {
        Enter(LivingRoom.Definition);
        RemoveEverybody();
        Doorway door = Array.Find(Here.Place.Doorways, door => door.To == Kitchen.Definition)!;
        Draggable guest = AddPerson(Cast.Tilly, door.X).GetRequiredComponent<Draggable>();
        Carry(guest, guest.Transform.PositionXY + new Vector2(0.3f, 0.9f));
        Carry(guest, guest.Transform.PositionXY - new Vector2(0.4f, 0));
        Assert.Equal(LivingRoom.Definition, Here);

        Vector2 onto = Here.Place.Point(door.X, door.Y - 300);
        Draggable ball = AddToy(() => Balls.SoccerBall.New(), door.X - 400);
        Finger other = Press(ball);
        other.MoveTo(other.WorldPoint + new Vector2(0, 1), frames: 3);
        LetGo(guest, onto);
        AssertStaysIn(LivingRoom.Definition, seconds: 0.5f);
        other.Up();

        WaitSeconds(1);
        LetGo(guest, onto);
        AssertIsInside(Kitchen.Definition);
    }

    [Theory]
    [InlineData("Street")]
    [InlineData("Garden")]
    public void Who_is_held_at_the_edge_of_the_view_goes_past_doors_and_stays_where_the_room_ends(string name)
    {
        PlaceDefinition home = Enter(name);
        Doorway last = home.Place.Doorways.MinBy(door => door.X)!;
        RemoveEverybody();
        Draggable guest = AddPerson(Cast.Tilly, last.X + 1500).GetRequiredComponent<Draggable>();
        Finger hand = Press(guest);
        float edge = Camera.Main!.Transform.X - Board.Units(Board.VIEW_WIDTH / 2 - 60);
        hand.MoveTo(new Vector2(edge, home.Place.Point(0, last.Y - 250).Y));
        AssertStaysIn(home, seconds: 12);
        Assert.True(Camera.Main.Transform.X < home.Place.Point(last.X + Board.VIEW_WIDTH / 2 + 100, 0).X, "The view is not at the door yet.");

        hand.MoveTo(home.Place.Point(last.X, last.Y - 250) + new Vector2(0.7f, 0)).Rest(3);
        AwaitRoom(last.To);
        hand.Up();
    }

    private Draggable BringTo(Doorway door) => BringTo(Here.Place.Point(door.X, 0).X);

    private Draggable BringTo(float way)
    {
        RemoveEverybody();
        float x = Board.Pixels(way - Here.Place.LeftEnd);
        float aside = x < Here.Place.Width / 2 ? 400 : -400;
        return AddPerson(Cast.Tilly, x + aside).GetRequiredComponent<Draggable>();
    }

    private void LetGo(Doorway door, float x, float y) => LetGo(BringTo(door), Here.Place.Point(door.X + x, door.Y + y));

    private void LetGo(Draggable guest, Vector2 finger)
    {
        Finger hand = Press(guest);
        hand.MoveTo(hand.WorldPoint + new Vector2(0, 0.1f)).Rest(1);
        LookAt(finger);
        hand.MoveTo(finger, frames: 5).Rest(8).Up();
    }

    private void AssertIsInside(PlaceDefinition place)
    {
        AwaitRoom(place);
        WaitUntil(() => ComponentExtensions.CalculateMainCameraBounds().Contains(EyesOf(Person(Cast.Tilly.Name)))); // or a bus brings her
    }
}
