using Content;
using Content.Animals;
using Content.Fairies;
using Framework.Custom;

namespace Play;

public class GardenAnimalTests() : PropTest(FurnishRoom)
{
    private const string BUNNY = "Bunny's lawn/Bunny";
    private const string CHAMELEON = "Rainbow tree/Chameleon";
    private const string PARROT = "Parrot's stand/Parrot";

    private static Vector2 Spot => Part<Transform>(CHAMELEON).LocalXY;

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
        Finger finger = Press(Part<Clickable>(animal)).Rest(3);
        finger.MoveTo(finger.WorldPoint + new Vector2(-0.8f, 0), 4).Rest(2);
        Draggable toy = Assert.Single(All<Draggable>(), thing => thing != Hat);
        Assert.True(toy.IsInHand);
        finger.Up();
        LeaveAndComeBack();
        Assert.False(Part<Transform>(animal).GameObject.IsActiveInHierarchy);

        WaitUntil(() => Part<Transform>(animal).GameObject.IsActiveInHierarchy, maxSeconds: 601);
        WaitSeconds(1);
        Assert.Same(Hat, Assert.Single(All<Draggable>()));
        if (animal != "Butterfly") Tap(animal);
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
        Assert.Equal((false, true), (head.GameObject.IsActiveInHierarchy, Hat.GameObject.IsActiveInHierarchy));
    }

    [Fact]
    public void The_bunny_shows_five_tricks_in_turn_and_is_found_at_home_after_each_visit()
    {
        Animator tricks = Part<Animator>(BUNNY);
        float home = tricks.Transform.X;
        string[] shown = [.. Enumerable.Range(0, 6).Select(_ =>
        {
            Press(Part<Clickable>(BUNNY)).Rest(8).Up(); // a slow press is enough
            string trick = tricks.StateName;
            WaitSeconds(1.6f);
            return trick;
        })];
        Assert.Equal(["BunnyAnimation", "BunnyAnimation2", "BunnyAnimation3", "BunnyAnimation4", "BunnyAnimation5", shown[0]], shown);
        Assert.True(tricks.Transform.X > home + 1);

        LeaveAndComeBack();
        WaitSeconds(0.1f);
        Assert.Equal(home, Part<Transform>(BUNNY).X, 0.01f);
    }

    [Fact]
    public void The_chameleon_always_leaps_elsewhere_and_takes_the_colour_of_that_spot_also_if_it_was_left_in_mid_air()
    {
        for (int leap = 0; leap < 8; leap++)
        {
            Vector2 before = Spot;
            Tap(CHAMELEON);
            Assert.Equal(Chameleon.BaseColor, Part<SpriteRenderer>(CHAMELEON).GetUnlitColor());
            if (leap % 2 == 0) LeaveAndComeBack();
            WaitSeconds(3);
            int spot = Array.FindIndex(
                Chameleon.TransformPositions, way => Vector2.Distance(way.m_transform.Position.offset, Spot) < 0.01f);
            Assert.True(spot >= 0, $"it hangs at {Spot}");
            Assert.True(Vector2.Distance(before, Spot) > 0.5f);
            Assert.Equal(Chameleon.Colors[spot], Part<SpriteRenderer>(CHAMELEON).GetUnlitColor());
        }
    }

    [Fact]
    public void The_parrot_listens_while_it_is_pressed_and_chatters_for_as_long_as_that_was()
    {
        Finger finger = Press(Part<Clickable>(PARROT));
        WaitSeconds(2);
        Assert.Equal((true, false), (IsListening, IsChattering));
        Assert.InRange(Part<CorvelleSecondParrot>(PARROT).loadingScreen.FillAmount, 0.05f, 0.5f);
        finger.Up();
        WaitSeconds(1.8f);
        Assert.Equal((false, true), (IsListening, IsChattering));
        WaitSeconds(0.4f);
        Assert.False(IsChattering);

        // A short answer's end does not cut the next one short.
        Press(Part<Clickable>(PARROT)).Rest(30).Up();
        WaitSeconds(0.3f);
        Press(Part<Clickable>(PARROT)).Rest(45).Up();
        WaitSeconds(1.2f);
        Assert.True(IsChattering);
        LeaveAndComeBack();
        Assert.Equal((false, false), (IsListening, IsChattering));
        Press(Part<Clickable>(PARROT));
        Assert.True(IsListening);
    }

    [Fact]
    public void The_parrot_soon_falls_silent_however_fast_and_with_however_many_fingers_it_is_pressed()
    {
        Clickable parrot = Part<Clickable>(PARROT);
        WaitSeconds(20);
        Press(parrot).Rest(3).Up();
        Press(parrot).Rest(12).Up(); // while it is still deaf from the first
        WaitSeconds(1);
        Assert.False(IsChattering);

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
