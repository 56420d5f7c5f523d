using Content;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the big helicopter on the roof. The lever on its desk sends it off. It then flies past the place again and again, until the lever
/// or a touch on the empty pad calls it back. The desk also paints it, after a model that stands there.
/// </summary>
public class HelicopterTests : PlaceTest
{
    private const float LIFT_OFF_SECONDS = 3.2f; // from the pull of the lever until the helicopter is out of view
    private const string DESK = "Helicopter desk";
    private const string LEVER = DESK + "/Lever";
    private const string ROTOR_BUTTON = DESK + "/panel-rotor";
    private const string MODEL = DESK + "/Model"; // is hidden while the helicopter is away
    private const string SEAT = "Helicopter/Body/Seat";

    public HelicopterTests() : base(Roof.Definition) { }

    private static HelipadPanel Panel => Part<HelipadPanel>(DESK);

    private static Transform Helicopter => Panel.bigHelicopter;

    private static int SortingOrder => Helicopter.GetRequiredComponent<SortingGroup>().SortingOrder;

    private static bool DoesRotorTurn => IsShown("Helicopter/Body/rotor-1");

    /// <summary>Whether the helicopter flies past in the distance. It is then smaller, or mirrored.</summary>
    private static bool IsFlyingPast => Helicopter.LocalScale.X != 1;

    [Fact]
    public void It_takes_people_round_the_place_and_brings_them_back_when_it_is_called()
    {
        Carry(Toy("Wilma"), Part<Socket>(SEAT));
        Vector2 pad = Helicopter.PositionXY;
        int orderOnPad = SortingOrder;

        Tap(LEVER);
        WaitSeconds(LIFT_OFF_SECONDS);
        Assert.True(DoesRotorTurn);
        Assert.True(Helicopter.Y > pad.Y + 5);
        Assert.False(IsShown(MODEL));

        // It flies past, low enough to be seen, with Wilma in it.
        WaitUntil(() => IsFlyingPast && Helicopter.Y < pad.Y + 7 && Person("Wilma").IsInSocket);
        float x = Helicopter.X;
        WaitSeconds(0.5f);
        Assert.NotEqual(x, Helicopter.X, 1f);

        Tap(LEVER);
        Assert.NotEqual(pad.X, Helicopter.X, 0.1f); // before it lands, it flies to the end of its way
        WaitUntil(() => Panel.isOnGround);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
        Assert.False(DoesRotorTurn);
        Assert.True(IsShown(MODEL));
        Assert.Equal(orderOnPad, SortingOrder);
        TakeWilmaOut();
    }

    [Theory]
    [InlineData(1.5f)] // during the lift-off
    [InlineData(5f)]
    [InlineData(9f)]
    public void Paused_or_left_in_the_middle_of_a_trip_it_stands_on_its_pad_with_all_passengers(float seconds)
    {
        Carry(Toy("Wilma"), Part<Socket>(SEAT));
        Vector2 pad = Helicopter.PositionXY;
        Tap(ROTOR_BUTTON); // the lever doesn't stop a rotor that turns already
        Tap(LEVER);
        WaitSeconds(seconds);
        Assert.True(DoesRotorTurn);

        PauseAndResume();
        WaitSeconds(1);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);

        Tap(LEVER);
        WaitSeconds(seconds);
        Assert.True(Helicopter.Y > pad.Y + 0.1f);

        LeaveAndComeBack();
        WaitSeconds(5);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
        Assert.True(Panel.isOnGround);
        Assert.True(IsShown(MODEL));
        Assert.False(DoesRotorTurn);
        Tap(ROTOR_BUTTON);
        Assert.True(DoesRotorTurn);
        TakeWilmaOut();
    }

    [Fact]
    public void A_touch_on_the_empty_pad_calls_it_at_once_if_it_is_out_of_sight()
    {
        Tap(LEVER);
        WaitSeconds(LIFT_OFF_SECONDS);
        Tap("Helipad");
        WaitSeconds(2.5f);
        Assert.True(Panel.isOnGround);
    }

    [Fact]
    public void Who_is_lifted_out_of_it_in_the_air_has_their_full_size_again()
    {
        Carry(Toy("Wilma"), Part<Socket>(SEAT));
        Tap(LEVER);
        WaitUntil(() => IsFlyingPast && Reach.FindTouchableSpot(Toy("Wilma")) is not null);
        TakeWilmaOut();
        Assert.Equal(Vector3.One, Person("Wilma").Transform.WorldScale);
    }

    [Fact]
    public void It_comes_also_if_its_flights_take_longer_than_they_should()
    {
        Panel.waitBetweenAnimations = 2; // seconds from the start of one flight to the next, which is less than a flight takes
        Tap(LEVER);
        WaitSeconds(LIFT_OFF_SECONDS + 3);
        Assert.True(IsFlyingPast);
        Tap(LEVER);
        WaitSeconds(4.5f);
        Assert.True(Panel.isOnGround);
    }

    [Fact]
    public void It_takes_the_colour_and_the_stickers_of_the_model_and_keeps_them_for_good()
    {
        // The child gives the model the last colour, and then the second design.
        PimpMyHelicopter shop = Part<PimpMyHelicopter>(DESK);
        Tap(DESK + "/panel-previous");
        Tap(DESK + "/panel-stickers");
        Tap(DESK + "/panel-next");
        Assert.NotEqual(shop.helicopterColors[^1], shop.bigPartsToColor[0].GetUnlitColor());
        Assert.Equal(shop.smallHelicopterStickers[1], shop.smallHelicopterSticker.Sprite);

        Tap(DESK + "/panel-apply");
        AssertHasLastColorAnd(design: 1);

        // What the model alone wears comes to the helicopter at the next visit.
        Tap(DESK + "/panel-next");
        AssertHasLastColorAnd(design: 1);
        LeaveAndComeBack();
        AssertHasLastColorAnd(design: 2);

        // The looks outlast the rooms.
        Rooms.ResetAllRooms();
        Rooms.SaveUnloadAndGoToMainMenu();
        Enter(Roof.Definition);
        AssertHasLastColorAnd(design: 2);

        // A version of the game with more designs may have saved one that is unknown here.
        GoTo(MainMenu.Definition);
        Preferences.SetInt("HelicopterPimpSticker", 99);
        Enter(Roof.Definition);
        AssertHasLastColorAnd(design: 0);
    }

    /// <summary>Asserts that all parts of the big helicopter have the last colour of the desk, and wear this design.</summary>
    private static void AssertHasLastColorAnd(int design)
    {
        PimpMyHelicopter shop = Part<PimpMyHelicopter>(DESK);
        Assert.All(shop.bigPartsToColor, part => Assert.Equal(shop.helicopterColors[^1], part.GetUnlitColor()));
        HelicopterStickers stickers = shop.bigHelicopterStickers[design];
        Assert.Equal(stickers.bodySticker, stickers.body!.Sprite);
        Assert.Equal(stickers.backDoorOpenSticker, stickers.backDoorOpen!.Sprite);
    }

    /// <summary>Carries Wilma out of the helicopter to the free floor of the roof.</summary>
    private void TakeWilmaOut()
    {
        Carry(Toy("Wilma"), 2200, 730);
        Assert.False(Person("Wilma").IsInSocket);
    }
}
