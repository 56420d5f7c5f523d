using System.Diagnostics.CodeAnalysis;
using Framework.Extensions;
using Framework.UI;

namespace Framework.Core.Managers;

// Handing the pictures and sounds to the menus.
public partial class MenuManagerData
{
    public const string GIFT_BOOK_HOLDER_NAME = "Gift Menu Holder";

    private const int EMOTIONS = 6;
    private const int BABY_OUTFIT_SLOT = 6;
    private const int EMOTION_MENU_MODULES = 10;

    public void SetupMainMenu(MenuMain? menu, MenuManager manager)
    {
        if (!IsPresent(menu)) return;
        menu.Init(manager);
        Dress(menu.Transform.GetChild(menu.Transform.ChildCount - 1), mainMenuSprite);

        Sprite?[] sprites =
        [
            charMaleAdult, charFemaleAdult, charMaleTeen, charFemaleTeen, charMaleChild, charFemaleChild, charBaby, charFav,
            backSprite, hubSprite, giftSprite, darkSprite, weatherSprites?.FirstOrDefault(), phoneSystemSprite,
        ];
        SetupMainMenuMedia(menu.GetComponentBelow<ContextMenu>()!, sprites, [mainMenuOpen, mainMenuClose, mainMenuClick]);
    }

    /// <param name="menu">Its modules take the sprites in their order.</param>
    /// <param name="sprites">An empty slot hides its module.</param>
    /// <param name="clips">For opening, closing and a tap.</param>
    public void SetupMainMenuMedia(ContextMenu menu, Sprite?[] sprites, AudioClip?[] clips)
    {
        if (clips.Length > 0) menu.openClip = clips[0];
        if (clips.Length > 1) menu.closeClip = clips[1];
        if (clips.Length > 2) menu.clickClip = clips[2];

        foreach ((ContextMenuModule module, Sprite? sprite) in menu.modules.Zip(sprites))
        {
            if (sprite == null) module.enabled = module.active = false;
            else Dress(module.interactionBase, sprite);
        }

        if (menu.modules.Length == sprites.Length) return;
        Debug.LogWarning($"Different number of buttons found in the MainMenu ({menu.modules.Length}) "
            + $"and Sprites  in the MenuManagerData MainMenuSprites ({sprites.Length}) for Options!", this);
    }

    /// <summary>Makes the gift book on the main menu's canvas; none without its template or its holder.</summary>
    public GiftMenu? SetupGiftMenu(MenuMain menuMain)
    {
        if (giftMenu == null)
        {
            Debug.LogWarning("No GiftMenu found for this game group!");
            return null;
        }
        Canvas? canvas = menuMain.GetComponentAbove<Canvas>(includeInactive: true);
        if (canvas?.Transform.FindChild(GIFT_BOOK_HOLDER_NAME) is not { } holder)
        {
            Debug.LogWarning("Couldn't find parent folder for GiftMenu!");
            return null;
        }

        holder.DestroyChildren();
        GiftMenu book = Clone(giftMenu, holder);
        book.Init(menuMain, giftShow!);
        return book;
    }

    public void SetupResetMenu(MenuReset? panel, MenuResetButton? resetClickableButton)
    {
        if (!IsPresent(panel)) return;
        if (resetTimerSprite == null) Debug.LogError("Null sprite given for <b>ResetTimerSprite</b> in Menu Manager!", this);
        if (resetClickableButton == null) Debug.LogError($"No <b>{nameof(resetClickableButton)}</b> in Menu Manager!", this);
        else panel.ReplaceButton(resetClickableButton);
        panel.GetComponentBelow<Image>()?.Sprite = resetTimerSprite;
    }

    public void SetupCharacterMenu(MenuCharacter? strip)
    {
        if (!IsPresent(strip)) return;
        Image background = strip.Transform.GetChild(0).GetRequiredComponent<Image>();
        background.Sprite = charMenuBackgroundSprite;
        background.IsEnabled = true;
        strip.favOnSprite = favOnSprite;
        strip.favOffSprite = favOffSprite;
    }

    /// <summary>Dresses the ring round a person for their gender and age; none if they have no ring.</summary>
    public ContextMenu? SetupCharacterContextMenu(CharacterBase character)
    {
        // Only a direct child: further down is the ring of a baby in their arms.
        ContextMenu? menu = character.Transform.Children
            .Select(child => child.GetComponent<ContextMenu>())
            .FirstOrDefault(found => found != null);
        if (menu == null) return null;
        if (menu.modules?.Length != EMOTION_MENU_MODULES)
        {
            Debug.LogWarning(
                $"Emotions ContextMenu not found or with incorrect number of modules on Character {character.Name}!", character);
            return menu;
        }

        menu.openClip = characterMenuOpen;
        menu.clickClip = characterMenuClick;
        Sprite?[] sprites = [.. FacesOf(character.gender), babySprite, shirtSprite, jacketSprite, pantsSprite];
        bool isBaby = character.age == CharacterAge.Baby;
        foreach ((int slot, ContextMenuModule module) in menu.modules.Index())
        {
            if (module.interactionBase == null) continue;
            module.interactionBase.GetComponent<SpriteRenderer>()?.Sprite = sprites[slot];
            if (slot >= EMOTIONS) module.active = module.enabled = slot == BABY_OUTFIT_SLOT ? isBaby : !isBaby;
        }
        return menu;
    }

    private static void Dress(Component? button, Sprite? sprite)
    {
        if (button.OrNone()?.GetComponent<Image>() is { } image)
        {
            image.Sprite = sprite;
            image.Color = Color.White;
        }
    }

    private Sprite?[] FacesOf(CharacterGender gender) => gender == CharacterGender.Male
        ? [laughSpriteM, smileSpriteM, normalSpriteM, wonderSpriteM, angrySpriteM, crySpriteM]
        : [laughSpriteF, smileSpriteF, normalSpriteF, wonderSpriteF, angrySpriteF, crySpriteF];

    private bool IsPresent<T>([NotNullWhen(true)] T? menu) where T : BaseMenuItem
    {
        if (menu != null) return true;
        Debug.LogError($"<color=red>No <b>{typeof(T).Name}</b> found on the Scene for the MenuManager!</color>", this);
        return false;
    }
}
