using Content;
using Content.Animals;
using Content.Castle;
using Framework.Extensions.Pets;

namespace Play;

/// <summary>
/// Tests of pets, mostly with a dog, which is "it" in the names of the tests. A tap makes a pet change between walking, standing, sitting
/// and sleeping.
/// </summary>
public class PetTests() : PropTest(FurnishRoom)
{
    private const float BOARD_X = 300; // pixels
    private const float BOARD_Y = 360; // pixels

    private static PetBase Dog => Part<PetBase>("Dog");

    /// <summary>A place where pets sleep.</summary>
    private static Socket Pillow => Part<Socket>("Pillow/Spot");

    /// <summary>The place on the dog's neck for a collar, a bow or a medal.</summary>
    private static Socket Neck => Dog.neck!.GetComponentBelow<Socket>()!;

    /// <summary>How many barks are heard just now.</summary>
    private static int BarkCount => CountPlaying(Sounds.Animal.Dog) + CountPlaying(Sounds.Animal.Puppy);

    private static void FurnishRoom(Stage room)
    {
        (Species Kind, float X)[] pets =
            [(Species.Dog, 220), (Species.Cat, 420), (Species.Bird, 640), (Species.Rabbit, 860), (Species.Snake, 1080)];
        foreach ((Species kind, float x) in pets) room.AddPet(kind, x, 720);
        room.AddFurniture("Pillow", 1240, 610).AddSpot(0, 0, SocketTagValues.AREA_PET_SLEEPING);
        room.AddFurniture("Board", BOARD_X, BOARD_Y + 200).AddShelf(-200, 200, -200);
        room.AddToy(Icons.Bone, Stuff.Wood, 520, 750, height: 42).Fetched();
        room.AddToy(Pets.NewNeckwear(Pictures.Farm.BowTie), 700, 750);
        room.AddToy(Pets.NewNeckwear(Pictures.Farm.CollarBell), 760, 750);
        room.AddToy(Clothes.Medal.Make(), 960, 750);
        room.AddFood(Icons.HoneyPot, 1320, 750, height: 52).Drips();
        room.AddToy(CastleHorses.NewShampoo(), 60, 750);
    }

    [Fact]
    public void A_tap_sends_it_for_a_walk_and_the_next_ones_let_it_call_sit_and_sleep()
    {
        float start = Dog.Transform.X;
        Tap(Toy("Dog"));
        WaitSeconds(1);
        Assert.True(Dog.Transform.X > start + 0.3f);

        Tap(Toy("Dog"));
        Assert.Equal(StateType.Standing, Dog.CurrentState);
        Assert.Equal(MovementMode.None, Dog.CurrentMovementMode);
        Assert.Equal(1, BarkCount);

        Tap(Toy("Dog"));
        Assert.Equal(StateType.Sitting, Dog.CurrentState);

        Tap(Toy("Dog"));
        Assert.Equal(StateType.Sleeping, Dog.CurrentState);
        Assert.True(Dog.leftEyelid!.IsActiveSelf);
    }

    [Theory]
    [InlineData(300, 720)] // on the floor
    [InlineData(BOARD_X, BOARD_Y - 40)] // onto the board
    public void It_walks_to_the_end_of_where_it_is_and_back_the_next_time_also_after_a_load(float x, float y)
    {
        Carry(Toy("Dog"), x, y);
        LeaveAndComeBack();
        float level = Dog.Transform.Y;

        float[] ends = [WalkToTheEnd(), WalkToTheEnd()];

        Assert.True(MathF.Abs(ends[0] - ends[1]) > 3, $"The dog went from {ends[0]} to {ends[1]}.");
        Assert.All(ends, end => Assert.True(Rooms.CurrentRoom!.Shows(new(end, level))));
        Assert.Equal(level, Dog.Transform.Y, 0.01f);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Dog")));

        float WalkToTheEnd()
        {
            while (Dog.CurrentMovementMode == MovementMode.None) Tap(Toy("Dog"));
            WaitUntil(() => Dog.CurrentMovementMode == MovementMode.None);
            return Dog.Transform.X;
        }
    }

    [Fact]
    public void Taken_away_in_mid_walk_it_comes_back_without_the_sound_of_its_steps()
    {
        Tap(Toy("Dog"));
        Assert.Equal(1, CountStepSounds());
        GameObject dog = Dog.GameObject;
        dog.IsActiveSelf = false;
        WaitSeconds(1);
        dog.IsActiveSelf = true;
        Assert.Equal(0, CountStepSounds());

        static int CountStepSounds() => CountPlaying(Sounds.Pet.Walk) + CountPlaying(Sounds.Pet.Run);
    }

