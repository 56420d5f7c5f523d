using Framework.Actions;
using Framework.Extensions;

namespace Framework.Core;

// What becomes of a thing when a finger lets it go. A thing that is let go where it lay goes back there. Anywhere else it is dropped: first
// the sockets under it may take it, then the person or the bag for which it is meant, and at last a surface.
public sealed partial class Draggable
{
    private const float RELEASE_SCALE_SECONDS = 0.1f;

    private Drop? _drop; // null unless the thing was dropped, and again once it is touched or thrown away

    /// <summary>
    /// Whether a finger has let the thing go on purpose, and somewhere else than where it had lain. This is so until it is touched again.
    /// </summary>
    internal bool IsDropped => _drop is not null;

    /// <summary>
    /// Whether the thing was dropped and has done no work on the person at whom it was let go. Whoever has it now has got it from a finger.
    /// </summary>
    internal bool IsGiven => _drop is { HasWorked: false };

    /// <summary>
    /// The person, animal, bag or door on which a finger has dropped the thing, if they have a socket for it. Otherwise this is null.
    /// </summary>
    internal Component? Recipient => _drop?.Recipient.OrNone();

    /// <summary>Whether the thing is in a socket, or is gone.</summary>
    internal bool IsTaken => !IsAlive(this) || GetComponent<SocketHandlerBase>() is { InSocket: true };

    /// <summary>Ends a drag.</summary>
    /// <param name="discarded">Whether the game has taken the thing from the finger, as at a pause. The thing then just falls.</param>
    private void EndDrag(Vector2 finger, bool discarded)
    {
        if (!_isPutAway) Body?.IsSimulated = true;
        sortingGroup.OrNone()?.SetInteractiveSortingLayer();
        Following.HandlePositionLocPointerkUp();
        _fullSizeTween = TransformScale(1, RELEASE_SCALE_SECONDS);

        if (discarded)
        {
            LeaveZones(EventDataAt(finger), drop: false);
        }
        else if (FormerSpot is { IsThingBack: true } spot && spot.FindHolderToReturnTo() is { } holder)
        {
            LeaveZones(EventDataAt(finger), drop: false);
            StayAt(spot, holder);
        }
        else
        {
            DropAt(finger);
        }
    }

    private void DropAt(Vector2 finger)
    {
        var drop = new Drop();
        _drop = drop;

        // All this has to be known before the zones hear of the drop: it decides which of their sockets may take the thing.
        drop.HasWorked = FinishWork();
        bool wasUsedUp = _isPutAway; // its work has thrown the tool away
        if (!wasUsedUp)
        {
            drop.Eater = this.FindEater();
            drop.Recipient = this.FindRecipient(finger);
            Seating.TakeAboard(this, finger); // if the thing is a swimming ring or a horse, somebody may get into it
        }

        LeaveZones(EventDataAt(finger), drop: !wasUsedUp && drop.Eater is null);
        if (drop.HasWorked && !IsTaken) GlideBack(); // a tool goes back by itself
    }

    /// <summary>Lets a tool finish its work on the person at whom it is let go.</summary>
    /// <returns>Whether the thing is a tool, and has worked on somebody.</returns>
    private bool FinishWork()
    {
        bool hasWorked = false;
        foreach (IWorksOnPeople tool in GetComponents<IWorksOnPeople>())
        {
            if (tool.FinishWork()) hasWorked = true;
        }
        return hasWorked;
    }

    /// <summary>
    /// Finds out what becomes of a thing that no socket has taken. The first of these that applies ends the search: the thing stays where
    /// it is, is eaten up, is given to somebody, or lands below.
    /// </summary>
    private void Land(Vector2 finger, int pointerID, int pointerIndex)
    {
        if (Body is null || _isPutAway) return;
        bool hasOnlyBeenPressed = !wasDragged && this.HasParent();
        if (hasOnlyBeenPressed) return;
        bool isBackInSocketOrPile = IsPutBack && Surface is null;
        if (isBackInSocketOrPile) return;

        if (_drop?.Eater is { } mouth && this.GetRequiredComponent<FoodItem>().EatUp(mouth)) return;
        if (IsGiven && this.GiveToRecipient()) return;
        if (ignoreGravity)
        {
            Rest();
            Transform.PositionXY += FallGuard.OffsetIntoRoom(this);
            return;
        }
        Placement.TryToPlace(finger, pointerID, pointerIndex, isTap: false);
    }

    /// <summary>For whom a finger has let the thing go, and what the thing has done there.</summary>
    private sealed class Drop
    {
        /// <summary>Whether the thing is a tool, and has done its work on the person at whom it was let go.</summary>
        public bool HasWorked { get; set; }

        /// <summary>The mouth that eats the thing up, if it was let go at one.</summary>
        public Socket? Eater { get; set; }

        /// <inheritdoc cref="Draggable.Recipient"/>
        public Component? Recipient { get; set; }
    }
}
