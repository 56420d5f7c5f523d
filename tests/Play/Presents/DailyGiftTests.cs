using System.Globalization;
using Content;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests the gift that children get on each of seven days, and the sticker that they get each day. A popup offers the gift after two
/// minutes of play, in the room in which it waits. The child takes it at once or later.
/// </summary>
public class DailyGiftTests() : PresentsTest(LivingRoom.Definition)
{
    private const float SECONDS_FOR_POPUP = 10; // by then, the popup has come if it is due, except on the first day
    private const float SECONDS_FOR_FIRST_STICKER = 15; // after the game was started

    /// <summary>The index of the last sticker that the child has got.</summary>
    private static int LastSticker => Find<GiftMenu>().itemSets[0].current;

    [Fact]
    public void The_popup_comes_after_two_minutes_of_play_where_its_gift_waits_and_not_again_that_day()
    {
        // Only the time in the room of the next gift counts: 60 and 55 seconds, which are not yet two minutes.
        WaitSeconds(60);
        GoTo(MainMenu.Definition);
        WaitSeconds(70);
        Enter(Kitchen.Definition); // has a gift as well, but for a later day
        WaitSeconds(130);
        Enter(LivingRoom.Definition);
        WaitSeconds(55);
        Assert.False(Popup.isShown);

        // The gift appears in the middle of the view. Gifts that are still to come have a scale of 0.
        CollectGift();
        Draggable dinosaur = Toy(DailyGifts.Dinosaur.ObjectName);
        Assert.Equal(Vector3.One, dinosaur.Transform.LocalScale);
        Assert.Equal(dinosaur.Transform.X, Camera.Main!.Transform.X, 0.01f);
        Assert.Equal(Vector3.Zero, Toy(DailyGifts.Locomotive.ObjectName).Transform.LocalScale);

        const float FREE_X = 2400; // pixels: nobody is near enough to catch the dinosaur
        Carry(dinosaur, FREE_X, 740);
        Assert.Equal(Board.Units(FREE_X), dinosaur.Transform.X, 0.2f);

        LeaveAndComeBack();
        AssertNoPopupComes();
    }

    [Fact]
    public void The_popup_waits_for_empty_hands_and_its_parcels_and_its_dinosaur_answer_a_touch()
    {
        ShortenFirstWait();
        Finger finger = Hold(Toy("robot"), Here.Place.Point(1700, 500));
        AssertNoPopupComes();
        finger.Up();
        AwaitPopup();

        AssertMovesWhenTouched("Day 1", Pictures.Gifts.TRex, Pictures.Gifts.TRex2);
        AssertMovesWhenTouched("Day 2", Pictures.Ui.DayGift, Pictures.Ui.DayGift2);

        void AssertMovesWhenTouched(string card, Picture still, Picture moving)
        {
            PlayfulPicture picture = Popup.GetComponentsBelow<PlayfulPicture>().First(part => part.Transform.Parent!.Name == card);
            Assert.Equal(still.Value, picture.picture.Sprite);
            FingerDown(((RectTransform)picture.Transform).WorldRect.Center).Up();
            WaitUntil(() => picture.picture.Sprite == moving.Value, maxSeconds: 1);
            WaitUntil(() => picture.picture.Sprite == still.Value, maxSeconds: 2);
        }
    }

    [Fact]
    public void The_popup_does_not_come_below_a_message_to_a_grown_up()
    {
        ShortenFirstWait();
        UIScreenManager.Instance!.ShowNoSpacePopup();
        AssertNoPopupComes();
        PressBack(); // closes the message
        AwaitPopup();
    }

    [Fact]
    public void A_week_brings_seven_gifts_that_outlast_a_reset_and_then_no_more()
    {
        ShortenFirstWait();
        for (int day = 0; day < DailyGiftManagerData.DAY_COUNT; day++)
        {
            GoToRoomWithGift();
            CollectGift();
            Assert.False(Gifts.data.GetDailyGiftBase(day)!.notReceivedYet);
            NextMorning();
        }
        AssertNoPopupComes();

        ResetWorld();
        Enter(Kitchen.Definition);
        Assert.True(LooksOf("Fridge").Received(Looks.CowFridge!));
        Enter(LivingRoom.Definition);
        Assert.True(LooksOf("Sofa").Received(Looks.StarrySofa!) && LooksOf("Armchair").Received(Looks.DaisyArmchair!));
        Assert.All(All<DailyGiftScalableDraggbale>(), toy => Assert.Equal(Vector3.One, toy.Transform.LocalScale));
    }

