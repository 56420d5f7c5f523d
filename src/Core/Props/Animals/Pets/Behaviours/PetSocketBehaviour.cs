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

    public virtual void SocketHandler_OnReceivedBySocket(Socket socket) => pet.ChangeState(Pet.StateIn(socket, this));

    public virtual void SocketHandler_OnRemovedFromSocket(Socket socket) => pet.ChangeState(StateType.Standing);

    // A finger holds the pet over a socket, or away again. Most pets don't care, but an override may answer.

    public virtual void SocketHandler_OnOverSocketEnter(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    { }

    public virtual void SocketHandler_OnOverSocketExit(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    { }

    // While the pet carries something in its mouth, such as a bone, the mouth is closed to food. Nothing calls these two methods: content
    // wires the socket for the bone to EnableMouth and DisableMouth.

    public virtual void MouthAccessorySocket_onRemovedHandlerBase(SocketBase socket, SocketHandlerBase item) => pet.EnableMouth();

    public virtual void MouthAccessorySocket_onReceivedHandlerBase(SocketBase socket, SocketHandlerBase item) =>
        pet.DisableMouth();
}
