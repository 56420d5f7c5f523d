using Content;

namespace Play;

/// <summary>Each game of the family has a week of gifts, and both are played in one world.</summary>
public class GiftsOfTwoGamesTests() : PresentsTest(Street.Definition)
{
    [Fact]
    public void A_gift_is_not_there_before_its_day_in_either_game_and_then_stays_in_both()
    {
        string dinosaur = DailyGifts.Dinosaur.ObjectName;
        string submarine = SeaGifts.Submarine.ObjectName;
        string crab = SeaGifts.Crab.ObjectName;
        AssertHidden(submarine, crab);

        Play(App.SEA);
        Gifts.data.primalDelay = Gifts.data.secondaryDelay;
        Enter(LivingRoom.Definition);
        AssertHidden(dinosaur, DailyGifts.Unicorn.ObjectName);
        GoToRoomWithGift();
        CollectGift();
        WaitUntil(() => Toy(submarine).GetComponentAbove<PlacementCollider>() is not null);
        WaitSeconds(1);
        Carry(Toy(submarine), LivingRoom.Definition);

        Play(App.HOME);
        Gifts.data.primalDelay = Gifts.data.secondaryDelay;
        Enter(LivingRoom.Definition);
        Assert.NotNull(Reach.FindTouchableSpot(Toy(submarine)));
        CollectGift();
        Assert.NotNull(Reach.FindTouchableSpot(Toy(dinosaur)));

        ResetWorld();
        Enter(Street.Definition);
        AssertHidden(crab);
        Assert.NotNull(Reach.FindTouchableSpot(Toy(submarine)));
        Play(App.SEA);
        Enter(LivingRoom.Definition);
        WaitSeconds(1.5f);
        Assert.NotNull(Reach.FindTouchableSpot(Toy(dinosaur)));
    }

    [Theory]
    [InlineData(App.SEA, App.HOME)]
    [InlineData(App.HOME, App.SEA)]
    public void A_look_that_was_bought_in_one_game_comes_once_in_the_other(string boughtIn, string playedIn)
    {
        Play(boughtIn);
        Saves.AddBundleIdForReceivedGifts(App.SEA);
        Enter(Shop.Definition);
        Buy(Looks.DottedFridge.Value.Name);
        Play(playedIn);
        Enter(Street.Definition);
        Assert.Single(Scenes.FindComponents<StreetTruckBox>());
        AwaitRoom(Kitchen.Definition);
        WaitUntil(() => LooksOf("Fridge").Received(Looks.DottedFridge!));

        Enter(Street.Definition);
        Assert.Null(Scenes.FindComponent<StreetTruck>());
    }

    [Theory]
    [InlineData(App.HOME)]
    [InlineData(App.SEA)]
    public void Its_book_says_how_to_get_more_of_its_own_stickers(string app)
    {
        Play(app);
        GiftMenu book = Find<GiftMenu>();
        Assert.All(book.itemSets, set =>
            Assert.Equal(set.gameName == book.gameName, set.items.Exists(sticker => sticker.hint != null)));
    }

    private static void AssertHidden(params string[] gifts) =>
        Assert.All(gifts, gift => Assert.Equal(Vector3.Zero, Toy(gift).Transform.WorldScale));

    private void Play(string app)
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Game.Dispose();
        Device.AppIdentifier = app;
        StartGame(GameContent.Setup);
        AwaitRoom(MainMenu.Definition);
    }
}
