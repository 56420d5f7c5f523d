namespace Framework.Extensions;

// This part of the small fairy is about her flight: she stays in one place and goes gently up and down, until a finger takes her, or a
// socket such as a seat. If she is the companion of a person, her hero, she flies at their shoulder and moves along with them.
public partial class LumaretGlisk
{
    private const float MAX_HEIGHT = 7; // units
    private const float RISE = 0.1f; // units from the lowest to the highest point of her flight
    private const float RISE_SECONDS = 3; // also for the way down
    private const float ROUNDING_ERROR = 0.01f; // units
    private const float EDGE_WIDTH = 0.5f; // units at either end of a room, where she doesn't fly
    private const int FRONT_ORDER = Draggable.ORDER_IN_HAND + 1; // also in front of what the first finger carries

    /// <summary>Makes her fly where she is, unless something holds her or she flies already.</summary>
    public void Fly()
    {
        if (IsFlying || _isHeld || _socketHandler.InSocket) return;
        _flight = StartRoutine(FlyingAnimation(localPositionNeeded: IsWithHero));
    }

    /// <summary>Moves her gently up and down, until the routine is stopped.</summary>
    /// <param name="localPositionNeeded">
    /// Whether she stays with her hero and moves along with them. Otherwise, she flies by herself at a place of the room.
    /// </param>
    public IEnumerator FlyingAnimation(bool localPositionNeeded)
    {
        bool isWithHero = localPositionNeeded;
        wasFlying = true;
        _draggable.Rest();
        if (!isWithHero) LeaveParent();

        Vector3 low = isWithHero ? Transform.LocalPosition : Transform.Position;
        Vector3 high = low + new Vector3(0, RISE, 0);
        Vector3 from = low;
        Vector3 to = high;
        while (true)
        {
            float end = Time.Now + RISE_SECONDS;
            while (Time.Now < end)
            {
                float shareLeft = (end - Time.Now) / RISE_SECONDS;
                MoveTo(Vector3.Lerp(to, from, shareLeft));
                yield return Wait.NextFrame;
            }
            if (to == low)
            {
                MoveTo(low); // a slow frame may have ended the way down a little too soon
                yield return Wait.NextFrame;
            }
            (from, to) = (to, from);
        }

        void MoveTo(Vector3 position)
        {
            if (isWithHero)
            {
                Transform.LocalPosition = position;
                Transform.Angle = 0; // she stays upright, also if her hero lies down
            }
            else
            {
                Transform.Position = position;
            }
        }
    }

    /// <summary>
    /// Makes her stand up and fly, after she has fallen out of a chair or a hand. This is called by its name in the next frame.
    /// </summary>
    public void FlyOff()
    {
        CancelCalls(nameof(FlyOff));
        if (_isHeld || _socketHandler.InSocket || IsWithHero) return;
        ChangeToStand();
        Fly();
    }

    private void LeaveParent()
    {
        this.SetNullParent();
        _draggable.sortingGroup.SetInteractiveSortingLayer();
        _draggable.sortingGroup.SortingOrder = FRONT_ORDER;
        flyingPosition = WithinReach(Transform.Position);
        Transform.Position = flyingPosition;
    }

    /// <summary>
    /// Makes her go on flying after a load, a pause, or a time in which she was hidden. Her flight may have ended at any height, so she
    /// starts again from its lowest point. If something has moved her meanwhile, she flies where she is now.
    /// </summary>
    private void FlyOn()
    {
        bool flewByHerself = wasFlying && !IsWithHero;
        if (flewByHerself && IsAtLastFlight()) Transform.Position = flyingPosition;
        Fly();
    }

    private bool IsAtLastFlight()
    {
        bool mayBeInAnotherRoom = overRoomNavigator;
        return !mayBeInAnotherRoom && Vector3.Distance(Transform.Position, flyingPosition) <= RISE + ROUNDING_ERROR;
    }

    /// <summary>Returns the nearest position at which the child can see and reach her.</summary>
    private Vector3 WithinReach(Vector3 position)
    {
        position.Y = Math.Clamp(position.Y, 0, MAX_HEIGHT);
        if (_rooms?.CurrentRoom.OrNone() is { } room && !room.Shows(position.XY()))
            position.X = Math.Clamp(position.X, room.LeftLimit + EDGE_WIDTH, room.RightLimit - EDGE_WIDTH);
        return position;
    }

    private void StopFlying()
    {
        StopRoutine(_flight);
        _flight = null;
        wasFlying = false;
    }

    private void ListenToFingersAndSockets()
    {
        WhenPressed(_draggable, StartBeingHeld);
        WhileHeld(_draggable, NoteDoorBelow);
        WhenReleased(_draggable, EndBeingHeld);
        WhenPutAway(_socketHandler, _ => StopFlying());
        WhenTakenOut(_socketHandler, _ =>
        {
            // In the next frame, because whatever took her out may still move her in this one.
            if (!_isHeld) CallLater(nameof(FlyOff), seconds: 0);
        });
        _draggable.onRespawned += SettleAfterRespawn;
        WhenGone(() => _draggable.onRespawned -= SettleAfterRespawn);
    }

    /// <summary>
    /// Notes in <see cref="overRoomNavigator"/> when another finger opens a door while one finger holds her: then she goes through that
    /// door. A companion goes back to her hero instead.
    /// </summary>
    private void WatchDoors()
    {
        foreach (RoomNavigator door in Scenes.FindComponents<RoomNavigator>(includeInactive: true))
        {
            WhenPressed(door.GetComponent<Clickable>(), NoteOpenedDoor);
            WhenTapped(door.GetComponent<Clickable>(), NoteOpenedDoor);
        }

        void NoteOpenedDoor()
        {
            if (_isHeld && !IsCompanion) overRoomNavigator = true;
        }
    }

    private void StartBeingHeld()
    {
        StopFlying();
        _isHeld = true;
        _isWaitingForHero = false;
        if (IsCompanion) wasTouched = true;
    }

    /// <summary>Notes whether the finger that holds her has brought her over a door.</summary>
    private void NoteDoorBelow()
    {
        if (overRoomNavigator || _draggable.draggableCollider is not BoxCollider2D box) return;
        using var below = new PooledList<Hit2D>();
        Physics2D.CastBox(Transform.PositionXY, box.Size, angle: 0, direction: -Vector2.UnitY, below.List);
        overRoomNavigator = below.List.Exists(static hit => hit.Collider.GetComponent<RoomNavigator>() is not null);
    }

    private void EndBeingHeld()
    {
        _isHeld = false;
        if (IsWithHero) wasTouched = false; // after a mere tap, she is still a part of her hero
        Fly();
    }

    private void SettleAfterRespawn(Draggable respawned) => SettleInRoom();
}
