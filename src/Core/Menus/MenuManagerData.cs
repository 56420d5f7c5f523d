namespace Framework.Core.Managers;

/// <summary>The pictures and sounds of all menus. A button of the round menu that has no picture never shows.</summary>
public partial class MenuManagerData : DataAsset
{
    // The round menu.
    public Sprite? mainMenuSprite;
    public Sprite? charMaleAdult;
    public Sprite? charFemaleAdult;
    public Sprite? charMaleTeen;
    public Sprite? charFemaleTeen;
    public Sprite? charMaleChild;
    public Sprite? charFemaleChild;
    public Sprite? charBaby;
    public Sprite? charFav;
    public Sprite? favOnSprite;
    public Sprite? favOffSprite;
    public AudioClip? mainMenuOpen;
    public AudioClip? mainMenuClose;
    public AudioClip? mainMenuClick;
    public Sprite? backSprite;
    public Sprite? hubSprite;
    public Sprite? giftSprite;
    public Sprite? lightSprite;
    public Sprite? darkSprite;
    public Sprite[] weatherSprites = []; // sun, rain, snow
    public Sprite? phoneSystemSprite;
    public Sprite? phoneSystemNotificationSprite;

    // The panels.
    public Sprite? resetTimerSprite;
    public GiftMenu? giftMenu; // a template, as is the next
    public GiftShow? giftShow;
    public Sprite? charMenuBackgroundSprite;

    // The ring round a person.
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
    public Sprite? babySprite;
    public AudioClip? characterMenuOpen;
    public AudioClip? characterMenuClick;
}
