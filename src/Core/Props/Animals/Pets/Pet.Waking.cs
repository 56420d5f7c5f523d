namespace Framework.Extensions.Pets;

// A sleeping pet wakes up when food, something to carry or something to wear is held to it. If it is still in bed, it soon sleeps again.
public abstract partial class Pet
{
    private const float SECONDS_AWAKE = 3; // after the gift was given or taken away

    private void WakeForGifts()
    {
        WakeOver(MouthSocket?.zone, WakeToEat);
        WakeOver(neckAccessorySocket.OrNone()?.zone, WakeToDress);
    }

    /// <param name="zone">The part of the pet over which a gift is held.</param>
    private void WakeOver(Zone? zone, Zone.DraggableEventDataDelegate wake)
    {
        if (zone == null) return;
        zone.onDraggableEnter += wake;
        WhenGone(() => zone.onDraggableEnter -= wake);
        WhenLeft(zone, _ => CallLater(nameof(GoBackToSleep), SECONDS_AWAKE));
    }

    private void WakeToEat(ZoneEventData over, DraggableEventData carried)
    {
        CancelCalls(nameof(GoBackToSleep));
        if (currentState != StateType.Sleeping) return;

        Socket? taker = Takes(mouthSocket, carried) ? mouthSocket : mouthAccessorySocket;
        if (!Takes(taker, carried)) return;
        WakeUp();
        taker!.OnDraggableEnter(over, carried); // the mouth of a sleeper is closed to gifts, and so has not noticed this one
    }

    /// <summary>Shows the pet's neck, which is hidden behind the rim of the bed while it sleeps.</summary>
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

    private void GoBackToSleep()
    {
        if (currentState != StateType.Sitting) return;
        bool hasFullMouth = mouthAccessorySocket.OrNone() is { Count: > 0 };
        if (hasFullMouth) return; // asleep, the pet would drop its bone

        Socket? seat = socketHandler.OrNone()?.CurrentSocket;
        if (seat is not null && StateIn(seat, petSocketBehaviour) == StateType.Sleeping) ChangeState(StateType.Sleeping);
    }

    private static bool Takes(Socket? socket, DraggableEventData carried) =>
        socket != null && carried.draggable.GetComponent<SocketHandlerBase>()?.HasTag(socket.tags) is not null;
}
