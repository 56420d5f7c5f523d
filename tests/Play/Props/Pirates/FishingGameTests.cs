using Content;
using Content.Pirates;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the fishing game. Whoever sits down in the basket on a ship is pulled up to a lake in the clouds, and catches fish there for a
/// minute. The first fish of each kind on a list counts twice.
/// </summary>
public class FishingGameTests : PlaceTest
{
    private const float RIDE_SECONDS = 3.2f; // a little more than the basket needs for its way up or down
    private const float ROUND_SECONDS = 60;
    private const int LISTED_KINDS = 5;

    // Heights in units. The height of the view is that of its middle.
    private const float VIEW_Y_ON_SHIP = 3.84f;
    private const float VIEW_Y_AT_LAKE = 18.46f;
    private const float BASKET_Y_ON_SHIP = 5.2f;

    private static readonly PlaceDefinition _ship = new Ship().Define();

    public FishingGameTests()
    {
        StartGame(GameContent.GoingOnTo(_ship));
        Enter(_ship);
    }

    /// <summary>The moments of an outing at which it can be interrupted.</summary>
    public enum Moment { GoingUp, HookIsOut, FishIsOnTheHook, FishIsInTheAir, Bonus, PanelIsShown, GoingDown }

    private static CorvelleMiniGameManager Fishing => Find<CorvelleMiniGameManager>();

    /// <summary>Shows the points, the list of fish and the buttons.</summary>
    private static CorvelleMGCanvasManager Display => Find<CorvelleMGCanvasManager>();

    private static DailyGiftManager Gifts => ManagerRunner.Find<DailyGiftManager>()!;

    private static Draggable Max => Part<Draggable>("Max");

    private static Socket Seat => Part<Socket>("Fishing basket/Seat");

    private static Clickable Water => Part<Clickable>("Fishing lake/Water");

    private static float ViewY => Camera.Main!.Transform.Y;

    /// <summary>All fish and all rubbish in the lake.</summary>
    private static List<CorvelleMGWaterItem> LakeItems => [.. Scenes.FindComponents<CorvelleMGWaterItem>(includeInactive: true)];

    [Fact]
    public void Whoever_sits_down_goes_up_and_catches_fish_until_the_time_is_over()
    {
        GoUp();
        Assert.Equal(VIEW_Y_AT_LAKE, ViewY, 0.01f);
        Assert.True(Fishing.IsPlaying);
        Assert.True(Fishing.fishingRod.IsChildOf(Max), "Max doesn't hold the rod.");
        Assert.Null(Reach.FindTouchableSpot(Fishing.fishingRod)); // no finger can take the rod away
        Assert.False(Gifts.enableDailyGifts);
        Assert.Equal(LISTED_KINDS, Display.fishes.Children.Count(kind => kind.GameObject.IsActiveSelf));

        CorvelleMGWaterItem listedFish = LakeItems.First(item => !item.IsRubbish && IsListed(item));
        Assert.Equal(2 * listedFish.scoreValue, CatchAndCountPoints(listedFish));
        Assert.Equal(listedFish.scoreValue, CatchAndCountPoints(listedFish)); // only the first of its kind counts twice
        Assert.Equal(0, CatchAndCountPoints(LakeItems.First(item => item.IsRubbish)));

        // When the time is over, a panel shows the result and offers another round.
        int pointsOfFirstRound = ReadNumber(Display.scoreTransform);
        WaitUntil(() => Display.IsPanelShown, ROUND_SECONDS);
        Assert.False(Fishing.IsPlaying);
        Assert.Equal(pointsOfFirstRound, ReadNumber(Display.highScoreTransform));
        Assert.True(Display.stars[0].IsActiveInHierarchy);
        Display.playAgainPanelTrans.GetComponentBelow<Button>()!.Clicked.Invoke();
        Assert.True(Fishing.IsPlaying);
        Assert.Equal(0, ReadNumber(Display.scoreTransform));

        // The second round is left early, with fewer points. The best result is still that of the first round.
        CatchAndCountPoints(listedFish);
        Display.exitButton.Clicked.Invoke();
        WaitSeconds(RIDE_SECONDS);
        AssertAllIsAtRest();
        Restart();
        Assert.Equal(pointsOfFirstRound, ReadNumber(Display.highScoreTransform));
    }

    [Fact]
    public void What_another_hand_has_opened_meanwhile_does_not_come_along()
    {
        Finger finger = Hold(Max, Seat.Transform.PositionXY);
        GiftMenu book = Find<GiftMenu>();
        PhoneSystemManager phone = ManagerRunner.Find<PhoneSystemManager>()!;
        book.OpenBook(silent: true);
        phone.ShowPhoneUI();
        finger.Up(); // Max sits down
        WaitSeconds(RIDE_SECONDS + 1);
        Assert.True(Fishing.IsPlaying);
        Assert.False(book.isOpen);
        Assert.False(phone.PhoneUI!.IsVisible);
    }

