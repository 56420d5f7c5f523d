using Content;

namespace Play;

/// <summary>Children begin to slide a room wherever their finger is, also on a door, a lift's button or another game's bubble.</summary>
public class SlidingTests : PlaceTest
{
    private const float FAR = 2; // units
    private const float TREMBLE = 0.5f; // units
    private const int QUICK = 8; // ticks
    private const int ANSWERS = 16; // ticks in which a touch leads on

    public SlidingTests()
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.HOME, App.SEA];
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_slide_of_the_room_leads_nowhere_whatever_it_begins_on(string name)
    {
        AwaitAnyRoom();
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false;
        Enter(name);
        RemoveEverybody();
        Device.FreeMegabytes = 0; // a window holds back whoever would leave
        List<string> faults = [];
        foreach (Clickable thing in All<Clickable>())
        {
            if (thing == null || thing.shouldIgnoreBackground || Reach.FindTouchableSpot(thing) is not { } spot) continue;
            string way = Reach.NameOf(thing);
            LookAt(spot);
            float x = Camera.Main!.Transform.X;
            Rect further = FurtherView();
            Finger finger = FingerDown(spot).MoveTo(spot + new Vector2(spot.X < x ? -FAR : FAR, 0), QUICK); // away from a room's end
            bool hasSlid = MathF.Abs(Camera.Main.Transform.X - x) > TREMBLE;
            finger.Up();
            Tick(hasSlid ? ANSWERS : 2 * ANSWERS);
            bool leads = OpenViews.CloseTopmost() || Device.OpenedApps.Count > 0 || FurtherView() != further;
            if (leads && hasSlid) faults.Add(way); // else it was as good as a tap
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
        float view = Camera.Main!.Transform.X;
        finger.MoveTo(finger.WorldPoint + new Vector2(FAR, 0), QUICK).MoveTo(finger.WorldPoint - new Vector2(2 * FAR, 0), QUICK);
        Assert.Equal(view, Camera.Main.Transform.X);
    }
}
