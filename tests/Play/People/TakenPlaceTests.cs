using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests what happens when somebody or something is brought to a place that is taken, such as a full seat: the newcomer comes to stand or
/// lie beside it, so that no face is hidden.
/// </summary>
public class TakenPlaceTests : PeopleTest
{
    [Fact]
    public void On_a_full_sofa_a_baby_comes_to_the_arm_that_no_neighbour_hides()
    {
        foreach (string name in new string[] { "Granny", "Ollie" }) // they sit side by side
        {
            CharacterController baby = AddPerson(Cast.Bo);
            CharacterController holder = Person(name);
            holder.DiscardElementsFromHands(discardLeft: true, discardRight: true);
            CarryByTheHead(baby, holder.Transform.PositionXY + new Vector2(0, 0.4f));
            Assert.True(baby.IsChildOf(holder), name);
            AssertFaceShows(baby);
            Object.DestroyNow(baby.GameObject);
        }
    }

    /// <param name="standing">How many people stand around the chair, on which somebody sits.</param>
    [Theory, InlineData(3), InlineData(9)]
    public void Among_many_nobody_jumps_out_of_view(int standing)
    {
        RemoveEverybody();
        Socket chair = Part<Socket>("Armchair/Seat");
        float chairX = Board.Pixels(chair.Transform.X - Here.Place.LeftEnd);
        Carry(AddPerson(Cast.Mabel, chairX), chair);
        CastMember[] cast =
            [Cast.Kofi, Cast.Hattie, Cast.Poppy, Cast.Idris, Cast.Noor, Cast.Tilly, Cast.Hugo, Cast.Jin, Cast.Nia];
        for (int i = 0; i < standing; i++)
        {
            int side = i % 2 == 0 ? 1 : -1; // by turns on the right and on the left of the chair
            int distance = 240 * (i / 2 + 1);
            AddPerson(cast[i], chairX + side * distance);
        }

        CharacterController guest = AddPerson(Cast.Tess, chairX + 110);
        Carry(guest, chair);
        Assert.InRange(MathF.Abs(guest.Transform.X - chair.Transform.X), 1, 2); // she stands right beside the chair
    }

