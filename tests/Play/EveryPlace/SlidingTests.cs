using Content;

namespace Play;

/// <summary>
/// Tests that a child can slide a room from wherever the finger is, also from a door, a lift's button or another game's bubble, without
/// opening these.
/// </summary>
public class SlidingTests : PlaceTest
{
    private const float SLIDE_DISTANCE = 2; // units that the finger moves
    private const float LEAST_SLIDE = 0.5f; // units: a finger that trembles moves the room by less
    private const int SLIDE_TICKS = 8;
    private const int ANSWER_TICKS = 16; // until a touch has opened something

    public SlidingTests()
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.HOME, App.SEA];
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_slide_of_the_room_leads_nowhere_whatever_it_begins_on(string place)
    {
        AwaitAnyRoom();
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false; // their popup would come during the test
        Enter(place);
        RemoveEverybody();
        Device.FreeMegabytes = 0; // with a full disk, a door opens a popup and not the next place
        List<string> faults = [];
        foreach (Clickable thing in All<Clickable>())
        {
            if (thing == null || thing.shouldIgnoreBackground) continue; // gone since, or a finger on it never slides the room
            if (Reach.FindTouchableSpot(thing) is not { } spot) continue;

            string name = Reach.NameOf(thing);
            LookAt(spot);
            float viewX = Camera.Main!.Transform.X;
            Rect furtherView = FurtherView();

            float way = spot.X < viewX ? -SLIDE_DISTANCE : SLIDE_DISTANCE; // away from the end of the room, if that is near
            Finger finger = FingerDown(spot).MoveTo(spot + new Vector2(way, 0), SLIDE_TICKS);
            bool hasSlid = MathF.Abs(Camera.Main.Transform.X - viewX) > LEAST_SLIDE;
            finger.Up();

            // If the room hasn't slid, this was a tap, and may open something. That must be closed before the next touch.
            Tick(hasSlid ? ANSWER_TICKS : 2 * ANSWER_TICKS);
            bool hasOpenedView = OpenViews.CloseTopmost();
            bool hasOpenedGame = Device.OpenedApps.Count > 0;
            bool hasMovedView = FurtherView() != furtherView;
            if (hasSlid && (hasOpenedView || hasOpenedGame || hasMovedView)) faults.Add(name);
            Device.OpenedApps.Clear();
        }
        AssertNone(faults);

        static Rect FurtherView() => FurtherViewAt(Camera.Main!.Transform.PositionXY);
    }

    [Theory]
    [InlineData("PuzzleIsland", "Monkey's vine/Swinging monkey")]
    [InlineData("Roof", "Bird bath/Perch/Titmouse")]
    [InlineData("Garage", "Wheels/wheel-star")]
    [InlineData("Farm", "Tractor/Team/Engine/tractor-front")]
    [InlineData("ShipDeck", "Helm/Wheel")]
    public void Whoever_pulls_at_what_looks_loose_keeps_it_in_view(string place, string thing)
    {
        Enter(place);
        Finger finger = Press(Part<Clickable>(thing));
        float viewX = Camera.Main!.Transform.X;
        finger.MoveTo(finger.WorldPoint + new Vector2(SLIDE_DISTANCE, 0), SLIDE_TICKS);
        finger.MoveTo(finger.WorldPoint - new Vector2(2 * SLIDE_DISTANCE, 0), SLIDE_TICKS);
        Assert.Equal(viewX, Camera.Main.Transform.X); // the room hasn't slid away from the thing
    }
}
