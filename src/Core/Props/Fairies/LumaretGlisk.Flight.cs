namespace Framework.Extensions;

// Flying: up and down in one place, until a finger or a socket has her.
public partial class LumaretGlisk
{
    private const float HIGHEST = 7; // units
    private const float RISE = 0.1f; // units
    private const float FROM_THE_EDGE = 0.5f; // units
    private const float ROUNDING = 0.01f; // units
    private const float SECONDS_EACH_WAY = 3;
    private const int BEFORE_ALL_ELSE = 32001;

    /// <summary>She flies on where she is, unless something holds her.</summary>
    public void Fly()
    {
        if (IsHovering || isBeingHeld || draggableSocketHandler.InSocket) return;
        _hover = StartRoutine(FlyingAnimation(localPositionNeeded: IsRiding));
    }

    /// <param name="localPositionNeeded">She moves along with her parent.</param>
    public IEnumerator FlyingAnimation(bool localPositionNeeded)
    {
        wasFlying = true;
        draggable.Rest();
        if (!localPositionNeeded)
        {
            this.SetNullParent();
            draggable.sortingGroup.SetInteractiveSortingLayer();
            draggable.sortingGroup.SortingOrder = BEFORE_ALL_ELSE;
            Transform.Position = flyingPosition = WithinReach(Transform.Position);
        }

        Vector3 low = localPositionNeeded ? Transform.LocalPosition : Transform.Position;
        Vector3 high = low + new Vector3(0, RISE, 0);
        while (true)
        {
            for (float end = Time.Now + SECONDS_EACH_WAY; Time.Now < end;)
            {
                MoveTo(Vector3.Lerp(high, low, (end - Time.Now) / SECONDS_EACH_WAY));
                yield return Wait.NextFrame;
            }
            for (float end = Time.Now + SECONDS_EACH_WAY; Time.Now < end;)
            {
                MoveTo(Vector3.Lerp(low, high, (end - Time.Now) / SECONDS_EACH_WAY));
                yield return Wait.NextFrame;
            }
            MoveTo(low);
            yield return Wait.NextFrame;
        }

        void MoveTo(Vector3 position)
        {
            if (localPositionNeeded)
            {
                Transform.LocalPosition = position;
                Transform.Angle = 0;
            } // upright, also beside a sleeper
            else Transform.Position = position;
        }
    }

    /// <summary>She has fallen out of a chair, or out of a hand.</summary>
    public void FlyOff()
    {
        CancelCalls(nameof(FlyOff));
        if (isBeingHeld || draggableSocketHandler.InSocket || IsRiding) return;
        ChangeToStand();
        Fly();
    }

    // Saved in the middle of a bob, she begins it anew. Whatever has moved her since knows better where she is.
    private void FlyOn()
    {
        bool wasMoved = overRoomNavigator || Vector3.Distance(Transform.Position, flyingPosition) > RISE + ROUNDING;
        if (!IsRiding && wasFlying && !wasMoved) Transform.Position = flyingPosition;
        Fly(); // also where she has just got out of a seat
    }

    private Vector3 WithinReach(Vector3 position)
    {
        position.Y = Math.Clamp(position.Y, 0, HIGHEST);
        if (roomManager?.CurrentRoom.OrNone() is { } room && !room.Shows(position.XY()))
            position.X = Math.Clamp(position.X, room.LeftLimit + FROM_THE_EDGE, room.RightLimit - FROM_THE_EDGE);
        return position;
    }

    private void StopFlying()
    {
        StopRoutine(_hover);
        _hover = null;
        wasFlying = false;
    }

    private void ListenToFingersAndSockets()
    {
        WhenPressed(draggable, Draggable_OnPointerDown);
        WhenHeld(draggable, Draggable_OnPointerHold);
        WhenReleased(draggable, Draggable_OnPointerUp);
        WhenPutAway(draggableSocketHandler, _ => StopFlying());
        WhenTakenOut(draggableSocketHandler, SocketHandler_OnRemovedFromSocket);
        draggable.onRespawned += Draggable_OnRespawned;
        WhenGone(() => draggable.onRespawned -= Draggable_OnRespawned);
    }

    // Another finger may open a door while one holds her.
    private void WatchDoors()
    {
        foreach (RoomNavigator door in Scenes.FindComponents<RoomNavigator>(includeInactive: true))
        {
            WhenPressed(door.GetComponent<Clickable>(), NoteDoor);
            WhenTapped(door.GetComponent<Clickable>(), NoteDoor);
        }

        void NoteDoor() => overRoomNavigator |= !isGlisk && isBeingHeld;
    }

    private void Draggable_OnPointerDown()
    {
        StopFlying();
        isBeingHeld = true;
        _isWaiting = false;
        wasTouched |= isGlisk;
    }

    private void Draggable_OnPointerHold()
    {
        if (overRoomNavigator || draggable.draggableCollider is not BoxCollider2D box) return;
        using var below = new Scratch<Hit2D>();
        Physics2D.CastBox(Transform.PositionXY, box.Size, 0, -Vector2.UnitY, below.List);
        overRoomNavigator = below.List.Exists(static hit => hit.Collider.GetComponent<RoomNavigator>() is not null);
    }

    private void Draggable_OnPointerUp()
    {
        isBeingHeld = false;
        wasTouched &= !IsRiding; // still at her hero's shoulder, she was only tapped
        Fly();
    }

    private void Draggable_OnRespawned(Draggable respawned) => RoomManager_OnRoomLoaded();

    private void SocketHandler_OnRemovedFromSocket(Socket socket)
    {
        if (!isBeingHeld) CallLater(nameof(FlyOff), 0); // by then whoever took her out is done with her
    }
}
