namespace Framework.Custom;

/// <summary>
/// The people who live on the metro. Each train brings them, and takes along those who still sit in it. Between two trains, they sit on
/// spots of their own below this object, which is switched off.
/// </summary>
/// <remarks>This object is switched on while people move, because spots and people only work then.</remarks>
public class MetroTravellers : Behaviour
{
    private IEnumerable<Socket> Spots => Transform.Children.Select(spot => spot.GetComponent<Socket>()).OfType<Socket>();

    /// <summary>
    /// Puts the people into free seats of a train that comes in. The first seat stays free for people who get in at this station.
    /// </summary>
    public IEnumerator IE_GetIn(IReadOnlyList<Socket> seats)
    {
        GameObject.IsActiveSelf = true;
        yield return Wait.NextFrame; // people who were never shown before are set up only now
        Move(Spots, seats.Skip(1), _ => true);
        GameObject.IsActiveSelf = false;
    }

    /// <summary>Takes the people who still sit in a train back to their spots.</summary>
    public void RideOn(IReadOnlyList<Socket> seats)
    {
        if (seats.Any(seat => seat.Elements.Any(LivesHere)))
        {
            GameObject.IsActiveSelf = true;
            Move(seats, Spots, LivesHere);
        }
        GameObject.IsActiveSelf = false; // in any case: IE_GetIn may have switched this on in the last frame
    }

    /// <summary>Moves people to free spots. Those for whom there is none stay where they are.</summary>
    private static void Move(IEnumerable<Socket> from, IEnumerable<Socket> to, Func<SocketHandlerBase, bool> isMoved)
    {
        foreach (Socket oldSpot in from)
        {
            foreach (SocketHandlerBase traveller in oldSpot.Elements.Where(isMoved).ToArray())
            {
                if (!oldSpot.TryToRemove(traveller, drop: false)) continue;
                if (!TryToSeat(traveller, to)) oldSpot.TryToReceiveQuietly(traveller);
            }
        }
    }

    private static bool TryToSeat(SocketHandlerBase traveller, IEnumerable<Socket> spots)
    {
        foreach (Socket spot in spots)
        {
            if (!spot.IsFull && spot.TryToReceiveQuietly(traveller)) return true;
        }
        return false;
    }

    /// <summary>Returns whether the first spot of a passenger was one of those below this object.</summary>
    private bool LivesHere(SocketHandlerBase passenger)
    {
        if (passenger == null) return false;
        Component? firstSpot = DraggableBase.FindStored(passenger.GetComponent<Draggable>()?.OriginalParent);
        return firstSpot?.IsChildOf(this) == true;
    }
}
