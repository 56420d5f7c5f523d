namespace Framework.Core.Managers;

/// <summary>
/// The pictures and sounds of all menus of the screen, and of the buttons round a person. The file <c>MenuManagerData.Setup</c> gives them
/// to the menus.
/// </summary>
public partial class MenuManagerData : DataAsset
{
    // The round menu. A button that has no picture here is never shown.
    public Sprite? mainMenuSprite; // the button that unfolds the others

    // The buttons of the round menu that open the people strip, each with another kind of people.
    public Sprite? charMaleAdult;
    public Sprite? charFemaleAdult;
    public Sprite? charMaleTeen;
    public Sprite? charFemaleTeen;
    public Sprite? charMaleChild;
    public Sprite? charFemaleChild;
    public Sprite? charBaby;
    public Sprite? charFav; // the people whom the child has given a star

    // The people strip.
    public Sprite? charMenuBackgroundSprite;
    public Sprite? favOnSprite; // the star on the photograph of a person whom the child has given one
    public Sprite? favOffSprite; // the star on all other photographs

    // The other buttons of the round menu, and its sounds.
    public AudioClip? mainMenuOpen;
    public AudioClip? mainMenuClose;
    public AudioClip? mainMenuClick;
    public Sprite? backSprite; // to the street
    public Sprite? hubSprite; // to the main menu
    public Sprite? giftSprite; // the sticker book
    public Sprite? lightSprite; // turns night into day
    public Sprite? darkSprite; // turns day into night
    public Sprite[] weatherSprites = []; // sun, rain and snow, as in WeatherState
    public Sprite? phoneSystemSprite;
    public Sprite? phoneSystemNotificationSprite; // the phone while there is somebody new to call

    public Sprite? resetTimerSprite; // the ring that fills while the reset button is held
    public GiftMenu? giftMenu; // the template of the sticker book
    public GiftShow? giftShow; // the template of a new sticker's entrance

    // The buttons round a person: moods of men (M) and women (F), and garments to take off.
    public Sprite? laughSpriteM;
    public Sprite? laughSpriteF;
    public Sprite? smileSpriteM;
    public Sprite? smileSpriteF;
    public Sprite? normalSpriteM;
    public Sprite? normalSpriteF;
    public Sprite? wonderSpriteM;
    public Sprite? wonderSpriteF;
    public Sprite? angrySpriteM;
    public Sprite? angrySpriteF;
    public Sprite? crySpriteM;
    public Sprite? crySpriteF;
    public Sprite? shirtSprite;
    public Sprite? jacketSprite;
    public Sprite? pantsSprite;
    public Sprite? babySprite; // a baby's suit
    public AudioClip? characterMenuOpen;
    public AudioClip? characterMenuClick;
}
