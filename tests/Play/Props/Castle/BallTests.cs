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

    private static readonly CastMember[] _seated = [Cast.Mum, Cast.Dad, Cast.Granny, Cast.Max, Cast.Ada, Cast.Zuri];

    private static CorvelleThreeBallroomDance Ball => Find<CorvelleThreeBallroomDance>();

    private static string[] Dancers => [.. Ball.CharacterSockets.SelectMany(place => place.Elements).Select(dancer => dancer.Name).Order()];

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

        Carry(Toy("Max"), 130, 730);
        WaitSeconds(GLIDE_SECONDS);
        Assert.Equal(["Max", "Mila", "Ollie"], Dancers);
        Assert.True(MeasureMovement(() => TiltOf(Person("Max").socketData.handRight!.Transform.Parent)) > 20);

        WaitSeconds(DANCE_SECONDS);
        Assert.Empty(Dancers);
        Assert.All(Ball.CharacterSockets, static place => Assert.Equal(1, place.Transform.LocalScale.X, 0.01f)); // as wide as before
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
        Tap("Dance button");
        WaitSeconds(GLIDE_SECONDS);
        PeopleStrip.Show(MenuCharacterBase.GetIndexFromCharacter(Person("Ollie")), force: true);
        WaitSeconds(GLIDE_SECONDS);
        PeopleStrip.AddCharacter(Toy("Ollie"));
        WaitSeconds(GLIDE_SECONDS);
        Assert.Equal(["Mila"], Dancers);

        Vector2 photograph = Find<MenuCharacterElement>("Element: Ollie").Transform.PositionXY;
        FingerDown(photograph).MoveTo(photograph + Vector2.UnitY).MoveTo(Here.Place.Point(130, 640), frames: 5).Rest(frames: 10).Up();
        WaitSeconds(2 * GLIDE_SECONDS);
        Assert.Equal(["Mila", "Ollie"], Dancers);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void No_save_finds_anybody_in_mid_dance_or_in_mid_air(bool isPause)
    {
        Tap("Dance button");
        Tap("Fly button");
        WaitSeconds(3);
        Assert.InRange(CloudHeight, 0.2f, 1);
        Assert.Equal(1, CountPlaying(Sounds.Ballroom.Waltz));

        if (isPause) PauseAndResume();
        else Restart();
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
        WaitSeconds(3);
        Assert.Equal(0, CloudHeight);
        Assert.Equal(0, MeasureMovement(() => CloudHeight));
    }

    [Fact]
    public void However_tall_and_full_of_hair_the_dancers_both_buttons_stay_free()
    {
        Carry(Toy("Mum"), Ball.CharacterSockets[5]); // the leftmost place
        Carry(Toy("Zuri"), Ball.CharacterSockets[2]); // the rightmost place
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
        Assert.Equal(4, Dancers.Length);
    }
}
