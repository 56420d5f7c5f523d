using Content;
using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Toys;
using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Play;

public class BelongingsTests : PeopleTest
{
    private Transform? _eater; // the mouth at which the cookie is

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
        foreach (bool isTeddyFirst in new bool[] { true, false })
        {
            Draggable child = AddPerson(room == "Salon" ? Cast.Bo : Cast.Kofi, 1000).GetRequiredComponent<Draggable>();
            Draggable teddy = AddToy(() => CuddlyToys.TeddyBear.New(), 1150);
            foreach (Draggable each in isTeddyFirst ? new Draggable[] { teddy, child } : [child, teddy]) Carry(each, bed);
            Assert.True(child.IsChildOf(bed) && teddy.IsChildOf(bed.Transform.Parent!), Reach.NameOf(teddy));
            foreach (Draggable each in new Draggable[] { child, teddy })
            {
                Assert.NotNull(Reach.FindTouchableSpot(each));
                Object.DestroyNow(each.GameObject);
            }
        }
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void Even_a_large_thing_goes_into_the_hand_that_it_is_brought_to(Side side)
    {
        CharacterBase.SocketData places = Person("Zuri").socketData;
        Socket hand = (side == Side.Left ? places.handLeft : places.handRight)!;
        Draggable dog = AddToy(() => Pets.NewPet(Species.Dog));

        Carry(dog, hand);

        Assert.True(hand.IsHoldingMe(dog.GameObject));
    }

