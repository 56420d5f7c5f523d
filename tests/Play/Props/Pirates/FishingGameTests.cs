using Content;
using Content.Pirates;
using Framework.Custom;

namespace Play;

/// <summary>A small ship's deck with the fishing basket, and the lake above it.</summary>
public class FishingGameTests : PlaceTest
{
    private const float WAY_UP = 3.2f; // seconds
    private const float ROUND = 60; // seconds

    private static readonly PlaceDefinition _ship = new Ship().Define();

    public FishingGameTests()
    {
        StartGame(GameContent.GoingOnTo(_ship));
        Enter(_ship);
    }

    public enum Moment { GoingUp, HookIsOut, FishIsOnTheHook, FishIsInTheAir, Bonus, PanelIsShown, GoingDown }

    private static CorvelleMiniGameManager Fishing => Find<CorvelleMiniGameManager>();

    private static CorvelleMGCanvasManager Signs => Find<CorvelleMGCanvasManager>();

    private static DailyGiftManager Gifts => ManagerRunner.Find<DailyGiftManager>()!;

    private static Draggable Max => Part<Draggable>("Max");

    private static Clickable Water => Part<Clickable>("Fishing lake/Water");

    private static float EyeHeight => Camera.Main!.Transform.Y;

    private static List<CorvelleMGWaterItem> School => [.. Scenes.FindComponents<CorvelleMGWaterItem>(includeInactive: true)];

    [Fact]
    public void Whoever_sits_down_goes_up_and_catches_fish_until_the_time_is_over()
    {
        GoUp();
        Assert.Equal(18.46f, EyeHeight, 0.01f);
        Assert.True(Fishing.IsPlaying && Fishing.fishingRod.IsChildOf(Max), "The rod is in his hand.");
        Assert.False(Gifts.enableDailyGifts);
        Assert.Null(Reach.FindTouchableSpot(Fishing.fishingRod));
        Assert.Equal(5, Signs.fishes.Children.Count(kind => kind.GameObject.IsActiveSelf));

        CorvelleMGWaterItem listed = School.First(fish => !fish.IsRubbish && IsListed(fish));
        Assert.Equal(2 * listed.scoreValue, PointsFor(listed));
        Assert.Equal(listed.scoreValue, PointsFor(listed));
        Assert.Equal(0, PointsFor(School.First(item => item.IsRubbish)));

        int points = Shown(Signs.scoreTransform);
        WaitUntil(() => Signs.IsPanelShown, ROUND);
        Assert.Equal((false, points, true), (Fishing.IsPlaying, Shown(Signs.highScoreTransform), Signs.stars[0].IsActiveInHierarchy));

        Signs.playAgainPanelTrans.GetComponentBelow<Button>()!.Clicked.Invoke();
        Assert.Equal((true, 0), (Fishing.IsPlaying, Shown(Signs.scoreTransform)));
        PointsFor(listed);
        Signs.exitButton.Clicked.Invoke();
        WaitSeconds(WAY_UP);
        AssertAllIsAtRest();
        Restart();
        Assert.Equal(points, Shown(Signs.highScoreTransform));
    }

    [Fact]
    public void What_another_hand_has_opened_meanwhile_does_not_come_along()
    {
        Finger finger = Hold(Max, Part<Socket>("Fishing basket/Seat").Transform.PositionXY);
        GiftMenu book = Find<GiftMenu>();
        PhoneSystemManager phone = ManagerRunner.Find<PhoneSystemManager>()!;
        book.OpenBook(silent: true);
        phone.ShowPhoneUI();
        finger.Up();
        WaitSeconds(WAY_UP + 1);
        Assert.Equal((true, false, false), (Fishing.IsPlaying, book.isOpen, phone.PhoneUI!.IsVisible));
    }

    [Fact]
    public void A_full_list_turns_the_seconds_that_are_left_into_points()
    {
        GoUp();
        int caught = 0;
        int secondsLeft = (int)(Signs.TimeLeftShare * Fishing.gameTimer);
        foreach (CorvelleMGWaterItem fish in School.Where(fish => !fish.IsRubbish)
            .DistinctBy(fish => fish.fishIdentifier).Where(IsListed).ToList())
        {
            caught += 2 * fish.scoreValue;
            Fishing.ManageCaughtItem(fish.Transform);
        }

        WaitUntil(() => Signs.IsPanelShown, 3);
        Assert.Equal(caught + secondsLeft, Shown(Signs.scoreTransform));
    }

    [Fact]
    public void The_king_fish_swims_up_and_down()
    {
        GoUp();
        CorvelleMGWaterItem king = School.First(fish => fish.doZigZag);
        Assert.True(MeasureMovement(() => king.Transform.LocalY) > 1);
    }

    [Fact]
    public void The_strip_of_people_shuts_before_the_basket_rises()
    {
        PeopleStrip.Show(0, force: true);
        WaitSeconds(1);
        Carry(Max, new Vector2(1.7f, 4.6f));
        Assert.InRange(EyeHeight, 6, 12); // of a way from 3.84
        WaitSeconds(WAY_UP);
        Assert.Equal(18.46f, EyeHeight, 0.01f);
        PressBack();
        WaitSeconds(WAY_UP);
        AssertAllIsAtRest();
    }

