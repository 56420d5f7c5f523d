namespace Framework.Extensions;

// How a person comes to a seat, a bed, or the arm of somebody who carries them.
public sealed partial class CharacterController
{
    private const float SECONDS_UNTIL_HANDS_WORK = 0.5f; // after a baby was taken off an arm
    private const float SHORT_ARM_OFFSET = 0.15f; // units by which a baby is further out on the arm of somebody who isn't grown up

    private void ReceivedIntoSocket(Socket socket)
    {
        if (Furniture.StateIn(socket) is { } newState)
        {
            if (newState.IsLying()) LetGoOfEverything();
            ChangeBodyState(newState);
            bool isSeatedByFinger = _draggable is { IsDropped: true }; // and not by a load, or by a prop
            if (isSeatedByFinger) ToysOnSeats.MakeRoom(_socketHandler!, socket);
        }
        else if (IsBabyOnArm(socket))
        {
            // Babies are smaller on an arm. From now on, this one has its full size as soon as it leaves an arm, and doesn't grow slowly.
            _draggable?.resetScaleAndRotationDuration = 0;
            FreezeLimbs();
        }
        _emotionsMenu?.CloseForced(silent: isSleeping);
    }

    private void RemovedFromSocket(Socket socket)
    {
        ChangeBodyState(CharacterState.Standing);
        if (!IsBabyOnArm(socket)) return;
        UnfreezeLimbs();
        CallLater(nameof(EnableHandSockets), SECONDS_UNTIL_HANDS_WORK);
    }

    /// <summary>Whether this is a baby, and the socket is the hand of somebody who carries it.</summary>
    private bool IsBabyOnArm(Socket socket) =>
        age == CharacterAge.Baby && socket.GetComponentAbove<CharacterController>(includeInactive: true) != null;

    /// <summary>Seats this person if a finger has let them go on a seat. The draggable asks this before it lets them land.</summary>
    /// <returns>False if they sit now. True if there is no seat, so that they may land.</returns>
    private bool SeatOrLetLand(Vector2 finger, int pointerIndex, bool discarded)
    {
        if (discarded || !_draggable!.WasDragged || _inputManager == null) return true;
        bool hasSeat = Seating.Seat(_draggable, finger, _inputManager);
        return !hasSeat;
    }

    /// <summary>Returns where this person comes to be in a socket.</summary>
    /// <param name="offset">The place that the socket gives to everybody, from its own position, in units.</param>
    private Vector2 FitIntoSocket(SocketBase socket, Vector2 offset)
    {
        // A bed's place is on its pillow, where the head belongs.
        if (Furniture.IsForLying(socket as Socket) && Head is { } head) return offset with { Y = offset.Y - head.Transform.LocalY };

        Vector2 placeOnBench = FindPlaceOnBench(socket as Socket, offset);
        return MoveOutOnShortArm(socket, placeOnBench);
    }

    /// <summary>Finds the freest place on a seat for several people, so that nobody hides anybody.</summary>
    private Vector2 FindPlaceOnBench(Socket? bench, Vector2 offset)
    {
        if (bench is not { maxAcceptedItems: > 1, DefaultCollider: { } area } || Furniture.StateIn(bench) is null) return offset;
        IEnumerable<SocketHandlerBase> others = bench.Elements.Where(other => other != null && other != _socketHandler);
        float x = SideBySide.FindFreestPlaceIn(Transform.X, area.Bounds, bench.maxAcceptedItems, others);
        return offset with { X = x - bench.Transform.X };
    }

    /// <summary>
    /// Moves a baby outwards on the arm of somebody who isn't grown up. On such a short arm, its head would hide one of their eyes. In a
    /// socket that belongs to nobody, such as a seat, nothing is moved.
    /// </summary>
    private static Vector2 MoveOutOnShortArm(SocketBase arm, Vector2 offset)
    {
        if (arm.GetComponentAbove<CharacterBase>() is not { age: not CharacterAge.Adult } carrier) return offset;
        float side = MathF.Sign(arm.Transform.X - carrier.Transform.X);
        return offset with { X = offset.X + SHORT_ARM_OFFSET * side };
    }
}
