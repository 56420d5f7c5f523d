using Content;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests things that children give to people, and what happens then: a baby giggles at a rattle, an umbrella opens, and a parcel needs both
/// hands.
/// </summary>
public class BelongingsTests : PeopleTest
{
    [Theory, InlineData("Pia", 1), InlineData("Zuri", 0)]
    public void Only_a_baby_giggles_at_the_rattle(string name, int giggles)
    {
        Socket hand = Person(name).socketData.handLeft!;

        Hold(Toy("rattle"), hand.Transform.PositionXY).Up();
        WaitSeconds(0.3f);

        Assert.True(hand.IsHoldingMe(Toy("rattle").GameObject));
        Assert.Equal(giggles, CountPlaying(Sounds.Voice.Baby.Giggle));
    }

    [Theory]
    [InlineData("Campsite", "Sleeping bag/Bed")]
    [InlineData("Hub", "Cloud bed/Bed")]
    [InlineData("Salon", "Crib/Bed")]
    [InlineData("ShipCabin", "Lower hammock/Bed")]
    public void Whoever_sleeps_keeps_the_teddy_whichever_of_them_came_first(string room, string place)
    {
        Enter(room);
        RemoveEverybody();
        Socket bed = Part<Socket>(place);
        CastMember sleeper = room == "Salon" ? Cast.Bo : Cast.Kofi; // only a baby fits into the crib
        foreach (bool isTeddyFirst in new bool[] { true, false })
        {
            Draggable child = AddPerson(sleeper, 1000).GetRequiredComponent<Draggable>();
            Draggable teddy = AddToy(() => CuddlyToys.TeddyBear.New(), 1150);
            Carry(isTeddyFirst ? teddy : child, bed);
            Carry(isTeddyFirst ? child : teddy, bed);
            Assert.True(child.IsChildOf(bed), Reach.NameOf(child));
            Assert.True(teddy.IsChildOf(bed.Transform.Parent!), Reach.NameOf(teddy));
            foreach (Draggable each in new Draggable[] { child, teddy })
            {
                Assert.NotNull(Reach.FindTouchableSpot(each));
                Object.DestroyNow(each.GameObject);
            }
        }
    }

    [Fact]
    public void A_held_thing_hears_how_its_holder_moves_until_it_is_taken_away()
    {
        CharacterController dad = Person("Dad");
        CharacterContextualObject rattle = Part<CharacterContextualObject>("rattle");
        List<string> heard = [];
        rattle.OnBodyStateSitting += () => heard.Add("sits");
        rattle.OnBodyStateStanding += () => heard.Add("stands");
        rattle.OnHandAnyRise += () => heard.Add("raises");
        rattle.OnHandRightLower += () => heard.Add("lowers");

        Carry(Toy("rattle"), dad.socketData.handLeft!); // he sits, and raises this hand
        dad.DiscardElementsFromHands(discardLeft: false, discardRight: true); // lowers the other hand
        PutOnFloor(dad); // he stands up

        // Without the rattle, he sits down again.
        dad.DiscardElementsFromHands(discardLeft: true, discardRight: false);
        Carry(dad, Part<Socket>("Armchair/Seat"));

        Assert.Equal(["sits", "raises", "lowers", "stands"], heard);
    }

