using Framework.Extensions;

namespace Framework.UI;

// Puts people into the strip and takes them out. Both make them people of this room, and the next save of this room contains them.
public partial class MenuCharacter
{
    private const float FAR_LEFT = -1000; // units: to the left of any room

    private ArrivingPhotographs Arriving => field ??= new ArrivingPhotographs(this);

    /// <summary>Puts a person into the open strip, at its left end.</summary>
    public void AddCharacter(Draggable draggable) => Store(draggable, FAR_LEFT);

    /// <summary>Takes a person out of the room, with all that they hold. The strip shows them when it is opened the next time.</summary>
    internal static void PutAway(CharacterController person)
    {
        DraggableSocketHandler? handler = person.GetComponent<DraggableSocketHandler>();
        handler?.ForceOutOfSocket(drop: false);
        handler?.IsEnabled = false; // until the finger lets go of the person, or Fetching brings them back
        person.SetNullParent();
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom is { } room) Scenes.Move(person.GameObject, room.SaveScene);
        person.GameObject.IsActiveSelf = false;
    }

    /// <summary>Whether a person is as <see cref="PutAway"/> leaves them. People who were loaded from a file have a parent.</summary>
    private static bool WasPutAwayHere(CharacterController person) => !person.GameObject.IsActiveSelf && !person.HasParent();

    /// <summary>Removes the photograph of a person who was pulled out. If the favourites are open, the person loses their star.</summary>
    protected override void OnElementRemovedHandler(MenuCharacterElement element)
    {
        menuCharacterElements.Remove(element);
        if (IsFavoriteCategoryOpened)
        {
            SaveFavourite(element.character, false);
            element.SetFavorite(false, MenuCharacterElement.NO_INDEX, dispatchEvent: false);
        }
        Destroy(element.GameObject);
        ResetMainMenuAutoCloseTimer();
    }

    protected override void MenuCharacterElement_OnFavouriteSet(MenuCharacterElement element, int index)
    {
        if (element != null && element.character != null)
        {
            SaveFavourite(element.character, element.favourite);
            DispatchFavouriteSet(element);
        }
        ResetMainMenuAutoCloseTimer();
    }

    private static bool IsFavourite(CharacterController person) => person.GetComponent<Shareable>() is { Favorite: 1 };

    /// <summary>Gives a person a star or takes it away, but doesn't show that on their photograph.</summary>
    private void SaveFavourite(CharacterController person, bool isFavourite)
    {
        if (person.GetComponent<Shareable>() is not { } shareable) return;
        shareable.Favorite = isFavourite ? 1u : 0;

        // Written into the person's file at once, because a person of another room is not saved with this one.
        Guarded.Call(() => _roomManager.CurrentRoom?.RoomSaver.SaveFavorite(shareable), person);
    }

    private void Zone_OnDraggableDrop(ZoneEventData zone, DraggableEventData drop) =>
        Store(drop.draggable, drop.worldPointerPosition.X);

    /// <param name="x">Where in the room the person was dropped. The photograph appears at the same spot of the strip.</param>
    private void Store(Draggable draggable, float x)
    {
        if (!isOpen || draggable.GetComponent<CharacterController>() is not { } person) return;
        MenuCharacterElement picture = AddPhotograph(person);
        Arriving.Show(picture, CanvasScale, PlaceInStrip(x, picture));

        PutAway(person);
        ResetMainMenuAutoCloseTimer();
        DispatchCharacterAdded(person);
        person.AddedToMenu();
        if (IsFavoriteCategoryOpened) picture.SetFavorite(true, MenuCharacterElement.NO_INDEX, dispatchEvent: true); // the event saves it
    }

    /// <summary>Finds the place for a new photograph, to the right of all that lie to the left of x.</summary>
    private int PlaceInStrip(float x, MenuCharacterElement newcomer)
    {
        List<MenuCharacterElement> toTheLeft = GetComponentsBelow<MenuCharacterElement>()
            .FindAll(picture => picture != newcomer && picture.CanInteract() && x > picture.Transform.X);
        return IsFavoriteCategoryOpened || toTheLeft.Count == 0 ? toTheLeft.Count : toTheLeft[^1].Transform.SiblingIndex + 1;
    }

    /// <summary>
    /// Closes the strip when a finger presses anything but a person, unless another finger holds somebody. A finger that pulls a person out
    /// of the strip also counts as pressing them.
    /// </summary>
    private void PointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        if (!isOpen) return;
        IInput? pressed = _inputManager!.InputData.GetValueOrDefault(pointerID);
        if (PersonIn(pressed) is { } person) Grabbed((Draggable)pressed!, person);
        else if (!IsAnybodyHeld()) Hide(force: false);
        ResetMainMenuAutoCloseTimer();
    }

    private bool IsAnybodyHeld() => Array.Exists(_inputManager!.GetInputs(), held => PersonIn(held) != null);

    /// <summary>Returns the person whom a finger holds, or null if it holds something else.</summary>
    private static CharacterController? PersonIn(IInput? held) => (held as Draggable).OrNone()?.GetComponent<CharacterController>();

    /// <summary>A finger has grabbed a person, in the room or in the strip.</summary>
    private void Grabbed(Draggable draggable, CharacterController person)
    {
        Arriving.NoteGrab();
        if (IsCharacterInMenu(person))
        {
            DispatchCharacterRemoved(person);
            person.RemovedFromMenu();
        }
        draggable.onPointerUp -= Character_onPointerUp; // in case the person was grabbed already
        draggable.onPointerUp += Character_onPointerUp;
    }

    private void Character_onPointerUp(UpInputData release)
    {
        var person = (Draggable)release.target;
        person.onPointerUp -= Character_onPointerUp;
        if (person == null) return;
        bool isInRoom = person.Transform.Parent != CharacterHolder; // the holder has those of other rooms
        if (isInRoom && person.GetComponent<Shareable>()?.shareableTag is CharacterTag tag)
            _roomManager.AddCharacterToLoadedList(tag); // so that the room where they wait at first doesn't fetch a copy
        person.GetComponent<DraggableSocketHandler>()?.IsEnabled = true; // is off if the finger has put the person into the strip
    }
}