    [Fact]
    public void The_store_is_asked_for_its_rating_window_with_the_second_gift()
    {
        ShortenFirstWait();
        CollectGift();
        WaitSeconds(6);
        Assert.False(IsStoreAsked());

        NextMorning();
        CollectGift();
        WaitSeconds(2); // the child first sees the gift
        Assert.False(IsStoreAsked());
        WaitUntil(IsStoreAsked, maxSeconds: 3);

        bool IsStoreAsked() => Logged.Any(line => line.Message == LocalReviews.NOTICE);
    }

    [Fact]
    public void Later_leaves_a_hopping_button_that_brings_the_popup_back_where_the_gift_waits()
    {
        ShortenFirstWait();
        AwaitPopup();
        Click(Popup.collectLaterButton!);
        var button = (RectTransform)Find<MenuCollectLater>().Transform;
        Enter(Street.Definition);
        Assert.False(button.GameObject.IsActiveSelf);

        Enter(LivingRoom.Definition);
        WaitUntil(() => button.AnchoredPosition.Y > 20, maxSeconds: 11); // hops up
        WaitSeconds(2);
        Assert.Equal(0, button.AnchoredPosition.Y, 0.01f); // is down again
        Assert.False(Popup.isShown);

        FingerDown(button.WorldRect.Center).Up();
        Assert.Equal(1, CountPlaying(Sounds.Ui.Click));
        CollectGift();
        Assert.False(button.GameObject.IsActiveSelf);
    }

    [Fact]
    public void The_button_for_later_is_away_while_the_strip_of_people_is_open()
    {
        ShortenFirstWait();
        OpenPeopleStrip("Female Adult");
        AwaitPopup();
        Click(Popup.collectLaterButton!);
        GameObject button = Find<MenuCollectLater>().GameObject;
        Assert.False(button.IsActiveSelf);

        PeopleStrip.Hide(force: false);
        WaitSeconds(1);
        Assert.True(button.IsActiveSelf);
    }

    [Fact]
    public void A_pause_in_the_middle_of_the_reveal_leaves_a_popup_that_works()
    {
        ShortenFirstWait();
        WaitUntil(() => Popup.isShown);
        WaitSeconds(1); // the popup is still revealing its cards
        Game.Pause();
        Assert.False(Popup.GameObject.IsActiveSelf);
        Game.Resume();

        AwaitPopup();
        Assert.Equal(DailyGiftManagerData.DAY_COUNT, Popup.GetComponentsBelow<Text>().Count(label => label.IsEnabled));
        Assert.Single(Popup.GetComponentsBelow<Image>(), image => image.Sprite == DailyGifts.Dinosaur.Icon.Value);
    }

    [Fact]
    public void Offered_in_all_rooms_it_leads_to_where_it_waits()
    {
        ShortenFirstWait();
        Gifts.data.triggerInAllRooms = true;
        Enter(Street.Definition);
        CollectGift();
        Assert.Equal(LivingRoom.Definition, Here);
    }

    [Fact]
    public void A_gift_whose_room_is_left_while_it_is_unpacked_is_offered_again()
    {
        ShortenFirstWait();
        CollectGift();
        NextMorning();
        AwaitPopup();
        Click(Popup.collectButton!);
        Enter(Street.Definition); // while the second gift is unpacked
        WaitSeconds(4);
        Assert.Equal(0, Gifts.GiftIndex); // the child still has only the first gift

        Enter(LivingRoom.Definition);
        CollectGift();
        Assert.True(LooksOf("Sofa").Received(Looks.StarrySofa!));
    }