    [Fact]
    public void The_umbrella_is_open_under_a_finger_and_in_a_hand_and_closed_on_the_floor()
    {
        Finger finger = Hold(Toy("umbrella"), Board.Point(FREE_FLOOR_X, 700));
        AssertOpen(true);
        finger.Up();
        AssertOpen(false);

        // Each hand closes on the handle of the open umbrella.
        CharacterBase.SocketData places = Person("Zuri").socketData;
        foreach ((Side side, Socket? hand) in new (Side, Socket?)[] { (Side.Right, places.handRight), (Side.Left, places.handLeft) })
        {
            Carry(Toy("umbrella"), hand!);
            Assert.True(Part<SpriteRenderer>($"umbrella/Picture/Open {side}").IsSolidAt(hand!.Transform.PositionXY));
        }
        LeaveAndComeBack();
        AssertOpen(true);

        // A finger gets hold of the umbrella all along its canopy.
        Transform umbrella = Part<Transform>("umbrella/Picture/Open Left");
        foreach (float x in new float[] { -110, 0, 110 })
        {
            Vector2 pointOnCanopy = umbrella.ToWorld(Board.Offset(x, -250));
            Assert.Same(Toy("umbrella"), ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(pointOnCanopy));
        }
        Carry(Toy("umbrella"), FREE_FLOOR_X, 740);
        AssertOpen(false);

        Carry(Toy("Zuri"), FREE_FLOOR_X + 60, 640); // so near that her hand would take an open umbrella
        Tap(Toy("umbrella"));
        AssertOpen(false);

        static void AssertOpen(bool isOpen) => Assert.Equal(
            [isOpen ? Pictures.LivingRoom.UmbrellaOpen.Value : Pictures.LivingRoom.UmbrellaClosed.Value],
            Part<Transform>("umbrella/Picture").GetComponentsBelow<SpriteRenderer>().Select(picture => picture.Sprite));
    }

    [Fact]
    public void The_parcel_takes_both_hands_for_as_long_as_it_is_carried()
    {
        PutOnFloor(Person("Dad"));
        Carry(AddToy(Belongings.Parcel, 2700), Person("Dad").socketData.handLeft!);
        LeaveAndComeBack();
        CharacterController dad = Person("Dad");
        Socket otherHand = dad.socketData.handRight!;
        Assert.True(dad.handRightFull);
        Assert.Equal(0, otherHand.Count); // only the left hand has the parcel
        Assert.False(otherHand.IsEnabled);

        Carry(Part<Draggable>("Dad/parcel"), 2700, 740);
        Assert.False(dad.handRightFull);
        Assert.False(dad.handLeftFull);
        Assert.True(otherHand.IsEnabled);
    }

    [Theory, InlineData("Pia", 1), InlineData("Dad", 0)]
    public void Only_a_baby_likes_the_dummy(string name, int smacks)
    {
        Socket mouth = Part<Socket>($"{name}/Mouth Socket");

        Hold(Toy("dummy"), mouth.Transform.PositionXY).Up();
        WaitSeconds(0.3f);

        Assert.True(mouth.IsHoldingMe(Toy("dummy").GameObject));
        Assert.Equal(smacks, CountPlaying(Sounds.Voice.Baby.Yum));
    }

    [Fact]
    public void A_hand_in_the_boxing_glove_holds_nothing_until_it_is_pulled_off()
    {
        Socket hand = Person("Zuri").socketData.handLeft!;
        Carry(Toy("rattle"), hand);
        Draggable glove = AddToy(Belongings.BoxingGlove);

        Carry(glove, hand);
        Assert.Equal(0, hand.Count); // the rattle has fallen down
        Assert.False(hand.IsEnabled);

        Draggable parcel = AddToy(Belongings.Parcel, 2700); // needs both hands
        Carry(parcel, Person("Zuri").socketData.handRight!);
        Carry(parcel, 2700, 740);
        Assert.False(hand.IsEnabled);

        Carry(glove, FREE_FLOOR_X, 740);
        Assert.True(hand.IsEnabled);
    }

    [Fact]
    public void A_balloon_that_burst_in_a_hand_is_back_on_its_stand_wherever_the_hand_was_called()
    {
        PlaceDefinition here = Enter(Playground.Definition);
        int balloons = CountBalloons();
        DraggableSocketHandler balloon = Toy("Helium balloon").GetRequiredComponent<DraggableSocketHandler>();
        balloon.DiscardFromCurrentSocket(drop: false);
        Assert.True(AddPerson(Cast.Tess, 700).socketData.handLeft!.TryToReceive(balloon));
        WaitSeconds(1);
        Tap(balloon.draggable); // bursts it

        // Tess leaves before the balloon is back.
        Enter(Cellar.Definition);
        CallPerson(Cast.Tess, Here.Place.Point(700, 500));
        Enter(here);
        WaitSeconds(2);
        Assert.Equal(balloons, CountBalloons());

        static int CountBalloons() => All<Draggable>(includeInactive: true).Count(toy => toy.Name == "Helium balloon");
    }
}
