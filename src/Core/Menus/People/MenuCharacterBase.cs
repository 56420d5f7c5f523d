using Framework.Extensions;

namespace Framework.UI;

/// <summary>
/// The settings, lists and events of the people strip, which other code may use. <see cref="MenuCharacter"/> does the work.
/// </summary>
public abstract class MenuCharacterBase : BaseMenuItem
{
    public const string COMPONENTS_HOLDER_NAME = "ComponentsHolder"; // see CharacterHolder
    public const int NO_CATEGORY = -1;

    /// <summary>
    /// The kinds of people, each at the index of its category. One more category follows them: the favourites, to whom the child has given
    /// a star. <see cref="MenuMain.CHARACTER_BUTTONS_COUNT"/> must be the number of all categories.
    /// </summary>
    public static readonly string[] keys =
        ["Male Adult", "Female Adult", "Male Teen", "Female Teen", "Male Child", "Female Child", "Baby"];

    private static readonly int _favourites = keys.Length; // their category

    public Transform elementsParent = null!; // the row of photographs, which a ScrollView moves
    public MenuCharacterElement elementSample = null!; // the template of a photograph
    public Sprite[] elementFrames = []; // backgrounds, which the photographs get in turn
    public Sprite? favOnSprite; // the star of a favourite
    public Sprite? favOffSprite;
    public float showHideDuration = 0.5f; // seconds that the strip slides
    public float elementShowDelay = 0.15f; // seconds from one photograph to the next
    public float maineCameraYSlideOffset = -2.74f; // units that the camera moves while the strip is open

    /// <summary>Whether the strip can be seen, even if it is still opening or already closing.</summary>
    [NotSaved] public bool isOpen;

    [NotSaved] public int currentCategory; // the one that is open, or was open last
    [NotSaved] public List<MenuCharacterElement> menuCharacterElements = []; // the photographs

    // A listener that answers no keeps the strip from opening or closing, unless the strip is forced to.
    public Interogation shouldOpen = new();
    public Interogation shouldClose = new();

    protected List<CharacterController> loadedCharacters = [];

    // Each of the next three passes on the category.
    public event Action<int>? OnOpened;
    public event Action<int>? OnClosed;

    /// <summary>All photographs of the category have appeared.</summary>
    public event Action<int>? OnMenuCharacterElementsRefreshed;

    /// <summary>A person was given a star, or has lost it.</summary>
    public event Action<MenuCharacterElement>? OnFavouriteSet;

    /// <summary>The people were gathered whom the strip may show.</summary>
    public event Action<List<CharacterController>>? OnMenuCharactersLoaded;

    /// <summary>A person was put into the strip.</summary>
    public event Action<CharacterController>? OnCharacterAdded;

    /// <summary>A person was pulled out of the strip.</summary>
    public event Action<CharacterController>? OnCharacterRemoved;

    /// <summary>The parent of people of other rooms while the strip shows them. It is switched off.</summary>
    public Transform CharacterHolder { get; protected set; } = null!;

    public bool Initialized { get; protected set; }

    /// <summary>All people whom the strip has looked at, also those whom the open category doesn't show.</summary>
    public List<CharacterController> GetLoadedCharacters => loadedCharacters;

    // The next three only pass on a setting.

    public float HideTweenDuration => showHideDuration;

    public float ItemShowDuration => elementShowDelay;

    public float CameraYSlideOffset => maineCameraYSlideOffset;

    /// <summary>Whether the favourites are the category that is open, or was open last.</summary>
    public bool IsFavoriteCategoryOpened => currentCategory >= _favourites;

    /// <summary>
    /// Returns the category that has the name of the person's data, such as "Male Teen". The strip itself sorts people by
    /// <see cref="CharacterController.GetShareableCategory"/>, and uses this only for a number that is saved but never read.
    /// </summary>
    /// <returns>The category of the favourites if there is none of that name.</returns>
    public static int GetIndexFromCharacter(CharacterController character)
    {
        string name = Normalize(character.characterData.OrNone()?.Name ?? "");
        int index = Array.FindIndex(keys, key => Normalize(key) == name);
        return index >= 0 ? index : _favourites;

        static string Normalize(string text) => text.Replace(" ", "").ToLowerInvariant();
    }

    /// <summary>Creates the holder for people of other rooms, which the main scene should have.</summary>
    public static GameObject CreateComponentsHolder()
    {
        Debug.LogError("ComponentsHolder not found. Generated an emtpy one to be able to run the game."
            + "Some features like item transfer will not work!");
        return new GameObject(COMPONENTS_HOLDER_NAME);
    }

    /// <summary>Whether the strip shows a photograph of the person.</summary>
    public bool IsCharacterInMenu(CharacterController character) => menuCharacterElements.Exists(picture =>
        picture != null && picture.GameObject.IsActiveSelf && picture.character == character);

    /// <summary>Returns whether a person may appear in the strip at all.</summary>
    public bool ShouldShowCharacterInMenu(CharacterController character) => character.showInMenu;

    /// <summary>Finds the photograph of a person by the tag of the person.</summary>
    public MenuCharacterElement? GetMenuCharacterElementByTag(ShareableTag tag) => menuCharacterElements.Find(picture =>
        picture.OrNone()?.character.OrNone()?.GetComponent<Shareable>()?.shareableTag == tag);

    /// <summary>Forgets people who were destroyed.</summary>
    public void RemoveNullCharacters() => loadedCharacters.RemoveAll(character => character == null);

    /// <summary>The child has given a star to the person on a photograph, or has taken it away.</summary>
    protected abstract void MenuCharacterElement_OnFavouriteSet(MenuCharacterElement element, int index);

    /// <summary>The person on a photograph was pulled out.</summary>
    protected abstract void OnElementRemovedHandler(MenuCharacterElement element);

    protected void DispatchOpened() => OnOpened?.Invoke(currentCategory);

    protected void DispatchClosed() => OnClosed?.Invoke(currentCategory);

    protected void DispatchElementsRefreshed() => OnMenuCharacterElementsRefreshed?.Invoke(currentCategory);

    protected void DispatchFavouriteSet(MenuCharacterElement element) => OnFavouriteSet?.Invoke(element);

    protected void DispatchCharactersLoaded() => OnMenuCharactersLoaded?.Invoke(loadedCharacters);

    protected void DispatchCharacterAdded(CharacterController character) => OnCharacterAdded?.Invoke(character);

    protected void DispatchCharacterRemoved(CharacterController character) => OnCharacterRemoved?.Invoke(character);
}
