namespace Framework.Core.Managers;

/// <summary>The pictures and sounds of all menus. A button of the round menu that has no picture never shows.</summary>
public partial class MenuManagerData : DataAsset
{
    // The round menu.
    public Sprite? mainMenuSprite;
    public Sprite? charMaleAdult, charFemaleAdult, charMaleTeen, charFemaleTeen;
    public Sprite? charMaleChild, charFemaleChild, charBaby, charFav;
    public Sprite? favOnSprite, favOffSprite;
    public AudioClip? mainMenuOpen, mainMenuClose, mainMenuClick;
    public Sprite? backSprite, hubSprite, giftSprite;
    public Sprite? lightSprite, darkSprite;
    public Sprite[] weatherSprites = []; // sun, rain, snow
    public Sprite? phoneSystemSprite, phoneSystemNotificationSprite;

    // The panels.
    public Sprite? resetTimerSprite;
    public GiftMenu? giftMenu; // a template, as is the next
    public GiftShow? giftShow;
    public Sprite? charMenuBackgroundSprite;

    // The ring round a person.
    public Sprite? laughSpriteM, laughSpriteF, smileSpriteM, smileSpriteF, normalSpriteM, normalSpriteF;
    public Sprite? wonderSpriteM, wonderSpriteF, angrySpriteM, angrySpriteF, crySpriteM, crySpriteF;
    public Sprite? shirtSprite, jacketSprite, pantsSprite, babySprite;
    public AudioClip? characterMenuOpen, characterMenuClick;
}
