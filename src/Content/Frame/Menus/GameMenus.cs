using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The menus that are shown over every room: the people strip, the round menu, the reset button and the button of a gift that was put off.
/// Their pictures and sounds are chosen here, and the menu manager hands them out to the buttons.
/// </summary>
public static class GameMenus
{
    public static readonly Asset<MenuManagerData> Data = new("Managers/MenuManagerData", () => new MenuManagerData
    {
        // The round menu.
        mainMenuSprite = ButtonCharacters, // the button that opens and closes it
        charMaleAdult = ButtonMan,
        charFemaleAdult = ButtonWoman,
        charMaleTeen = ButtonTeenBoy,
        charFemaleTeen = ButtonTeenGirl,
        charMaleChild = ButtonBoy,
        charFemaleChild = ButtonGirl,
        charBaby = ButtonBaby,
        charFav = ButtonFavourites,
        backSprite = ButtonStreet, // leads to the street
        hubSprite = ButtonHome, // leads to the main menu
        giftSprite = ButtonBook, // opens the sticker book
        lightSprite = ButtonDay, // turns night into day
        darkSprite = ButtonNight, // turns day into night
        weatherSprites = [ButtonSunny, ButtonRain, ButtonSnow], // in the order of WeatherState
        phoneSystemSprite = ButtonPhone,
        phoneSystemNotificationSprite = ButtonPhoneNew, // while there is somebody new to call
        mainMenuOpen = Sounds.Ui.Open,
        mainMenuClose = Sounds.Ui.Close,
        mainMenuClick = Sounds.Ui.Click,

        // The sticker book, and the entrance of a new sticker.
        giftMenu = GiftBook.Template,
        giftShow = StickerShow.Template,

        // The reset button and the people strip.
        resetTimerSprite = ResetRing,
        charMenuBackgroundSprite = StripPanel,
        favOnSprite = ButtonStarOn,
        favOffSprite = ButtonStarOff,

        // The buttons around a person who was tapped: moods for men (M) and women (F), and garments to take off.
        laughSpriteM = ButtonLaugh,
        laughSpriteF = ButtonLaughGirl,
        smileSpriteM = ButtonSmile,
        smileSpriteF = ButtonSmileGirl,
        normalSpriteM = ButtonNormal,
        normalSpriteF = ButtonNormalGirl,
        wonderSpriteM = ButtonWonder,
        wonderSpriteF = ButtonWonderGirl,
        angrySpriteM = ButtonAngry,
        angrySpriteF = ButtonAngryGirl,
        crySpriteM = ButtonCry,
        crySpriteF = ButtonCryGirl,
        shirtSprite = ButtonShirt,
        jacketSprite = ButtonJacket,
        pantsSprite = ButtonTrousers,
        babySprite = ButtonBabySuit,
        characterMenuOpen = Sounds.Ui.Open,
        characterMenuClick = Sounds.Ui.Click,
    });

    public static readonly Asset<MenuManager> Manager = new("Managers/MenuManager", () => new MenuManager
    {
        menuManagerData = Data,
        resetButton = ResetPanel.ArrowButton,

        // How the arrows of the sticker book swell and settle: shares of the time, and of their size.
        defaultAnimationWoble = AnimationCurve.Through((0, 0), (0.4f, 1.25f), (0.7f, 0.9f), (1, 1)),
    });

    /// <summary>Adds the menus to a layer of the screen, back to front.</summary>
    internal static void AddTo(Widget layer)
    {
        layer.AddPeopleStrip();
        layer.AddCollectLaterButton(); // for a gift that was put off
        layer.AddRoundMenu();
        layer.AddResetPanel();
    }
}
