using Framework.Extensions;

namespace Framework.UI;

// Putting people in and taking them out. Either way they are this room's from then on, and its next save says so.
public partial class MenuCharacter
{
    private const float FAR_LEFT = -1000;

    private readonly List<MenuCharacterElement> _elementsWaitingToShow = [];
    private bool _showingIsLocked; // a dropped person's picture has just appeared, and the next one waits

    /// <summary>Puts a person first into the open strip.</summary>
    public void AddCharacter(Draggable draggable) => Store(draggable, FAR_LEFT);

    /// <summary>Takes a person out of the room, with all that they hold. The strip has them when it is next opened.</summary>
    internal static void PutAway(CharacterController person)
    {
        DraggableSocketHandler? handler = person.GetComponent<DraggableSocketHandler>();
        handler?.LeaveSocket(drop: false);
        handler?.IsEnabled = false;
        person.SetNullParent();
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom is { } room) Scenes.Move(person.GameObject, room.SaveScene);
        person.GameObject.IsActiveSelf = false;
    }

    protected override void OnElementRemovedHandler(MenuCharacterElement element)
    {
        menuCharacterElements.Remove(element);
        if (IsFavoriteCategoryOpened)
        {
            SetFavourite(element.character, false);
            element.SetFavorite(false, MenuCharacterElement.BY_THE_CHILD, dispatchEvent: false);
        }
        Destroy(element.GameObject);
        ResetMainMenuAutoCloseTimer();
    }

    protected override void MenuCharacterElement_OnFavouriteSet(MenuCharacterElement element, int index)
    {
        if (element != null && element.character != null)
        {
            SetFavourite(element.character, element.favourite);
            DispatchFavouriteSet(element);
        }
        ResetMainMenuAutoCloseTimer();
    }

    private static bool IsFavourite(CharacterController person) => person.GetComponent<Shareable>() is { Favorite: 1 };

    // At once: somebody who is only shown here is never saved with this room.
    private void SetFavourite(CharacterController person, bool isFavourite)
    {
        if (person.GetComponent<Shareable>() is not { } shareable) return;
        shareable.Favorite = isFavourite ? 1u : 0;
        Guarded.Call(() => _roomManager.CurrentRoom?.RoomSaver.SaveFavorite(shareable), person);
    }

    private void Zone_OnDraggableDrop(ZoneEventData zone, DraggableEventData drop) =>
        Store(drop.draggable, drop.worldPointerPosition.X);

    private void Store(Draggable draggable, float x)
    {
        if (!isOpen || draggable.GetComponent<CharacterController>() is not { } person) return;
        MenuCharacterElement picture = InstantiateElementFromCharacter(person);
        ShowInTurn(picture, PlaceInStrip(x, picture));

        PutAway(person);
        ResetMainMenuAutoCloseTimer();
        DispatchCharacterAdded(person);
        person.AddedToMenu();
        if (IsFavoriteCategoryOpened) picture.SetFavorite(true, MenuCharacterElement.BY_THE_CHILD, dispatchEvent: true);
    }

    private int PlaceInStrip(float x, MenuCharacterElement newcomer)
    {
        List<MenuCharacterElement> toTheLeft = GetComponentsBelow<MenuCharacterElement>()
            .FindAll(picture => picture != newcomer && picture.CanInteract() && x > picture.Transform.X);
        return IsFavoriteCategoryOpened || toTheLeft.Count == 0 ? toTheLeft.Count : toTheLeft[^1].Transform.SiblingIndex + 1;
    }

    private void ShowInTurn(MenuCharacterElement picture, int index)
    {
        if (!_showingIsLocked)
        {
            picture.Show(CanvasScale, index);
            _showingIsLocked = true;
            return;
        }
        _elementsWaitingToShow.Add(picture);
        if (_elementsWaitingToShow.Count == 1) StartRoutine(ShowWithDelay(CanvasScale, index));
    }

    private IEnumerator ShowWithDelay(float scale, int index)
    {
        while (_elementsWaitingToShow.Count > 0)
        {
            yield return Wait.Seconds(elementShowDelay);
            if (_elementsWaitingToShow is not [var next, ..]) break;
            _elementsWaitingToShow.RemoveAt(0);
            next.OrNone()?.Show(scale, index);
        }
        _showingIsLocked = false;
    }

    // Also the press that a picture hands on with its person.
    private void PointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        if (!isOpen) return;
        Draggable? held = _inputManager!.GetInputs().OfType<Draggable>()
            .FirstOrDefault(input => input != null && input.GetComponent<CharacterController>() != null);
        if (held == null) Hide(force: false);
        else Grabbed(held, held.GetRequiredComponent<CharacterController>());
        ResetMainMenuAutoCloseTimer();
    }

    private void Grabbed(Draggable draggable, CharacterController person)
    {
        _showingIsLocked = false;
        if (IsCharacterInMenu(person))
        {
            DispatchCharacterRemoved(person);
            person.RemovedFromMenu();
        }
        draggable.onPointerUp -= Character_onPointerUp;
        draggable.onPointerUp += Character_onPointerUp;
    }

    private void Character_onPointerUp(UpInputData release)
    {
        var person = (Draggable)release.target;
        person.onPointerUp -= Character_onPointerUp;
        if (person == null) return;
        if (person.Transform.Parent != CharacterHolder && person.GetComponent<Shareable>()?.shareableTag is CharacterTag tag)
            _roomManager.AddCharacterToLoadedList(tag);
        person.GetComponent<DraggableSocketHandler>()?.IsEnabled = true;
    }
}
