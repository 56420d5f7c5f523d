namespace Framework.Extensions.Pets;

// Whoever sleeps notices what is held to them to eat, to drink, to carry or to wear, and wakes up for it.
public abstract partial class Pet
{
    private const float STAYS_UP = 3; // seconds after a meal in bed, or to show what it wears

    private void NoticeGifts()
    {
        WakeOver(MouthSocket?.zone, Nose_OnDraggableEnter);
        WakeOver(neckAccessorySocket.OrNone()?.zone, Fur_OnDraggableEnter);
    }

    private void WakeOver(Zone? part, Zone.DraggableEventDataDelegate wakes)
    {
        if (part == null) return;
        part.onDraggableEnter += wakes;
        WhenGone(() => part.onDraggableEnter -= wakes);
        WhenLeft(part, _ => CallLater(nameof(GoBackToSleep), STAYS_UP));
    }

    private void Nose_OnDraggableEnter(ZoneEventData over, DraggableEventData carried)
    {
        CancelCalls(nameof(GoBackToSleep));
        if (currentState != StateType.Sleeping || carried.draggable.GetComponent<SocketHandlerBase>() is not { } item) return;
        if ((IfForIt(mouthSocket) ?? IfForIt(mouthAccessorySocket)) is not { } place) return;
        WakeUp();
        place.OnDraggableEnter(over, carried); // it was shut, and has not heard of that

        Socket? IfForIt(Socket? part) => part != null && item.HasTag(part.tags) is not null ? part : null;
    }

    // Asleep, it has its neck behind the rim of its bed.
    private void Fur_OnDraggableEnter(ZoneEventData over, DraggableEventData carried)
    {
        if (carried.draggable.GetComponent<SocketHandlerBase>()?.HasTag(neckAccessorySocket!.tags) is null) return;
        CancelCalls(nameof(GoBackToSleep));
        if (currentState == StateType.Sleeping) WakeUp();
    }

    private void WakeUp() => ChangeState(socketHandler.OrNone() is { InSocket: true } ? StateType.Sitting : StateType.Standing);

    // With a bone in its mouth it stays up: it would drop that.
    private void GoBackToSleep()
    {
        if (currentState != StateType.Sitting || mouthAccessorySocket.OrNone() is { Count: > 0 }) return;
        if (socketHandler.OrNone()?.CurrentSocket is { } bed && StateIn(bed, petSocketBehaviour) == StateType.Sleeping)
            ChangeState(StateType.Sleeping);
    }
}
