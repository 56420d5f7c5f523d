using Content;
using Content.Castle;
using Framework.Custom;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests of a ball. One button calls everybody who stands in the room to dance, and lets them go after a while. Another lets clouds
/// with guests fly above them.
/// </summary>
public class BallTests() : PropTest(FurnishRoom)
{
    private const float DANCE_SECONDS = 10;
    private const float GLIDE_SECONDS = 1; // for people to get onto the dance floor, or back from there
    private const float FLIGHT_SECONDS = 3; // for clouds to rise, or to land

    private static readonly CastMember[] _seated = [Cast.Mum, Cast.Dad, Cast.Granny, Cast.Max, Cast.Ada, Cast.Zuri];

    private static CorvelleThreeBallroomDance Ballroom => Find<CorvelleThreeBallroomDance>();

    /// <summary>The names of all who are on the dance floor, sorted.</summary>
    private static string[] Dancers =>
        [.. Ballroom.CharacterSockets.SelectMany(spot => spot.Elements).Select(dancer => dancer.Name).Order()];

    private static float CloudHeight => Part<Transform>("Cloud 1/Flight").LocalY;

    private static void FurnishRoom(Stage room)
    {
        (Holder king, Holder queen) = room.AddThrones(250, 600);
        Holder[] seats = [king, queen, .. Enumerable.Range(1, 4).Select(number => room.AddGildedChair(420 + 130 * number, 590))];
        foreach ((Holder seat, CastMember who) in seats.Zip(_seated)) seat.AddPerson(who);
        room.AddBallFloor(800, 690);
        room.AddBallFlights(800, buttonX: 1240, buttonY: 716);
        room.AddPerson(Cast.Ollie, 100, 740);
        room.AddPerson(Cast.Mila, 240, 740);
    }

    [Fact]
    public void Those_who_sit_take_no_place_from_those_who_stand_and_may_get_up_to_join_in()
    {
        Tap("Dance button");
        WaitSeconds(GLIDE_SECONDS);
        Assert.Equal(["Mila", "Ollie"], Dancers);

        // Max gets up and joins in. His right arm swings by more than 20 degrees.
        Carry(Toy("Max"), 130, 730);
        WaitSeconds(GLIDE_SECONDS);
        Assert.Equal(["Max", "Mila", "Ollie"], Dancers);
        Assert.True(MeasureMovement(() => TiltOf(Person("Max").socketData.handRight!.Transform.Parent)) > 20);

        // After the dance all of them stand on the floor, and the spots on the dance floor are as wide as before.
        WaitSeconds(DANCE_SECONDS);
        Assert.Empty(Dancers);
        Assert.All(Ballroom.CharacterSockets, spot => Assert.Equal(1, spot.Transform.LocalScale.X, 0.01f));
        Assert.All([Toy("Max"), Toy("Mila"), Toy("Ollie")], person => Assert.NotNull(person.GetComponentAbove<PlacementCollider>()));
    }

    [Fact]
    public void Friends_stay_side_by_side_and_leave_the_button_free_for_the_next_dance()
    {
        Carry(Toy("Max"), 170, 690); // between Ollie and Mila
        for (int dance = 0; dance < 2; dance++)
        {
            Tap("Dance button");
            WaitSeconds(GLIDE_SECONDS);
            Assert.Equal(["Ollie", "Max", "Mila"], FromTheLeft());
            WaitSeconds(DANCE_SECONDS);
            Assert.Equal(["Ollie", "Max", "Mila"], FromTheLeft());
        }

        static IEnumerable<string> FromTheLeft() =>
            (new string[] { "Max", "Mila", "Ollie" }).OrderBy(static name => Toy(name).Transform.X);
    }

    [Fact]
    public void A_second_press_gives_them_another_dance()
    {
        Tap("Dance button");
        WaitSeconds(0.7f * DANCE_SECONDS);
        Tap("Dance button");
        WaitSeconds(0.7f * DANCE_SECONDS);
        Assert.Equal(["Mila", "Ollie"], Dancers);
        WaitSeconds(0.4f * DANCE_SECONDS);
        Assert.Empty(Dancers);
    }

    [Fact]
    public void Who_is_put_into_the_strip_stays_there_and_who_comes_out_of_it_joins_in()
    {
        // Ollie is put into the strip of people at the screen's edge.
        Tap("Dance button");
        WaitSeconds(GLIDE_SECONDS);
        PeopleStrip.Show(MenuCharacterBase.GetIndexFromCharacter(Person("Ollie")), force: true);
        WaitSeconds(GLIDE_SECONDS);
        PeopleStrip.AddCharacter(Toy("Ollie"));
        WaitSeconds(GLIDE_SECONDS);
        Assert.Equal(["Mila"], Dancers);

        // A finger pulls his photograph up, out of the strip, which brings him back, and lets go of him on the floor.
        Vector2 photograph = Find<MenuCharacterElement>("Element: Ollie").Transform.PositionXY;
        Vector2 outsideStrip = photograph + Vector2.UnitY;
        FingerDown(photograph).MoveTo(outsideStrip).MoveTo(Here.Place.Point(130, 640), frames: 5).Rest(frames: 10).Up();
        WaitSeconds(2 * GLIDE_SECONDS);
        Assert.Equal(["Mila", "Ollie"], Dancers);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void No_save_finds_anybody_in_mid_dance_or_in_mid_air(bool isPause)
    {
        Tap("Dance button");
        Tap("Fly button");
        WaitSeconds(FLIGHT_SECONDS);
        Assert.InRange(CloudHeight, 0.2f, 1);
        Assert.Equal(1, CountPlaying(Sounds.Ballroom.Waltz));

        if (isPause) PauseAndResume();
        else Restart();

        // The room was saved meanwhile. The dance and the flight are over.
        WaitSeconds(2);
        Assert.Empty(Dancers);
        Assert.Equal(0, CloudHeight);
        Assert.Equal(0, MeasureMovement(() => CloudHeight));
        Assert.Equal(0, CountPlaying(Sounds.Ballroom.Waltz));
        Assert.False(IsShown("Flock/Guests"));
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Mila")));
    }

    [Fact]
    public void Clouds_that_fly_without_a_dance_land_at_the_next_press()
    {
        Tap("Fly button");
        WaitSeconds(2 * DANCE_SECONDS);
        Assert.True(MeasureMovement(() => CloudHeight) > 0.2f);

        Tap("Fly button");
        WaitSeconds(FLIGHT_SECONDS);
        Assert.Equal(0, CloudHeight);
        Assert.Equal(0, MeasureMovement(() => CloudHeight));
    }

    [Fact]
    public void However_tall_and_full_of_hair_the_dancers_both_buttons_stay_free()
    {
        // Mum and Zuri have the most hair. They dance at both ends of the dance floor, where they are nearest to the buttons.
        Socket leftmostSpot = Ballroom.CharacterSockets[5];
        Socket rightmostSpot = Ballroom.CharacterSockets[2];
        Carry(Toy("Mum"), leftmostSpot);
        Carry(Toy("Zuri"), rightmostSpot);
        Tap("Dance button");
        for (int moment = 0; moment < 20; moment++)
        {
            WaitSeconds(0.4f);
            foreach (string button in new string[] { "Dance button", "Fly button" })
            {
                IBlocker target = Part<Clickable>(button);
                AssertNear(target.GetCollider()!.Bounds.Center.XY(), Reach.FindTouchableSpot(target)!.Value, within: 0.1f);
            }
        }
        Assert.Equal(4, Dancers.Length); // with Mila and Ollie
    }
}
