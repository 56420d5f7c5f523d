using Content;
using Framework.Custom;

namespace Play;

public class HelicopterTests : PlaceTest
{
    private const float LIFTS_OFF_IN = 3.2f; // seconds
    private const string DESK = "Helicopter desk";
    private const string SEAT = "Helicopter/Body/Seat";

    public HelicopterTests() : base(Roof.Definition) { }

    private static HelipadPanel Panel => Part<HelipadPanel>(DESK);

    private static Transform Helicopter => Panel.bigHelicopter;

    private static bool DoesRotorTurn => IsShown("Helicopter/Body/rotor-1");

    [Fact]
    public void It_takes_people_round_the_place_and_brings_them_back_when_it_is_called()
    {
        Carry(Toy("Wilma"), Part<Socket>(SEAT));
        Vector2 pad = Helicopter.PositionXY;
        int depth = Helicopter.GetRequiredComponent<SortingGroup>().SortingOrder;

        Tap(DESK + "/Lever");
        WaitSeconds(LIFTS_OFF_IN);
        Assert.True(DoesRotorTurn && Helicopter.Y > pad.Y + 5 && !IsShown(DESK + "/Model"));
        WaitUntil(() => Helicopter.Y < pad.Y + 7 && Person("Wilma").IsInSocket && Helicopter.LocalScale.X != 1);
        Vector2 seen = Helicopter.PositionXY;
        WaitSeconds(0.5f);
        Assert.NotEqual(seen.X, Helicopter.X, 1f);

        Tap(DESK + "/Lever"); // it ends this flight first
        Assert.NotEqual(pad.X, Helicopter.X, 0.1f);
        WaitUntil(() => Panel.isOnGround);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
        Assert.Equal((false, true, depth),
            (DoesRotorTurn, IsShown(DESK + "/Model"), Helicopter.GetRequiredComponent<SortingGroup>().SortingOrder));
        Carry(Toy("Wilma"), 2200, 730);
        Assert.False(Person("Wilma").IsInSocket);
    }

    [Theory, InlineData(1.5f), InlineData(5f), InlineData(9f)]
    public void Paused_or_left_in_the_middle_of_a_trip_it_stands_on_its_pad_with_all_passengers(float after)
    {
        Carry(Toy("Wilma"), Part<Socket>(SEAT));
        Vector2 pad = Helicopter.PositionXY;
        Tap(DESK + "/panel-rotor"); // a rotor that turns already is left alone
        Tap(DESK + "/Lever");
        WaitSeconds(after);
        Assert.True(DoesRotorTurn);

        PauseAndResume();
        WaitSeconds(1);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
        Tap(DESK + "/Lever");
        WaitSeconds(after);
        Assert.True(Helicopter.Y > pad.Y + 0.1f);

        LeaveAndComeBack();
        WaitSeconds(5);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
        Assert.True(Panel.isOnGround && IsShown(DESK + "/Model") && !DoesRotorTurn);
        Tap(DESK + "/panel-rotor");
        Assert.True(DoesRotorTurn);
        Carry(Toy("Wilma"), 2200, 730);
        Assert.False(Person("Wilma").IsInSocket);
    }

    [Fact]
    public void A_touch_on_the_empty_pad_calls_it_at_once_if_it_is_out_of_sight()
    {
        Tap(DESK + "/Lever");
        WaitSeconds(LIFTS_OFF_IN);
        Tap("Helipad");
        WaitSeconds(2.5f);
        Assert.True(Panel.isOnGround);
    }

    [Fact]
    public void Who_is_lifted_out_of_it_in_the_air_has_their_full_size_again()
    {
        Carry(Toy("Wilma"), Part<Socket>(SEAT));
        Tap(DESK + "/Lever");
        WaitUntil(() => Helicopter.LocalScale.X != 1 && Reach.FindTouchableSpot(Toy("Wilma")) is not null);
        Carry(Toy("Wilma"), 2200, 730);
        Assert.Equal((false, Vector3.One), (Person("Wilma").IsInSocket, Person("Wilma").Transform.WorldScale));
    }

    [Fact]
    public void It_comes_also_if_its_flights_take_longer_than_they_should()
    {
        Panel.waitBetweenAnimations = 2;
        Tap(DESK + "/Lever");
        WaitSeconds(LIFTS_OFF_IN + 3);
        Assert.NotEqual(1, Helicopter.LocalScale.X);
        Tap(DESK + "/Lever");
        WaitSeconds(4.5f);
        Assert.True(Panel.isOnGround);
    }

    [Fact]
    public void It_takes_the_colour_and_the_stickers_of_the_model_and_keeps_them_for_good()
    {
        PimpMyHelicopter shop = Part<PimpMyHelicopter>(DESK);
        Tap(DESK + "/panel-previous");
        Tap(DESK + "/panel-stickers");
        Tap(DESK + "/panel-next");
        Assert.NotEqual(shop.helicopterColors[^1], shop.bigPartsToColor[0].GetUnlitColor());
        Assert.Equal(shop.smallHelicopterStickers[1], shop.smallHelicopterSticker.Sprite);

        Tap(DESK + "/panel-apply");
        AssertDressed(design: 1);
        Tap(DESK + "/panel-next"); // only tried on the model: the big one takes it at the next visit
        AssertDressed(design: 1);
        LeaveAndComeBack();
        AssertDressed(design: 2);

        Rooms.ResetAllRooms();
        Rooms.SaveUnloadAndGoToMainMenu();
        Enter(Roof.Definition);
        AssertDressed(design: 2);

        GoTo(MainMenu.Definition);
        Preferences.SetInt("HelicopterPimpSticker", 99); // of a version with more designs
        Enter(Roof.Definition);
        AssertDressed(design: 0);
    }

    /// <summary>All over in the last colour, with that design.</summary>
    private static void AssertDressed(int design)
    {
        PimpMyHelicopter shop = Part<PimpMyHelicopter>(DESK);
        Assert.All(shop.bigPartsToColor, part => Assert.Equal(shop.helicopterColors[^1], part.GetUnlitColor()));
        HelicopterStickers stickers = shop.bigHelicopterStickers[design];
        Assert.Equal((stickers.bodySticker, stickers.backDoorOpenSticker), (stickers.body!.Sprite, stickers.backDoorOpen!.Sprite));
    }
}
