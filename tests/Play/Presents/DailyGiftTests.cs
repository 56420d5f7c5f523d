using System.Globalization;
using Content;
using Framework.UI;

namespace Play;

public class DailyGiftTests() : PresentsTest(LivingRoom.Definition)
{
    [Fact]
    public void The_popup_comes_after_two_minutes_of_play_where_its_gift_waits_and_not_again_that_day()
    {
        WaitSeconds(60);
        GoTo(MainMenu.Definition);
        WaitSeconds(70);
        Enter(Kitchen.Definition); // which has a gift, too, but not the first
        WaitSeconds(130);
        Enter(LivingRoom.Definition);
        WaitSeconds(55);
        Assert.False(Popup.isShown);

        CollectGift();
        Draggable dinosaur = Toy(DailyGifts.Dinosaur.ObjectName);
        Assert.Equal(Vector3.One, dinosaur.Transform.LocalScale);
        Assert.Equal(dinosaur.Transform.X, Camera.Main!.Transform.X, 0.01f);
        Assert.Equal(Vector3.Zero, Toy(DailyGifts.Locomotive.ObjectName).Transform.LocalScale);
        Carry(dinosaur, 2400, 740); // where nobody catches it
        Assert.Equal(24, dinosaur.Transform.X, 0.2f);

        LeaveAndComeBack();
        WaitSeconds(10);
        Assert.False(Popup.isShown);
    }

    [Fact]
    public void The_popup_waits_for_empty_hands_and_its_parcels_and_its_dinosaur_answer_a_touch()
    {
        ShortenFirstWait();
        Finger finger = Hold(Toy("robot"), Here.Place.Point(1700, 500));
        WaitSeconds(10);
        Assert.False(Popup.isShown);
        finger.Up();
        AwaitPopup();

        foreach ((string card, Picture still, Picture second) in new[]
        {
            ("Day 1", Pictures.Gifts.TRex, Pictures.Gifts.TRex2), ("Day 2", Pictures.Ui.DayGift, Pictures.Ui.DayGift2),
        })
        {
            PlayfulPicture picture = Popup.GetComponentsBelow<PlayfulPicture>().First(part => part.Transform.Parent!.Name == card);
            Assert.Equal(still.Value, picture.picture.Sprite);
            FingerDown(((RectTransform)picture.Transform).WorldRect.Center).Up();
            WaitUntil(() => picture.picture.Sprite == second.Value, maxSeconds: 1);
            WaitUntil(() => picture.picture.Sprite == still.Value, maxSeconds: 2);
        }
    }

    [Fact]
    public void The_popup_does_not_come_below_a_message_to_a_grown_up()
    {
        ShortenFirstWait();
        UIScreenManager.Instance!.ShowNoSpacePopup();
        WaitSeconds(10);
        Assert.False(Popup.isShown);
        PressBack();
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
        WaitSeconds(10);
        Assert.False(Popup.isShown);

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
        bool IsAsked() => Logged.Any(line => line.Message == LocalReviews.NOTICE);

        ShortenFirstWait();
        CollectGift();
        WaitSeconds(6);
        Assert.False(IsAsked());

        NextMorning();
        CollectGift();
        WaitSeconds(2);
        Assert.False(IsAsked());
        WaitUntil(IsAsked, maxSeconds: 3);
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
        WaitUntil(() => button.AnchoredPosition.Y > 20, maxSeconds: 11);
        WaitSeconds(2);
        Assert.Equal(0, button.AnchoredPosition.Y, 0.01f);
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
        WaitSeconds(1);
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
        Enter(Street.Definition);
        WaitSeconds(4);
        Assert.Equal(0, Gifts.GiftIndex);

        Enter(LivingRoom.Definition);
        CollectGift();
        Assert.True(LooksOf("Sofa").Received(Looks.StarrySofa!));
    }

    [Theory]
    [InlineData("en-US", "de-DE")]
    [InlineData("en-US", "ja-JP")]
    [InlineData("th-TH", "en-US")] // five centuries ahead
    [InlineData("en-GB", "en-US")]
    [InlineData("ar-SA", "fi-FI")]
    public void A_changed_language_costs_a_day_at_most(string before, string after)
    {
        CultureInfo usual = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = new CultureInfo(before);
            Clock.LocalNow = new DateTime(2027, 1, 11, 10, 0, 0);
            ShortenFirstWait();
            CollectGift();
            WaitSeconds(15);

            CultureInfo.CurrentCulture = new CultureInfo(after);
            NextMorning();
            NextMorning();
            CollectGift();
            WaitSeconds(5); // a sticker that is due waits until the window has gone
            Assert.InRange(Find<GiftMenu>().itemSets[0].current, 1, 2);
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
        WaitSeconds(15);
        Saves.DailyGiftTimer = "the day before";
        Preferences.SetText(GiftMenu.KEY_GIFT_TIMER, "the day before");

        NextMorning();
        WaitSeconds(10);
        Assert.False(Popup.isShown);
        Assert.Equal(0, Find<GiftMenu>().itemSets[0].current);

        NextMorning();
        CollectGift();
        Assert.Equal(1, Find<GiftMenu>().itemSets[0].current);
    }

    [Fact]
    public void Each_day_a_sticker_flies_into_the_book_and_stays_there()
    {
        Gifts.TryToCollectGiftLater();
        WaitUntil(() => Find<GiftShow>().isPlaying, maxSeconds: 15);
        WaitUntil(() => !Find<GiftShow>().isPlaying);
        GoTo(MainMenu.Definition);
        NextMorning();
        Assert.False(Find<GiftShow>().isPlaying);
        Enter(Kitchen.Definition);
        ManagerRunner.Find<PhoneSystemManager>()!.ShowPhoneUI();
        WaitSeconds(8);
        Assert.False(Find<GiftShow>().isPlaying);
        ManagerRunner.Find<PhoneSystemManager>()!.HidePhoneUI();
        WaitUntil(() => Find<GiftShow>().isPlaying, maxSeconds: 6);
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
        Assert.False(book.butPrev.IsInteractable);

        Click(book.butNext);
        Assert.False(book.comingSoon.IsActiveSelf);
        Click(book.butNext);
        Assert.True(book.comingSoon.IsActiveSelf && !book.butNext.IsInteractable);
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
