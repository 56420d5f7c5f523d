namespace Framework.Extensions.Pets;

// Whoever sleeps smells what is held to them to eat, to drink or to carry, and wakes up for it.
public abstract partial class Pet
{
    private const float STAYS_UP = 3; // seconds after a meal in bed

    private void SmellFood()
    {
        if (MouthSocket?.zone.OrNone() is not { } nose) return;
        nose.onDraggableEnter += Nose_OnDraggableEnter;
        WhenGone(() => nose.onDraggableEnter -= Nose_OnDraggableEnter);
        WhenLeft(nose, _ => CallLater(nameof(GoBackToSleep), STAYS_UP));
    }

    private void Nose_OnDraggableEnter(ZoneEventData over, DraggableEventData carried)
    {
        CancelCalls(nameof(GoBackToSleep));
        if (currentState != StateType.Sleeping || carried.draggable.GetComponent<SocketHandlerBase>() is not { } item) return;
        if ((IfForIt(mouthSocket) ?? IfForIt(mouthAccessorySocket)) is not { } place) return;
        ChangeState(socketHandler.OrNone() is { InSocket: true } ? StateType.Sitting : StateType.Standing);
        place.OnDraggableEnter(over, carried); // it was shut, and has not heard of that

        Socket? IfForIt(Socket? part) => part != null && item.HasTag(part.tags) is not null ? part : null;
    }

    // With a bone in its mouth it stays up: it would drop that.
    private void GoBackToSleep()
    {
        if (currentState != StateType.Sitting || mouthAccessorySocket.OrNone() is { Count: > 0 }) return;
        if (socketHandler.OrNone()?.CurrentSocket is { } bed && StateIn(bed, petSocketBehaviour) == StateType.Sleeping)
            ChangeState(StateType.Sleeping);
    }
}