    /// <param name="aside">How far to the right of the place the guest is let go, in units.</param>
    [Theory]
    [InlineData("Bedroom", "Bed/Bed", 0.6f)] // on the blanket, beside the pillow
    [InlineData("Salon", "Rest bed/Bed", 0.6f)]
    [InlineData("Kitchen", "Stool/Seat", 0)] // so low that a tall guest's feet are below the floor
    public void Whoever_is_brought_to_a_taken_place_leaves_the_face_there_to_be_seen(string room, string place, float aside)
    {
        Enter(room);
        RemoveEverybody();
        Socket taken = Part<Socket>(place);
        CharacterController first = AddPerson(Cast.Dad, 300);
        CharacterController guest = AddPerson(Cast.Mum, 500);
        Carry(first, taken);
        CarryByTheHead(guest, taken.Transform.PositionXY + new Vector2(aside, 0));
        AssertFaceShows(first);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_sits_down_where_a_cup_lies_has_it_in_a_hand_or_before_them(bool areHandsFull)
    {
        Enter(WitchKitchen.Definition);
        RemoveEverybody();
        Socket chair = Part<Socket>("Armchair/Seat");
        CharacterController mum = AddPerson(Cast.Mum, 3200);
        Draggable cup = AddToy(() => Glassware.Mug.New(), 3300);
        Carry(cup, chair.Transform.PositionXY + new Vector2(0, 0.25f));
        Assert.True(cup.IsChildOf(Part<Transform>("Armchair")));
        if (areHandsFull)
        {
            foreach (Socket hand in new Socket[] { mum.socketData.handLeft!, mum.socketData.handRight! })
                hand.HoldMe(AddToy(() => Foods.RedApple.New(), 3300).GameObject);
        }

        Carry(mum, chair);
        Assert.True(mum.IsChildOf(chair));
        Assert.Equal(!areHandsFull, cup.IsChildOf(mum));
        Assert.NotNull(Reach.FindTouchableSpot(cup));
    }

    [Fact]
    public void Nobody_who_is_brought_to_the_lifeguards_chair_ends_in_the_wall()
    {
        Enter(Pool.Definition);
        Socket chair = Part<Socket>("Lifeguard's chair/Seat");
        List<CharacterController> guests = [];
        foreach (CastMember who in new CastMember[] { Cast.Tess, Cast.Kofi, Cast.Hattie, Cast.Jin })
        {
            guests.Add(AddPerson(who, 1800));
            Carry(guests[^1], chair);
        }
        IEnumerable<Draggable> bodies = guests.Select(guest => guest.GetRequiredComponent<Draggable>());
        AssertNone(bodies.Where(body => Reach.FindTouchableSpot(body) is null).Select(Reach.NameOf));
    }

    [Fact]
    public void Whoever_is_brought_to_the_cranes_taken_hook_falls_where_they_are_and_not_under_the_pier()
    {
        Enter(Harbour.Definition);
        Socket hook = Part<Socket>("Crane/Hook/Standing place");
        Assert.True(hook.IsFull);
        Carry(Toy("Crane driver"), hook);
        Assert.Equal(hook.Transform.X, Toy("Crane driver").Transform.X, 0.5f);
    }

    [Fact]
    public void Those_who_are_brought_to_a_taken_bean_bag_do_not_all_climb_onto_the_little_table_before_it()
    {
        Enter(Club.Definition);
        RemoveEverybody();
        Socket bag = Part<Socket>("Bean bag/Seat");
        List<CharacterController> guests = [];
        foreach (CastMember who in new CastMember[] { Cast.Kofi, Cast.Hugo, Cast.Tess })
        {
            guests.Add(AddPerson(who, 3230));
            Carry(guests[^1], bag);
        }
        guests.ForEach(AssertFaceShows);
    }

    /// <param name="firstX">Where the first one is let go, in units from the middle of the lift.</param>
    /// <param name="secondX">Where the second one is let go, in units from where the first one stands by then.</param>
    [Theory]
    [InlineData("Kofi", "Hattie", -0.5f, -0.4f)]
    [InlineData("Tess", "Mabel", -0.5f, 0)]
    [InlineData("Kofi", "Hattie", 0.5f, 0.4f)]
    public void Two_people_in_a_lift_never_hide_each_other(string one, string other, float firstX, float secondX)
    {
        Enter(Salon.Definition);
        RemoveEverybody();
        CharacterController first = AddPerson(Cast.All.First(who => who.Name == one), 500);
        CharacterController second = AddPerson(Cast.All.First(who => who.Name == other), 700);
        Transform lift = Part<Transform>("Lift/Places");
        Carry(first.GetRequiredComponent<Draggable>(), lift.PositionXY + new Vector2(firstX, 1.2f));
        Carry(second.GetRequiredComponent<Draggable>(), first.Transform.PositionXY + new Vector2(secondX, 0.1f));
        Assert.True(first.IsChildOf(lift) && second.IsChildOf(lift));
        Assert.True(MathF.Abs(first.Transform.X - second.Transform.X) > 1);
    }

    [Theory]
    [InlineData("Street", "LivingRoom")] // with a signpost beside the door
    [InlineData("Street", "SeaStation")] // with its arrow among their heads
    [InlineData("Harbour", "Pool")]
    [InlineData("WitchKitchen", "Campsite")] // with an arrow so low that a third would stand before it
    public void Three_who_come_through_a_door_show_their_faces_and_go_back_only_from_its_arrow(string from, string to)
    {
        PlaceDefinition goal = Enter(to);
        PlaceDefinition start = Enter(from);
        foreach (CastMember who in new CastMember[] { Cast.Kofi, Cast.Hattie, Cast.Tess })
        {
            Enter(start);
            AddPerson(who, 900);
            Carry(Toy(who.Name), goal);
        }
        Tap(DoorTo(start).Transform.PositionXY); // the three leave the arrow free, so it can be tapped
        AwaitRoom(start);

        Enter(goal);
        foreach (string who in new string[] { "Tess", "Hattie", "Kofi" })
        {
            Draggable person = Toy(who);
            Vector2 eyes = EyesOf(Person(who));
            LookAt(eyes);
            Finger finger = FingerDown(eyes).Rest(1);
            Assert.True(person.IsInHand, $"{who}'s face is hidden.");

            // Whoever is only lifted stays here.
            finger.MoveTo(eyes + new Vector2(0, 0.7f)).Rest(45);
            Assert.Equal(goal, Here);

            // Whoever is carried to the arrow goes back.
            finger.MoveTo(DoorTo(start).Transform.PositionXY, frames: 5);
            AwaitRoom(start);
            finger.Up();
            Enter(goal);
        }
    }

    [Fact]
    public void Of_two_children_who_follow_a_tall_one_through_a_door_neither_hides_the_other()
    {
        foreach (CastMember who in new CastMember[] { Cast.Tess, Cast.Hattie, Cast.Kofi })
        {
            Enter(Harbour.Definition);
            AddPerson(who, 900);
            Carry(Toy(who.Name), Pool.Definition);
        }
        Assert.True(MathF.Abs(Person("Hattie").Transform.X - Person("Kofi").Transform.X) > 1);
    }

    [Fact]
    public void Toys_that_come_through_a_door_lie_beside_each_other_and_do_not_go_back_when_they_are_lifted()
    {
        foreach (string name in new string[] { "teddy-bear", "jar" })
        {
            Enter(LivingRoom.Definition);
            Carry(Toy(name), Street.Definition);
        }
        Draggable teddy = Toy("teddy-bear");
        Draggable jar = Toy("jar");
        Assert.True(MathF.Abs(teddy.Transform.X - jar.Transform.X) > 1);
        foreach (Draggable toy in new Draggable[] { teddy, jar })
        {
            Finger finger = Press(toy);
            finger.MoveTo(finger.WorldPoint + new Vector2(0, 1.5f)).Rest(45); // lifts the toy, for long enough to go through a door
            Assert.Equal(Street.Definition, Here);
            finger.Up();
        }
    }

    [Fact]
    public void What_grows_back_pushes_nobody_out_even_where_a_finger_may()
    {
        Enter(Garden.Definition);
        Draggable teddy = Toy("Tent/Under the canvas/Seat/teddy-bear");
        Socket seat = teddy.GetComponentAbove<Socket>()!;
        teddy.respawnInterval = 0.1f;
        teddy.DestroyMe();

        // Kofi sits down, and then Hattie takes his place: this seat drops whoever sits there for somebody new. The teddy has to wait.
        foreach (CastMember child in new CastMember[] { Cast.Kofi, Cast.Hattie })
        {
            CharacterController guest = AddPerson(child, 2000);
            seat.HoldMe(guest.GameObject);
            WaitSeconds(1);
            Assert.Equal(1, seat.Count);
            Assert.True(guest.IsChildOf(seat));
            Assert.False(teddy.GameObject.IsActiveSelf);
        }

        seat.TryToRemoveAll(drop: true);
        WaitSeconds(1);
        Assert.True(teddy.IsChildOf(seat));
    }

    /// <summary>Fails if a finger on somebody's eyes gets hold of anything else.</summary>
    private static void AssertFaceShows(CharacterController person) =>
        Assert.Same(person.GetRequiredComponent<Draggable>(), ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(EyesOf(person)));
}