    [Fact]
    public void It_looks_the_way_it_is_carried_and_dangles()
    {
        const float LOOKS_RIGHT = 1; // the scale of the picture, which is mirrored if it looks left
        const float LOOKS_LEFT = -1;

        Finger finger = Hold(Toy("Dog"), Here.Place.Point(900, 300));
        Assert.Equal(StateType.Dragged, Dog.CurrentState);
        Assert.Equal(LOOKS_RIGHT, PictureOf("Dog").LocalScale.X);
        finger.MoveTo(Here.Place.Point(500, 300), frames: 5);
        Assert.Equal(LOOKS_LEFT, PictureOf("Dog").LocalScale.X);
        finger.Up();
        WaitSeconds(2);
        Assert.Equal(StateType.Standing, Dog.CurrentState);
    }

    [Fact]
    public void Mud_stays_on_it_however_it_sits_and_after_a_load_until_it_is_washed()
    {
        Dog.ChangeState(StateType.Sitting);
        Assert.Empty(FindMud());
        Dog.SetDirty();
        Vector2[] mudWhileSitting = FindMud();

        LeaveAndComeBack(); // after which the dog stands
        PetDirtPositionsByState whileStanding = Dog.dirtGameObjects[0];
        Assert.Equal(whileStanding.dirtGameObjects.Select(spot => spot.localPosition), FindMud());
        Dog.ChangeState(StateType.Sitting);
        Assert.Equal(mudWhileSitting, FindMud());

        Dog.SetClean();
        Assert.Empty(FindMud());

        // Returns where the spots of mud are that can be seen. They are the same objects in all states of the dog.
        static Vector2[] FindMud() =>
        [
            .. Dog.dirtGameObjects[0].dirtGameObjects.Select(spot => spot.gameObject!)
                .Where(spot => spot.IsActiveInHierarchy).Select(spot => spot.Transform.LocalXY),
        ];
    }

    [Fact]
    public void In_a_bed_it_sleeps_also_after_a_load_and_lets_go_of_its_bone_but_saved_asleep_on_the_floor_it_wakes()
    {
        Carry(Toy("bone"), Dog.mouthAccessory!.GetComponentBelow<Socket>()!);
        Assert.False(CanEat(Dog), "The dog eats with a bone in its mouth.");

        // The dog sleeps in its bed, after a return and after a tap too.
        Carry(Toy("Dog"), Pillow);
        Assert.False(Toy("bone").IsChildOf(Dog));
        LeaveAndComeBack();
        Assert.Equal(StateType.Sleeping, Dog.CurrentState);
        Assert.False(CanEat(Dog));
        Tap(Toy("Dog"));
        Assert.Equal(StateType.Sleeping, Dog.CurrentState);
        Assert.Equal(1, BarkCount);

        // The cat, which slept on the floor, is awake after a return.
        Part<PetBase>("Cat").ChangeState(StateType.Sleeping);
        LeaveAndComeBack();
        PetBase cat = Part<PetBase>("Cat");
        Assert.Equal(StateType.Standing, cat.CurrentState);
        Assert.True(CanEat(cat));
        Assert.False(cat.leftEyelid!.IsActiveSelf);

        static bool CanEat(PetBase pet) => pet.MouthSocket!.IsEnabled;
    }

    [Theory, InlineData(true, StateType.Sleeping), InlineData(false, StateType.Standing)]
    public void Asleep_it_wakes_up_for_food_and_after_a_meal_in_bed_it_sleeps_on(bool inBed, StateType afterwards)
    {
        if (inBed) Carry(Toy("Dog"), Pillow);
        else Dog.ChangeState(StateType.Sleeping);

        Finger finger = Hold(Toy("honey-pot"), Dog.mouth!.Transform.PositionXY);
        Assert.True(IsShown("Dog/dog-mouth-open"));
        Assert.True(Dog.MouthSocket!.IsEnabled);
        finger.MoveTo(Dog.mouth!.Transform.PositionXY).Rest().Up();
        WaitSeconds(5);

        Assert.False(IsShown("honey-pot"));
        Assert.Equal(afterwards, Dog.CurrentState);
    }

    [Theory]
    [InlineData(0.6f, -0.1f)] // before its feet
    [InlineData(-0.3f, 0.4f)] // on its back
    public void What_is_let_go_beside_its_mouth_is_not_eaten(float unitsAhead, float unitsAboveFeet)
    {
        Carry(Toy("honey-pot"), new Vector2(Dog.Transform.X + unitsAhead, Toy("Dog").GetLowestPoint + unitsAboveFeet));
        Assert.True(IsShown("honey-pot"));
    }

    [Fact]
    public void A_bone_wakes_it_in_its_bed_and_it_does_not_doze_off_with_that()
    {
        Carry(Toy("Dog"), Pillow);
        Carry(Toy("bone"), Dog.mouth!.Transform.PositionXY);
        WaitSeconds(4);
        Assert.True(Toy("bone").IsChildOf(Dog));
        Assert.Equal(StateType.Sitting, Dog.CurrentState);
    }

