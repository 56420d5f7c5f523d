using Content;

namespace Play;

/// <summary>Ways that take their time. None sets off by itself, or turns back, because the child left in the middle of it.</summary>
public class TripTests : PlaceTest
{
    private const float LONGEST_TRIP = 12; // seconds

    [Theory]
    [InlineData("PirateBay", "Boat's arrow", "SkullIsland", "Boat's arrow")]
    [InlineData("SkullIsland", "Boat's arrow", "PirateBay", "Boat's arrow")]
    [InlineData("Roof", "Gondola station/To Mountain", "Mountain", "Gondola station/To Roof")]
    [InlineData("Mountain", "Gondola station/To Roof", "Roof", "Gondola station/To Mountain")]
    [InlineData("Roof", "Lift/To Arcade", "Arcade", "Lift/To Roof")]
    [InlineData("Harbour", "Bubble/Way on", "Hub", "Way back/To Harbour")]
    [InlineData("Hub", "Bubble flower/Way on", "Campsite", "Floating bubble/Way on")]
    [InlineData("Campsite", "Floating bubble/Way on", "Hub", "Bubble flower/Way on")]
    [InlineData("ShipDeck", "Diving bell/Way on", "SeaBed", "Diving bell/Way on")]
    [InlineData("SeaBed", "Diving bell/Way on", "ShipDeck", "Diving bell/Way on")]
    public void One_that_was_broken_off_is_forgotten(string from, string way, string to, string wayBack)
    {
        PlaceDefinition here = Enter(from);
        PlaceDefinition there = Places.Single(place => place.Folder == to);
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false;
        foreach (float afterTheTouch in new float[] { 0.1f, 0.5f, 2 })
        {
            SetOff(way);
            WaitSeconds(afterTheTouch);
            GoTo(MainMenu.Definition);
            Enter(here);
            AssertStaysIn(here, LONGEST_TRIP);
        }

        for (int round = 0; round < 2; round++)
        {
            SetOff(way);
            AwaitRoom(there);
            SetOff(wayBack);
            AwaitRoom(here);
        }
    }

    [Fact]
    public void A_boat_comes_back_if_nothing_can_be_saved()
    {
        Enter(PirateBay.Definition);
        Vector2 home = Boat().PositionXY;
        Device.FreeMegabytes = 0;
        SetOff("Boat's arrow");
        WaitUntil(() => Boat().PositionXY != home);
        WaitUntil(() => Boat().PositionXY == home, maxSeconds: 8);

        static Transform Boat() => Part<Transform>("Lowered boat");
    }

    private void SetOff(string way)
    {
        WaitUntil(() => Reach.FindTouchableSpot(Part<Clickable>(way)) is not null); // a lift has to open first
        Press(Part<Clickable>(way)).Up();
    }
}
