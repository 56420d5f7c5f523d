namespace Framework.Extensions.Pets;

/// <summary>Makes a pet that is put into a socket sit, sleep or dangle there, as suits a seat, a bed or a hand.</summary>
public class PetSocketBehaviour : PetBehaviour, IPetSocketBehaviour, IDisposable
{
    protected readonly DraggableSocketHandler socketHandler;

    public PetSocketBehaviour(PetBase pet, DraggableSocketHandler socketHandler) : base(pet)
    {
        this.socketHandler = socketHandler;
        socketHandler.onReceivedBySocket += SocketHandler_OnReceivedBySocket;
        socketHandler.onRemovedFromSocket += SocketHandler_OnRemovedFromSocket;
        socketHandler.onOverSocketEnter += SocketHandler_OnOverSocketEnter;
        socketHandler.onOverSocketExit += SocketHandler_OnOverSocketExit;
    }

    public virtual bool IsSittingSocket(Socket socket) =>
        socket.HasTag(SocketTagValues.AREA_PET_SITTING) || socket.HasTag(SocketTagValues.AREA_CHARACTER_SITTING);

    public virtual bool IsSleepingSocket(Socket socket) => socket.HasTag(SocketTagValues.AREA_PET_SLEEPING);

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        socketHandler.onReceivedBySocket -= SocketHandler_OnReceivedBySocket;
        socketHandler.onRemovedFromSocket -= SocketHandler_OnRemovedFromSocket;
        socketHandler.onOverSocketEnter -= SocketHandler_OnOverSocketEnter;
        socketHandler.onOverSocketExit -= SocketHandler_OnOverSocketExit;
    }

    public virtual void SocketHandler_OnReceivedBySocket(Socket socket)
    {
        StateType state = Pet.StateIn(socket, tags: this); // asks IsSittingSocket and IsSleepingSocket
        pet.ChangeState(state);
    }

    public virtual void SocketHandler_OnRemovedFromSocket(Socket socket) => pet.ChangeState(StateType.Standing);

    // Nothing happens while a finger only holds the pet over a socket. A species may override these two methods.

    public virtual void SocketHandler_OnOverSocketEnter(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    { }

    public virtual void SocketHandler_OnOverSocketExit(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    { }

    // A pet that carries a bone in its mouth can't eat. The game doesn't call these two methods of the interface, because content wires the
    // socket for the bone straight to EnableMouth and DisableMouth.

    public virtual void MouthAccessorySocket_onRemovedHandlerBase(SocketBase socket, SocketHandlerBase item) => pet.EnableMouth();

    public virtual void MouthAccessorySocket_onReceivedHandlerBase(SocketBase socket, SocketHandlerBase item) =>
        pet.DisableMouth();
}
