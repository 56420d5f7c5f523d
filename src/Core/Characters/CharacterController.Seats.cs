namespace Framework.Extensions;

// How a person comes to a seat, a bed, or the arm of somebody who carries them.
public sealed partial class CharacterController
{
    private const float SECONDS_UNTIL_HANDS_WORK = 0.5f; // after a baby was taken off an arm
    private const float FURTHER_OUT = 0.15f; // units

    private void ReceivedIntoSocket(Socket socket)
    {
        if (Furniture.StateIn(socket) is { } newState)
        {
            if (newState.IsLying()) LetGoOfEverything();
            ChangeBodyState(newState);
            if (_draggable is { IsDropped: true }) ToysOnSeats.MakeRoom(_socketHandler!, socket);
        }
        else if (IsBabyOnArm(socket))
        {
            _draggable?.resetScaleAndRotationDuration = 0; // once taken off the arm, the baby has its full size at once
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

    /// <summary>Tries to seat this person where a finger has let them go.</summary>
    /// <returns>Whether they have no seat, and so may land somewhere else.</returns>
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
        float x = BesideOthers.FindFreest(Transform.X, area.Bounds, bench.maxAcceptedItems, others);
        return offset with { X = x - bench.Transform.X };
    }

    /// <summary>Moves a baby outwards on the arm of somebody who isn't grown up. Its head would hide one of their eyes otherwise.</summary>
    private static Vector2 MoveOutOnShortArm(SocketBase arm, Vector2 offset)
    {
        if (arm.GetComponentAbove<CharacterBase>() is not { age: not CharacterAge.Adult } carrier) return offset;
        float side = MathF.Sign(arm.Transform.X - carrier.Transform.X);
        return offset with { X = offset.X + FURTHER_OUT * side };
    }
}
