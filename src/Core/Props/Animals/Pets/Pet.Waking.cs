namespace Framework.Extensions.Pets;

// Whoever sleeps smells what is held to them to eat or to drink, and wakes up for it.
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
        if (currentState != StateType.Sleeping || MouthSocket is not { } lips) return;
        if (carried.draggable.GetComponent<SocketHandlerBase>()?.HasTag(lips.tags) is null) return;
        ChangeState(socketHandler.OrNone() is { InSocket: true } ? StateType.Sitting : StateType.Standing);
        lips.OnDraggableEnter(over, carried); // they were shut, and have not heard of it
    }

    private void GoBackToSleep()
    {
        if (currentState != StateType.Sitting || socketHandler.OrNone()?.CurrentSocket is not { } bed) return;
        if (StateIn(bed, petSocketBehaviour) == StateType.Sleeping) ChangeState(StateType.Sleeping);
    }
}
