using Framework.Extensions;

namespace Framework.UI;

// Who is shown. The people of other rooms are read from their files for the time, and stay in those rooms meanwhile.
public partial class MenuCharacter
{
    private int _framesUsed;

    /// <summary>A person was read from their file.</summary>
    public event Action<CharacterController>? CharacterLoaded;

    private Room Room => _roomManager.CurrentRoom!;

    public void ReloadCharacters()
    {
        DestroyElementsAndCharacters();
        LoadCharactersForCurrentCategory();
    }

    public void UnloadCharacters() => DestroyElementsAndCharacters();

    /// <summary>Gathers the people of every category.</summary>
    public void LoadCharactersFromBinaryFiles()
    {
        while (CharacterHolder.ChildCount > 0) GiveBack(CharacterHolder.GetChild(0).GameObject);
        Gather(Room.RoomSaver.LoadCharacters());
    }

    public void DestroyMenuCharacterElements()
    {
        foreach (MenuCharacterElement picture in menuCharacterElements) DestroyNow(picture.OrNone()?.GameObject);
        menuCharacterElements.Clear();
    }

    private static bool IsCharacterVisible(MenuCharacterElement picture) => picture.character.OrNone()?.IsInView() == true;

    private void StartLoadingProcess()
    {
        StopAllRoutines();
        ReloadCharacters();
        _framesUsed = Math.Max(currentCategory, 0);
        CreateCharacterElements(loadedCharacters);
        StartRoutine(RefreshCharacterElements());
    }

    private void LoadCharactersForCurrentCategory() =>
        Gather(Room.RoomSaver.LoadCharactersForCategory(currentCategory, IsFavoriteCategoryOpened));

    private void Gather(List<GameObject> fromFiles)
    {
        loadedCharacters = [];
        foreach (GameObject loaded in fromFiles)
        {
            loaded.Transform.SetParent(CharacterHolder);
            if (loaded.GetComponent<CharacterController>() is not { } person) continue;
            CharacterLoaded?.Invoke(person);
            if (ShouldShowCharacterInMenu(person)) ListWithThoseCarried(person);
            else DestroyNow(loaded);
        }

        Room.SaveScene.FindComponents<CharacterController>(ShouldShowCharacterInMenu, includeInactive: true)
            .ForEach(ListWithThoseCarried);
        HandleClones();
        DispatchCharactersLoaded();
    }

    private void ListWithThoseCarried(CharacterController person) =>
        loadedCharacters = [.. loadedCharacters.Union(person.GetComponentsBelow<CharacterController>(includeInactive: true))];

    private void HandleClones()
    {
        new ClonesHandler(_roomManager).HandleClones();
        RemoveNullCharacters();
    }

    private void CreateCharacterElements(List<CharacterController> characters)
    {
        foreach (CharacterController person in characters.Where(HasLeftHere).Reverse().Union(characters))
        {
            if (person.GetShareableCategory() == currentCategory || (IsFavoriteCategoryOpened && IsFavourite(person)))
                InstantiateElementFromCharacter(person);
        }
    }

    // A child looks for them first.
    private static bool HasLeftHere(CharacterController person) => !person.GameObject.IsActiveSelf && !person.HasParent();

    private MenuCharacterElement InstantiateElementFromCharacter(CharacterController person)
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
        if (elementFrames.Length > 0) picture.GetComponent<Image>()?.Sprite = elementFrames[_framesUsed++ % elementFrames.Length];
        picture.OnFavouriteSet += MenuCharacterElement_OnFavouriteSet;
        picture.OnElementRemoved += OnElementRemovedHandler;
        menuCharacterElements.Add(picture);
        return picture;
    }

    // Pictures come and go meanwhile, so it looks for the next one each time.
    private IEnumerator RefreshCharacterElements()
    {
        var passed = new HashSet<MenuCharacterElement>();
        while (menuCharacterElements.FindIndex(listed => !passed.Contains(listed)) is >= 0 and int index)
        {
            MenuCharacterElement picture = menuCharacterElements[index];
            passed.Add(picture);
            if (picture == null || picture.character == null || picture.GameObject.IsActiveSelf) continue;
            if (IsCharacterVisible(picture)) continue;
            picture.Show(CanvasScale, index);
            yield return Wait.Seconds(elementShowDelay);
        }
        DispatchElementsRefreshed();
    }

    private void DestroyElementsAndCharacters()
    {
        // The pictures first: one that is being taken puts its person back into the holder.
        DestroyMenuCharacterElements();
        loadedCharacters.Clear();

        List<CharacterController> borrowed = CharacterHolder.GetComponentsBelow<CharacterController>(includeInactive: true);
        foreach (CharacterController person in borrowed.Where(IsAlive)) GiveBack(person.GameObject);
        if (borrowed.Count > 0) _roomManager.CleanInstancesCache();
    }

    // Somebody who was in the arms of a person that the child has taken stays in the files too.
    private void GiveBack(GameObject borrowed)
    {
        if (_roomManager.CurrentRoom is { } room) room.RoomSaver.DestroyButKeepFile(borrowed);
        else DestroyNow(borrowed);
    }
}