    [Fact]
    public void A_full_list_turns_the_seconds_that_are_left_into_points()
    {
        GoUp();
        int secondsLeft = (int)(Display.TimeLeftShare * Fishing.gameTimer);

        IEnumerable<CorvelleMGWaterItem> allFish = LakeItems.Where(item => !item.IsRubbish);
        List<CorvelleMGWaterItem> listedFish = [.. allFish.DistinctBy(fish => fish.fishIdentifier).Where(IsListed)]; // one of each kind
        foreach (CorvelleMGWaterItem fish in listedFish) Fishing.ManageCaughtItem(fish.Transform);

        WaitUntil(() => Display.IsPanelShown, 3);
        int pointsForFish = 2 * listedFish.Sum(fish => fish.scoreValue);
        Assert.Equal(pointsForFish + secondsLeft, ReadNumber(Display.scoreTransform));
    }

    [Fact]
    public void The_king_fish_swims_up_and_down()
    {
        GoUp();
        CorvelleMGWaterItem king = LakeItems.First(item => item.doZigZag);
        Assert.True(MeasureMovement(() => king.Transform.LocalY) > 1);
    }

    [Fact]
    public void The_strip_of_people_shuts_before_the_basket_rises()
    {
        var seat = new Vector2(1.7f, 4.6f);

        PeopleStrip.Show(0, force: true); // the open strip makes the view lower
        WaitSeconds(1);
        Carry(Max, seat);
        Assert.InRange(ViewY, 6, 12); // on its way up
        WaitSeconds(RIDE_SECONDS);
        Assert.Equal(VIEW_Y_AT_LAKE, ViewY, 0.01f);
        PressBack();
        WaitSeconds(RIDE_SECONDS);
        AssertAllIsAtRest();
    }

    [Fact]
    public void Left_while_somebody_sits_down_the_ship_stays_below()
    {
        Hold(Max, Seat.Transform.PositionXY).Up();
        LeaveAndComeBack();
        AssertAllIsAtRest();
    }

    [Fact]
    public void Whose_hand_is_full_fishes_from_the_edge_of_the_basket()
    {
        Draggable dad = Part<Draggable>("Dad");
        Carry(dad, Seat);
        WaitSeconds(RIDE_SECONDS);
        Assert.True(Toy("drum").IsChildOf(dad));
        Assert.True(Fishing.fishingRod.IsChildOf(Fishing.dummyFishingRodSocket), "The rod isn't at the edge of the basket.");
        Assert.True(CatchAndCountPoints(LakeItems.First(item => !item.IsRubbish)) > 0);
    }

    [Theory]
    [InlineData(Moment.GoingUp)]
    [InlineData(Moment.HookIsOut)]
    [InlineData(Moment.FishIsOnTheHook)]
    [InlineData(Moment.FishIsInTheAir)]
    [InlineData(Moment.Bonus)]
    [InlineData(Moment.PanelIsShown)]
    [InlineData(Moment.GoingDown)]
    public void However_a_game_ends_the_ship_is_as_it_was(Moment moment)
    {
        EndGameBy(PauseForAMoment);
        EndGameBy(LeaveAndComeBack);
        EndGameBy(Restart);
        if (moment != Moment.GoingDown) EndGameBy(GoDownWithBackKey); // on the way down, this key leads to the main menu instead
        EndGameBy(RestartWithoutSaving);
        GoUp();
        Assert.True(Fishing.IsPlaying);

        void EndGameBy(Action interrupt)
        {
            SitDown();
            PlayUntil(moment);
            interrupt();
            AssertAllIsAtRest();
            Carry(Max, 700, 700); // out of the basket
        }

        void PauseForAMoment()
        {
            PauseAndResume();
            WaitSeconds(0.3f);
        }

        void GoDownWithBackKey()
        {
            PressBack();
            WaitSeconds(RIDE_SECONDS);
        }

        void RestartWithoutSaving()
        {
            Saves.saveEnabled = false; // as if the device had killed the game
            Restart();
        }
    }

    private static bool IsListed(CorvelleMGWaterItem fish) => Display.fishes.GetChild(fish.fishIdentifier).GameObject.IsActiveSelf;

    private static int ReadNumber(Transform text) => int.Parse(text.GetComponent<Text>()!.Value);

