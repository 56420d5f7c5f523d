using Framework.Extensions;

namespace Framework.UI;

/// <summary>All that is known of the strip of people: its settings, whom it shows, and what it tells.</summary>
public abstract class MenuCharacterBase : BaseMenuItem
{
    public const string COMPONENTS_HOLDER_NAME = "ComponentsHolder";
    public const int NO_CATEGORY = -1;

    /// <summary>The kinds of people, by category. The category after the last is the favourites.</summary>
    public static readonly string[] keys =
        ["Male Adult", "Female Adult", "Male Teen", "Female Teen", "Male Child", "Female Child", "Baby"];

    public Transform elementsParent = null!; // the content of a horizontal scroll view
    public MenuCharacterElement elementSample = null!; // a template
    public Sprite[] elementFrames = []; // behind the photographs, in turn
    public Sprite? favOnSprite;
    public Sprite? favOffSprite;
    public float showHideDuration = 0.5f;
    public float elementShowDelay = 0.15f; // from one picture to the next
    public float maineCameraYSlideOffset = -2.74f;

    /// <summary>From the start of opening to the end of closing.</summary>
    [NotSaved] public bool isOpen;

    [NotSaved] public int currentCategory;
    [NotSaved] public List<MenuCharacterElement> menuCharacterElements = [];

    // Asked before it opens or closes, unless it is forced to.
    public Interogation shouldOpen = new();
    public Interogation shouldClose = new();

    protected List<CharacterController> loadedCharacters = [];

    public event Action<int>? OnOpened;
    public event Action<int>? OnClosed;
    public event Action<int>? OnMenuCharacterElementsRefreshed;

    public event Action<MenuCharacterElement>? OnFavouriteSet;

    public event Action<List<CharacterController>>? OnMenuCharactersLoaded;

    /// <summary>A person was put into the strip, or pulled out of it.</summary>
    public event Action<CharacterController>? OnCharacterAdded;
    public event Action<CharacterController>? OnCharacterRemoved;

    /// <summary>Inactive; holds the people of other rooms for as long as the strip shows them.</summary>
    public Transform CharacterHolder { get; protected set; } = null!;

    public bool Initialized { get; protected set; }

    /// <summary>Those from whom the open category was chosen.</summary>
    public List<CharacterController> GetLoadedCharacters => loadedCharacters;

    public float HideTweenDuration => showHideDuration;

    public float ItemShowDuration => elementShowDelay;

    public float CameraYSlideOffset => maineCameraYSlideOffset;

    public bool IsFavoriteCategoryOpened => currentCategory >= keys.Length;

    /// <summary>The category that the person's data is named after; failing that, the favourites'.</summary>
    public static int GetIndexFromCharacter(CharacterController character)
    {
        string name = Plain(character.characterData.OrNone()?.Name ?? "");
        return Array.FindIndex(keys, key => Plain(key) == name) is >= 0 and int index ? index : keys.Length;

        static string Plain(string text) => text.Replace(" ", "").ToLowerInvariant();
    }

    public static GameObject CreateComponentsHolder()
    {
        Debug.LogError("ComponentsHolder not found. Generated an emtpy one to be able to run the game."
            + "Some features like item transfer will not work!");
        return new GameObject(COMPONENTS_HOLDER_NAME);
    }

    public bool IsCharacterInMenu(CharacterController character) => menuCharacterElements.Exists(picture =>
        picture != null && picture.GameObject.IsActiveSelf && picture.character == character);

    public bool ShouldShowCharacterInMenu(CharacterController character) => character.showInMenu;

    public MenuCharacterElement? GetMenuCharacterElementByTag(ShareableTag tag) => menuCharacterElements.Find(picture =>
        picture.OrNone()?.character.OrNone()?.GetComponent<Shareable>()?.shareableTag == tag);

    public void RemoveNullCharacters() => loadedCharacters.RemoveAll(character => character == null);

    protected abstract void MenuCharacterElement_OnFavouriteSet(MenuCharacterElement element, int index);

    protected abstract void OnElementRemovedHandler(MenuCharacterElement element);

    protected void DispatchOpened() => OnOpened?.Invoke(currentCategory);

    protected void DispatchClosed() => OnClosed?.Invoke(currentCategory);

    protected void DispatchElementsRefreshed() => OnMenuCharacterElementsRefreshed?.Invoke(currentCategory);

    protected void DispatchFavouriteSet(MenuCharacterElement element) => OnFavouriteSet?.Invoke(element);

    protected void DispatchCharactersLoaded() => OnMenuCharactersLoaded?.Invoke(loadedCharacters);

    protected void DispatchCharacterAdded(CharacterController character) => OnCharacterAdded?.Invoke(character);

    protected void DispatchCharacterRemoved(CharacterController character) => OnCharacterRemoved?.Invoke(character);
}