    [Fact]
    public void A_bow_wakes_it_in_its_bed_which_hides_its_neck_and_soon_it_sleeps_on()
    {
        Carry(Toy("Dog"), Pillow);
        Carry(Toy("bow-tie"), Neck);
        Assert.True(Toy("bow-tie").IsChildOf(Dog));
        Assert.Equal(StateType.Sitting, Dog.CurrentState);
        WaitSeconds(4);
        Assert.Equal(StateType.Sleeping, Dog.CurrentState);
    }

    [Fact]
    public void Left_alone_it_rests_now_and_then_and_gets_up_but_sleeps_on_where_the_child_has_put_it_to_sleep()
    {
        PetBase cat = Part<PetBase>("Cat");
        cat.ChangeState(StateType.Sleeping);
        List<StateType> changes = [];
        Dog.OnStateChanged += changes.Add;
        Time.Scale = 10; // 800 seconds of the dog's life
        WaitSeconds(80);

        Assert.Equal(StateType.Sleeping, cat.CurrentState);
        Assert.All([StateType.Standing, StateType.Sitting, StateType.Sleeping], state => Assert.Contains(state, changes));
    }

    [Fact]
    public void A_rabbit_that_is_cross_about_the_honey_on_its_fur_still_opens_its_mouth_for_it()
    {
        Finger finger = Hold(Toy("honey-pot"), Part<PetBase>("Rabbit").mouth!.Transform.PositionXY);
        Assert.Equal([Pictures.Farm.RabbitMouthOpen.Value], MouthPictures());

        // Honey has dripped onto the rabbit's fur by now. That shows as soon as the pot is away from its mouth.
        finger.Rest(frames: 15).MoveTo(Here.Place.Point(1200, 300), frames: 5);
        Assert.Equal([Pictures.Farm.RabbitMouthAngry.Value], MouthPictures());

        static IEnumerable<Sprite?> MouthPictures() =>
            Part<PetBase>("Rabbit").mouth!.GetComponentsBelow<SpriteRenderer>().Select(picture => picture.Sprite);
    }

    [Fact]
    public void Shampoo_for_horses_leaves_no_mud_on_it()
    {
        Hold(Toy("shampoo"), Dog.Transform.PositionXY + new Vector2(0, 0.5f));

        Assert.DoesNotContain(Dog.dirtGameObjects[0].dirtGameObjects, spot => spot.gameObject!.IsActiveInHierarchy);
    }

    [Fact]
    public void It_wears_a_bow()
    {
        Carry(Toy("bow-tie"), Neck);
        Assert.True(Toy("bow-tie").IsChildOf(Dog.neck!));
    }

    [Theory, InlineData("Dog"), InlineData("Cat"), InlineData("Bird"), InlineData("Rabbit"), InlineData("Snake")]
    public void A_pull_at_its_neck_brings_it_along_and_one_at_the_bell_of_its_collar_takes_that_off(string name)
    {
        Draggable pet = Toy(name);
        Draggable collar = Toy("collar-bell");
        Socket neck = pet.GetComponent<PetBase>()!.neck!.GetComponentBelow<Socket>()!;
        Carry(collar, neck);
        Bounds collarPicture = collar.GetComponentBelow<SpriteRenderer>()!.Bounds;
        var bell = new Vector2(collarPicture.Center.X, collarPicture.Min.Y + 0.03f);

        Assert.All(ThingsTouchedAround(neck.Transform.PositionXY), touched => Assert.Same(pet, touched));
        Assert.All(ThingsTouchedAround(bell), touched => Assert.Same(collar, touched));

        // Returns what a finger touches at some points close around this one, as no child hits a point exactly.
        static IEnumerable<IInput?> ThingsTouchedAround(Vector2 point)
        {
            const int POINTS = 12; // on a circle
            const float RADIUS = 0.03f; // units
            return Enumerable.Range(0, POINTS).Select(i => ThingAt(point + RADIUS * Vectors.Direction(i * MathF.Tau / POINTS)));
        }
    }

    [Fact]
    public void A_medal_that_hangs_beside_it_while_it_sleeps_is_taken_anywhere()
    {
        Carry(Toy("medal"), Neck);
        while (Dog.CurrentState != StateType.Sleeping) Tap(Toy("Dog"));
        WaitSeconds(1);
        Vector2 middleOfMedal = Toy("medal").GetComponentBelow<SpriteRenderer>()!.Bounds.Center.XY();
        Assert.Same(Toy("medal"), ThingAt(middleOfMedal - new Vector2(0, 0.12f))); // near the medal's lower edge
    }

    /// <summary>Returns what a finger touches at a point of the world.</summary>
    private static IInput? ThingAt(Vector2 point) => ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(point);
}
