using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests the street: where children arrive, the hospital's automatic door, the bench, the scooter, and the night.</summary>
public class StreetTests() : PlaceTest(Street.Definition)
{
    /// <summary>
    /// The middle of the mat before the hospital's door, in pixels from the left end. The mat reaches 100 pixels to either side.
    /// </summary>
    private static float MatX => Board.Pixels(Part<Transform>("Mat").LocalX);

    private static bool IsDoorOpen => Part<Transform>("hospital-door-right").LocalX > 0.5f;

    [Fact]
    public void A_child_from_the_main_menu_begins_at_the_cottage_and_a_sleigh_lands_in_the_middle_of_this_game_s_stretch()
    {
        Room street = Rooms.CurrentRoom!;
        Rect view = ComponentExtensions.CalculateMainCameraBounds();

        Assert.Equal(street.LeftLimit, view.Min.X, 0.01f);

        const float SLEIGH_X = 1116.49f; // where every sleigh lands in the world; the street has to lie around this x
        Assert.Equal(SLEIGH_X, Here.Place.Point(Street.HOME_WIDTH / 2, 0).X, 0.01f);
    }

    [Theory, InlineData("By day/Sun"), InlineData("toy-shop/Badge"), InlineData("Bus stop"), InlineData("Mat/door-mat")]
    public void A_finger_that_comes_down_on_what_is_fixed_slides_the_room(string part)
    {
        Finger finger = Press(Part<Clickable>(part));
        float before = Camera.Main!.Transform.X;

        finger.MoveOnScreenTo(Screen.Size / 4, frames: 10).Rest().Up(); // to the left

        Assert.True(Camera.Main.Transform.X > before + 1);
    }

    [Fact]
    public void The_automatic_door_is_open_while_anything_is_over_its_mat_or_on_it()
    {
        Finger finger = Hold(Toy("bouquet"), Here.Place.Point(MatX - 40, 650)); // over the mat
        WaitSeconds(2);
        Assert.True(IsDoorOpen);

        // When one of two things leaves the mat, the door stays open for the other.
        finger.Up(); // drops the bouquet onto the mat
        Carry(Toy("crutch"), MatX + 50, 650);
        Carry(Toy("crutch"), MatX + 300, 650); // off the mat
        WaitSeconds(2);
        Assert.True(IsDoorOpen);

        Carry(Toy("bouquet"), MatX + 200, 680); // off the mat
        WaitSeconds(2);
        Assert.False(IsDoorOpen);
    }

    [Fact]
    public void The_siren_of_the_fire_station_lights_up_at_a_touch()
    {
        Press(Part<Clickable>("Fire station/Siren")).Up();
        WaitSeconds(0.5f);

        Assert.True(Part<SpriteRenderer>("siren-on").SortingOrder > Part<SpriteRenderer>("siren-off").SortingOrder);
    }

    [Fact]
    public void Somebody_gets_onto_the_scooter_stays_there_and_can_be_lifted_off()
    {
        Carry(Toy("Jin"), Seat());
        LeaveAndComeBack();
        Assert.True(Seat().IsHoldingMe(Toy("Jin").GameObject));

        Carry(Toy("Jin"), 3000, 560);
        Assert.Equal(0, Seat().Count);

        static Socket Seat() => Part<Socket>("Scooter/Seat");
    }

    [Fact]
    public void Of_neighbours_on_the_bench_the_nearer_one_gets_the_hat()
    {
        Draggable helmet = Toy("fire-helmet");
        foreach (string name in new string[] { "Edith", "Remy" }) // they sit side by side
        {
            Socket head = Person(name).socketData.hat!;
            Carry(helmet, head);
            Assert.True(head.IsHoldingMe(helmet.GameObject), name);
        }
    }

    [Fact]
    public void What_somebody_on_the_bench_does_not_take_lands_before_them()
    {
        Carry(Toy("soccer-ball"), Person("Edith").socketData.mouth!);

        Assert.NotNull(Reach.FindTouchableSpot(Toy("soccer-ball"))); // behind Edith, no finger would reach the ball
    }

    [Fact]
    public void The_cottages_windows_are_dark_if_the_light_was_put_out_in_the_living_room()
    {
        Sky.SetDayTime(false);
        Enter(LivingRoom.Definition);
        WaitSeconds(2);
        Enter(Street.Definition);
        float litGlow = WindowGlow();

        Enter(LivingRoom.Definition);
        All<LightswitchController>()[0].ToggleLights();
        WaitSeconds(2);

        Enter(Street.Definition);
        Assert.True(WindowGlow() < litGlow - 0.3f);

        static float WindowGlow() => Part<FlatLightReceiver>("cottage/Lights").SelfLight;
    }

    [Fact]
    public void Crickets_chirp_at_night_and_end_with_the_street()
    {
        Sky.SetDayTime(false);
        WaitUntil(() => CountPlaying(Sounds.Animal.Cricket) > 0, maxSeconds: 60);

        Enter(LivingRoom.Definition);
        AssertStaysSilent(Sounds.Animal.Cricket, seconds: 15);
    }
}
