using Content;
using Content.Animals;
using Content.Fairies;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests of the animals in the fairy garden: a bunny that shows tricks, a chameleon that leaps about in a tree, a parrot that answers, and
/// a butterfly. Whoever pulls at one of them gets it as a toy. After ten minutes the toy is gone, and the animal is at home again.
/// </summary>
public class GardenAnimalTests() : PropTest(FurnishRoom)
{
    private const string BUNNY = "Bunny's lawn/Bunny";
    private const string CHAMELEON = "Rainbow tree/Chameleon";
    private const string PARROT = "Parrot's stand/Parrot";

    private static Vector2 ChameleonsPosition => Part<Transform>(CHAMELEON).LocalXY;

    private static CorvelleSecondChamelionMovement Chameleon => Part<CorvelleSecondChamelionMovement>(CHAMELEON);

    private static bool IsChattering => Part<CorvelleSecondParrot>(PARROT).wings.IsRunning;

    private static bool IsListening => Part<CorvelleSecondParrot>(PARROT).microphoneImage.GameObject.IsActiveInHierarchy;

    private static Draggable Hat => Toy("woolly-hat");

    private static void FurnishRoom(Stage room)
    {
        room.AddHoppingBunny(200, 700);
        room.AddRainbowTree(660, 606);
        room.AddChatteringParrot(1100, 606);
        room.AddBlueButterfly((300, 300), (500, 300));
        room.AddClothing(Clothes.WoollyHat, 900, 740);
    }

    [Theory, InlineData(BUNNY), InlineData(CHAMELEON), InlineData("Butterfly")]
    public void Whoever_is_taken_along_is_away_until_the_toy_is_gone_and_then_at_home_as_before(string animal)
    {
        // The finger pulls the animal to the left, and holds a toy then.
        Finger finger = Press(Part<Clickable>(animal)).Rest(3);
        finger.MoveTo(finger.WorldPoint + new Vector2(-0.8f, 0), 4).Rest(2);
        Draggable toy = Assert.Single(All<Draggable>(), thing => thing != Hat);
        Assert.True(toy.IsInHand);
        finger.Up();
        LeaveAndComeBack();
        Assert.False(Part<Transform>(animal).GameObject.IsActiveInHierarchy);

        // After ten minutes, the toy is gone and the animal is at home. It moves, as it did before.
        WaitUntil(() => Part<Transform>(animal).GameObject.IsActiveInHierarchy, maxSeconds: 601);
        WaitSeconds(1);
        Assert.Same(Hat, Assert.Single(All<Draggable>()));
        if (animal != "Butterfly") Tap(animal); // the butterfly flies by itself
        Vector2 before = Part<Transform>(animal).PositionXY;
        WaitSeconds(5);
        Assert.NotEqual(before, Part<Transform>(animal).PositionXY);
    }

    [Fact]
    public void The_hat_of_an_animal_that_is_taken_along_falls_down()
    {
        Socket head = Part<Socket>($"{BUNNY}/Hat Socket");
        Carry(Hat, head);
        Assert.Equal(1, head.Count);
        Press(Part<Clickable>(BUNNY)).Rest(3).MoveTo(Part<Transform>(BUNNY).PositionXY + new Vector2(2, 1), 8).Up();
        WaitSeconds(1);
        Assert.False(head.GameObject.IsActiveInHierarchy);
        Assert.True(Hat.GameObject.IsActiveInHierarchy);
    }

    [Fact]
    public void The_bunny_shows_five_tricks_in_turn_and_is_found_at_home_after_each_visit()
    {
        Animator tricks = Part<Animator>(BUNNY);
        float home = tricks.Transform.X;
        string[] expected =
        [
            "BunnyAnimation", "BunnyAnimation2", "BunnyAnimation3", "BunnyAnimation4", "BunnyAnimation5",
            "BunnyAnimation", // the first trick again
        ];
        foreach (string trick in expected)
        {
            Press(Part<Clickable>(BUNNY)).Rest(8).Up(); // a slow press is enough
            Assert.Equal(trick, tricks.StateName);
            WaitSeconds(1.6f);
        }
        Assert.True(tricks.Transform.X > home + 1); // the first trick ends away from home

        LeaveAndComeBack();
        WaitSeconds(0.1f);
        Assert.Equal(home, Part<Transform>(BUNNY).X, 0.01f);
    }

