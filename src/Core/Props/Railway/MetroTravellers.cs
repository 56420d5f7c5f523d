namespace Framework.Custom;

/// <summary>
/// The people who live on the metro. Each train brings them, and takes them along again, unless somebody has taken them out of it. Between
/// two trains, they sit here, switched off.
/// </summary>
public class MetroTravellers : Behaviour
{
    private IEnumerable<Socket> Spots => Transform.Children.Select(spot => spot.GetComponent<Socket>()).OfType<Socket>();

    /// <summary>Puts them into free seats of the train. The first seat stays free for people who get in at this station.</summary>
    public IEnumerator IE_GetIn(IReadOnlyList<Socket> seats)
    {
        GameObject.IsActiveSelf = true;
        yield return Wait.NextFrame; // they have to be set up before they can sit down
        Move(Spots, seats.Skip(1), _ => true);
        GameObject.IsActiveSelf = false;
    }

    /// <summary>Takes those who still sit in the train back to their spots here.</summary>
    public void RideOn(IReadOnlyList<Socket> seats)
    {
        if (seats.Any(seat => seat.Elements.Any(LivesHere)))
        {
            GameObject.IsActiveSelf = true;
            Move(seats, Spots, LivesHere);
        }
        GameObject.IsActiveSelf = false; // in any case, because IE_GetIn may just have switched this on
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

    /// <summary>Whether a passenger had their first spot here.</summary>
    private bool LivesHere(SocketHandlerBase passenger)
    {
        if (passenger == null) return false;
        return DraggableBase.FindStored(passenger.GetComponent<Draggable>()?.OriginalParent)?.IsChildOf(this) == true;
    }
}
