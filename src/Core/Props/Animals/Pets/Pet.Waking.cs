namespace Framework.Extensions.Pets;

// A sleeping pet wakes up when food, something to carry or something to wear is held to it. If it is still in bed, it soon sleeps again.
public abstract partial class Pet
{
    private const float SECONDS_AWAKE = 3; // after the thing was given or taken away

    private void WakeForOffers()
    {
        WakeOver(mouthSocket.OrNone()?.zone, WakeToEat);
        WakeOver(neckAccessorySocket.OrNone()?.zone, WakeToDress);
    }

    /// <summary>
    /// Wakes the pet when something that it likes is held to a part of it, and lets it sleep again a while after anything has left that
    /// part.
    /// </summary>
    /// <param name="zone">The part, such as the mouth.</param>
    /// <param name="wake">Called when anything is held to that part.</param>
    private void WakeOver(Zone? zone, Zone.DraggableEventDataDelegate wake)
    {
        if (zone == null) return;
        zone.onDraggableEnter += wake;
        WhenGone(() => zone.onDraggableEnter -= wake);
        WhenLeft(zone, _ => CallLater(nameof(GoBackToSleep), SECONDS_AWAKE));
    }

    private void WakeToEat(ZoneEventData over, DraggableEventData carried)
    {
        CancelCalls(nameof(GoBackToSleep)); // the pet stays awake for anything here, even if it doesn't take it
        if (currentState != StateType.Sleeping) return;

        Socket? taker = Takes(mouthSocket, carried) ? mouthSocket : mouthAccessorySocket;
        if (!Takes(taker, carried)) return;
        WakeUp();
        taker!.OnDraggableEnter(over, carried); // the mouth was closed while the pet slept, and hasn't noticed the thing
    }

    /// <summary>Wakes the pet for something to wear, as the rim of the bed hides its neck while it sleeps.</summary>
    private void WakeToDress(ZoneEventData over, DraggableEventData carried)
    {
        if (!Takes(neckAccessorySocket, carried)) return;
        CancelCalls(nameof(GoBackToSleep));
        if (currentState == StateType.Sleeping) WakeUp();
    }

    private void WakeUp()
    {
        bool isInBed = socketHandler.OrNone() is { InSocket: true };
        ChangeState(isInBed ? StateType.Sitting : StateType.Standing);
    }

    /// <summary>Makes a pet that sits in its bed sleep.</summary>
    private void GoBackToSleep()
    {
        if (currentState != StateType.Sitting) return;
        bool hasFullMouth = mouthAccessorySocket.OrNone() is { Count: > 0 };
        if (hasFullMouth) return; // asleep, the pet would drop its bone

        Socket? seat = socketHandler.OrNone()?.CurrentSocket;
        if (seat is not null && StateIn(seat, petSocketBehaviour) == StateType.Sleeping) ChangeState(StateType.Sleeping);
    }

    /// <summary>Returns whether a thing that a finger carries fits into a socket of the pet.</summary>
    private static bool Takes(Socket? socket, DraggableEventData carried)
    {
        if (socket == null) return false;
        SocketHandlerTagData? sharedTag = carried.draggable.GetComponent<SocketHandlerBase>()?.HasTag(socket.tags);
        return sharedTag is not null;
    }
}
