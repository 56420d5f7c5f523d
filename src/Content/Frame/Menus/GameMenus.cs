using static Content.Pictures.Ui;

namespace Content;

/// <summary>The menus that come and go over every room, with their manager and its pictures and sounds.</summary>
public static class GameMenus
{
    public static readonly Asset<MenuManagerData> Data = new("Managers/MenuManagerData", () => new MenuManagerData
    {
        mainMenuSprite = ButtonCharacters,
        charMaleAdult = ButtonMan,
        charFemaleAdult = ButtonWoman,
        charMaleTeen = ButtonTeenBoy,
        charFemaleTeen = ButtonTeenGirl,
        charMaleChild = ButtonBoy,
        charFemaleChild = ButtonGirl,
        charBaby = ButtonBaby,
        charFav = ButtonFavourites,
        backSprite = ButtonStreet,
        hubSprite = ButtonHome,
        giftSprite = ButtonBook,
        lightSprite = ButtonDay,
        darkSprite = ButtonNight,
        weatherSprites = [ButtonSunny, ButtonRain, ButtonSnow],
        phoneSystemSprite = ButtonPhone,
        phoneSystemNotificationSprite = ButtonPhoneNew,
        mainMenuOpen = Sounds.Ui.Open,
        mainMenuClose = Sounds.Ui.Close,
        mainMenuClick = Sounds.Ui.Click,

        giftMenu = GiftBook.Template,
        giftShow = GiftBook.ShowOff,
        resetTimerSprite = ResetRing,
        charMenuBackgroundSprite = StripPanel,
        favOnSprite = ButtonStarOn,
        favOffSprite = ButtonStarOff,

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
        defaultAnimationWoble = AnimationCurve.Through((0, 0), (0.4f, 1.25f), (0.7f, 0.9f), (1, 1)),
    });

    internal static void AddTo(Widget layer)
    {
        layer.AddPeopleStrip();
        layer.AddCollectLaterButton();
        layer.AddRoundMenu();
        layer.AddResetPanel();
    }
}