    // The days of the last gift and of the last sticker are saved as texts, whose order of day and month depends on the language.
    [Theory]
    [InlineData("en-US", "de-DE")]
    [InlineData("en-US", "ja-JP")]
    [InlineData("th-TH", "en-US")] // the Thai calendar is five centuries ahead
    [InlineData("en-GB", "en-US")]
    [InlineData("ar-SA", "fi-FI")]
    public void A_changed_language_costs_a_day_at_most(string before, string after)
    {
        CultureInfo usual = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = new CultureInfo(before);
            Clock.LocalNow = new DateTime(2027, 1, 11, 10, 0, 0); // 1/11 may be read as the 1st of November
            ShortenFirstWait();
            CollectGift();
            WaitSeconds(SECONDS_FOR_FIRST_STICKER);

            CultureInfo.CurrentCulture = new CultureInfo(after);
            NextMorning();
            NextMorning();
            CollectGift();
            WaitSeconds(5); // a sticker that is due waits until the window has gone
            Assert.InRange(LastSticker, 1, 2); // one or two more than the first, which is number 0
        }
        finally
        {
            CultureInfo.CurrentCulture = usual;
        }
    }

    [Fact]
    public void An_unreadable_day_counts_as_today()
    {
        ShortenFirstWait();
        CollectGift();
        WaitSeconds(SECONDS_FOR_FIRST_STICKER);
        Saves.DailyGiftTimer = "the day before"; // of the last gift
        Preferences.SetText(GiftMenu.KEY_GIFT_TIMER, "the day before"); // of the last sticker

        NextMorning();
        AssertNoPopupComes();
        Assert.Equal(0, LastSticker);

        NextMorning();
        CollectGift();
        Assert.Equal(1, LastSticker);
    }

    [Fact]
    public void Each_day_a_sticker_flies_into_the_book_and_stays_there()
    {
        // The first sticker comes soon after the start.
        Gifts.TryToCollectGiftLater(); // no popup with a gift comes between
        WaitUntil(() => Find<GiftShow>().isPlaying, maxSeconds: 15);
        WaitUntil(() => !Find<GiftShow>().isPlaying);

        // The second sticker waits until the child is in a room and has put the toy phone away.
        GoTo(MainMenu.Definition);
        NextMorning();
        Assert.False(Find<GiftShow>().isPlaying);
        Enter(Kitchen.Definition);
        ManagerRunner.Find<PhoneSystemManager>()!.ShowPhoneUI();
        WaitSeconds(8);
        Assert.False(Find<GiftShow>().isPlaying);
        ManagerRunner.Find<PhoneSystemManager>()!.HidePhoneUI();
        WaitUntil(() => Find<GiftShow>().isPlaying, maxSeconds: 6);

        // Both are in the book after a restart. The places of the others are grey.
        Restart();
        WaitSeconds(1);
        MenuMain menu = Find<MenuMain>();
        GiftMenu book = Find<GiftMenu>();
        Click(menu.mainMenuButton!);
        WaitSeconds(1);
        Click(menu.stickerBookButton!);
        Assert.True(book.isOpen);
        Assert.Equal([true, true, false],
            book.itemSets[0].items.Take(3).Select(item => item.GetComponent<Image>()!.Color == Color.White));

        AssertPagesTurn(book);
        AssertCloses(book);
    }

    private void AssertNoPopupComes()
    {
        WaitSeconds(SECONDS_FOR_POPUP);
        Assert.False(Popup.isShown);
    }

    /// <summary>Turns the pages of the open book from the first to the last, which is still to come.</summary>
    private void AssertPagesTurn(GiftMenu book)
    {
        Assert.False(book.butPrev.IsInteractable);
        Click(book.butNext);
        Assert.False(book.comingSoon.IsActiveSelf);
        Click(book.butNext);
        Assert.True(book.comingSoon.IsActiveSelf);
        Assert.False(book.butNext.IsInteractable);
    }

    /// <summary>Closes the open book with its button, with the back button of the device, and by leaving the room.</summary>
    private void AssertCloses(GiftMenu book)
    {
        Click(book.Transform.FindChild(Pictures.Ui.ButtonClose.Value.Name)!);
        Assert.False(book.GameObject.IsActiveSelf);

        book.OpenBook(silent: true);
        PressBack();
        Assert.False(book.isOpen);

        book.OpenBook(silent: true);
        Rooms.SaveUnloadAndGoToMainMenu();
        AwaitRoom(MainMenu.Definition);
        Assert.False(book.isOpen);
    }
}