    /// <summary>Asserts that the basket is down on the ship, and that everything there is as before the game.</summary>
    private static void AssertAllIsAtRest()
    {
        Assert.False(Fishing.IsAway);
        Assert.False(Fishing.IsPlaying);
        Assert.False(Display.GetComponent<Canvas>()!.IsEnabled);
        Assert.Equal(VIEW_Y_ON_SHIP, ViewY);
        Assert.Equal(BASKET_Y_ON_SHIP, Fishing.basket.Y);

        Assert.False(Rooms.CurrentRoom!.disableSlide);
        Assert.True(Gifts.enableDailyGifts);
        Assert.Equal(0, ManagerRunner.FindManagerRunner()!.RunningMiniGames);
        MenuManager menus = ManagerRunner.Find<MenuManager>()!;
        Assert.True(menus.menuMain!.GameObject.IsActiveSelf, "The main menu is still hidden.");
        Assert.True(menus.menuCharacter!.GameObject.IsActiveSelf, "The strip of people is still hidden.");

        Assert.True(Fishing.fishingRod.IsChildOf(Fishing.dummyFishingRodSocket), "The rod isn't back in its place.");
        AssertNear(Fishing.hookPosition.PositionXY, Fishing.hook.PositionXY, 0.01f);
        Assert.All(LakeItems, item =>
        {
            Assert.True(item.IsChildOf(Water), item.Name);
            Assert.True(MathF.Abs(item.Transform.LocalY) < 1.1f, item.Name); // between the surface and the ground
        });
        Assert.True(Max.IsEnabled); // a finger can carry him again
    }

    private void SitDown()
    {
        Carry(Max, Seat);
        Assert.True(Fishing.IsAway);
    }

    private void GoUp()
    {
        SitDown();
        WaitSeconds(RIDE_SECONDS);
    }

    /// <summary>Goes on with an outing, from when somebody has sat down, until this moment has come.</summary>
    private void PlayUntil(Moment moment)
    {
        if (moment == Moment.GoingUp) return;
        WaitSeconds(RIDE_SECONDS);
        CorvelleMGWaterItem fish = LakeItems.First(item => !item.IsRubbish);
        switch (moment)
        {
            case Moment.HookIsOut:
                ThrowAt(new Vector2(12, Water.Transform.Y));
                WaitSeconds(0.9f);
                break;
            case Moment.FishIsOnTheHook:
                CatchWithHook(fish);
                break;
            case Moment.FishIsInTheAir:
                Fishing.ManageCaughtItem(fish.Transform);
                WaitSeconds(0.4f); // the fish falls into the basket within a second
                break;
            case Moment.Bonus:
                foreach (CorvelleMGWaterItem item in LakeItems) Fishing.ManageCaughtItem(item.Transform);
                WaitSeconds(0.5f); // the time that is left is turning into points
                break;
            case Moment.PanelIsShown:
                WaitUntil(() => Display.IsPanelShown, ROUND_SECONDS + 1);
                break;
            case Moment.GoingDown:
                Display.exitButton.Clicked.Invoke();
                WaitSeconds(1);
                break;
        }
    }

    private static void ThrowAt(Vector2 point)
    {
        Water.PointerDown(point, 0, 0);
        Water.PointerUp(point, 0, 0, discarded: false);
    }

    /// <summary>Throws the hook at an item, and waits until the item hangs there. The hook can't catch any other on its way.</summary>
    private void CatchWithHook(CorvelleMGWaterItem item)
    {
        foreach (CorvelleMGWaterItem other in LakeItems) other.GetComponent<Collider2D>()!.IsEnabled = other == item;
        item.Transform.PositionXY = new Vector2(7, Water.Transform.Y);
        FingerDown(item.Transform.PositionXY).Rest(8).Up(); // as slow as a small child's tap
        WaitUntil(() => Water.GetComponent<CorvelleMGHookManager>()!.HasCatch, 3);
    }

    /// <summary>Catches an item, and returns how many points the child got for it.</summary>
    private int CatchAndCountPoints(CorvelleMGWaterItem item)
    {
        int pointsBefore = ReadNumber(Display.scoreTransform);
        CatchWithHook(item);
        WaitUntil(() => item.IsChildOf(Water), 4); // it falls into the basket, and is then back in the water
        return ReadNumber(Display.scoreTransform) - pointsBefore;
    }

    /// <summary>A small ship's deck with the fishing basket, and the lake above it.</summary>
    private sealed class Ship() : Workbench(Furnish)
    {
        public override Rect[] FurtherViews => [FishingLake.ViewIn(this)];

        protected override void Paint(Backdrop scenery)
        {
            base.Paint(scenery);
            scenery.AddFishingLake();
        }

        private static new void Furnish(Stage room)
        {
            room.AddFishingBasket();
            room.AddPerson(Cast.Max, 700, 700);
            room.AddPerson(Cast.Dad, 1000, 700).Holds(Icons.Drum, Stuff.Wood, height: 50);
        }
    }
}