    [Fact]
    public void The_chameleon_always_leaps_elsewhere_and_takes_the_colour_of_that_spot_also_if_it_was_left_in_mid_air()
    {
        for (int leap = 0; leap < 8; leap++)
        {
            Vector2 before = ChameleonsPosition;
            Tap(CHAMELEON);
            Assert.Equal(Chameleon.BaseColor, Part<SpriteRenderer>(CHAMELEON).GetUnlitColor()); // its colour in mid-air
            bool leavesInMidAir = leap % 2 == 0;
            if (leavesInMidAir) LeaveAndComeBack();
            WaitSeconds(3);

            int spot = FindChameleonsSpot();
            Assert.True(spot >= 0, $"The chameleon hangs at {ChameleonsPosition}, where the tree has no spot for it.");
            Assert.True(Vector2.Distance(before, ChameleonsPosition) > 0.5f);
            Assert.Equal(Chameleon.Colors[spot], Part<SpriteRenderer>(CHAMELEON).GetUnlitColor());
        }

        // Returns the index of the spot in the tree where the chameleon is, or -1 if it is between them.
        static int FindChameleonsSpot() => Array.FindIndex(
            Chameleon.TransformPositions, way => Vector2.Distance(way.m_transform.Position.offset, ChameleonsPosition) < 0.01f);
    }

    [Fact]
    public void The_parrot_listens_while_it_is_pressed_and_chatters_for_as_long_as_that_was()
    {
        // The parrot listens for 2 seconds, and a ring shows for how long it has.
        Finger finger = Press(Part<Clickable>(PARROT));
        WaitSeconds(2);
        Assert.True(IsListening);
        Assert.False(IsChattering);
        Assert.InRange(Part<CorvelleSecondParrot>(PARROT).loadingScreen.FillAmount, 0.05f, 0.5f);

        // It answers for 2 seconds.
        finger.Up();
        WaitSeconds(1.8f);
        Assert.False(IsListening);
        Assert.True(IsChattering);
        WaitSeconds(0.4f);
        Assert.False(IsChattering);

        // A short answer's end does not cut the next one short.
        Press(Part<Clickable>(PARROT)).Rest(30).Up();
        WaitSeconds(0.3f);
        Press(Part<Clickable>(PARROT)).Rest(45).Up();
        WaitSeconds(1.2f);
        Assert.True(IsChattering);

        // After a return, the parrot is silent, and listens again when it is pressed.
        LeaveAndComeBack();
        Assert.False(IsListening);
        Assert.False(IsChattering);
        Press(Part<Clickable>(PARROT));
        Assert.True(IsListening);
    }

    [Fact]
    public void The_parrot_soon_falls_silent_however_fast_and_with_however_many_fingers_it_is_pressed()
    {
        Clickable parrot = Part<Clickable>(PARROT);
        WaitSeconds(20);
        Press(parrot).Rest(3).Up();
        Press(parrot).Rest(12).Up(); // begins within 0.2 seconds after the first press, when nothing takes another
        WaitSeconds(1);
        Assert.False(IsChattering);

        // Two fingers press the parrot, and leave one after the other.
        Finger first = Press(parrot);
        Finger second = Press(parrot);
        WaitSeconds(0.5f);
        first.Up();
        WaitSeconds(0.5f);
        second.Up();
        WaitSeconds(1);
        Assert.False(IsChattering);
        WaitSeconds(2);
        Assert.False(parrot.GetRequiredComponent<AudioSource>().IsPlaying);
    }
}
