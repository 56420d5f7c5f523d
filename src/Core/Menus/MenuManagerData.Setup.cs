using System.Diagnostics.CodeAnalysis;
using Framework.Extensions;
using Framework.UI;

namespace Framework.Core.Managers;

// Gives the menus their pictures and sounds.
public partial class MenuManagerData
{
    /// <summary>The object of the screen into which the sticker book is put.</summary>
    public const string GIFT_BOOK_HOLDER_NAME = "Gift Menu Holder";

    /// <summary>Sets up the round menu.</summary>
    public void SetupMainMenu(MenuMain? menu, MenuManager manager)
    {
        if (!IsPresent(menu)) return;
        menu.Init(manager);
        Transform toggle = menu.Transform.GetChild(menu.Transform.ChildCount - 1); // the last child unfolds the menu
        SetPicture(toggle, mainMenuSprite);

        // In the order of the menu's buttons. So the number of people must be MenuMain.CHARACTER_BUTTONS_COUNT, and darkSprite must come at
        // MenuManager.DAY_NIGHT_BUTTON_INDEX.
        Sprite?[] people =
            [charMaleAdult, charFemaleAdult, charMaleTeen, charFemaleTeen, charMaleChild, charFemaleChild, charBaby, charFav];
        Sprite?[] options = [backSprite, hubSprite, giftSprite, darkSprite, weatherSprites?.FirstOrDefault(), phoneSystemSprite];
        SetupMainMenuMedia(
            menu.GetComponentBelow<ContextMenu>()!, sprites: [.. people, .. options], clips: [mainMenuOpen, mainMenuClose, mainMenuClick]);
    }

    /// <summary>Gives a menu the pictures of its buttons, and its sounds.</summary>
    /// <param name="sprites">A picture for each button, in their order. Null hides the button.</param>
    /// <param name="clips">The sounds of opening, closing and a tap. The last ones may be missing.</param>
    public void SetupMainMenuMedia(ContextMenu menu, Sprite?[] sprites, AudioClip?[] clips)
    {
        if (clips.Length > 0) menu.openClip = clips[0];
        if (clips.Length > 1) menu.closeClip = clips[1];
        if (clips.Length > 2) menu.clickClip = clips[2];

        foreach ((ContextMenuModule module, Sprite? sprite) in menu.modules.Zip(sprites))
        {
            if (sprite == null) module.SetShown(false);
            else SetPicture(module.interactionBase, sprite);
        }

        if (menu.modules.Length == sprites.Length) return;
        Debug.LogWarning($"Different number of buttons found in the MainMenu ({menu.modules.Length}) "
            + $"and Sprites  in the MenuManagerData MainMenuSprites ({sprites.Length}) for Options!", this);
    }

    /// <summary>Creates the sticker book on the canvas of the round menu.</summary>
    /// <returns>Null if the template or the book's place on the canvas is missing.</returns>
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

    /// <summary>Sets up the button that resets the world.</summary>
    /// <param name="resetClickableButton">The template of the arrow on the button.</param>
    public void SetupResetMenu(MenuReset? panel, MenuResetButton? resetClickableButton)
    {
        if (!IsPresent(panel)) return;
        if (resetTimerSprite == null) Debug.LogError("Null sprite given for <b>ResetTimerSprite</b> in Menu Manager!", this);
        if (resetClickableButton == null) Debug.LogError($"No <b>{nameof(resetClickableButton)}</b> in Menu Manager!", this);
        else panel.ReplaceButton(resetClickableButton);
        panel.GetComponentBelow<Image>()?.Sprite = resetTimerSprite;
    }

    /// <summary>Sets up the people strip.</summary>
    public void SetupCharacterMenu(MenuCharacter? strip)
    {
        if (!IsPresent(strip)) return;
        Image background = strip.Transform.GetChild(0).GetRequiredComponent<Image>();
        background.Sprite = charMenuBackgroundSprite;
        background.IsEnabled = true;
        strip.favOnSprite = favOnSprite;
        strip.favOffSprite = favOffSprite;
    }

    /// <summary>
    /// Gives the buttons round a person the pictures that suit their gender, and shows only the garments that suit their age.
    /// </summary>
    /// <returns>The menu of these buttons, or null if the person has none.</returns>
    public ContextMenu? SetupCharacterContextMenu(CharacterBase character)
    {
        // Only a direct child is the person's own menu. One further down belongs to a baby in their arms.
        ContextMenu? menu = character.Transform.Children
            .Select(child => child.GetComponent<ContextMenu>())
            .FirstOrDefault(found => found != null);
        if (menu == null) return null;

        Sprite?[] moods = FacesOf(character.gender);
        (Sprite? Sprite, bool IsShown)[] garments = GarmentsFor(character.age);
        if (menu.modules?.Length != moods.Length + garments.Length)
        {
            Debug.LogWarning(
                $"Emotions ContextMenu not found or with incorrect number of modules on Character {character.Name}!", character);
            return menu;
        }

        menu.openClip = characterMenuOpen;
        menu.clickClip = characterMenuClick;

        // The buttons of the moods come first, and then those of the garments.
        foreach ((ContextMenuModule module, Sprite? mood) in menu.modules.Zip(moods))
            module.interactionBase.OrNone()?.GetComponent<SpriteRenderer>()?.Sprite = mood;
        foreach ((ContextMenuModule module, (Sprite? sprite, bool isShown)) in menu.modules.Skip(moods.Length).Zip(garments))
        {
            if (module.interactionBase == null) continue;
            module.interactionBase.GetComponent<SpriteRenderer>()?.Sprite = sprite;
            module.SetShown(isShown);
        }
        return menu;
    }

    private static void SetPicture(Component? button, Sprite? sprite)
    {
        if (button.OrNone()?.GetComponent<Image>() is not { } image) return;
        image.Sprite = sprite;
        image.Color = Color.White;
    }

    /// <summary>Returns the pictures of the moods, in the order of <see cref="CharacterEmotionType"/>.</summary>
    private Sprite?[] FacesOf(CharacterGender gender) => gender == CharacterGender.Male
        ? [laughSpriteM, smileSpriteM, normalSpriteM, wonderSpriteM, angrySpriteM, crySpriteM]
        : [laughSpriteF, smileSpriteF, normalSpriteF, wonderSpriteF, angrySpriteF, crySpriteF];

    /// <summary>Returns the pictures of all garments, and which of them a person of that age can wear.</summary>
    private (Sprite? Sprite, bool IsShown)[] GarmentsFor(CharacterAge age)
    {
        bool isBaby = age == CharacterAge.Baby;
        return [(babySprite, isBaby), (shirtSprite, !isBaby), (jacketSprite, !isBaby), (pantsSprite, !isBaby)];
    }

    /// <summary>Reports a menu that is missing in the scene.</summary>
    private bool IsPresent<T>([NotNullWhen(true)] T? menu) where T : BaseMenuItem
    {
        if (menu != null) return true;
        Debug.LogError($"<color=red>No <b>{typeof(T).Name}</b> found on the Scene for the MenuManager!</color>", this);
        return false;
    }
}