    [Fact]
    public void Left_while_somebody_sits_down_the_ship_stays_below()
    {
        Hold(Max, Part<Socket>("Fishing basket/Seat").Transform.PositionXY).Up();
        LeaveAndComeBack();
        AssertAllIsAtRest();
    }

    [Fact]
    public void Whose_hand_is_full_fishes_from_the_edge_of_the_basket()
    {
        Draggable dad = Part<Draggable>("Dad");
        Carry(dad, Part<Socket>("Fishing basket/Seat"));
        WaitSeconds(WAY_UP);
        Assert.True(Fishing.fishingRod.IsChildOf(Fishing.dummyFishingRodSocket) && Toy("drum").IsChildOf(dad));
        Assert.True(PointsFor(School.First(fish => !fish.IsRubbish)) > 0);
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
        EndBy(() =>
        {
            PauseAndResume();
            WaitSeconds(0.3f);
        });
        EndBy(LeaveAndComeBack);
        EndBy(Restart); // the window was closed
        if (moment != Moment.GoingDown) // then it leads to the main menu, as ever
        {
            EndBy(() =>
            {
                PressBack();
                WaitSeconds(WAY_UP);
            });
        }
        EndBy(() =>
        {
            Saves.saveEnabled = false; // killed
            Restart();
        });
        GoUp();
        Assert.True(Fishing.IsPlaying);

        void EndBy(Action interrupt)
        {
            SitDown();
            Await(moment);
            interrupt();
            AssertAllIsAtRest();
            Carry(Max, 700, 700);
        }
    }

    private static bool IsListed(CorvelleMGWaterItem fish) => Signs.fishes.GetChild(fish.fishIdentifier).GameObject.IsActiveSelf;

    private static int Shown(Transform number) => int.Parse(number.GetComponent<Text>()!.Value);

    private static void AssertAllIsAtRest()
    {
        Assert.Equal((false, false, false), (Fishing.IsAway, Fishing.IsPlaying, Signs.GetComponent<Canvas>()!.IsEnabled));
        Assert.Equal((3.84f, 5.2f), (EyeHeight, Fishing.basket.Y));
        Assert.False(Rooms.CurrentRoom!.disableSlide);
        Assert.True(Gifts.enableDailyGifts);
        Assert.Equal(0, ManagerRunner.FindManagerRunner()!.RunningMiniGames);
        MenuManager menus = ManagerRunner.Find<MenuManager>()!;
        Assert.True(menus.menuMain!.GameObject.IsActiveSelf && menus.menuCharacter!.GameObject.IsActiveSelf, "The menus are back.");
        Assert.True(Fishing.fishingRod.IsChildOf(Fishing.dummyFishingRodSocket), "So is the rod.");
        AssertNear(Fishing.hookPosition.PositionXY, Fishing.hook.PositionXY, 0.01f);
        Assert.All(School, fish => Assert.True(fish.IsChildOf(Water) && MathF.Abs(fish.Transform.LocalY) < 1.1f, fish.Name));
        Assert.True(Max.IsEnabled);
    }

    private void SitDown()
    {
        Carry(Max, Part<Socket>("Fishing basket/Seat"));
        Assert.True(Fishing.IsAway);
    }

    private void GoUp()
    {
        SitDown();
        WaitSeconds(WAY_UP);
    }

    private void Await(Moment moment)
    {
        if (moment == Moment.GoingUp) return;
        WaitSeconds(WAY_UP);
        CorvelleMGWaterItem fish = School.First(fish => !fish.IsRubbish);
        switch (moment)
        {
            case Moment.HookIsOut:
                ThrowAt(new Vector2(12, Water.Transform.Y));
                WaitSeconds(0.9f);
                break;
            case Moment.FishIsOnTheHook: Hook(fish); break;
            case Moment.FishIsInTheAir:
                Fishing.ManageCaughtItem(fish.Transform);
                WaitSeconds(0.4f);
                break;
            case Moment.Bonus:
                foreach (CorvelleMGWaterItem each in School) Fishing.ManageCaughtItem(each.Transform);
                WaitSeconds(0.5f);
                break;
            case Moment.PanelIsShown: WaitUntil(() => Signs.IsPanelShown, ROUND + 1); break;
            case Moment.GoingDown:
                Signs.exitButton.Clicked.Invoke();
                WaitSeconds(1);
                break;
        }
    }

    private static void ThrowAt(Vector2 point)
    {
        Water.PointerDown(point, 0, 0);
        Water.PointerUp(point, 0, 0, discarded: false);
    }

    /// <summary>Clears the lake, throws at the fish, and waits until it hangs there.</summary>
    private void Hook(CorvelleMGWaterItem fish)
    {
        foreach (CorvelleMGWaterItem other in School) other.GetComponent<Collider2D>()!.IsEnabled = other == fish;
        fish.Transform.PositionXY = new Vector2(7, Water.Transform.Y);
        FingerDown(fish.Transform.PositionXY).Rest(8).Up(); // a small child's tap
        WaitUntil(() => Water.GetComponent<CorvelleMGHookManager>()!.HasCatch, 3);
    }

    private int PointsFor(CorvelleMGWaterItem item)
    {
        int before = Shown(Signs.scoreTransform);
        Hook(item);
        WaitUntil(() => item.IsChildOf(Water), 4); // from the basket, where it landed
        return Shown(Signs.scoreTransform) - before;
    }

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
