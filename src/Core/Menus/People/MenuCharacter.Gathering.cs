using Framework.Extensions;

namespace Framework.UI;

// Finds the people whom the strip shows, and adds a photograph of each. Those of other rooms are loaded from their files while the strip is
// open. The files stay as they are, so these people remain in their rooms unless the child pulls them out.
//
// Fill does all that is needed when a category opens. The public methods do only parts of it, and none of them adds photographs. The game
// doesn't call LoadCharactersFromBinaryFiles, and calls the others only from this class.
public partial class MenuCharacter
{
    private int _nextFrame; // counts through elementFrames, and then starts again

    /// <summary>A person of another room was loaded from their file.</summary>
    public event Action<CharacterController>? CharacterLoaded;

    private Room Room => _roomManager.CurrentRoom!;

    /// <summary>Removes all photographs, and gathers the people of the open category anew, without photographs.</summary>
    public void ReloadCharacters()
    {
        UnloadCharacters();
        Gather(Room.RoomSaver.LoadCharactersForCategory(currentCategory, IsFavoriteCategoryOpened));
    }

    /// <summary>Removes all photographs, and returns the people of other rooms to their files.</summary>
    public void UnloadCharacters()
    {
        // Photographs go first: a person who is posing for one comes back into the holder when it is destroyed.
        DestroyMenuCharacterElements();
        loadedCharacters.Clear();

        List<CharacterController> borrowed = CharacterHolder.GetComponentsBelow<CharacterController>(includeInactive: true);
        foreach (CharacterController person in borrowed.Where(IsAlive)) GiveBack(person.GameObject);
        if (borrowed.Count > 0) _roomManager.CleanInstancesCache();
    }

    /// <summary>Gathers the people of all categories anew. The photographs stay as they are.</summary>
    public void LoadCharactersFromBinaryFiles()
    {
        while (CharacterHolder.ChildCount > 0) GiveBack(CharacterHolder.GetChild(0).GameObject);
        Gather(Room.RoomSaver.LoadCharacters());
    }

    /// <summary>Removes all photographs.</summary>
    public void DestroyMenuCharacterElements()
    {
        foreach (MenuCharacterElement picture in menuCharacterElements) DestroyNow(picture.OrNone()?.GameObject);
        menuCharacterElements.Clear();
    }

    /// <summary>Fills the strip with the people of the open category.</summary>
    private void Fill()
    {
        StopAllRoutines();
        ReloadCharacters();
        _nextFrame = Math.Max(currentCategory, 0); // each category begins with another frame, and NO_CATEGORY is negative
        CreateCharacterElements(loadedCharacters);
        StartRoutine(IE_ShowPhotographs());
    }

    /// <summary>Lists people who were just loaded from their files, and after them those of this room.</summary>
    private void Gather(List<GameObject> fromFiles)
    {
        loadedCharacters = [];
        foreach (GameObject loaded in fromFiles) Borrow(loaded);

        List<CharacterController> here =
            Room.SaveScene.FindComponents<CharacterController>(ShouldShowCharacterInMenu, includeInactive: true);
        foreach (CharacterController person in here) ListWithCarriedBabies(person);
        HandleClones();
        DispatchCharactersLoaded();
    }

    /// <summary>Keeps and lists a person who was loaded from their file, or destroys them if the strip doesn't show them.</summary>
    private void Borrow(GameObject loaded)
    {
        loaded.Transform.SetParent(CharacterHolder);
        if (loaded.GetComponent<CharacterController>() is not { } person) return;
        CharacterLoaded?.Invoke(person);
        if (ShouldShowCharacterInMenu(person)) ListWithCarriedBabies(person);
        else GiveBack(loaded);
    }

    /// <summary>Lists a person and any baby in their arms. Nobody is listed twice.</summary>
    private void ListWithCarriedBabies(CharacterController person) =>
        loadedCharacters = [.. loadedCharacters.Union(person.GetComponentsBelow<CharacterController>(includeInactive: true))];

    /// <summary>
    /// Keeps only one of several copies of a person. Two rooms may each have saved a copy, for instance if the game was killed in between.
    /// </summary>
    private void HandleClones()
    {
        new ClonesHandler(_roomManager).HandleClones();
        RemoveNullCharacters();
    }

    /// <summary>Adds a photograph for each person of the open category.</summary>
    private void CreateCharacterElements(List<CharacterController> characters)
    {
        // Those who were put away in this room come first, the latest at the front, because a child looks for them first.
        IEnumerable<CharacterController> putAwayHere = characters.Where(WasPutAwayHere).Reverse();
        foreach (CharacterController person in putAwayHere.Union(characters)) // each person only once
        {
            bool belongsHere = person.GetShareableCategory() == currentCategory || (IsFavoriteCategoryOpened && IsFavourite(person));
            if (belongsHere) AddPhotograph(person);
        }
    }

    /// <summary>Adds a photograph of a person, which is not shown yet. It replaces an older one of the same person.</summary>
    private MenuCharacterElement AddPhotograph(CharacterController person)
    {
        if (menuCharacterElements.FindLast(listed => listed.character == person) is { } old)
        {
            menuCharacterElements.Remove(old);
            DestroyNow(old.GameObject);
        }

        MenuCharacterElement picture = Clone(elementSample, elementsParent);
        picture.Init(person, GetIndexFromCharacter(person), favOnSprite, favOffSprite);
        picture.Name = "Element: " + person.Name;
        picture.favourite = IsFavourite(person);
        if (elementFrames.Length > 0)
        {
            picture.GetComponent<Image>()?.Sprite = elementFrames[_nextFrame % elementFrames.Length];
            _nextFrame++;
        }
        picture.OnFavouriteSet += MenuCharacterElement_OnFavouriteSet;
        picture.OnElementRemoved += OnElementRemovedHandler;
        menuCharacterElements.Add(picture);
        return picture;
    }

    /// <summary>Shows the photographs one after another, but not those of people whom the child can see in the room.</summary>
    private IEnumerator IE_ShowPhotographs()
    {
        var passed = new HashSet<MenuCharacterElement>();
        for (int index = FindNext(); index >= 0; index = FindNext())
        {
            MenuCharacterElement picture = menuCharacterElements[index];
            passed.Add(picture);
            if (picture == null || picture.character == null) continue;
            bool isShown = picture.GameObject.IsActiveSelf;
            if (isShown || picture.character.IsInView()) continue;
            picture.Show(CanvasScale, index);
            yield return Wait.Seconds(elementShowDelay);
        }
        DispatchElementsRefreshed();

        // The whole list is searched each time, because the child may add and remove photographs meanwhile.
        int FindNext() => menuCharacterElements.FindIndex(listed => !passed.Contains(listed));
    }

    /// <summary>Destroys a person who was loaded from a file, but not the file.</summary>
    private void GiveBack(GameObject borrowed)
    {
        if (_roomManager.CurrentRoom is { } room) room.RoomSaver.DestroyButKeepFile(borrowed);
        else DestroyNow(borrowed);
    }
}