    [Fact]
    public void A_cap_goes_into_the_hand_that_it_is_brought_to_also_beside_the_head_of_a_child()
    {
        Socket hand = AddPerson(Cast.Mum).socketData.handLeft!;
        AddPerson(Cast.Kofi, FREE_FLOOR_X + 100);
        Draggable cap = AddToy(Clothes.Cap.Make);

        Carry(cap, hand);

        Assert.True(hand.IsHoldingMe(cap.GameObject));
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void A_thing_with_a_long_handle_goes_into_the_hand_that_its_middle_is_brought_to(Side side)
    {
        CharacterBase.SocketData places = Person("Zuri").socketData;
        Socket hand = (side == Side.Left ? places.handLeft : places.handRight)!;
        Draggable swatter = Toy("fly-swatter");

        Carry(swatter, hand.Transform.PositionXY + swatter.Transform.PositionXY - swatter.draggableCollider.Bounds.Center.XY());

        Assert.True(hand.IsHoldingMe(swatter.GameObject));
    }

    [Theory, InlineData("Dad"), InlineData("Pia")]
    public void A_hand_closes_on_the_shaft_of_a_pickaxe_and_not_beside_it(string name)
    {
        Socket hand = Person(name).socketData.handLeft!;
        Draggable pickaxe = AddToy(() => Content.Toy.FromPicture(Pictures.Campsite.Pickaxe, Stuff.Metal));

        hand.HoldMe(pickaxe.GameObject);

        Assert.True(pickaxe.GetComponentBelow<SpriteRenderer>()!.IsSolidAt(hand.Transform.PositionXY));
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void Either_hand_holds_lollipops_and_brooms_by_their_handle(Side side)
    {
        CharacterBase.SocketData places = Person("Zuri").socketData;
        Socket hand = (side == Side.Left ? places.handLeft : places.handRight)!;
        foreach (ToyKind kind in new ToyKind[] { Foods.Lollipop, HouseholdThings.Broom })
        {
            Draggable toy = AddToy(() => kind.New());
            hand.HoldMe(toy.GameObject);
            WaitSeconds(0.5f);

            Transform picture = toy.GetComponentBelow<SpriteRenderer>()!.Transform;
            float handle = picture.ToWorld(kind.Look.DrawnArea.Max).X - hand.Transform.X;
            Assert.True(handle * (int)side < 0); // the rest is beyond the fingers
            Object.DestroyNow(toy.GameObject);
        }
    }

    [Fact]
    public void A_giant_lollipop_is_held_by_its_stick_too()
    {
        Socket hand = Person("Zuri").socketData.handLeft!;
        Draggable lollipop = AddToy(() => Foods.Lollipop.New(height: 150));

        hand.HoldMe(lollipop.GameObject);

        Assert.True(lollipop.GetComponentBelow<SpriteRenderer>()!.IsSolidAt(hand.Transform.PositionXY));
    }

    [Fact]
    public void A_suitcase_is_carried_by_its_handle()
    {
        Socket hand = Person("Zuri").socketData.handLeft!;
        Draggable suitcase = AddToy(() => Bags.BlueSuitcase.New());

        hand.HoldMe(suitcase.GameObject);
        WaitSeconds(0.5f);

        Assert.Equal(hand.Transform.Y, suitcase.draggableCollider.Bounds.Max.Y, 0.2f);
    }

    [Fact]
    public void A_hand_closes_on_a_cup_as_on_any_toy_and_not_on_the_air_over_which_others_pour()
    {
        Func<Toy> cup = () => Content.Toy.FromPicture(Icons.CupWithStraw, Stuff.Plastic, 60);
        AssertNear(PlaceInHand(cup), PlaceInHand(() => cup().Holds(Drinks.Milk)), within: 0.05f);

        Vector3 PlaceInHand(Func<Toy> make)
        {
            Draggable toy = AddToy(make);
            Person("Pia").socketData.handLeft!.HoldMe(toy.GameObject);
            WaitSeconds(0.5f);
            Vector3 place = toy.Transform.LocalPosition;
            Object.DestroyNow(toy.GameObject);
            return place;
        }
    }

    [Theory, InlineData(Side.Left), InlineData(Side.Right)]
    public void A_baby_on_a_childs_arm_hides_neither_of_the_childs_eyes(Side side)
    {
        CharacterController ollie = Person("Ollie");
        CharacterController baby = AddPerson(Cast.Bo);
        (side == Side.Left ? ollie.socketData.handLeft : ollie.socketData.handRight)!.HoldMe(baby.GameObject);
        Tick();

        Bounds eyes = ollie.FindOwn<CharacterFace>()!.visualData.eyes!.Bounds;
        Assert.False(baby.Head!.IsSolidAt(eyes.Center.XY() + 0.9f * eyes.Extents.X * (int)side * Vector2.UnitX));
    }

    [Fact]
    public void A_snake_that_hangs_from_a_hand_eats_and_is_taken_away_by_its_face()
    {
        Draggable snake = AddToy(() => Pets.NewPet(Species.Snake));
        Person("Zuri").socketData.handLeft!.HoldMe(snake.GameObject);
        WaitSeconds(0.5f);
        Transform mouth = snake.GetRequiredComponent<PetBase>().MouthSocket!.Transform;

        Assert.Same(snake, ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(mouth.PositionXY));
        HoldCookie(mouth.PositionXY);
        Assert.Same(mouth, _eater);
    }

    [Fact]
    public void Who_has_a_pet_on_their_arm_eats_what_is_nearer_to_their_own_mouth_or_what_it_leaves_as_it_dozes_off()
    {
        CharacterController ollie = Person("Ollie");
        PetBase rabbit = AddToy(() => Pets.NewPet(Species.Rabbit)).GetRequiredComponent<PetBase>();
        ollie.socketData.handLeft!.HoldMe(rabbit.GameObject);
        WaitSeconds(0.5f);
        Socket own = ollie.socketData.mouth!;
        Socket its = rabbit.MouthSocket!;

        Finger finger = HoldCookie(own.Transform.PositionXY);
        Assert.Same(own.Transform, _eater);
        finger.MoveTo(Vector2.Lerp(own.Transform.PositionXY, its.Transform.PositionXY, 0.6f)).Rest();
        Assert.Same(its.Transform, _eater);
        its.IsEnabled = false;
        finger.Rest();
        Assert.Same(own.Transform, _eater);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_finger_that_trembles_between_two_mouths_feeds_one_of_them(bool isOfHerPet)
    {
        CharacterController tess = AddPerson(Cast.Tess);
        Socket own = tess.socketData.mouth!;
        Socket next;
        if (isOfHerPet)
        {
            PetBase rabbit = AddToy(() => Pets.NewPet(Species.Rabbit)).GetRequiredComponent<PetBase>();
            tess.socketData.handLeft!.HoldMe(rabbit.GameObject);
            next = rabbit.MouthSocket!;
        }
        else
        {
            next = AddPerson(Cast.Tess, FREE_FLOOR_X + 50).socketData.mouth!;
        }
        WaitSeconds(0.5f);

        Finger finger = HoldCookie(Vector2.Lerp(own.Transform.PositionXY, next.Transform.PositionXY, 0.5f));
        Vector2 at = finger.WorldPoint;
        for (int i = 0; i < 60; i++) finger.MoveTo(at + new Vector2(i % 6 < 3 ? 0.04f : -0.04f, 0));

        Assert.True(Toy("cookie").IsRespawning);
    }

    [Fact]
    public void A_drink_that_passes_a_pet_on_the_way_to_its_holders_mouth_goes_to_the_holder()
    {
        CharacterController ollie = Person("Ollie");
        PetBase rabbit = AddToy(() => Pets.NewPet(Species.Rabbit)).GetRequiredComponent<PetBase>();
        ollie.socketData.handLeft!.HoldMe(rabbit.GameObject);
        Draggable milk = AddToy(() => Content.Toy.FromPicture(Icons.BabyBottle, Stuff.Plastic, height: 50).Holds(Drinks.Milk));
        WaitSeconds(0.5f);
        Sprite? mood = MouthOf(ollie);

        Finger finger = Hold(milk, rabbit.MouthSocket!.Transform.PositionXY);
        Assert.Equal(mood, MouthOf(ollie));
        finger.MoveTo(finger.WorldPoint + ollie.socketData.mouth!.Transform.PositionXY - rabbit.MouthSocket.Transform.PositionXY).Rest();

        Assert.NotEqual(mood, MouthOf(ollie));
        static Sprite? MouthOf(CharacterController person) => person.FindOwn<CharacterFace>()!.visualData.mouthInner!.Sprite;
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

        Carry(Toy("rattle"), dad.socketData.handLeft!);
        dad.DiscardElementsFromHands(false, true);
        PutOnFloor(dad);
        dad.DiscardElementsFromHands(true, false);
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

        CharacterBase.SocketData places = Person("Zuri").socketData;
        foreach ((Side side, Socket? hand) in new (Side, Socket?)[] { (Side.Right, places.handRight), (Side.Left, places.handLeft) })
        {
            Carry(Toy("umbrella"), hand!);
            Assert.True(Part<SpriteRenderer>($"umbrella/Picture/Open {side}").IsSolidAt(hand!.Transform.PositionXY));
        }
        LeaveAndComeBack();
        AssertOpen(true);

        Transform canopy = Part<Transform>("umbrella/Picture/Open Left");
        foreach (float x in new float[] { -110, 0, 110 })
            Assert.Same(Toy("umbrella"), ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(canopy.ToWorld(Board.Offset(x, -250))));
        Carry(Toy("umbrella"), FREE_FLOOR_X, 740);
        AssertOpen(false);

        Carry(Toy("Zuri"), FREE_FLOOR_X + 60, 640); // her hand would take it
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
        Assert.Equal((true, 0, false), (dad.handRightFull, dad.socketData.handRight!.Count, dad.socketData.handRight.IsEnabled));

        Carry(Part<Draggable>("Dad/parcel"), 2700, 740);
        Assert.Equal((false, false, true), (dad.handRightFull, dad.handLeftFull, dad.socketData.handRight.IsEnabled));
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
        Assert.Equal((0, false), (hand.Count, hand.IsEnabled));

        Draggable parcel = AddToy(Belongings.Parcel, 2700); // which needs both hands
        Carry(parcel, Person("Zuri").socketData.handRight!);
        Carry(parcel, 2700, 740);
        Assert.False(hand.IsEnabled);

        Carry(glove, FREE_FLOOR_X, 740);
        Assert.True(hand.IsEnabled);
    }

    [Fact]
    public void A_key_points_away_from_the_body_in_either_hand()
    {
        Enter(Garage.Definition);
        CharacterBase.SocketData places = Person("Nadia").socketData;
        foreach ((Socket? hand, int side) in new[] { (places.handLeft, (int)Side.Left), (places.handRight, (int)Side.Right) })
        {
            Carry(Toy("car-key"), hand!);
            float middle = Toy("car-key").GetComponentBelow<SpriteRenderer>()!.Bounds.Center.X;
            Assert.True((middle - hand!.Transform.X) * side > 0.1f);
        }
    }

    [Fact]
    public void A_balloon_that_burst_in_a_hand_is_back_on_its_stand_wherever_the_hand_was_called()
    {
        PlaceDefinition here = Enter(Playground.Definition);
        int all = Count();
        DraggableSocketHandler balloon = Toy("Helium balloon").GetRequiredComponent<DraggableSocketHandler>();
        balloon.DiscardFromCurrentSocket(drop: false);
        Assert.True(AddPerson(Cast.Tess, 700).socketData.handLeft!.TryToReceive(balloon));
        WaitSeconds(1);
        Tap(balloon.draggable);
        Enter(Cellar.Definition);
        CallPerson(Cast.Tess, Here.Place.Point(700, 500));
        Enter(here);
        WaitSeconds(2);
        Assert.Equal(all, Count());

        static int Count() => All<Draggable>(includeInactive: true).Count(it => it.Name == "Helium balloon");
    }

    private Finger HoldCookie(Vector2 mouth)
    {
        FoodItem cookie = AddToy(() => Content.Toy.NewFood(Icons.Cookie, height: 40)).GetRequiredComponent<FoodItem>();
        cookie.OnSendConsumingTarget += whose => _eater = whose;
        return Hold(cookie.Owner!, mouth);
    }
}
