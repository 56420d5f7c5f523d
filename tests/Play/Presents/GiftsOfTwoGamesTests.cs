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

        // In the sea game, the child gets the submarine in the street, and takes it into the living room.
        SwitchTo(App.SEA);
        LetFirstGiftComeSoon();
        Enter(LivingRoom.Definition);
        AssertHidden(dinosaur, DailyGifts.Unicorn.ObjectName);
        GoToRoomWithGift();
        CollectGift();
        WaitUntil(() => Toy(submarine).GetComponentAbove<PlacementCollider>() is not null);
        WaitSeconds(1);
        Carry(Toy(submarine), LivingRoom.Definition);

        // In the home game, the submarine is still in the living room, where the child gets the dinosaur.
        SwitchTo(App.HOME);
        LetFirstGiftComeSoon();
        Enter(LivingRoom.Definition);
        AssertCanBeTouched(submarine);
        CollectGift();
        AssertCanBeTouched(dinosaur);

        // A reset brings both gifts back to where they belong, and no gift before its day.
        ResetWorld();
        Enter(Street.Definition);
        AssertHidden(crab);
        AssertCanBeTouched(submarine);

        // The sea game has the gift of the home game, too.
        SwitchTo(App.SEA);
        Enter(LivingRoom.Definition);
        WaitSeconds(1.5f);
        AssertCanBeTouched(dinosaur);
    }

    [Theory]
    [InlineData(App.SEA, App.HOME)]
    [InlineData(App.HOME, App.SEA)]
    public void A_look_that_was_bought_in_one_game_comes_once_in_the_other(string boughtIn, string playedIn)
    {
        SwitchTo(boughtIn);
        Saves.AddBundleIdForReceivedGifts(App.SEA); // so that the truck brings only what was bought, and not the sea game's own gift
        Enter(Shop.Definition);
        Buy(Looks.DottedFridge.Value.Name);

        SwitchTo(playedIn);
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
        SwitchTo(app);
        GiftMenu book = Find<GiftMenu>(); // the sticker book, which shows the stickers of both games and has hints only for its own
        Assert.All(book.itemSets, set =>
            Assert.Equal(set.gameName == book.gameName, set.items.Exists(sticker => sticker.hint != null)));
    }

    /// <summary>Asserts that gifts are in the place, but invisible: until its day, a gift has a scale of 0.</summary>
    private static void AssertHidden(params string[] gifts) =>
        Assert.All(gifts, gift => Assert.Equal(Vector3.Zero, Toy(gift).Transform.WorldScale));

    private static void AssertCanBeTouched(string gift) => Assert.NotNull(Reach.FindTouchableSpot(Toy(gift)));

    /// <summary>Lets the first gift after the game's start come within seconds, as later ones do, and not after two minutes.</summary>
    private static void LetFirstGiftComeSoon() => Gifts.data.primalDelay = Gifts.data.secondaryDelay;

    /// <summary>Closes the running game, and starts one of the two games on a device that has both.</summary>
    private void SwitchTo(string app)
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Game.Dispose();
        Device.AppIdentifier = app;
        StartGame(GameContent.Setup);
        AwaitRoom(MainMenu.Definition);
    }
}
